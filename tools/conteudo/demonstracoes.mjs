// Songs that come with the app: from bars that a musician can read to standard MIDI files that last exactly as long as their names say.
import { mkdir, readdir, readFile, rename, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import midiFile from 'midi-file'
import { EDICAO, PUBLICO, RAIZ } from './caminhos.mjs'

const RECEITAS = join(RAIZ, 'content/demonstracoes')
const DESTINO = join(PUBLICO, EDICAO, 'rec_demos')

const SEMITONS = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 }
const ALTERACOES = { '#': 1, b: -1 }
/** The last digit would name a finger; none does. */
const FORCA = { direita: 80, esquerda: 60 }
/** A key has to come up before it can be struck again. */
const RESPIRO = 0.03

function lerAltura(nota) {
  const [, letra, alteracao, oitava] = /^([A-G])([#b]?)(\d)$/.exec(nota) ?? []
  if (!letra) throw new Error(`"${nota}" is no note`)
  return 12 * (Number(oitava) + 1) + SEMITONS[letra] + (ALTERACOES[alteracao] ?? 0)
}

/** "C4+E4:2" is struck together and takes two steps; "A2~5" takes one and sounds for five; "-" is silence. */
export function lerVoz(texto, compasso) {
  const notas = []
  let em = 0
  for (const [i, barra] of texto.split('|').entries()) {
    const inicio = em
    for (const sinal of barra.trim().split(/\s+/)) {
      const [, nomes, passos = '1', soar] = /^([^:~]+)(?::([\d.]+))?(?:~([\d.]+))?$/.exec(sinal) ?? []
      if (!nomes) throw new Error(`"${sinal}" can't be read`)
      if (nomes !== '-') for (const nome of nomes.split('+')) notas.push({ altura: lerAltura(nome), em, dura: Number(soar ?? passos) })
      em += Number(passos)
    }
    if (compasso && em - inicio !== compasso)
      throw new Error(`Bar ${i + 1} of "${texto.slice(0, 40)}…" has ${em - inicio} steps, not ${compasso}`)
  }
  return { notas, passos: em }
}

/** Every note with its beginning and end as shares of the whole song. In the order, "=" doubles the right hand an octave higher. */
function montar({ compasso, ordem, partes }) {
  const notas = []
  let agora = 0
  for (const item of ordem.split(' ')) {
    const [, nome, dobra] = /^(.+?)(=?)$/.exec(item)
    const { livre, passo = 1, ...maos } = partes[nome]
    // "@V" takes over that hand of another part.
    const vozes = Object.entries(maos).map(([mao, texto]) => {
      const notacao = texto.startsWith('@') ? partes[texto.slice(1)][mao] : texto
      return [mao, lerVoz(notacao, livre ? 0 : compasso)]
    })
    const passos = vozes[0][1].passos
    if (vozes.some(([, voz]) => voz.passos !== passos)) throw new Error(`The hands of ${nome} don't end together`)
    for (const [mao, voz] of vozes)
      for (const { altura, em, dura } of voz.notas)
        for (const a of dobra && mao === 'direita' ? [altura, altura + 12] : [altura])
          notas.push({ altura: a, forca: FORCA[mao], de: agora + em * passo, ate: agora + (em + dura) * passo })
    agora += passos * passo
  }
  return notas.map(n => ({ ...n, de: n.de / agora, ate: Math.min(1, n.ate / agora) }))
}

/** A quarter note lasts a second: the player of the songs takes their tempo from the lengths alone. */
export function escreverMidi(receita) {
  const { arquivo, ppq } = receita
  const ms = Number(/-(\d+)000\.mid$/.exec(arquivo)[1])
  const fim = Math.ceil((ms * ppq) / 1000)
  const notas = montar(receita).sort((a, b) => a.de - b.de)
  const eventos = []
  notas.forEach((nota, i) => {
    const de = Math.round(nota.de * fim)
    const proxima = notas.slice(i + 1).find(n => n.altura === nota.altura)
    const limite = proxima ? Math.round(proxima.de * fim - RESPIRO * ppq) : fim
    const ate = nota.ate === 1 ? fim : Math.round(nota.ate * fim - RESPIRO * ppq)
    // Both hands on one key: it is struck once.
    if (limite <= de) return
    eventos.push({ tick: de, type: 'noteOn', velocity: nota.forca, noteNumber: nota.altura })
    eventos.push({ tick: Math.min(limite, Math.max(ate, de + 1)), type: 'noteOff', velocity: 0, noteNumber: nota.altura })
  })
  eventos.sort((a, b) => a.tick - b.tick || (a.type === 'noteOff' ? -1 : 0) - (b.type === 'noteOff' ? -1 : 0))
  let antes = 0
  const faixa = eventos.map(({ tick, ...evento }) => {
    const deltaTime = tick - antes
    antes = tick
    return { ...evento, channel: 0, deltaTime }
  })
  const inicio = [
    { deltaTime: 0, meta: true, type: 'trackName', text: arquivo.split('$')[0] },
    { deltaTime: 0, meta: true, type: 'setTempo', microsecondsPerBeat: 1_000_000 },
  ]
  const final = { deltaTime: fim - antes, meta: true, type: 'endOfTrack' }
  return Uint8Array.from(
    midiFile.writeMidi({ header: { format: 0, numTracks: 1, ticksPerBeat: ppq }, tracks: [[...inicio, ...faixa, final]] }),
  )
}

/** The builder's step. Songs are small: they are simply written anew. */
export async function passoDemonstracoes() {
  const receitas = (await readdir(RECEITAS)).filter(nome => nome.endsWith('.json'))
  return {
    titulo: 'Songs    ',
    total: receitas.length,
    fazer: async avancar => {
      await mkdir(DESTINO, { recursive: true })
      for (const nome of receitas) {
        const receita = JSON.parse(await readFile(join(RECEITAS, nome), 'utf8'))
        const destino = join(DESTINO, receita.arquivo)
        await writeFile(`${destino}.${process.pid}`, escreverMidi(receita))
        await rename(`${destino}.${process.pid}`, destino)
        avancar()
      }
    },
  }
}
