/*
 * Lists the ways to fit the keyboard, names them for the interface, and loads and saves the chosen
 * one as a string.
 */
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { Strings } from '../texts/Strings'

const KEY = 'KEY_PREF_TIPO_AJUSTE_LAYOUT_TECLADO'

export const TIPOS_AJUSTES_LAYOUT_TECLADO_ABRIR_MUSICA = ['AUTO', 'AJUSTAR_A_MUSICA', 'MOSTRAR_FULL_TECLADO', 'NENHUM'] as const

type Tipo = (typeof TIPOS_AJUSTES_LAYOUT_TECLADO_ABRIR_MUSICA)[number]

/** How the keyboard is fitted when a song or recording is opened. Settings store the member's name. */
export type TipoAjustesLayoutTecladoAbrirMusica = Tipo

/**
 * Shares its name with the type above, so one import serves as both type and value.
 */
export const TipoAjustesLayoutTecladoAbrirMusica = {
  getNomeUI(tipo: Tipo): string {
    // Functions instead of plain texts, so that only the chosen string is read, and at the time of
    // the call.
    return {
      AUTO: () => Strings.labelAutomatico,
      AJUSTAR_A_MUSICA: () => Strings.ajustarAMusica,
      MOSTRAR_FULL_TECLADO: () => Strings.mostrarTodasTeclas,
      NENHUM: () => Strings.labelNenhum,
    }[tipo]()
  },

  lerPref(): Tipo {
    const salvo = GerenciadorPreferences.prefs?.getString(KEY)
    // Checks the stored text against the list: a missing or unknown value, or preferences that are
    // not there yet, gives AUTO.
    return TIPOS_AJUSTES_LAYOUT_TECLADO_ABRIR_MUSICA.find(t => t === salvo) ?? 'AUTO'
  },

  salvarPref(tipo: Tipo): void {
    // The write is not awaited, and without preferences nothing is saved.
    void GerenciadorPreferences.prefs?.setString(KEY, tipo)
  },
}
