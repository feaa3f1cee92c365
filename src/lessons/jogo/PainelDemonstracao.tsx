/*
 * Shows the demonstration of a stage: its figure as a ribbon of note names, controls for stepping,
 * automatic playing and tempo, and a button that closes it. The state lives in
 * licoes.demonstracao; the panel reads its signals while rendering and the controls call its
 * methods, so a change of state comes back as a new render. medirFita first decides between one
 * row and two, and Fita then slices the same figure by those measures and marks the groups by
 * their start time.
 */
import './PainelDemonstracao.css'
import { useRef } from 'preact/hooks'
import { isTela7Mais } from '../../foundation/dispositivo'
import { TipoNotacao } from '../../keyboard/TipoNotacao'
import { formatar } from '../../texts/formatar'
import { Strings } from '../../texts/Strings'
import { IconHolder } from '../../ui/IconHolder'
import { Icone } from '../../ui/icones/Icone'
import { NumberPickerVKWidget } from '../../ui/NumberPickerVK'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { isNoteOnLicao } from '../conteudo/NoteOnLicao'
import { BPM_MAX_DEMO, BPM_MIN_DEMO, type GrupoNotas } from '../motor/DemonstracaoExecucao'
import type { NotaCadenteContainer } from '../motor/NotaCadenteContainer'
import { BtnEstiloLicoesWidget } from '../telas/BtnEstiloLicoes'
import { exibirDicas } from '../telas/exibirDicas'
import { abrirOpcoesAcordes } from './abrirOpcoesAcordes'
import type { JogoNaTela } from './JogoNaTela'

const LARGURA_SEPARADOR = 10

/** Sizes of the boxes that write a figure out. One that is too long for the screen stands in two rows. */
export function medirFita(celula: readonly GrupoNotas[], largura: number, larguraCaixa: number, f: number) {
  // Boxes are counted per note, not per group, so a chord of three takes three.
  const caixas = celula.reduce((soma, grupo) => soma + grupo.length, 0)
  // filter hands on index and array too, which fechaOitava needs to leave out the last group.
  const separadores = celula.filter(fechaOitava).length
  // 24 pixels of the width stay free. On a screen 360 wide, with f 1 and boxes of 36, 8 notes and
  // one separator need 298 of 336 and fit; 16 notes and one separator need 586 and go into two
  // rows.
  const isDuasLinhas = caixas * larguraCaixa * f + separadores * LARGURA_SEPARADOR > largura - 24
  if (!isDuasLinhas) return { isDuasLinhas, corte: celula.length, largura: larguraCaixa * f, altura: 36 * f }
  // Room for half the boxes and half the separators, capped at 32 * f. The 16 notes above would
  // allow (336 - 5) / 8 = 41.4, so the cap gives 32 and the height is 22; 24 notes with two
  // separators get 326 / 12 = 27.2. corte counts groups, not notes, so 5 groups split into 3 and
  // 2.
  const a = Math.min(32 * f, (largura - 24 - (separadores * LARGURA_SEPARADOR) / 2) / Math.ceil(caixas / 2))
  return { isDuasLinhas, corte: Math.ceil(celula.length / 2), largura: a, altura: Math.min(22 * f, a) }
}

/**
 * True where a separator follows the group, judged by its first note. The last group has none,
 * since nothing comes after it.
 */
const fechaOitava = ([nota]: GrupoNotas, i: number, celula: readonly GrupoNotas[]): boolean =>
  !!nota && isNoteOnLicao(nota.noteOn) && nota.noteOn.notaGeradora.isUltNotaOitava && i < celula.length - 1

