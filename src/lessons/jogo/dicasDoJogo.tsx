/*
 * Builds the tips that explain the game view and passes them to `exibirDicas` as one ordered list.
 * Each tip joins a text with its placing: a point worked out from the screen width and the play
 * height, or the demonstration button as anchor. Sizes are read with `peek`, so the points belong
 * to the moment of the call and do not follow a later resize. The example note is painted on a
 * canvas from the drawings of `DesenhosNota`, then framed by `quadro` as an icon beside the text.
 */
import { isTela7Mais } from '../../foundation/dispositivo'
import { formatar } from '../../texts/formatar'
import { Strings } from '../../texts/Strings'
import { IconHolder } from '../../ui/IconHolder'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { type Dica, exibirDicas } from '../telas/exibirDicas'
import { DesenhosNota, MARGEM } from './desenhosNota'
import { HandNumDedosWidget } from './HandNumDedos'
import type { JogoNaTela } from './JogoNaTela'

const LADO_NOTA = 46

/** A falling note as it comes down, for the tips. */
function NotaDeExemplo({ dedo }: { dedo: string }) {
  // Preact calls this ref with the element once it is mounted and with null when it goes away. The
  // function is a new one on each render, so the same canvas can be painted more than once.
  const pintar = (canvas: HTMLCanvasElement | null) => {
    const ctx = canvas?.getContext('2d')
    if (!canvas || !ctx) return
    const desenhos = new DesenhosNota(LADO_NOTA, 2)
    const meio = 30
    const largura = desenhos.larguraCauda
    // The canvas has 120 × 192 pixels for 60 × 96 CSS units, hence the factor 2. `setTransform`
    // replaces the old matrix, so a repeated painting does not double the scale again.
    ctx.setTransform(2, 0, 0, 2, 0, 0)
    ctx.clearRect(0, 0, 60, 96)
    // The tail goes first, from y = 2 to 66, so that the ring and the head, both centred on y =
    // 68, cover its lower end.
    ctx.drawImage(desenhos.cauda(false, 64), meio - largura / 2, 2, largura, 64)
    // The ring's picture is wider than the head by `MARGEM` on either side; centring it with its
    // own size keeps both concentric.
    const aro = LADO_NOTA + 2 * MARGEM
    ctx.drawImage(desenhos.aro(false), meio - aro / 2, 68 - aro / 2, aro, aro)
    ctx.drawImage(desenhos.miolo(false, dedo), meio - LADO_NOTA / 2, 68 - LADO_NOTA / 2, LADO_NOTA, LADO_NOTA)
  }
  return <canvas ref={pintar} width={120} height={192} style={{ display: 'block', width: 60, height: 96 }} />
}

const quadro = (largura: number, conteudo: preact.ComponentChild) =>
  new IconHolder(null, {
    icnSizeContainer: { width: largura, height: 120 },
    widget: (
      <span
        style={{
          display: 'flex',
          alignItems: 'center',
          justifyContent: 'center',
          width: largura - 6,
          height: 116,
          borderRadius: 10,
          background: '#070b0f',
        }}
      >
        {conteudo}
      </span>
    ),
  })

/** Touch line, fingers, speeds and demonstration, one after another. A song has only the touch line. */
export function exibirDicasDoJogo(jogo: JogoNaTela): void {
  const { licoes, teclado, vnAltura, kBtnDemo } = jogo
  const { largura } = teclado.ambiente.vnTamanhoTela.peek()
  const altura = vnAltura.peek()
  const isGrande = isTela7Mais()
  const linha: Dica = {
    id: 'tip_avulsa_help_custom_idx_0',
    texto: Strings.tip1GameplayModoAprendizado,
    opcoes: {
      posAbsAncora: { x: largura / 2, y: altura },
      ladoAncoradoDialog: TipoLadoDialog.ESQ,
      largura: 330,
      icnsEsq: [quadro(72, <NotaDeExemplo dedo="" />)],
    },
  }
  const outras: readonly Dica[] = [
    {
      id: 'tip_avulsa_help_custom_idx_1',
      texto: formatar(Strings.tip2GameplayModoAprendizado2, Strings.dedoIndicador),
      opcoes: {
        posAbsAncora: { x: largura / 2, y: altura / 2 + 40 },
        ladoAncoradoDialog: TipoLadoDialog.CENTRO,
        exibirArrow: false,
        largura: 460,
        icnsEsq: [
          quadro(
            170,
            <>
              <HandNumDedosWidget notas={[]} isTodosDedos tamanho={{ width: 92, height: 110 }} />
              <NotaDeExemplo dedo="2" />
            </>,
          ),
        ],
      },
    },
    {
      id: 'tip_avulsa_help_custom_idx_2',
      texto: `${Strings.tip3GameplayModoAprendizado} ⏱`,
      opcoes: {
        posAbsAncora: { x: largura - (isGrande ? 241 : 170), y: 40 },
        ladoAncoradoDialog: TipoLadoDialog.CIMA,
        largura: 285,
        icnsEsq: [new IconHolder('metronome', { icnSize: 34, icnSizeContainer: { width: 50, height: 40 }, icnColor: 0xffffffff })],
      },
    },
    {
      id: 'tip_avulsa_help_custom_idx_3',
      texto: Strings.tip4GameplayModoAprendizado,
      opcoes: { widgetAncora: kBtnDemo, ladoAncoradoDialog: TipoLadoDialog.CIMA, largura: 270 },
    },
  ]
  // Without a current run the optional chain gives undefined, and the full list of four is shown.
  exibirDicas(licoes.vnExecucaoAtual.peek()?.isMusicas ? [linha] : [linha, ...outras])
}
