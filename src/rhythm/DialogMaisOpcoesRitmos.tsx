/*
 * Opens a small dialog with two switches and a row of buttons, anchored to the button that was
 * tapped. The switches load and save preferences of the loop manager, while the buttons read and
 * set its automatic fill interval through a signal. The rows are built by index, so the titles and
 * the row builders have to stay in the same order.
 */
import { ColorsRes } from '../foundation/ColorsRes'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { Strings } from '../texts/Strings'
import { DialogGenericaListaOpcoesV2State } from '../ui/DialogGenericaListaOpcoesV2'
import { IconHolder } from '../ui/IconHolder'
import { ListTileRadioGroupBlurredWidget } from '../ui/ListTileRadioGroupBlurred'
import { ListTileVKWidget } from '../ui/ListTileVK'
import type { AncoraDialog } from '../ui/OpcoesDialogAncorada'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import type { GerenciadorLoops } from './GerenciadorLoops'

/**
 * Upper limit of the width; a narrower screen takes its own width instead.
 */
const LARGURA = 380
const VERMELHO = 0xffd32f2f
/** Bars between two fills that come by themselves. */
const COMPASSOS = [null, 2, 3, 4, 6, 8] as const

/** What a rhythm brings along when it starts, and how often it fills. */
export function exibirMaisOpcoesRitmos(loops: GerenciadorLoops, ancora: AncoraDialog | null): void {
  // Read once on opening: the side and the width do not follow a later rotation. A wide screen
  // puts the dialog on the right, a tall one above.
  const { largura, altura } = vnTamanhoTela.peek()
  const linhas = [
    () => (
      <ListTileVKWidget
        tit={Strings.titOpcaoCarregarBPMOriginalLoop}
        {...LINHA}
        icnsEsq={[new IconHolder('speed')]}
        addSwitch
        initialSwitchValue={loops.aplicarBpmOriginalAoCarregarLoop.load()}
        onSwitchChanged={valor => void loops.aplicarBpmOriginalAoCarregarLoop.save(valor)}
      />
    ),
    () => (
      <ListTileVKWidget
        tit={Strings.titBtnIniciarMetronomoAuto}
        {...LINHA}
        icnsEsq={[new IconHolder('metronome')]}
        addSwitch
        initialSwitchValue={loops.iniciarMetronomoJuntoComLoops.load()}
        onSwitchChanged={valor => void loops.iniciarMetronomoJuntoComLoops.save(valor)}
      />
    ),
    () => <ViradaAutomatica loops={loops} />,
  ]
  DialogGenericaListaOpcoesV2State.exibir(
    [Strings.titOpcaoCarregarBPMOriginalLoop, Strings.titBtnIniciarMetronomoAuto, Strings.titBtnViradaAutomaticaACadaXCompassos],
    'MAIS_OPCOES_DIALOG_LOOPS',
    largura > altura ? TipoLadoDialog.DIR : TipoLadoDialog.CIMA,
    () => {},
    { width: Math.min(LARGURA, largura), height: -1 },
    ancora,
    {
      titulo: Strings.titDialogMaisOpcoesRitmos,
      titAltura: 28,
      alturaTile: -1,
      corSombraGlow: ColorsRes.glowBrancoDialogBlurred,
      // Each title is matched to its row by index; an index without a builder gives nothing.
      customItemBuilder: indice => linhas[indice]?.(),
    },
  )
}

/**
 * Declared below its use, which works because the rows are built on a call, after the module has
 * run.
 */
const LINHA = { height: 48, fontSize: 14, titMaxLines: 2, titFontHeight: 1.15, addDividerBottom: true } as const

/**
 * A component rather than plain markup in the list, so that reading the signal redraws the
 * selected button after a tap. A value that is not among the choices gives -1 and matches no
 * button.
 */
function ViradaAutomatica({ loops }: { loops: GerenciadorLoops }) {
  return (
    <ListTileRadioGroupBlurredWidget
      tit={Strings.titBtnViradaAutomaticaACadaXCompassos}
      icnEsq="renew"
      tamFonteTit={14}
      tamFonteBtns={14}
      titCrossAxisAlignment="start"
      alturaBtns={32}
      larguraBtns={48}
      height={74}
      corBtnSelecionado={VERMELHO}
      usarScroll
      idxAtual={(COMPASSOS as readonly (number | null)[]).indexOf(loops.vnNumCompassosViradaAutomatica.value)}
      btns={COMPASSOS.map(n => ({
        tit: n === null ? Strings.labelDesligadoUltraCompact.toUpperCase() : String(n),
        onTap: () => loops.setNumCompassosViradaAutomatica(n),
      }))}
    />
  )
}
