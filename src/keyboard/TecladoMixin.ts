import { signal } from '@preact/signals'
import { ligacaoOuNada } from '../foundation/Ligacoes'
import { Strings } from '../texts/Strings'
import { SonorizadorMixin } from './SonorizadorMixin'
import type { TipoRegiaoNotasJuntas } from './TipoRegiaoNotasJuntas'

const MAX_REGIOES = 4

/** A keyboard among the sounding surfaces: its keys can be split into bands that play chords. */
export abstract class TecladoMixin extends SonorizadorMixin {
  /** The active bands, from the lower end of the keys up, in the order in which they were switched on. */
  readonly vnRegioesAcordes = signal<readonly TipoRegiaoNotasJuntas[]>([])
  /** Chord bands add the touched note an octave higher. */
  addTonicaOitavaAcima = false

  onTapBtnRegionAcordes(regiao: TipoRegiaoNotasJuntas, isAtiva: boolean): void {
    const regioes = this.vnRegioesAcordes.peek().filter(r => r !== regiao)
    if (isAtiva) {
      regioes.push(regiao)
      if (regioes.length > MAX_REGIOES) {
        regioes.shift()
        ligacaoOuNada('exibirToast')?.(Strings.maximoDeRegioesAtingido, 3000, null, {})
      }
      // A band can sound any key, also one off the screen.
      this.carregarTodosBotoes()
    } else if (regioes.length === 0) this.pararToques({}, toque => toque.repeticoes.length > 0 || toque.atrasos.length > 0)
    this.vnRegioesAcordes.value = regioes
  }

  /** Switches every band off. Chords that still sound end first: afterwards nobody would know of them. */
  desativarTodasRegioesAcordes(): void {
    this.pararTodosBotoes({ forcarIterarTodosBotoesSonorizador: true })
    for (const { mapRepeticoesPorPointer } of this.listaBotoes) mapRepeticoesPorPointer.clear()
    this.vnRegioesAcordes.value = []
  }

  /** Back to plain playing: no bands, no hold, every finger sounds. */
  executarAcoesDesativarTodasOpcoesTeclado(): void {
    this.desativarTodasRegioesAcordes()
    this.vnIsMonofonicModeAtivo.value = 'DESLIGADO'
    this.vnIsHoldModeAtivo.value = false
  }
}
