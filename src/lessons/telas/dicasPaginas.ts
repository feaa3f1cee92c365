/*
 * Builds the help balloons for the lesson dialog: one for its home page, one for the songs page
 * and a list for each kind of modality. Each tip pairs a text with an anchor, either a point on
 * the screen or an element found by its class under the given root. The class names must match
 * those the pages render.
 */
import { isTelaCelular } from '../../foundation/dispositivo'
import { vnTamanhoTela } from '../../foundation/vnTamanhoTela'
import { formatar } from '../../texts/formatar'
import { Strings } from '../../texts/Strings'
import type { OpcoesDialogTip } from '../../ui/DialogTipPerf'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { getNumExercicios } from '../conteudo/exercicios/EtapaExercicioAgilidadeAprender'
import type { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import type { Dica } from './exibirDicas'

/**
 * Adds up the exercises of modules 1 to 3, and only when the tip is built.
 */
const NUM_EXERCICIOS = () => [1, 2, 3].reduce((soma, modulo) => soma + getNumExercicios(modulo), 0)

/**
 * The anchor is a point, not an element: on a screen of 1000 by 800 it is x 500, y 304. The size
 * is read once and doesn't follow a resize.
 */
export function getDicaInicial(): Dica {
  const { largura, altura } = vnTamanhoTela.peek()
  const opcoes = { posAbsAncora: { x: largura / 2, y: altura * 0.38 }, ladoAncoradoDialog: TipoLadoDialog.CIMA, largura: 370 }
  return { id: 'tip_home_modo_aprendizagem', texto: Strings.txtTipHomeDialogModoAprendizagem, opcoes }
}

export function getDicaMusicas(raiz: HTMLElement | null): Dica {
  const opcoes = { ...ancorarEm(raiz, '.modo-aprender__midi'), ladoAncoradoDialog: TipoLadoDialog.CIMA, largura: 370 }
  return { id: 'tip_musicas_midi', texto: Strings.txtTipMusicasMIDIDialogModoAprendizagem, opcoes }
}

/** What the help button of a page of stages explains, pointing at the things themselves. */
export function getDicasModalidade({ tipoGlobal }: TipoModalidadeAprender, raiz: HTMLElement | null): Dica[] {
  const { CIMA, ESQ } = TipoLadoDialog
  // The id comes from the selector, so the tips on '.abas-licoes' for scales and for chords share
  // one id although their texts differ.
  const dica = (texto: string, seletor: string, ladoAncoradoDialog: TipoLadoDialog, largura = 300): Dica => ({
    id: `tip_${seletor}`,
    texto,
    opcoes: { ...ancorarEm(raiz, seletor), ladoAncoradoDialog, largura },
  })
  const maos = () => dica(Strings.txtTipMaoEsqDirGenericaPianoZefraModoAprendizagem, '.modo-aprender__modulos', CIMA)
  // The order of each array is the order in which exibirDicas shows the balloons.
  switch (tipoGlobal) {
    case 'EXERCICIOS_AGILIDADE':
      return [
        dica(Strings.txtTip1ExerciciosAgilidadeDialogModoAprendizagem, '.grupo-licoes', CIMA),
        dica(
          formatar(Strings.txtTip2ExerciciosAgilidadeDialogModoAprendizagem2, NUM_EXERCICIOS()),
          '.modo-aprender__modulos',
          CIMA,
          isTelaCelular() ? 340 : 300,
        ),
      ]
    case 'ESCALAS':
      return [
        dica(Strings.txtTip1EscalasDialogModoAprendizagem, '.grupo-licoes__etapas', ESQ),
        dica(Strings.txtTip2EscalasDialogModoAprendizagem, '.abas-licoes', CIMA),
        dica(Strings.txtTip3EscalasDialogModoAprendizagem, '.formatos-escala', ESQ, 340),
        maos(),
      ]
    case 'ACORDES':
      return [
        dica(Strings.txtTip1AcordesDialogModoAprendizagem2, '.grupo-licoes__etapas', ESQ),
        dica(Strings.txtTip2AcordesDialogModoAprendizagem, '.abas-licoes', CIMA),
        maos(),
      ]
    // Songs have their tip in getDicaMusicas instead.
    case 'MUSICAS':
      return []
  }
}

function ancorarEm(raiz: HTMLElement | null, seletor: string): OpcoesDialogTip {
  // Only the first match is taken. When nothing matches, the balloon hangs on the root itself,
  // which may be null.
  return { kWidgetAncora: raiz?.querySelector(seletor) ?? raiz }
}
