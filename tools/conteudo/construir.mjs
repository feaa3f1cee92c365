// Turns the recipes below content/ into the files that the instrument plays and shows:
//   node tools/conteudo/construir.mjs           what the app is delivered with
//   node tools/conteudo/construir.mjs --tudo    the downloadable packs too
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { arquivosProntos, copiarSeMudou } from './arquivos.mjs'
import { construirBanco, lerReceitas, teclasDe } from './bancos.mjs'
import { PASTA_BANCOS } from './caminhos.mjs'
import { escreverCatalogos } from './catalogos.mjs'
import { passoCliques } from './cliques.mjs'
import { passoDemonstracoes } from './demonstracoes.mjs'
import { construirPacoteLoops, passoLoops, passoPacotesLoops } from './loops.mjs'
import { passoMusicas } from './musicas.mjs'
import { Oficina } from './oficina.mjs'
import { construirPacote, descartarPacotesVelhos, listarPacotes } from './pacotes.mjs'
import { Barra } from './progresso.mjs'
import { construirPacoteSanfonas, passoPacotesSanfonas, passoSanfonas } from './sanfonas.mjs'

/** One step a kind of content: what it is called, how much there is, and the work, which reports every finished piece. */
const PASSOS = [
  async () => {
    const prontos = await arquivosProntos()
    return {
      titulo: 'Pictures ',
      total: prontos.length + 1,
      fazer: async avancar => {
        for (const par of prontos) await copiarSeMudou(par).then(() => avancar())
        await escreverCatalogos()
        avancar()
      },
    }
  },
  async oficina => {
    const receitas = (await lerReceitas()).filter(({ embutido }) => embutido)
    return {
      titulo: 'Sounds   ',
      total: receitas.flatMap(teclasDe).length,
      fazer: async avancar => {
        for (const receita of receitas) await construirBanco(receita, join(PASTA_BANCOS, receita.id), oficina, avancar)
        await descartarPacotesVelhos()
      },
    }
  },
  passoCliques,
  passoMusicas,
  passoDemonstracoes,
  passoLoops,
  passoSanfonas,
]

async function passoPacotes(oficina) {
  const pacotes = [...(await listarPacotes())]
  return {
    titulo: 'Downloads',
    total: pacotes.flatMap(([, receitas]) => receitas).flatMap(teclasDe).length,
    fazer: async avancar => {
      for (const [id, receitas] of pacotes) await construirPacote(id, receitas, oficina, avancar)
    },
  }
}

export async function construirConteudo({ tudo = false } = {}) {
  const oficina = new Oficina()
  try {
    for (const passo of tudo ? [...PASSOS, passoPacotes, passoPacotesLoops, passoPacotesSanfonas] : PASSOS) {
      const { titulo, total, fazer } = await passo(oficina)
      await fazer(new Barra(titulo, total).avancar)
    }
  } finally {
    await oficina.fechar()
  }
}

/** Builds one pack when somebody asks for it; answers false for a name that is no pack. */
export async function construirPacotePedido(id) {
  const receitas = (await listarPacotes()).get(id)
  const oficina = new Oficina()
  try {
    if (!receitas) return (await construirPacoteLoops(id, oficina)) || (await construirPacoteSanfonas(id, oficina))
    await construirPacote(id, receitas, oficina, () => {})
    return true
  } finally {
    await oficina.fechar()
  }
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href)
  await construirConteudo({ tudo: process.argv.includes('--tudo') })
