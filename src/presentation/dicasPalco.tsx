/*
 * Runs the help tour of the stage and shows its introduction. The tour is a list of tips that
 * mostrar works through by calling itself with the rest after each tip closes, checking before
 * each one that the stage is still active and its bar unfolded. The tip without a button is
 * accompanied by a demonstration that moves a hand and zooms the keys, and that puts the keyboard
 * back when the tip closes.
 */
import type { ComponentChild } from 'preact'
import { isTela7Mais } from '../foundation/dispositivo'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { MarcaPC } from '../panel/MarcaPC'
import { Strings } from '../texts/Strings'
import { DialogTipPerfState, type OpcoesDialogTip } from '../ui/DialogTipPerf'
import { IconHolder } from '../ui/IconHolder'
import type { NomeIcone } from '../ui/icones/desenhos'
import { registroDialogs } from '../ui/servicosDialogs'
import { TextoEstilizadoHolder } from '../ui/TextoEstilizadoHolder'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import type { PainelNotasModoApresentacaoState } from './PainelNotasModoApresentacaoState'

const BRANCO = 0xffffffff
/** One tip has gone before the next one comes. */
const PAUSA = 450
/**
 * How long the hand shows the drag before the pinch begins.
 */
const MOVER = 2000
/**
 * Serves as the tip's width and in the sum for its anchor, which have to agree.
 */
const LARGURA_GESTOS = 240

/** Hand and keys show what the first tip says, until the returned function is called. */
function demonstrarGestos({ gerenciador, altura }: PainelNotasModoApresentacaoState): () => void {
  const { gerenciadorLayout: layout, getTeclado: teclado } = gerenciador.tela
  // Read before the demonstration changes them, so that the returned function can restore width
  // and scroll.
  const { larguraTeclaBranca, deltaXSonorizador } = teclado
  const x = teclado.ambiente.vnTamanhoTela.peek().largura / 2
  let relogio: ReturnType<typeof setTimeout> | undefined
  // mover and ampliar call each other in a loop: the timer leads from the drag to the pinch, and
  // the end of the pinch animation leads back. Only the returned function breaks the loop.
  const mover = () => {
    layout.animarZoomPinca(false)
    layout.vnPosDicaMao.value = { x, y: altura / 2 - 20 }
    layout.vnTipoDicaMao.value = 1
    relogio = setTimeout(ampliar, MOVER)
  }
  const ampliar = () => {
    // Each pinch starts from the original key width, so repeated rounds do not add up.
    layout.larguraTeclaBaseZoomPinca = larguraTeclaBranca
    layout.animarZoomPinca(true, { pos: { x, y: altura / 2 + 20 }, onEndAnim: mover })
  }
  mover()
  return () => {
    // Clears the timer first, or a pending pinch would start after the keyboard has been put back.
    clearTimeout(relogio)
    layout.animarZoomPinca(false)
    teclado.aplicarEscalaTeclas(larguraTeclaBranca, { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false })
    teclado.setX(deltaXSonorizador)
  }
}

interface Dica {
  readonly texto: string
  /** The button that it points at; a stage without that button has no such tip. */
  readonly botao: string | null
  /**
   * Spread after the anchor and before onFechouTip, so a tip may replace its anchor but not the
   * step to the next tip.
   */
  readonly opcoes?: OpcoesDialogTip
}

const icone = (nome: NomeIcone) => new IconHolder(nome, { icnSize: 28, icnColor: BRANCO, icnSizeContainer: { width: 38, height: 32 } })

