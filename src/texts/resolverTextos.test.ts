/*
 * Checks the text tables for every edition and language, then single lookups, then the length of
 * button texts. All of them go through `textos`, which resolves an edition and language once and
 * keeps the result. The table checks compare whole sets of keys and marks, so a new text is
 * covered without a new case, whereas the lookup cases pin down which wording wins.
 */
import { describe, expect, it } from 'vitest'
import { LINGUAGENS, type TipoLinguagem } from '../foundation/TipoLinguagem'
import { TipoVKApp } from '../foundation/TipoVKApp'
import type { Redacao, TabelaDeTextos } from './LinhaTexto'
import { resolverTextos } from './resolverTextos'
import type { TextosDoIdioma } from './TextosDoIdioma'
import { todas } from './tabelas/todas'

const prontos = new Map<string, TextosDoIdioma>()
function textos(edicao: TipoVKApp, lang: TipoLinguagem): TextosDoIdioma {
  const chave = edicao.name + lang
  let t = prontos.get(chave)
  if (!t) prontos.set(chave, (t = resolverTextos(edicao, lang)))
  return t
}
const { PIANO_ZEFRA, HARMONIUM, ACCORDION_PIANO, ACCORDION_DIATONIC } = TipoVKApp
/**
 * Flattens the four tables of a language into pairs of key and wording, dropping which table a
 * text came from.
 */
const todosOsTextos = (edicao: TipoVKApp, lang: TipoLinguagem): [string, Redacao][] =>
  Object.values(textos(edicao, lang)).flatMap(Object.entries)
/**
 * Gives a single wording and a phone and tablet pair the same form, a list, so the checks can loop
 * over either.
 */
const redacoes = (r: Redacao) => (typeof r === 'string' ? [r] : r)

describe('the tables', () => {
  it('have each key in one file, and every file in the whole', () => {
    const arquivos = import.meta.glob<Record<string, TabelaDeTextos>>('./tabelas/*.ts', { eager: true })
    const fora = ['todas', 'imagens', 'estilos', 'generos', 'texturas']
    const chaves = Object.entries(arquivos)
      .filter(([nome]) => !fora.some(f => nome.endsWith(`/${f}.ts`)))
      .flatMap(([, modulo]) => Object.values(modulo).flatMap(Object.keys))
    // Sorting keeps duplicates, so a key that stands in two files makes the left list longer and
    // fails, as does a file whose keys were not taken into `todas`.
    expect(chaves.toSorted()).toEqual(Object.keys(todas).toSorted())
  })

  it.each(TipoVKApp.values.flatMap(e => LINGUAGENS.map(l => [e, l] as const)))('hold every text of %s in %s', (edicao, lang) => {
    // This sentence is whole in its first part; the highlighted word is not needed in Hindi.
    const vazios = todosOsTextos(edicao, lang).filter(
      ([chave, r]) => chave !== 'txtCadaSanfonaSomDiferenteTBV_2' && redacoes(r).some(t => !t.trim()),
    )
    expect(vazios).toEqual([])
  })

  it.each(LINGUAGENS.slice(1))('keep placeholders, marks and line breaks in %s', lang => {
    // Lists a wording's marks in sorted order and without place numbers, so a translation may move
    // them: '(%2$s) %1$s' and '%s %s' both give two '%s'. A mark that is lost, added or of another
    // kind still shows.
    const marcas = (r: Redacao) =>
      redacoes(r).map(t => [...t.matchAll(/%(?:\d\$)?(?:\.\d)?[sdf%]|<\/?b>|,,,,|\n|[{}]/g)].map(m => m[0].replace(/\d\$/, '')).toSorted())
    for (const edicao of TipoVKApp.values) {
      const ingles = new Map(todosOsTextos(edicao, 'EN'))
      const diferentes = todosOsTextos(edicao, lang).filter(([chave, r]) => {
        // Button accordions name no finger in English; other languages read everybody's text, which does.
        if (edicao === ACCORDION_DIATONIC && chave === 'tip2GameplayModoAprendizado2') return false
        const [a, b] = [marcas(r), marcas(ingles.get(chave) ?? '')]
        // Index 0 is the only wording or the phone one, which every text has. Tablet wordings are
        // not compared, since a text may have one in just one of the two languages.
        return JSON.stringify(a[0]) !== JSON.stringify(b[0])
      })
      expect(diferentes).toEqual([])
    }
  })
})

