/*
 * Connects MIDI devices to the keyboards and loads the MIDI and export dialogs on demand. The
 * manager and servicosDialog need each other: the manager opens the dialog through abrir, and
 * abrir gives servicosDialog, which holds the manager, to the dialog. Closures on tela fetch the
 * current keyboard at each use. Listening for devices starts only when both objects exist, and the
 * panel gets its command only if tela.pc is already set.
 */
import { ligacao } from '../foundation/Ligacoes'
import type { Milissegundos } from '../foundation/unidades'
import { GerenciadorMidi } from '../midi/GerenciadorMidi'
import { KEY_DIALOG_EXPORTAR_MIDI, KEY_DIALOG_MIDI, type ServicosDialogMidi } from '../midi/ServicosDialogMidi'
import { PortasMidi } from '../platform/PortasMidi'
import { obterContextoAudio } from '../platform/sampler/contextoAudio'
import { vnExportarMidi } from '../recording/vnExportarMidi'
import { Strings } from '../texts/Strings'
import type { AccordionScreenNewState } from './AccordionScreenNewState'

const DURACAO_AVISO: Milissegundos = 3000
/** Distance of the waiting dialog's middle from the top of the keys. */
const RECUO_BOLHA = 60

/** Lets MIDI devices play the keyboards. Those that the player connected on an earlier day come back by themselves. */
export function montarMidi(tela: AccordionScreenNewState): GerenciadorMidi {
  const { gerenciadorAudio: audio, gerenciadorDialogs: dialogs, gerenciadorLayout: layout } = tela
  const avisar = ligacao('exibirToast')
  // Makes the first notice pass, as the time since minus infinity is never below the limit.
  let ultimoAvisoSemSom = Number.NEGATIVE_INFINITY

  // On its way already: a second call would take the first one back.
  let isAbrindo = false
  // The flag goes up before the import starts and comes down on success and on failure alike, so a
  // failed load doesn't block the next attempt.
  const abrir = (isIniciarEmModoBubble: boolean) => {
    isAbrindo = true
    dialogs
      .abrirSobDemanda(KEY_DIALOG_MIDI, async () => {
        const { DialogMidiPerfState } = await import('../midi/DialogMidiPerf')
        return () => DialogMidiPerfState.exibir(servicosDialog, { isIniciarEmModoBubble })
      })
      .catch(erro => console.error('The MIDI dialog could not be loaded', erro))
      .finally(() => {
        isAbrindo = false
      })
  }

  const midi = new GerenciadorMidi({
    portas: new PortasMidi(),
    getTeclado: () => tela.teclado,
    setPedalIsAtivo: isAtivo => audio.setPedalIsAtivo(isAtivo),
    isSomLigado: () => obterContextoAudio().state === 'running',
    aoTocarSemSom: () => {
      // Limits the notice while notes keep coming: after one at 10000 ms, a note at 12000 stays
      // quiet (2000 < 3000), and one at 13000 shows it again.
      if (performance.now() - ultimoAvisoSemSom < DURACAO_AVISO) return
      ultimoAvisoSemSom = performance.now()
      avisar(Strings.toqueNaTelaParaLigarSom, DURACAO_AVISO, 'touch', { ignorarToques: true })
    },
    exibirDialog: ({ isIniciarEmModoBubble }) => abrir(isIniciarEmModoBubble),
    fecharDialog: () => {
      if (dialogs.isExibindoDialog(KEY_DIALOG_MIDI)) void dialogs.exibirDialog(false, KEY_DIALOG_MIDI)
    },
    // A dialog still loading counts as shown, which covers the gap between the request and its
    // appearance.
    isExibindoDialog: () => isAbrindo || dialogs.isExibindoDialog(KEY_DIALOG_MIDI),
    avisarConectado: () => avisar(Strings.msgDispositivoMidiConectado, DURACAO_AVISO, 'midi-port', { ignorarToques: true }),
    avisarFalha: ({ name }, erro) => {
      console.warn(`The MIDI device ${name} did not open`, erro)
      // The name goes in through a function because replace would interpret patterns such as $& in
      // a plain string.
      avisar(
        Strings.dispositivoMidiNaoConectou.replace('%s', () => name),
        DURACAO_AVISO,
        'info',
        {},
      )
    },
  })
  // Declared after abrir, which reads it only once the dialog is loaded; abrir must not be called
  // before this line.
  const servicosDialog: ServicosDialogMidi = {
    dialogs,
    midi,
    isVertical: () => layout.sobreposicoes.isVertical,
    // Keys starting at 300 put the middle at 360; without a keyboard it is 60.
    getYBolha: () => (tela.teclado?.topoNaTela ?? 0) + RECUO_BOLHA,
    exibirDica: idTip => tela.pc?.ambiente.comandos.peek().dicas?.exibirTip(idTip),
  }

  vnExportarMidi.value = ({ nome, itemArquivo }) => {
    dialogs
      .abrirSobDemanda(KEY_DIALOG_EXPORTAR_MIDI, async () => {
        // Both modules load side by side, but the recording itself is read only when the dialog
        // calls the function it gets.
        const [{ DialogExportarMidiPerfState }, { carregarArquivoSomAsync }] = await Promise.all([
          import('../midi/DialogExportarMidiPerf'),
          import('../recording/carregarArquivoSom'),
        ])
        return () => DialogExportarMidiPerfState.exibir(() => carregarArquivoSomAsync(itemArquivo), nome)
      })
      .catch(erro => console.error('The MIDI export could not be loaded', erro))
  }
  tela.pc?.ligarComandos({ abrirMidi: () => abrir(false) })
  midi.iniciarListenMidiDevices()
  // Devices are connected unasked only if the stored setting says so; the promise isn't awaited,
  // so start-up goes on.
  if (midi.isConectarAuto.load()) void midi.tentarConectarTodosOsDispositivosMidiPlugados(true)
  return midi
}
