/*
 * Draws the page on which the player picks what to learn: one scrolling column for each entry of
 * ORDEM_MODALIDADES, filled with a card for each modality of that kind. A tap on a card runs its
 * onTap, which hands the modality to the caller's onEscolheu. The cards take stars and progress
 * from the lessons service behind useTelas. Scroll offsets live in a map at module level, outside
 * the components, so they outlast the page being closed and opened again.
 */
import './TelaEscolherModalidade.css'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { porcToStr } from '../../foundation/textos'
import { Strings } from '../../texts/Strings'
import { CircularProgressIndicatorVK } from '../../ui/CircularProgressIndicatorVK'
import { Icone } from '../../ui/icones/Icone'
import { RippleClicavelWrapperWidget } from '../../ui/RippleClicavelWrapper'
import { EtapaExercicioAgilidadeAprender } from '../conteudo/exercicios/EtapaExercicioAgilidadeAprender'
import { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import type { TipoModalidadeGlobal } from '../motor/TipoModalidadeGlobal'
import { BtnEstiloLicoesWidget } from './BtnEstiloLicoes'
import { DividerComSeta } from './DividerComSeta'
import { IcnModalidade } from './IcnModalidade'
import { ImagemModalidade } from './ImagemModalidade'
import { ORDEM_MODALIDADES } from './ordemModalidades'
import { useTelas } from './ServicosTelas'

/** Each drum stands where it was left, as long as the app runs. */
const posicoes = new Map<TipoModalidadeGlobal, number>()

/** The kinds of lesson side by side. Hands and modules of a kind are the sides of a drum. */
export function TelaEscolherModalidadeWidget({ onEscolheu }: { onEscolheu: (modalidade: TipoModalidadeAprender) => void }) {
  return (
    <div class="escolher-modalidade">
      {ORDEM_MODALIDADES.map(tipo => (
        <Tambor key={tipo} tipo={tipo} onEscolheu={onEscolheu} />
      ))}
    </div>
  )
}

/**
 * Scrolling writes the offset straight into the map without a new render. The map is not a signal,
 * so the offset is applied only when the drum mounts or its kind changes.
 */
function Tambor({ tipo, onEscolheu }: { tipo: TipoModalidadeGlobal; onEscolheu: (modalidade: TipoModalidadeAprender) => void }) {
  const caixa = useRef<HTMLDivElement>(null)
  // A layout effect runs before the browser paints, so the drum doesn't show its top first and
  // then jump. A kind that was not scrolled yet starts at 0.
  useLayoutEffect(() => {
    if (caixa.current) caixa.current.scrollTop = posicoes.get(tipo) ?? 0
  }, [tipo])
  return (
    <div ref={caixa} class="tambor-modalidade" onScroll={e => posicoes.set(tipo, e.currentTarget.scrollTop)}>
      {TipoModalidadeAprender.getAllByTipoGlobal(tipo).map(modalidade => (
        <ItemEscolherModalidadeWidget key={modalidade.name} modalidade={modalidade} onTap={() => onEscolheu(modalidade)} />
      ))}
    </div>
  )
}

function ItemEscolherModalidadeWidget({ modalidade, onTap }: { modalidade: TipoModalidadeAprender; onTap: () => void }) {
  const { licoes } = useTelas()
  // These stars are summed over all difficulties, while Alcancado below counts for the chosen
  // difficulty alone, so the two figures on a card need not move together.
  const [conseguidas, possiveis] = licoes.progressoUsuario.getNumEstrelasConseguidasTodasDificuldades(modalidade)
  // The divisor is at least 1, so a modality without stars to earn gives 0 / 1 = 0 instead of NaN.
  // With 45 of 60 stars the result is 0.75, used for both the ring and the text inside it.
  const porcentagem = conseguidas / Math.max(1, possiveis)
  // When this text is empty, filter(Boolean) drops it from the spoken label, which then ends
  // without a stray space.
  const secundario = modalidade.getTxtSecundarioModulo()
  return (
    <RippleClicavelWrapperWidget
      class="item-modalidade"
      borderRadius={24}
      rotulo={[modalidade.getTitItemEscolherModalidade(), secundario].filter(Boolean).join(' ')}
      onTap={onTap}
    >
      <div class="item-modalidade__imagem">
        <ImagemModalidade modalidade={modalidade} />
      </div>
      <h3>
        <IcnModalidade tipo={modalidade.tipoGlobal} tamanho={20} />
        {modalidade.getTitItemEscolherModalidade()}
      </h3>
      <p class="item-modalidade__modulo">{secundario}</p>
      <DividerComSeta largura={120} altura={5} />
      <div class="item-modalidade__progresso">
        <span class="item-modalidade__anel">
          <CircularProgressIndicatorVK
            value={porcentagem}
            tamanho={38}
            strokeWidth={3}
            backgroundStrokeWidth={3}
            backgroundColor={0xff2a3136}
            color={0xffd0ae53}
            rotulo={modalidade.getTitItemEscolherModalidade()}
          />
          <b>{porcToStr(porcentagem)}</b>
        </span>
        <span class="item-modalidade__estrelas">
          <span>
            <Icone nome="star" tamanho={15} cor={0xffffc107} />
            {conseguidas} / {possiveis}
          </span>
          <Alcancado modalidade={modalidade} />
        </span>
      </div>
      <span class="item-modalidade__iniciar">
        <BtnEstiloLicoesWidget tit={Strings.labelIniciar} isSelecionado isLinhaUnica height={32} fontSize={16} width={112} />
      </span>
    </RippleClicavelWrapperWidget>
  )
}

/** How far the player has come. */
function Alcancado({ modalidade }: { modalidade: TipoModalidadeAprender }) {
  const { licoes } = useTelas()
  // Reading value, not peek(), subscribes the component, so the line changes with the chosen
  // difficulty.
  const dificuldade = licoes.preferencias.vnDificuldade.value
  if (modalidade.isAcordes) return null
  if (modalidade.isExerciciosAgilidade) {
    const cabeca = licoes.progressoUsuario.getExecucaoCabeca(dificuldade, licoes.repositorios.get(modalidade).lExecucoesOrdendas)
    // This covers a missing head as well as a stage of another class, since only this class has
    // the exercise number used below. A stage with numero 3 lights the dots with index 0, 1 and 2.
    if (!(cabeca instanceof EtapaExercicioAgilidadeAprender)) return null
    return (
      <small>
        {Strings.labelExercicio} {cabeca.numeroExercicio}
        <span class="item-modalidade__pontos" role="img" aria-label={`${Strings.labelEtapa} ${cabeca.numero}`}>
          {Array.from({ length: EtapaExercicioAgilidadeAprender.NUM_ETAPAS }, (_, i) => (
            <i key={i} class={i < cabeca.numero ? 'item-modalidade__ponto--aceso' : undefined} />
          ))}
        </span>
      </small>
    )
  }
  const n = licoes.progressoUsuario.getNumClassificacoes(dificuldade, modalidade)
  // Chords and agility exercises have returned by now, so what is no scale is counted as songs.
  // Only exactly 1 takes the singular; 0 takes the plural.
  const [uma, varias] = modalidade.isEscalas
    ? [Strings.escalaAprendida, Strings.escalasAprendidas]
    : [Strings.musicaAprendida, Strings.musicasAprendidas]
  return (
    <small>
      {n} {n === 1 ? uma : varias}
    </small>
  )
}
