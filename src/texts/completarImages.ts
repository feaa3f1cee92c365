import { edicaoDoBuild } from './edicaoDoBuild'
import { definirImages, Images } from './Images'
import { pastasDaEdicao } from './pastasDaEdicao'
import { imagensDepois } from './tabelas/imagensDepois'

/** Adds the pictures that a start does without. */
export function completarImages(): void {
  definirImages(Images, imagensDepois, pastasDaEdicao(edicaoDoBuild()))
}