/** Shows a stage before it is played: its figure in note names, and the means to go through it step by step. */
export function PainelDemonstracaoExecucaoAprenderWidget({ jogo }: { jogo: JogoNaTela }) {
  const { licoes, teclado } = jogo
  const { demonstracao } = licoes
  // Both refs anchor the help balloons, and this one is also what pulsar animates. They are
  // created before the early return so that the hook order stays the same.
  const btnIniciar = useRef<HTMLDivElement>(null)
  const btnProxima = useRef<HTMLButtonElement>(null)
  const execucao = licoes.vnExecucaoAtual.value
  if (!execucao) return null
  const { isAcordes } = execucao.getModalidade()
  const f = isTela7Mais() ? 1.4 : 1
  // Changes label, icon and font size of the main button; tapping it calls fechar in both cases.
  const isVeioDoJogo = demonstracao.vnIsVeioDoJogo.value
  const isTocando = demonstracao.reprodutor.vnEstado.value === 'REPRODUZINDO'
  const celula = demonstracao.vnCelula.value
  const isSA = teclado.tipoNotacao.startsWith('SA')
  const fita = medirFita(celula, teclado.ambiente.vnTamanhoTela.value.largura, isSA ? 40 : 36, f)
  const txtIniciar = isVeioDoJogo ? Strings.voltarAoJogo.toUpperCase() : Strings.labelIniciar

  // Points to the button that leaves the panel when a pointer is lifted on the bare panel.
  // Comparing target with currentTarget keeps taps on child elements from setting it off.
  const pulsar = () =>
    btnIniciar.current?.animate({ scale: [1, 1.25, 1] }, { duration: 300, easing: 'cubic-bezier(0.215, 0.61, 0.355, 1)' })
  // The refs are read at the tap, when the buttons are mounted; during the first render they would
  // still be null.
  const ajudar = () =>
    exibirDicas([
      {
        id: 'tip_demo_0',
        texto: `⬅➡ ${Strings.tip1PainelDemo} ⏱`,
        opcoes: { widgetAncora: btnProxima.current, ladoAncoradoDialog: TipoLadoDialog.CIMA, largura: 330 },
      },
      {
        id: 'tip_demo_1',
        texto: formatar(Strings.tip3PainelDemo1, txtIniciar),
        opcoes: { widgetAncora: btnIniciar.current, ladoAncoradoDialog: TipoLadoDialog.CIMA },
      },
    ])

  return (
    <div
      class={`demo ${fita.isDuasLinhas ? 'demo--duas-linhas' : ''}`}
      style={{ '--f': f }}
      role="presentation"
      onPointerUp={e => e.target === e.currentTarget && pulsar()}
    >
      <button type="button" class="demo__ajuda" aria-label={Strings.rotuloAjuda} onClick={ajudar}>
        <Icone nome="help" tamanho={20 * f} />
      </button>
      <header class="demo__titulo">
        <h1>
          {execucao.getNomeUI({ toUpperCase: true })}
          {!fita.isDuasLinhas && <> - {Strings.labelDemonstracao.toUpperCase()}</>}
        </h1>
        {!isAcordes && <p>{execucao.getDescricaoLonga()}</p>}
      </header>
      <Fita jogo={jogo} celula={celula} medidas={fita} comVolta={execucao.getModalidade().isExerciciosAgilidade} />
      <div class="demo__controles">
        <div class="demo__passos">
          <button type="button" onClick={() => demonstracao.tocarVizinhas(false)}>
            <Icone nome="arrow-back" tamanho={18 * f} />
            {Strings.labelAnterior.toUpperCase()}
          </button>
          <button type="button" ref={btnProxima} onClick={() => demonstracao.tocarVizinhas(true)}>
            <Icone nome="arrow-forward" tamanho={18 * f} />
            {Strings.labelProxima.toUpperCase()}
          </button>
          <button
            type="button"
            class={isTocando ? 'demo__auto demo__auto--toca' : 'demo__auto'}
            onClick={() => demonstracao.alternarReproducao()}
          >
            <Icone nome={isTocando ? 'pause' : 'play'} tamanho={18 * f} />
            {Strings.labelAuto.toUpperCase()}
          </button>
          <NumberPickerVKWidget
            value={demonstracao.vnBpm.value}
            min={BPM_MIN_DEMO}
            max={BPM_MAX_DEMO}
            width={80 * f}
            height={38 * f}
            pixelsPorUnidade={3}
            isBPM
            exibirLabelTempo={false}
            fontSizeNumero={18 * f}
            fontSizeLabel={8 * f}
            fontFamily="FonteGeralPianoKorvel"
            sizeArrows={24}
            alignmentArrows={{ x: -1, y: 0 }}
            color={isTocando ? 0xfff2f2f2 : 0xff9a9da3}
            onChanged={bpm => demonstracao.setBpm(bpm)}
            onFimMovimento={() => undefined}
          />
        </div>
        <div ref={btnIniciar} class="demo__iniciar">
          <BtnEstiloLicoesWidget
            isSelecionado
            tit={txtIniciar}
            icnsEsq={[
              new IconHolder(isVeioDoJogo ? 'arrow-back' : 'play', {
                icnSize: 24 * f,
                icnSizeContainer: { width: 34 * f, height: 34 * f },
              }),
            ]}
            height={38 * f}
            fontSize={(isVeioDoJogo ? 15 : 18) * f}
            widthWrapContent
            forcarIcnsJuntosAoTit
            usarScaleAnimAoInvesDeRipple
            paddingTile={{ left: 12, right: 24 }}
            onTap={() => demonstracao.fechar()}
          />
        </div>
        <div class="demo__opcoes">
          {isAcordes && (
            <BtnEstiloLicoesWidget
              icnsEsq={[new IconHolder('build', { icnSize: 20 * f, icnSizeContainer: { width: 40 * f, height: 34 * f } })]}
              height={38 * f}
              widthWrapContent
              rotulo={Strings.labelConfiguracoes}
              onTap={({ elemento }) => elemento && abrirOpcoesAcordes(jogo, elemento)}
            />
          )}
        </div>
      </div>
    </div>
  )
}

