/** A view state that other rooms can tell to draw itself anew. Signals do this by themselves; it remains for the few callers that ask. */
export interface Rebuildable {
  forcarSetState(): void
}
