/*
 * Builds a still picture of notes falling on an eight-key keyboard. A table gives each kind of
 * lesson its notes for the right hand, which are then mirrored or shifted to suit the module. The
 * resulting list decides both where the circles stand and which keys light up, so the two agree.
 * Painting order matters: light beams, white keys, black keys, the edge line, then the notes on
 * top.
 */
import type { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import type { TipoModalidadeGlobal } from '../motor/TipoModalidadeGlobal'

/** A white key (0 is C) and how high its note is above the keys, in lengths of a note; then the finger that plays it. */
type NotaCaindo = readonly [tecla: number, altura: number, dedo?: number]

/**
 * A height of exactly 0 means the note is being played and lights its key. Within one kind, no two
 * notes may share both key and height, since that pair is the element's key.
 */
const NOTAS: Readonly<Record<TipoModalidadeGlobal, readonly NotaCaindo[]>> = {
  MUSICAS: [
    [2, 0],
    [2, 1.4],
    [3, 2.8],
    [4, 4.2],
    [6, 0.9],
    [5, 3.4],
    [1, 4.6],
  ],
  ESCALAS: [
    [0, 0, 1],
    [1, 0.55, 2],
    [2, 1.1, 3],
    [3, 1.65, 1],
    [4, 2.2, 2],
    [5, 2.75, 3],
    [6, 3.3, 4],
  ],
  EXERCICIOS_AGILIDADE: [
    [1, 0, 1],
    [3, 0.8, 2],
    [4, 1.6, 3],
    [5, 2.4, 4],
    [6, 3.2, 5],
    [5, 4, 4],
    [4, 4.8, 3],
  ],
  ACORDES: [
    [0, 0, 1],
    [2, 0, 3],
    [4, 0, 5],
    [1, 2.1, 1],
    [3, 2.1, 2],
    [5, 2.1, 4],
    [2, 4.2, 1],
    [4, 4.2, 3],
    [6, 4.2, 5],
  ],
}

/**
 * Counting from 0, the last white key is 7, the C above the first.
 */
const NUM_BRANCAS = 8
const LARGURA = 25
const TOPO_TECLAS = 122
const ALTURA = 160
/**
 * Each entry is the white key to the left of a black one; 2 and 6 are absent because E-F and B-C
 * have none between them. The rectangle is centred on the border: for 0 it spans x 17.5 to 32.5
 * around 25.
 */
const PRETAS = [0, 1, 3, 4, 5]

/** What a kind of lesson looks like while it is played: notes on their way to the keys. The left hand is the right one's mirror image. */
export function ImagemModalidade({ modalidade }: { modalidade: TipoModalidadeAprender }) {
  const { tipoGlobal, modulo, name } = modalidade
  // Only scales and chords have a left-hand picture, in their module 2; it changes the colours as
  // well as the layout.
  const isEsquerda = (modalidade.isEscalas || modalidade.isAcordes) && modulo === 2
  // Each module of the exercises begins on another key.
  const deslocamento = modalidade.isExerciciosAgilidade ? modulo - 2 : 0
  // Mirroring maps key 0 to 7 and key 6 to 1, while the finger numbers stay as they are. For
  // exercises, module 1 shifts by -1, so their lowest key 1 lands on 0, and module 3 shifts by 1,
  // so key 6 lands on 7. Larger shifts are held at key 7.
  const notas = NOTAS[tipoGlobal].map(([tecla, altura, dedo]) => ({
    tecla: isEsquerda ? NUM_BRANCAS - 1 - tecla : Math.min(NUM_BRANCAS - 1, tecla + deslocamento),
    altura,
    dedo,
  }))
  const tocadas = new Set(notas.filter(n => n.altura === 0).map(n => n.tecla))
  // Gradient ids are shared by the whole page, so the name keeps pictures of different lesson
  // kinds from using each other's colours.
  const id = (parte: string) => `${parte}-${name}`
  // The light tone comes first, the dark one second.
  const nota = isEsquerda ? ['#ffb3a1', '#d4573c'] : ['#ffe9a8', '#c9952f']
  const brilho = isEsquerda ? '#ff7d5c' : '#ffce5a'
  return (
    <svg class="imagem-modalidade" viewBox={`0 0 ${NUM_BRANCAS * LARGURA} ${ALTURA}`} aria-hidden="true">
      <defs>
        <linearGradient id={id('branca')} x2="0" y2="1">
          <stop offset="0" stop-color="#b9b9b7" />
          <stop offset="0.16" stop-color="#efeeea" />
          <stop offset="1" stop-color="#d9d7d1" />
        </linearGradient>
        <linearGradient id={id('acesa')} x2="0" y2="1">
          <stop offset="0" stop-color={nota[1]} />
          <stop offset="0.5" stop-color={nota[0]} />
          <stop offset="1" stop-color="#f6eedb" />
        </linearGradient>
        <linearGradient id={id('preta')} x2="0" y2="1">
          <stop offset="0" stop-color="#0b0c0e" />
          <stop offset="0.82" stop-color="#2b2d31" />
          <stop offset="0.84" stop-color="#4b4e54" />
          <stop offset="1" stop-color="#15161a" />
        </linearGradient>
        <radialGradient id={id('nota')} cx="0.36" cy="0.3" r="0.8">
          <stop offset="0" stop-color={nota[0]} />
          <stop offset="1" stop-color={nota[1]} />
        </radialGradient>
        <linearGradient id={id('luz')} y1="1" x2="0" y2="0">
          <stop offset="0" stop-color={brilho} stop-opacity="0.42" />
          <stop offset="1" stop-color={brilho} stop-opacity="0" />
        </linearGradient>
      </defs>
      {[...tocadas].map(t => (
        <rect key={t} x={t * LARGURA + 2} y="36" width={LARGURA - 4} height={TOPO_TECLAS - 36} fill={`url(#${id('luz')})`} />
      ))}
      {Array.from({ length: NUM_BRANCAS }, (_, t) => (
        <path
          key={t}
          d={`M${t * LARGURA + 0.6} ${TOPO_TECLAS}h${LARGURA - 1.2}v${ALTURA - TOPO_TECLAS}h${1.2 - LARGURA}z`}
          fill={`url(#${id(tocadas.has(t) ? 'acesa' : 'branca')})`}
        />
      ))}
      {PRETAS.map(t => (
        <rect key={t} x={(t + 1) * LARGURA - 7.5} y={TOPO_TECLAS} width="15" height="23" rx="1.6" fill={`url(#${id('preta')})`} />
      ))}
      <path d={`M0 ${TOPO_TECLAS}h${NUM_BRANCAS * LARGURA}`} stroke={brilho} stroke-opacity="0.75" stroke-width="1.2" />
      {notas.map(({ tecla, altura, dedo }) => {
        const x = (tecla + 0.5) * LARGURA
        // A resting note is centred 8 units above the keys, at y 114, and each unit of height
        // lifts it by 16.5. The highest, 4.8, stands at 34.8, where the fade would give 0.232 and
        // is held at 0.35.
        const y = TOPO_TECLAS - 8 - altura * 16.5
        return (
          <g key={`${tecla} ${altura}`} opacity={Math.max(0.35, 1 - altura * 0.16)}>
            <circle cx={x} cy={y} r="10.2" fill="#14181d" stroke={nota[1]} stroke-width="1.3" />
            <circle cx={x} cy={y} r="7.4" fill={`url(#${id('nota')})`} />
            {dedo && (
              <text x={x} y={y + 3.7} text-anchor="middle" font-size="10.5" font-weight="800" fill="#2c1d05">
                {dedo}
              </text>
            )}
          </g>
        )
      })}
    </svg>
  )
}
