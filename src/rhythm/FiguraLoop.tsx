import { Icone } from '../ui/icones/Icone'

/** Stands for a loop where a picture belongs. */
export function FiguraLoop() {
  return <Icone nome="drum" tamanho={30} cor={0xffb4b4b4} />
}
