// The four catalogues that the instrument lists: a starter copy beside the edition's assets, and the copy that it refreshes from.
import { mkdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { lerReceitas } from './bancos.mjs'
import { EDICAO, PUBLICO, RAIZ } from './caminhos.mjs'
import { itensLoops } from './loops.mjs'
import { lerSanfonas, nomesEmLinguas } from './sanfonas.mjs'

/**
 * Without a colour the result is empty, so the spread leaves the key out altogether. "ff8000"
 * becomes 16744448; a leading "#" would parse to NaN, which JSON writes as null.
 */
const cor = hex => (hex ? { corRepresentativa: Number.parseInt(hex, 16) } : {})

const itemBanco = ({ id, nomes: lista, downloads, cor: hex, miniatura, data, categoria }) => ({
  id,
  mapNomes: nomesEmLinguas(lista),
  numDownloads: downloads,
  ...cor(hex),
  idThumb: miniatura,
  date: data,
  tipoBancoSom: 'CROMATICO',
  cat: categoria,
  isGlobal: true,
})

const itemSanfona = (receitas, { id, nomes: lista, downloads, cor: hex, data, tags, bancos }) => ({
  id,
  mapNomes: nomesEmLinguas(lista),
  numDownloads: downloads,
  ...cor(hex),
  date: data,
  tags,
  bancosSomRegistros: bancos.map(banco => {
    // This id is the recipe's and hides the instrument's id only inside the callback; the error
    // below names the instrument.
    const receita = receitas.find(({ id }) => id === banco)
    if (!receita) throw new Error(`The instrument ${id} needs the sound bank ${banco}, which has no recipe`)
    // Each bank is embedded whole, in the order of bancos, so the entry can be read without the
    // bank catalogue.
    return itemBanco(receita)
  }),
})

const ler = async chave => JSON.parse(await readFile(join(RAIZ, `content/catalogos/${chave}.json`), 'utf8'))

export async function montarCatalogos() {
  const receitas = await lerReceitas()
  // Voices can serve an instrument as banks, but they stay out of bancos_de_som_3, which lists the
  // plain recipes alone.
  const vozes = (await lerSanfonas()).map(({ voz }) => voz)
  // Entries are keyed by id: if two share one, the later replaces the earlier without an error.
  const documento = (tipoModelFirestore, itens) => ({
    versao: 1,
    tipoModelFirestore,
    mapObjetos: Object.fromEntries(itens.map(item => [item.id, item])),
  })
  return {
    sanfonas_2: documento(
      'Sanfona',
      (await ler('sanfonas_2')).map(linha => itemSanfona([...receitas, ...vozes], linha)),
    ),
    bancos_de_som_3: documento('BancoSom', receitas.map(itemBanco)),
    loops_2: documento('LoopRitmo', await itensLoops()),
    estilos_autobass_2: documento('EstiloAutoBass', await ler('estilos_autobass_2')),
  }
}

export async function escreverCatalogos() {
  const inicial = join(PUBLICO, EDICAO, 'bancos_pre')
  const atual = join(PUBLICO, 'catalogos')
  await mkdir(inicial, { recursive: true })
  await mkdir(atual, { recursive: true })
  // All four are assembled before the first is written, so a missing bank throws while the
  // existing catalogue files are still untouched. Both copies get the same text.
  for (const [chave, documento] of Object.entries(await montarCatalogos())) {
    const texto = JSON.stringify(documento)
    await writeFile(join(inicial, `banco_pre_${chave}.json`), texto)
    await writeFile(join(atual, `todos_${chave}.json`), texto)
  }
}
