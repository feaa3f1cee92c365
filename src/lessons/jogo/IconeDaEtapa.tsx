/*
 * Draws a stage's round badge at a fixed size, with the author's picture or a circle icon inside,
 * depending on what the run's getIcnCirculo returns.
 */
import '../telas/ItemExecucaoAprender.css'
import { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'
import type { ExecucaoAprender } from '../motor/ExecucaoAprender'
import { IcnCirculoEtapa } from '../telas/IcnCirculoEtapa'
import { ThumbAutor } from '../telas/ThumbAutor'

const LADO = 80

/** The stage's circle as the lists show it, for the countdown. */
export function IconeDaEtapa({ execucao }: { execucao: ExecucaoAprender }) {
  // Type AUTOR shows a picture just for an EtapaMusicaAprender; another run of that type leaves
  // the disc empty.
  const icn = execucao.getIcnCirculo()
  return (
    <span class="etapa-licao preparacao__icone" style={{ '--c': `${LADO}px` }}>
      <span class="etapa-licao__glow" />
      <span class="etapa-licao__disco">
        {icn.tipo === 'AUTOR' ? (
          execucao instanceof EtapaMusicaAprender && <ThumbAutor tipo={execucao.dados.tipoAutor} tamanho={LADO * 0.75} />
        ) : (
          <IcnCirculoEtapa icn={icn} />
        )}
      </span>
    </span>
  )
}