/** Shows what the stage can do, button after button. It ends with the stage, or when the buttons are folded away. */
export function exibirAjudaPalco(painel: PainelNotasModoApresentacaoState): void {
  const { largura } = painel.gerenciador.tela.vnTamanhoInstrumento.peek()
  // Right edge of an instrument centred in the window: with a window of 1000 and an instrument of
  // 800 it is (1000 + 800) / 2 = 900. The first tip is then anchored at 900 - 240 - 16 = 644, or
  // at 544 where isTela7Mais() holds.
  const direita = (vnTamanhoTela.peek().largura + largura) / 2
  // Shown in this order. The names in botao must match the keys under which the buttons are
  // registered in painel.botoes.
  const dicas: readonly Dica[] = [
    {
      texto: '',
      botao: null,
      opcoes: {
        // Beside the hand.
        posAbsAncora: { x: direita - LARGURA_GESTOS - 16 - (isTela7Mais() ? 100 : 0), y: painel.altura / 2 },
        ladoAncoradoDialog: TipoLadoDialog.ESQ,
        exibirArrow: false,
        largura: LARGURA_GESTOS,
        txtEstilizado: [
          new TextoEstilizadoHolder(`☝️ ${Strings.tip0ModoApresentacaoV2_1}\n`),
          new TextoEstilizadoHolder(`✌️ ${Strings.tip0ModoApresentacaoV2_2}`),
        ],
      },
    },
    { texto: `🥁 ${Strings.tip1ModoApresentacao}`, botao: 'loops' },
    { texto: Strings.tip2ModoApresentacao, botao: 'config', opcoes: { icnsEsq: [icone('settings')] } },
    { texto: `${Strings.tipVerticalModoApresentacao} 🌎▶`, botao: 'rotacao' },
    { texto: `${Strings.tip3ModoApresentacao} ✨`, botao: 'temas' },
    { texto: `${Strings.tip4ModoApresentacao} 🎹🎵`, botao: 'galeria', opcoes: { ladoAncoradoDialog: TipoLadoDialog.ESQ } },
    {
      texto: `${Strings.tipSairModoApresentacao} ❌`,
      botao: 'fechar',
      opcoes: { ladoAncoradoDialog: TipoLadoDialog.DIR, alturaMinima: 50, padding: { top: 4, bottom: 4 } },
    },
  ]
  mostrar(painel, dicas)
}

function mostrar(painel: PainelNotasModoApresentacaoState, dicas: readonly Dica[]): void {
  const [dica, ...outras] = dicas
  const isFim = !painel.gerenciador.vnModoApresentacaoAtivo.peek() || !painel.vnIsBarraExpandida.peek()
  // An empty list ends the tour. So does a tip that is already open, which keeps a second tap on
  // help from starting another tour over the first.
  if (!dica || isFim || registroDialogs().isExibindoDialog('KEY_DIALOG_TIP')) return
  const botao = dica.botao === null ? null : painel.botoes.get(dica.botao)
  // Undefined means that the stage lacks this button, and the next tip follows without a pause.
  // Null is different: that tip needs no button.
  if (botao === undefined) {
    mostrar(painel, outras)
    return
  }
  const pararGestos = botao === null ? demonstrarGestos(painel) : null
  DialogTipPerfState.exibir('tip_modo_apresentacao', dica.texto, {
    ...(botao && { widgetAncora: botao }),
    ...dica.opcoes,
    onFechouTip: () => {
      // The keyboard is restored before the pause. mostrar checks the stage again after it, so
      // leaving in between ends the tour.
      pararGestos?.()
      setTimeout(() => mostrar(painel, outras), PAUSA)
    },
  })
}

/** Says, the first time, what this stage is. */
export function exibirApresentacaoPalco(): void {
  // The second mark is flipped top to bottom by the scale '1 -1', so the two frame the title as a
  // pair.
  const marca = (isVirada: boolean): ComponentChild => (
    <MarcaPC nome="icnModoApresentacaoPC" cor={BRANCO} style={{ width: 42, height: 42, scale: isVirada ? '1 -1' : undefined }} />
  )
  DialogTipPerfState.exibir('tip_apresentacao_modo_apresentacao', '', {
    ladoAncoradoDialog: TipoLadoDialog.CENTRO,
    exibirArrow: false,
    largura: 390,
    widgetAcimaTitulo: (
      <span style={{ display: 'flex', alignItems: 'center', justifyContent: 'center', gap: 8, fontSize: 20, fontWeight: 700 }}>
        {marca(false)}
        {Strings.labelMagicMode.toUpperCase()}
        {marca(true)}
      </span>
    ),
    txtEstilizado: [new TextoEstilizadoHolder(Strings.tipApresentacaoModoApresentacao2)],
  })
}
