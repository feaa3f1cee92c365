/*
 * Takes a song from its file to the stage, with falling or rising notes. The file is read and the
 * instrument fitted to it while the curtain is closed; playback starts only after the stage call
 * has resolved. Rising notes need just the player, while falling ones get a lead-in first and a
 * panel that follows the sound. A null file after the curtain is the one sign of failure, answered
 * with a toast and the way back.
 */
import { UtilA } from '../foundation/UtilA'
import type { TipoAjustesLayoutTecladoAbrirMusica } from '../panel/TipoAjustesLayoutTecladoAbrirMusica'
import type { ArquivoSom } from '../recording/ArquivoSom'
import { aplicarAjusteLayoutParaReproducao } from '../recording/ajustarTecladoAMusica'
import { carregarArquivoSomAsync } from '../recording/carregarArquivoSom'
import type { ItemGravacao } from '../recording/ItemGravacao'
import type { ReproducaoGravacoes } from '../recording/ReproducaoGravacoes'
import { Strings } from '../texts/Strings'
import type { GerenciadorModoApresentacaoNotasSubindo } from './GerenciadorModoApresentacaoNotasSubindo'
import { calcQueda, calcTamanhoCabeca } from './medidasPalco'
import { comEntrada, listarNotas } from './musicaNoPalco'

/** Samples that take longer than this come while the song plays. */
const LIMITE_SAMPLES = 10_000
const VERMELHO = 0xfff44336

/** Plays a song on the stage: it is made ready behind the curtain and begins when that has opened. One that can't be read leads back. */
export async function tocarNoPalco(
  gerenciador: GerenciadorModoApresentacaoNotasSubindo,
  isCadentes: boolean,
  item: ItemGravacao,
  ppq: number | null,
  ajuste: TipoAjustesLayoutTecladoAbrirMusica | null,
): Promise<void> {
  const { tela, painel } = gerenciador
  const reproducao = tela.reproducaoGravacoes
  // Without a player the curtain isn't even moved, and the caller's promise simply resolves.
  if (!reproducao) return
  let arquivo: ArquivoSom | null = null
  await gerenciador.entrarModoApresentacaoUsandoAnimacoes(!isCadentes, {
    onProcessarEnquantoCortinaFechada: async () => {
      try {
        // The argument is awaited before preparar is entered, so a file that can't be read fails
        // before preparar stops whatever is playing.
        arquivo = await preparar(reproducao, await carregarArquivoSomAsync(item.itemArquivo, { forcarCustomPPQMidi: ppq }), ajuste)
      } catch (erro) {
        // The error ends here so that the curtain's callback still resolves. The variable arquivo
        // stays null, and the check after the curtain reads that.
        console.warn(`${item.itemArquivo.path} can't be played`, erro)
      }
      // Ending the song before has turned the notes round.
      gerenciador.vnIsModoNotasSubindo.value = !isCadentes
    },
  })
  if (!arquivo) {
    UtilA.exibirToast2(Strings.msgErroAoAbrirArquivoGenerico, 5000, 'error-outline', { icnColor: VERMELHO })
    await gerenciador.sairModoApresentacaoUsandoAnimacoes()
    return
  }
  if (!isCadentes) {
    // Not awaited: the promise of tocarNoPalco resolves without waiting for this one.
    void reproducao.reproduzirGravacao(arquivo)
    return
  }
  const teclado = tela.getTeclado
  // The speed of the notes is read once, with peek, so the lead-in of this song is worked out from
  // the speed at its start.
  const queda = calcQueda(gerenciador.vnVelocidadeNotas.peek(), painel.altura, calcTamanhoCabeca(teclado.larguraTeclaBranca))
  const comQueda = comEntrada(arquivo, queda * 1000)
  const { soundPlayerVK } = tela.gerenciadorAudio.soundBank
  void reproducao.reproduzirGravacao(comQueda)
  // The panel gets its notes from the same comQueda that is played, so picture and sound share one
  // set of times. The last argument is a function because the gap between the two clocks is read
  // anew at each call: 12.30 against 12.25 gives 0.05.
  painel.acompanharMusica(
    reproducao.reprodutorSons,
    listarNotas(comQueda, teclado),
    () => soundPlayerVK.relogio - soundPlayerVK.relogioOuvido,
  )
}

async function preparar(
  reproducao: ReproducaoGravacoes,
  arquivo: ArquivoSom,
  ajuste: TipoAjustesLayoutTecladoAbrirMusica | null,
): Promise<ArquivoSom> {
  reproducao.parar()
  const { layout, acompanhamentos, getTeclado } = reproducao.servicos
  const modo = arquivo.header.getModoPlay()
  // Awaited before getTeclado is called, so that the keyboard fitted below is the one there after
  // the change. A recording without a mode leaves the layout as it is.
  if (modo && modo !== layout.vnModoPlay.peek()) await layout.setModoPlay(modo)
  const teclado = getTeclado()
  if (teclado && ajuste) aplicarAjusteLayoutParaReproducao(teclado, arquivo, ajuste)
  // Asked for after the keyboard has been fitted, so the buttons belong to the final layout. They
  // are then grouped by their sonorizador: five buttons over two of them make two loads, not five.
  const botoes = reproducao.getBotoesUsadosNaGravacao([arquivo])
  const samples = [...new Set(botoes.map(b => b.widget.sonorizador))].map(t =>
    t.carregarBotoesComAwaitCarregamentoCompleto(botoes.filter(b => b.widget.sonorizador === t)),
  )
  // Only the samples have a time limit. Accompaniments and the stopping of earlier ones are waited
  // for in full, and a rejection from these makes preparar fail, which the caller treats like an
  // unreadable file.
  await Promise.all([
    Promise.race([Promise.all(samples), new Promise(ok => setTimeout(ok, LIMITE_SAMPLES))]),
    ...acompanhamentos.map(a => a.preparar(arquivo)),
    reproducao.servicos.pararAcompanhamentos(),
  ])
  return arquivo
}
