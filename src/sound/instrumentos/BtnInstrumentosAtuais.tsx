import './BtnInstrumentosAtuais.css'
import type { SoundBank } from '../SoundBank'
import { ThumbBancoSom } from './ThumbBancoSom'

/** What the keys sound like now: one drawing, or two when a second sound lies under the first. */
export function BtnInstrumentosAtuaisWidget({ soundBank, lado = 40 }: { soundBank: Pick<SoundBank, 'mapRegistrosAtuais'>; lado?: number }) {
  const registros = soundBank.mapRegistrosAtuais.value
  const principal = registros.get('TECLADO')
  const camada = registros.get('TECLADO_CAMADA_2')
  if (!principal) return null
  if (!camada) return <ThumbBancoSom banco={principal.bancoSom} tamanho={lado} />
  const tamanho = (lado * 27) / 40
  return (
    <span class="instrumentos-atuais" style={{ width: lado, height: lado }}>
      <span class="instrumentos-atuais__camada">
        <ThumbBancoSom banco={camada.bancoSom} tamanho={tamanho} />
      </span>
      <ThumbBancoSom banco={principal.bancoSom} tamanho={tamanho} />
    </span>
  )
}