interface FitaProps {
  jogo: JogoNaTela
  celula: readonly GrupoNotas[]
  /**
   * Must be measured from the same celula, since corte is an index into it.
   */
  medidas: ReturnType<typeof medirFita>
  /** The figure begins anew when it has ended. */
  comVolta: boolean
}

/** The figure as a row of note names; what has sounded is lit. */
function Fita({ jogo, celula, medidas, comVolta }: FitaProps) {
  const { teclado, licoes } = jogo
  // Start time of what sounds now. With nothing sounding it is -1, so groups that start at 0 or
  // later count as neither sounding nor played.
  const agora = licoes.demonstracao.vnNotasAtuais.value[0]?.inicio ?? -1
  const notacao = TipoNotacao.parseFromPrefs(teclado.tipoNotacao.replace('_INICIO_OITAVA', ''))
  const nome = ({ numeroBotao }: NotaCadenteContainer) =>
    teclado.getBotaoByNumero(numeroBotao)?.widget.getNotaHolder().toNotaExibirStr(notacao, true) ?? '?'
  // In the second row i starts at 0 again, so i + linha * corte restores the place in the whole
  // figure: with corte 3, that row's second group is 1 + 3 = 4. fechaOitava needs this index to
  // recognise the last group.
  const linhas = medidas.isDuasLinhas ? [celula.slice(0, medidas.corte), celula.slice(medidas.corte)] : [celula]
  return (
    <div class="fita" style={{ '--w': `${medidas.largura}px`, '--h': `${medidas.altura}px` }}>
      {linhas.map((grupos, linha) => (
        <div key={linha} class="fita__linha">
          {grupos.map((grupo, i) => {
            const inicio = grupo[0]?.inicio ?? 0
            // With agora at 2, a group starting at 2 is sounding, those at 0 and 1 are played, and
            // one at 3 stays plain.
            const situacao = inicio === agora ? 'fita__grupo--soa' : inicio < agora ? 'fita__grupo--tocado' : ''
            return (
              <>
                <span key={inicio} class={`fita__grupo ${situacao}`}>
                  {grupo.map(nota => {
                    // The last character is set small: C4 would become C and a small 4, while a
                    // lone ? leaves the large part empty.
                    const texto = nome(nota)
                    return (
                      <span key={nota.numeroBotao} class="fita__nota">
                        {texto.slice(0, -1)}
                        <small>{texto.slice(-1)}</small>
                      </span>
                    )
                  })}
                </span>
                {fechaOitava(grupo, i + linha * medidas.corte, celula) && <i class="fita__oitava" />}
              </>
            )
          })}
          {comVolta && !medidas.isDuasLinhas && (
            <span class="fita__volta">
              <Icone nome="u-turn" tamanho={Math.min(24, medidas.altura * 0.55)} cor={0xff9a9da3} />
            </span>
          )}
        </div>
      ))}
    </div>
  )
}
