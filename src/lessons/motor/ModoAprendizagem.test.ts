/*
 * Checks learning mode on a test screen, with a plate and a pedal built from signals so that their
 * state can be read back. One test changes the instrument, enters and leaves learning mode, and
 * compares snapshots taken before and after. The other lays the keyboard out for generated scales
 * on several screen sizes and measures the edges of the keys they use.
 */
import { signal } from '@preact/signals'
import { expect, it } from 'vitest'
import { Dimens } from '../../foundation/Dimens'
import { criarTelaDeTeste } from '../../shell/ajudaTestes'
import { RepositoriosLicoes } from '../conteudo/RepositoriosLicoes'
import { ModoAprendizagem } from './ModoAprendizagem'
import { TecladoDasLicoes } from './TecladoDasLicoes'
import { TipoModalidadeAprender } from './TipoModalidadeAprender'

/** The instrument with a plate that can be moved, and a pedal. */
async function montar(tamanho?: { largura: number; altura: number }) {
  const { tela, teclado } = await criarTelaDeTeste(tamanho)
  const posY = signal(0)
  tela.plate = {
    getY: () => posY.value,
    getAlturaBaixaria: () => Dimens.alturaPCC,
    posicionarLayout: (y: number) => {
      posY.value = y
    },
  } as never
  // Computed at each call, so it follows the plate whenever posicionarLayout has moved it.
  tela.gerenciadorLayout.getTopPC = () => posY.value + Dimens.alturaPCC
  const vnIsPedalAtivo = signal(false)
  tela.gerenciadorAudio = {
    vnIsPedalAtivo,
    setPedalIsAtivo: (isAtivo: boolean) => {
      vnIsPedalAtivo.value = isAtivo
    },
  } as never
  tela.ajustarLayout()
  teclado.ambiente.criarArpejador = () => ({ onTeclasPressionadasChanged: () => {}, setTravarNotas: () => {} })
  return { tela, teclado, vnIsPedalAtivo, modo: new ModoAprendizagem(tela, () => {}) }
}

it('gives the instrument back as it was', async () => {
  const { tela, teclado, vnIsPedalAtivo, modo } = await montar()
  // The play mode goes first: changing it switches the keyboard's functions off, and the second
  // keyboard used further down depends on it.
  await tela.gerenciadorLayout.setModoPlay('MODO_2_ROWS_TECLA_TECLA')
  teclado.aplicarEscalaTeclas(67)
  teclado.setX(-1234)
  teclado.setAtivarArpejador(true)
  teclado.vnIsHoldModeAtivo.value = true
  tela.getTecladoPianoSecundario.vnIsMonofonicModeAtivo.value = 'PARAR_FADES'
  vnIsPedalAtivo.value = true
  // Taken three times: before, during and after. The second keyboard is looked up anew each time,
  // and `segundo` is undefined while there is none.
  const olhar = () => ({
    modo: tela.gerenciadorLayout.vnModoPlay.peek(),
    largura: teclado.larguraTeclaBranca,
    x: teclado.deltaXSonorizador,
    topo: teclado.topoNaTela,
    arpejador: teclado.isModoArpejadorAtivo,
    hold: teclado.vnIsHoldModeAtivo.peek(),
    segundo: tela.getTecladoPianoSecundarioNullable?.vnIsMonofonicModeAtivo.peek(),
    pedal: vnIsPedalAtivo.peek(),
  })
  const antes = olhar()
  await modo.set(true)
  expect(olhar()).toMatchObject({ modo: 'MODO_1_ROW_TECLAS', arpejador: false, hold: false, segundo: undefined, pedal: false })
  new TecladoDasLicoes(tela, () => 0).abrirEspaco()
  // A width of 40 set during the lesson must not survive: leaving has to bring back the 67 from
  // before.
  teclado.aplicarEscalaTeclas(40)
  // Out, in and out again, faster than the instrument can follow.
  void modo.set(false)
  // All three calls write the signal before any queued work runs, so it already holds false. The
  // first queued step leaves learning mode, and the other two find nothing to do.
  void modo.set(true)
  await modo.set(false)
  expect(olhar()).toEqual(antes)
})

it.each([
  [{ largura: 640, altura: 360 }, 'etapa_1;escala_MAIOR_NATURAL_C'],
  [{ largura: 640, altura: 360 }, 'etapa_1;escala_CROMATICA_SEXTA_MENOR_3INV_B'],
  [{ largura: 844, altura: 390 }, 'etapa_1;escala_MAIOR_NATURAL_SEXTA_MAIOR_ASCENDENTE_B'],
  [{ largura: 1280, altura: 800 }, 'etapa_1;escala_MENOR_HARMONICA_F#'],
])('on %o every key of %s shows whole, below room for the notes', async (tamanho, id) => {
  const { tela, teclado } = await montar(tamanho)
  const licao = new TecladoDasLicoes(tela, () => 0)
  const etapa = new RepositoriosLicoes(() => 'C').get(TipoModalidadeAprender.ESCALAS).getExecucaoAprenderById(id)
  const arquivo = await etapa?.gerarArquivoSom('LENTA', {
    dificuldade: 'INICIANTE',
    isAddTonicaFinalAcordes: false,
    numTeclasBrancasNaTela: licao.getNumTeclasBrancasNaTela(),
    lerAsset: async () => new Uint8Array(),
  })
  if (!arquivo) throw new Error(id)
  await licao.ajustarLayoutExecucao(arquivo, false)
  // The key number is the part of noteValue after the first underscore. Events without a noteValue
  // give 0, which drops out below if the keyboard has no such key.
  const teclas = new Set((arquivo.getTrackById(0)?.eventos ?? []).map(e => ('noteValue' in e ? Number(e.noteValue.split('_')[1]) : 0)))
  const bordas = [...teclas].flatMap(n => {
    const botao = teclado.getBotaoByNumero(n)
    return botao ? [teclado.getXTecla(botao), teclado.getXTecla(botao) + teclado.getLarguraBotao(botao.widget.tipoBotao)] : []
  })
  // The hundredth allows for rounding in the sums of key widths.
  expect(Math.min(...bordas)).toBeGreaterThanOrEqual(-0.01)
  expect(Math.max(...bordas)).toBeLessThanOrEqual(tamanho.largura + 0.01)
  expect(licao.getAlturaPainel()).toBeGreaterThanOrEqual(130)
  // On a screen 360 high, the keys may start no lower than 210.
  expect(tamanho.altura - teclado.topoNaTela).toBeGreaterThanOrEqual(150)
})
