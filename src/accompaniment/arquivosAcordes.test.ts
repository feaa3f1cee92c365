/*
 * Checks the two forms in which a chord set exists, JSON content and a compact list inside the
 * file name, and that they agree for the built-in sets. JSON is read strictly and throws on a bad
 * chord, while the file name is read leniently and drops what it doesn't understand. The built-in
 * files are read from disk, relative to the working directory.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { ItemArquivo } from '../ui/ItemArquivo'
import { AcordeTeclaDinamicaHolder } from './AcordeTeclaDinamicaHolder'
import { ArquivoModoAcordesPiano } from './ArquivoModoAcordesPiano'
import { pathsAcordesPredefDialogAbrir } from './conjuntosPredefinidos'
import { ItemArquivoAcordeModoAcordes } from './ItemArquivoAcordeModoAcordes'
import { MetaDadosAcordesModoAcorde } from './MetaDadosAcordesModoAcorde'

/**
 * Builds a set of one chord. The parameters are `unknown` so that the tests can pass values of the
 * wrong kind; leaving out `t` and `b` gives a valid major chord without the flat flag.
 */
const ler = (n: unknown, t: unknown = 'MAIOR', b: unknown = false) => ArquivoModoAcordesPiano.fromJson({ lAcordes: [{ n, t, b }] })

it('every built-in chord set holds the chords that its name lists, and spans its key', () => {
  for (const [path] of pathsAcordesPredefDialogAbrir) {
    const { lAcordes } = ArquivoModoAcordesPiano.fromJson(JSON.parse(readFileSync(`content/arquivos/${path}`, 'utf8')))
    const { nomeUI, resumoAcordes } = ItemArquivoAcordeModoAcordes.parseFromItemArquivo(ItemArquivo.deAsset(path))
    expect(lAcordes.map(a => a.toUIString()).join(' / ')).toBe(resumoAcordes)
    // The title joins the first and sixth chords, a major key and its relative minor: the set that
    // starts with C has Am at index 5, hence `C - Am`.
    expect(nomeUI).toBe(`${lAcordes[0]?.toUIString()} - ${lAcordes[5]?.toUIString()}`)
  }
  // Strips the file name from the first path to get the folder. Counting its entries also notices
  // a file that was added there without being listed.
  const pasta = `content/arquivos/${pathsAcordesPredefDialogAbrir[0]?.[0].replace(/\/[^/]*$/, '')}`
  expect(readdirSync(pasta)).toHaveLength(15)
})

// JSON stores a flat as its sharp plus a flag, A# with `b` true, and shows it as B♭. The compact
// string carries `Bb` itself, so reading it back gives that root with the flag off. JSON that says
// `Bb` is turned into A# with the flag on.
it('a chord keeps its flat name in file and file name', () => {
  const [sib] = ler('A#', 'MAIOR', true).lAcordes
  expect(sib?.toUIString({ usarCaracteresEspeciaisFlatSharp: true })).toBe('B♭')
  expect(String(ler('A#', 'MAIOR', true))).toBe('{"lAcordes":[{"n":"A#","t":"MAIOR","b":true}]}')
  expect(AcordeTeclaDinamicaHolder.fromCompactString(sib?.toCompactString() ?? '')).toMatchObject({
    notaTonalidade: 'Bb',
    usarBemol: false,
  })
  expect(ler('Bb').lAcordes[0]).toMatchObject({ notaTonalidade: 'A#', usarBemol: true })
})

// `toString` is the subtle case: a plain object lookup would find it on the prototype and take it
// for a known root.
it.each([
  ['an unknown root', () => ler('X')],
  ['a property of every object', () => ler('toString')],
  ['an unknown kind', () => ler('C', 'maior')],
  ['a missing flag', () => ler('C', 'MAIOR', null)],
  ['no list', () => ArquivoModoAcordesPiano.fromJson({})],
  ['nothing', () => ArquivoModoAcordesPiano.fromJson(null)],
])('%s is no chord set', (_, lerErrado) => expect(lerErrado).toThrow())

// Of the five entries in the first name just C and A7m remain: an unknown root, an unknown kind
// and an entry with one part too many are left out without an error. A name without the `$ac-`
// mark has no title to show.
it.each([
  ['Night$ac-C=M)X=M)G=?)D=m=m)A=k', 'Night', 'C / A7m'],
  ['Empty$ac-', 'Empty', ''],
  ['loose file', 'NAME NOT FOUND', ''],
])('%s is listed as %s', (arquivo, nomeUI, resumoAcordes) => {
  expect(ItemArquivoAcordeModoAcordes.parseFromItemArquivo(ItemArquivo.doUsuario('/x', arquivo))).toMatchObject({ nomeUI, resumoAcordes })
})

// `$`, `,`, `)` and `%` have a meaning in file names, so a title containing them must survive
// writing and reading unchanged.
it('a name may hold the signs that files use', () => {
  const nome = MetaDadosAcordesModoAcorde.gerarNomeArquivo('a$b, c) - 50%', ler('F#', 'SUS4').lAcordes)
  const { nomeUI, lAcordes } = MetaDadosAcordesModoAcorde.doNomeArquivo(nome)
  expect([nomeUI, lAcordes?.map(String)]).toEqual(['a$b, c) - 50%', ler('F#', 'SUS4').lAcordes.map(String)])
})
