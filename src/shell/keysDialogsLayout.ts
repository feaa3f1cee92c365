/** Names of the dialogs that arrange the keys, for those who open them before their code is there. */
export const KEY_DIALOG_AJUSTES_LAYOUT = 'KEY_DIALOG_AJUSTES_LAYOUT'
export const KEY_DIALOG_MODOS_PLAY = 'KEY_DIALOG_MODOS_PLAY'
