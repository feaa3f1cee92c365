import { createContext } from 'preact'
import { useContext } from 'preact/hooks'
import type { TipoNotacao } from '../../keyboard/TipoNotacao'
import type { SonsInterface } from '../../sound/SonsInterface'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'

/** What the lesson screens need of the instrument. */
export interface ServicosTelas {
  readonly licoes: GerenciadorLicoes
  readonly sons: Pick<SonsInterface, 'playSoundFX' | 'carregarSonsTeclaClassificacaoPosGameplayLicoes'>
  getNotacao(): TipoNotacao
  /** Full-screen lessons cover the instrument, which then needs no drawing. */
  setInstrumentoVisivel(visivel: boolean): void
  /** Absent while there are no such pages. */
  getAbrirConfigGerais(): (() => void) | undefined
  getAbrirFeedback(): (() => void) | undefined
}

const Contexto = createContext<ServicosTelas | null>(null)

export const ProvedorTelas = Contexto.Provider

export function useTelas(): ServicosTelas {
  const servicos = useContext(Contexto)
  if (!servicos) throw new Error('A lesson view stands outside the lesson screens')
  return servicos
}
