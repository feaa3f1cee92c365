/*
 * Checks the prepared modules against the full tables they stand in for. Each module's text is
 * parsed back into its value, then compared by what a reader would choose from it, not by its
 * shape. Size limits make sure that something was really left out.
 */
import { expect, it } from 'vitest'
import { configuracao } from '../../src/foundation/configuracao'
import { edicaoDoBuild } from '../../src/texts/edicaoDoBuild'
import { escolherImagem } from '../../src/texts/escolherImagem'
import type { LinhaImagem } from '../../src/texts/LinhaImagem'
import { pastasDaEdicao } from '../../src/texts/pastasDaEdicao'
import { imagens } from '../../src/texts/tabelas/imagens'
import { moduloPronto } from './moduloPronto'

/**
 * The module is a single exported constant, so everything after the first equals sign is JSON.
 */
const valor = (modulo: string) => JSON.parse(modulo.slice(modulo.indexOf('=') + 1))

it.each(Object.keys(configuracao.edicaoPorId))('ships for %s the pictures that the whole table gives it', id => {
  const pastas = pastasDaEdicao(edicaoDoBuild(id))
  // The picture table is split into a part for the start and a part for later; merged, they must
  // cover the whole.
  const menor: Record<string, LinhaImagem> = {
    ...valor(moduloPronto('/src/texts/tabelas/imagens.ts', id)),
    ...valor(moduloPronto('/src/texts/tabelas/imagensDepois.ts', id)),
  }
  const escolhidas = (tabela: Readonly<Record<string, LinhaImagem>>) =>
    Object.fromEntries(Object.entries(tabela).map(([k, linha]) => [k, escolherImagem(linha, pastas)]))
  // Choosing again from the reduced rows must give the same picture as choosing from the full
  // ones.
  expect(escolhidas(menor)).toEqual(escolhidas(imagens))
  expect(JSON.stringify(menor).length).toBeLessThan(JSON.stringify(imagens).length)
})

it('ships texts in the language of their file', () => {
  expect(valor(moduloPronto('/src/texts/idioma/es.ts', '')).strings.titDialogTemas).toBe('Galería de Pianos')
})

// The upper limit and the absent dialog title catch a word search that has grown to take in nearly
// everything.
it('gives the start the texts that it may need, and few others', () => {
  const { EN, PT } = valor(moduloPronto('/src/texts/textosDoInicio.ts', ''))
  expect(PT).toMatchObject({ labelGeralCarregando: 'Carregando', msgErroGenerica: expect.any(String) })
  expect(Object.keys(EN).length).toBeLessThan(150)
  expect(EN).not.toHaveProperty('titDialogTemas')
})
