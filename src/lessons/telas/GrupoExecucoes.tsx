/*
 * Draws one group of the stage list with its title, as an upright column for scales and chords or
 * as half a wave for exercises. The list height comes in from outside and is capped for the
 * modality; circle size, gaps and paths are worked out from what is left below the title. Finished
 * stages colour the way onward, so the path shows how far the player has come. An exercise ends
 * its wave where the next one starts, which only fits while all of them share the same measures.
 */
import './GrupoExecucoes.css'
import { NotaUtil } from '../../keyboard/NotaUtil'
import type { TipoNotacao } from '../../keyboard/TipoNotacao'
import { Strings } from '../../texts/Strings'
import { Icone } from '../../ui/icones/Icone'
import { getSiglaAcorde } from '../conteudo/acordes/nomesAcordes'
import { AcordesGrupo } from '../conteudo/acordes/RepositorioAcordes'
import { EscalaGrupo } from '../conteudo/escalas/RepositorioEscalas'
import type { GrupoExecucoesAprender } from '../motor/GrupoExecucoesAprender'
import { DividerComSeta } from './DividerComSeta'
import { ItemExecucaoAprenderWidget } from './ItemExecucaoAprender'
import {
  ALTURA_TITULO,
  getAlturaMaxima,
  getAlturaNoArco,
  getLarguraEspacoEntreGrupos,
  getLarguraEtapa,
  getTamCirculo,
} from './medidasGrupos'
import { useTelas } from './ServicosTelas'

interface GrupoProps {
  grupo: GrupoExecucoesAprender
  /** Height of the list. */
  altura: number
}

/** "C# (Db)", "Cm", "EXERCISE 1". */
function getTituloGrupo(grupo: GrupoExecucoesAprender, notacao: TipoNotacao): string {
  if (grupo instanceof AcordesGrupo) return getSiglaAcorde(grupo.acorde, notacao)
  // Neither chord nor scale, so an exercise, which has a plain name. Past this line the group is
  // known to be a scale and has a tonic.
  if (!(grupo instanceof EscalaGrupo)) return grupo.nome.toUpperCase()
  const { notaTonalidade: tonica } = grupo.escala
  const nome = NotaUtil.getNotaStrNaNotacao(tonica, notacao)
  // A natural tonic has a single name and needs no brackets.
  if (!NotaUtil.isSustenidoOuBemol(tonica)) return nome
  const outro = NotaUtil.isSustenido(tonica) ? NotaUtil.getNotaIdFormatoBemolBySus(tonica) : tonica
  return `${nome} (${NotaUtil.getNotaStrNaNotacao(outro, notacao)})`
}

/** The stages of one scale, chord or exercise, joined by the way that leads through them. */
export function GrupoExecucoesWidget({ grupo, altura: alturaLista }: GrupoProps) {
  const { getNotacao } = useTelas()
  const titulo = getTituloGrupo(grupo, getNotacao())
  const espaco = getLarguraEspacoEntreGrupos(grupo.modalidade)
  // On a tall list the group stops at its maximum, and half of the remainder goes above it. A list
  // of 400 with a maximum of 340 gives a top margin of 30.
  const altura = Math.min(alturaLista, getAlturaMaxima(grupo.modalidade))
  // The arrow line follows the length of the title: "Cm" gets the short one of 60, "EXERCISE 1"
  // the long one of 130.
  return (
    <section
      class="grupo-licoes"
      style={{ height: altura, marginTop: (alturaLista - altura) / 2, paddingTop: ALTURA_TITULO }}
      aria-label={titulo}
    >
      <header class="grupo-licoes__titulo" style={{ right: espaco }}>
        <h3>{titulo}</h3>
        <DividerComSeta largura={titulo.length < 5 ? 60 : 130} altura={titulo.length < 5 ? 5 : 6} />
      </header>
      {grupo.modalidade.isExerciciosAgilidade ? <Exercicio grupo={grupo} altura={altura} /> : <Coluna grupo={grupo} altura={altura} />}
      <span class="grupo-licoes__fim" style={{ right: espaco / 2 - 1.5 }} />
    </section>
  )
}

