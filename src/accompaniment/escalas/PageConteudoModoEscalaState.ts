import { NotaUtil } from '../../keyboard/NotaUtil'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import { ChaveEstado } from '../../ui/ChaveEstado'
import type { ListTileVKState } from '../../ui/ListTileVK'
import type { ListWheelSelecionarAcordesState } from '../ListWheelSelecionarAcordesState'
import { TIPOS_ESCALA, TipoEscala } from './TipoEscala'

export const TONALIDADES: readonly string[] = NotaUtil.NOMES_SUSTENIDOS

/** The two wheels of one keyboard's scale. The keyboard itself remembers the scale; the first row of the scales is none. */
export class PageConteudoModoEscalaState {
  readonly kListWheelEditNotaAcorde = new ChaveEstado<ListWheelSelecionarAcordesState>('kListWheelEditNotaAcorde')
  readonly kListWheelEditEscala = new ChaveEstado<ListWheelSelecionarAcordesState>('kListWheelEditEscala')
  /** Where the first tip points. */
  readonly lugarRodaEscala: { current: HTMLElement | null } = { current: null }
  readonly kBtnAprender = new ChaveEstado<ListTileVKState>('kBtnAprender')

  constructor(readonly teclado: TecladoPianoState) {}

  get linhaEscala(): number {
    const tipo = this.teclado.vnModoEscala.peek()?.[0]
    return (TIPOS_ESCALA as readonly string[]).indexOf(tipo ?? '') + 1
  }

  get linhaTonalidade(): number {
    return Math.max(0, TONALIDADES.indexOf(this.teclado.vnModoEscala.peek()?.[1] ?? ''))
  }

  onEscalaNotaChanged(linhaEscala: number, linhaTonalidade: number): void {
    const tipo = TIPOS_ESCALA[linhaEscala - 1]
    const posicoes = tipo && TipoEscala.getIntervalosSemitons(tipo).map(intervalo => (intervalo + linhaTonalidade) % 12)
    this.teclado.vnModoEscala.value = tipo && posicoes ? [tipo, TONALIDADES[linhaTonalidade] ?? 'C', posicoes] : null
  }

  /** Back to no scale; wheels that are on the screen turn back. */
  restaurar(): void {
    this.teclado.setAtivarModoEscala()
    this.kListWheelEditEscala.currentState?.setPosicao(0, 0)
    this.kListWheelEditNotaAcorde.currentState?.setPosicao(0, 0)
  }
}