describe('the lookup', () => {
  // Each row names edition, language, key and the expected wording. Rows with the same key and
  // different editions or languages show the order of the search: the edition's own wording, then
  // what it shares with others.
  it.each<[TipoVKApp, TipoLinguagem, keyof TextosDoIdioma['strings'], Redacao]>([
    [PIANO_ZEFRA, 'EN', 'titDialogTemas', 'Piano Gallery'],
    [PIANO_ZEFRA, 'ES', 'titDialogTemas', 'Galería de Pianos'],
    // Only English, Hindi and Bengali have a word of their own.
    [PIANO_ZEFRA, 'PT', 'labelLoops1', 'Loops'],
    // The edition has English and Portuguese; Spanish comes from what everybody shares.
    [PIANO_ZEFRA, 'ES', 'umInstrumento', 'un Piano'],
    [PIANO_ZEFRA, 'PT', 'umInstrumento', 'um Piano'],
    [ACCORDION_PIANO, 'EN', 'umInstrumento', 'an Accordion'],
    // A quoted text is in the player's language, even where the sentence itself is English.
    [PIANO_ZEFRA, 'HI', 'register', 'वाद्य'],
    [PIANO_ZEFRA, 'HI', 'msgErroAoTrocarRegistro', 'There was an error loading the वाद्य, starting a new download...'],
    [HARMONIUM, 'HI', 'usarRegExclAoTrocarSanfona2', 'Use the exclusive हारमोनियम Stop automatically'],
    [PIANO_ZEFRA, 'EN', 'sanfoninha', 'piano'],
    [PIANO_ZEFRA, 'PT', 'sanfoninha', 'pianinho'],
    [PIANO_ZEFRA, 'EN', 'titTelaEscolherTipoModoAprender1', 'LEARN TO PLAY THE PIANO!'],
    [PIANO_ZEFRA, 'PT', 'modoPlaySomenteTeclado', 'Teclado'],
    [PIANO_ZEFRA, 'EN', 'labelEditarCorpoTecladoDialogTemas', ['Keyboard', 'Keyboard Body']],
    [PIANO_ZEFRA, 'EN', 'labelEditarCorpoBaixariaDialogTemas2', 'Panel'],
    [HARMONIUM, 'EN', 'labelEditarCorpoBaixariaDialogTemas2', ['Vessa', 'Vessa (muffler)']],
    [ACCORDION_DIATONIC, 'EN', 'labelEditarTeclaBrancaDialogTemas', 'Buttons'],
    [PIANO_ZEFRA, 'HI', 'txtCadaSanfonaSomDiferenteTBV_2', ''],
  ])('%s in %s reads %s', (edicao, lang, chave, esperado) => {
    // `toEqual` is needed for the rows that expect a phone and tablet pair, as arrays are compared
    // by content here.
    expect(textos(edicao, lang).strings[chave]).toEqual(esperado)
  })
})

/** Buttons whose translation may be much longer: they stand in lists or on lines of their own. */
const COM_ESPACO = new Set([
  'btnAfinacaoDBADialogMaisOpcoesPC',
  'btnAjustarATela',
  'btnAprenderEscalas',
  'btnAvaliar1a4DialogRate',
  'btnRepetirCoresCorpo',
  'btnSolucaoDeProblemas',
  'btnSimDialogMsgGeralFeedbackModoPreRate',
  'btnTemporizarRewardGranted',
  'btnTodasAsTeclas',
  'btnVelocidadeDasNotasModoApresentacao',
])

it.each(['PT', 'ES', 'HI', 'BN'] as const)('button texts fit their buttons in %s', lang => {
  // Splits by grapheme, so a Hindi or Bengali letter with its vowel sign counts as one character,
  // nearer to what is seen than the string's length.
  const letras = new Intl.Segmenter(lang.toLowerCase())
  // The width of a text is its longest line, over all its wordings; a line break therefore makes a
  // button text narrower.
  const largura = (r: Redacao) => Math.max(...redacoes(r).flatMap(t => t.split('\n').map(linha => [...letras.segment(linha)].length)))
  const ingles = textos(PIANO_ZEFRA, 'EN').strings
  const largos = Object.entries(textos(PIANO_ZEFRA, lang).strings).filter(([chave, texto]) => {
    if (!chave.startsWith('btn') || COM_ESPACO.has(chave)) return false
    const limite = largura(ingles[chave as keyof typeof ingles])
    // A translation may be 35 percent or four characters longer, whichever is more: an English
    // width of 8 allows 12, one of 20 allows 27. English texts wider than 20 set no limit.
    return limite <= 20 && largura(texto) > Math.max(limite * 1.35, limite + 4)
  })
  expect(largos).toEqual([])
})
