// Songs of the lessons: tunes in ABC notation become MIDI files that carry a finger for every note.
import { createHash } from 'node:crypto'
import { mkdir, readdir, readFile, rename, writeFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { writeMidi } from 'midi-file'
import { CACHE, PUBLICO, RAIZ } from './caminhos.mjs'
import { embrulhar } from './ogg.mjs'

const RECEITAS = join(RAIZ, 'content/musicas_licoes')
const TABELA = join(RAIZ, 'src/lessons/conteudo/musicas/tabelaMusicas.json')
const DESTINO = join(PUBLICO, 'assets/sounds/musicas_licoes')
/** Notes end a little early, so that a repeated one can be struck again. */
const PARTE_SOANDO = 0.92
/** Song files are written so far from the keys that sound, before a song's own shift. */
const DESLOCAMENTO = -24
/** Semitones between two neighbouring fingers of a resting hand. */
const ENTRE_DEDOS = 1.8
const DEDOS = [1, 2, 3, 4, 5]

/** How awkward it is to go from one finger to the next over so many semitones. */
function esforco(de, para, semitons) {
  if (semitons === 0) return de === para ? 0 : 1.5
  if (de === para) return 3 + Math.abs(semitons) / 4
  const isPassagem = semitons > 0 ? para === 1 && de > 1 && de < 5 : de === 1 && para > 1 && para < 5
  const esticada = Math.abs(semitons - (para - de) * ENTRE_DEDOS)
  return isPassagem ? Math.min(esticada, 1.5 + Math.abs(Math.abs(semitons) - 2)) : esticada
}

/** The easiest fingers of the right hand for a tune. */
export function escolherDedos(alturas) {
  let caminhos = DEDOS.map(dedo => ({ custo: 0, dedos: [dedo] }))
  for (let i = 1; i < alturas.length; i++) {
    const semitons = alturas[i] - alturas[i - 1]
    caminhos = DEDOS.map(dedo => {
      const custos = caminhos.map(({ custo }, j) => custo + esforco(DEDOS[j], dedo, semitons))
      const melhor = custos.indexOf(Math.min(...custos))
      return { custo: custos[melhor], dedos: [...caminhos[melhor].dedos, dedo] }
    })
  }
  return caminhos.reduce((a, b) => (b.custo < a.custo ? b : a)).dedos
}

/** The notes of a tune in seconds, as it is heard. */
export function lerMelodia(abc) {
  const [musica] = createRequire(import.meta.url)('abcjs').parseOnly(`X:1\n${abc}`)
  if (musica.warnings) throw new SyntaxError(`Not readable: ${musica.warnings.join('\n')}`)
  const { tempo, tracks } = musica.setUpAudio()
  const segundos = 60 / tempo / musica.getBeatLength()
  const notas = tracks[0].filter(e => e.cmd === 'note')
  const inicio = notas[0].start
  return notas.map(n => ({ altura: n.pitch, em: (n.start - inicio) * segundos, dura: n.duration * segundos }))
}

/** A standard MIDI file in which `ppq` ticks last a second. */
export function escreverMusica(abc, { ppq, transposicao }) {
  const notas = lerMelodia(abc)
  const dedos = escolherDedos(notas.map(n => n.altura))
  const emTicks = segundos => Math.round(segundos * ppq)
  const eventos = notas.flatMap(({ altura, em, dura }, i) => {
    const noteNumber = altura + DESLOCAMENTO - transposicao
    const tick = emTicks(em)
    const fim = Math.max(tick + 1, emTicks(em + dura * PARTE_SOANDO))
    return [
      { tick, type: 'noteOn', channel: 0, noteNumber, velocity: 100 + dedos[i] },
      { tick: fim, type: 'noteOff', channel: 0, noteNumber, velocity: 0 },
    ]
  })
  eventos.sort((a, b) => a.tick - b.tick || (a.type === 'noteOff' ? -1 : 1))
  let anterior = 0
  const track = eventos.map(({ tick, ...evento }) => {
    const deltaTime = tick - anterior
    anterior = tick
    return { deltaTime, ...evento }
  })
  track.push({ deltaTime: 0, type: 'endOfTrack' })
  return embrulhar(Buffer.from(writeMidi({ header: { format: 0, numTracks: 1, ticksPerBeat: ppq }, tracks: [track] })))
}

async function listarMusicas() {
  const receitas = new Set(await readdir(RECEITAS))
  const linhas = JSON.parse(await readFile(TABELA, 'utf8'))
  return linhas.filter(({ asset }) => receitas.has(`${asset}.abc`))
}

async function marca(musicas) {
  const hash = createHash('sha256').update(await readFile(TABELA))
  for (const nome of ['musicas', 'ogg']) hash.update(await readFile(new URL(`./${nome}.mjs`, import.meta.url)))
  for (const { asset } of musicas) hash.update(await readFile(join(RECEITAS, `${asset}.abc`)))
  return hash.digest('hex')
}

/** The builder's step: every song anew when a tune, the table or this file has changed, or a song is missing. */
export async function passoMusicas() {
  const musicas = await listarMusicas()
  return {
    titulo: 'Lessons  ',
    total: musicas.length,
    fazer: async avancar => {
      const nota = join(CACHE, 'musicas_licoes.txt')
      const atual = await marca(musicas)
      const prontas = new Set(await readdir(DESTINO).catch(() => []))
      if ((await readFile(nota, 'utf8').catch(() => '')) === atual && musicas.every(({ asset }) => prontas.has(`${asset}.xaud`)))
        return avancar(musicas.length)
      for (const pasta of [DESTINO, CACHE]) await mkdir(pasta, { recursive: true })
      for (const { asset, ppq = 480, oitava = 0, transposicao = 0 } of musicas) {
        const destino = join(DESTINO, `${asset}.xaud`)
        const abc = await readFile(join(RECEITAS, `${asset}.abc`), 'utf8')
        await writeFile(`${destino}.${process.pid}`, escreverMusica(abc, { ppq, transposicao: 12 * oitava + transposicao }))
        await rename(`${destino}.${process.pid}`, destino)
        avancar()
      }
      await writeFile(nota, atual)
    },
  }
}
