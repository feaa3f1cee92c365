/** Where a control's gesture stands: true as a drag begins, false as it ends, null while the value moves or code sets it. */
export type Fase = true | false | null
