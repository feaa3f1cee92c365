import type { NumeroTecla } from '../foundation/unidades'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { isPreta, NUM_BRANCAS, PRIMEIRA_TECLA } from '../keyboard/teclas'
import type { TipoAjustesLayoutTecladoAbrirMusica } from '../panel/TipoAjustesLayoutTecladoAbrirMusica'
import { NoteValue } from '../sound/NoteValue'
import { type ArquivoSom, FAIXAS } from './ArquivoSom'
import { isNoteOn } from './eventos'

/** Wider keys than this help nobody to follow a song. */
const LARGURA_MAXIMA = 100
const SEM_SALVAR = { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false }

/** Lowest and highest white key that a recording needs on the keyboard; null when it plays none. */
export function getTeclasMinMax(arquivo: ArquivoSom): readonly [min: NumeroTecla, max: NumeroTecla] | null {
  const teclas = (arquivo.getTrackById(FAIXAS.teclado)?.eventos ?? [])
    .filter(isNoteOn)
    .filter(e => !e.isTecladoSecundario)
    .map(e => NoteValue.extrairNumeroBotao(e.noteValue))
  if (teclas.length === 0) return null
  const min = teclas.reduce((a, b) => Math.min(a, b))
  const max = teclas.reduce((a, b) => Math.max(a, b))
  return [min - Number(isPreta(min - PRIMEIRA_TECLA)), max + Number(isPreta(max - PRIMEIRA_TECLA))]
}

/** Scrolls the keyboard to the keys that a recording plays and, if asked, sizes them so that all of them show. Nothing of it is remembered. */
export function aplicarAjusteLayoutParaReproducao(
  teclado: TecladoPianoState,
  arquivo: ArquivoSom,
  tipo: TipoAjustesLayoutTecladoAbrirMusica,
): void {
  const lado = teclado.ambiente.vnLarguraLados.peek()
  const { inicio, fim } = teclado.parteDaTela.peek()
  // The instrument's walls cover both ends of the screen.
  const esquerda = inicio === 0 ? lado : inicio
  const largura = (fim === teclado.ambiente.vnTamanhoTela.peek().largura ? fim - lado : fim) - esquerda
  if (tipo === 'MOSTRAR_FULL_TECLADO') {
    teclado.aplicarEscalaTeclas(largura / NUM_BRANCAS, SEM_SALVAR)
    teclado.setX(esquerda)
    return
  }
  const [min, max] = (getTeclasMinMax(arquivo) ?? []).map(n => teclado.getBotaoByNumero(n))
  if (!min || !max) return
  if (tipo === 'AJUSTAR_A_MUSICA') {
    const brancas = teclado.lTeclasBrancas.filter(({ numero }) => numero >= min.widget.numero && numero <= max.widget.numero).length
    teclado.aplicarEscalaTeclas(Math.min(LARGURA_MAXIMA, largura / brancas), SEM_SALVAR)
  }
  const meio = (teclado.getXTecla(min) + teclado.getXTecla(max) + teclado.larguraTeclaBranca) / 2
  teclado.setX(teclado.deltaXSonorizador + esquerda + largura / 2 - meio)
  teclado.carregarBotoesVisiveis()
}
