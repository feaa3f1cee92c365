/** What a dialog, a tip or a ripple can point at: any view state that knows its element while it is on screen. */
export interface Ancora {
  readonly elemento: Element | null
}