/** Upwards from the first stage to the last. */
function Coluna({ grupo, altura }: GrupoProps) {
  const { licoes } = useTelas()
  const livre = altura - ALTURA_TITULO - 12
  // Sized for three stages. With 280 free, a circle may measure up to (280 - 10) / 3 - 5 = 85.
  const tamanho = Math.min(getTamCirculo(), (livre - 10) / 3 - 5)
  // A circle of 70 leaves gaps of about 23. At the largest size allowed above, 25 is left for
  // three gaps, so a gap doesn't fall below about 8.
  const vao = (livre - 3 * tamanho) / 3
  // Reversed on a copy, since reversing in place would turn round the group's own list. The last
  // stage comes out on top and has no line; each stage below it draws the line up to its neighbour
  // and colours it once it is finished itself.
  return (
    <div class="grupo-licoes__etapas grupo-licoes__coluna" style={{ gap: vao }}>
      {[...grupo.lExecucoes].reverse().map((execucao, i) => (
        <div key={execucao.id} class="grupo-licoes__degrau">
          {i > 0 && (
            <span
              class={`grupo-licoes__caminho${licoes.isConcluida(execucao) ? ' grupo-licoes__caminho--andado' : ''}`}
              style={{ left: tamanho / 2 - 2, height: tamanho + vao }}
            />
          )}
          <ItemExecucaoAprenderWidget execucao={execucao} tamanho={tamanho} ladoEstrelas="DIREITA" />
        </div>
      ))}
    </div>
  )
}

/** Odd exercises arch through the upper half, even ones dip through the lower: one long wave. */
function Exercicio({ grupo, altura }: GrupoProps) {
  const { licoes } = useTelas()
  const isImpar = grupo.numero % 2 === 1
  const larguraEtapa = getLarguraEtapa()
  const metade = (altura - ALTURA_TITULO) / 2
  // Leaves at least 24 of the half free, so the arc below keeps some room to rise and fall.
  const tamanho = Math.min(getTamCirculo(), metade - 24)
  const curso = Math.max(0, metade - tamanho - 10)
  // Odd exercises measure from the top, even ones from just below the middle. With a half of 120
  // and a circle of 70 the travel is 40, so an arc value of 0.5 puts the circle at 20 or at 144.
  const topo = (numero: number, impar: boolean) => (impar ? 0 : metade + 4) + curso * getAlturaNoArco(numero, impar)
  // Centres of the circles, with half a circle added to each top. The extra point is the first
  // stage of the next exercise, across the gap and in the other half: five stages of 90 and a gap
  // of 60 put it at 5.5 * 90 + 60 = 555.
  const pontos = [
    ...grupo.lExecucoes.map(({ numero }, i) => ({ x: (i + 0.5) * larguraEtapa, y: topo(numero, isImpar) + tamanho / 2 })),
    // The way goes on to the next exercise.
    {
      x: (grupo.lExecucoes.length + 0.5) * larguraEtapa + getLarguraEspacoEntreGrupos(grupo.modalidade),
      y: topo(1, !isImpar) + tamanho / 2,
    },
  ]
  // The first stage speaks for the whole exercise; an empty group counts as right hand.
  const isRightHand = grupo.lExecucoes[0]?.isRightHand ?? true
  const numero = grupo.getTxtNumeroTelaGrupos()
  // The big number fills the half that the arc leaves free, below for odd exercises and above for
  // even ones, and the stars point to the same side. Its size is held to 95 per cent of that half:
  // with 120 a short number gets 114, not 115.
  return (
    <div class="grupo-licoes__etapas grupo-licoes__exercicio">
      <svg class="grupo-licoes__onda" aria-hidden="true">
        {grupo.lExecucoes.map((execucao, i) => {
          // There is one point more than there are stages, so the last stage has a stretch too.
          const [a, b] = [pontos[i], pontos[i + 1]]
          if (!a || !b) return null
          // Both control points lie halfway across, each at the height of its own end. The curve
          // therefore leaves and arrives level, and neighbouring stretches join without a kink.
          // Centres at 45 and 135 put both at 90.
          const meio = (a.x + b.x) / 2
          return (
            <path
              key={execucao.id}
              class={licoes.isConcluida(execucao) ? 'grupo-licoes__trecho--andado' : undefined}
              d={`M${a.x} ${a.y}C${meio} ${a.y} ${meio} ${b.y} ${b.x} ${b.y}`}
            />
          )
        })}
      </svg>
      <div class={`grupo-licoes__rotulo grupo-licoes__rotulo--${isImpar ? 'baixo' : 'cima'}`} style={{ height: metade }}>
        <strong style={{ fontSize: Math.min(numero.length < 6 ? 115 : 90, metade * 0.95) }}>{numero}</strong>
        <span class={`grupo-licoes__mao${isRightHand ? '' : ' grupo-licoes__mao--esquerda'}`}>
          <Icone nome="back-hand" tamanho={38} cor={0x38e6e6e6} />
          {isRightHand ? Strings.maoDireita : Strings.maoEsquerda}
        </span>
      </div>
      {grupo.lExecucoes.map((execucao, i) => (
        <div
          key={execucao.id}
          class="grupo-licoes__ponto"
          style={{ left: (i + 0.5) * larguraEtapa - tamanho / 2, top: topo(execucao.numero, isImpar) }}
        >
          <ItemExecucaoAprenderWidget execucao={execucao} tamanho={tamanho} ladoEstrelas={isImpar ? 'ABAIXO' : 'ACIMA'} />
        </div>
      ))}
    </div>
  )
}
