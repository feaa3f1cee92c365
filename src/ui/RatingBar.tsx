/*
 * Shows a row of stars that sets a rating by tap or from the program. A tap goes through
 * `ratingDoToque` to `setValue`, which tells the owner, writes the `vnRating` signal and starts
 * the effects asked for. `RatingBar` reads the signals and hands each star its flags, while the
 * stars register their elements in `faces` so that the state can animate them directly.
 */
import { Strings } from '../texts/Strings'
import './RatingBar.css'
import './kit.css'
import { signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import { postDelayed } from '../foundation/agendamento'
import type { Milissegundos } from '../foundation/unidades'
import { AvatarGlow } from './AvatarGlow'
import { aoTerminar, tremer } from './animacoes'
import type { ChaveEstado } from './ChaveEstado'
import { Curvas } from './curvas'
import { Icone } from './icones/Icone'
import { useToque } from './toque'
import { useEstado } from './useEstado'

export interface RatingBarProps {
  chave?: ChaveEstado<RatingBarState> | null
  /** Told the new rating, and whether the program set it. */
  onRatingUpdate: (rating: number, isProgramatico: boolean) => void
  /** The lit star; an amber one by default. */
  full?: ComponentChild
  itemCount?: number
}

const DURACAO_GLOW = 1000

/** What a tap on a star makes of the rating: the highest lit star goes out, the others light up to there. */
export function ratingDoToque(indice: number, atual: number): number {
  const alvo = indice === 0 && (atual === 1 || atual === 0.5) ? 0 : indice + 1
  return alvo === atual ? alvo - 1 : alvo
}

export class RatingBarState {
  readonly vnRating = signal(0)
  /** The stars that glow now. */
  readonly vnGlow = signal<ReadonlySet<number>>(new Set())
  /**
   * Indexed like the stars. Each star's ref fills its slot when it mounts and sets it to null when
   * it goes, so the animations must cope with a slot that holds nothing.
   */
  readonly faces: (HTMLElement | null)[] = []

  constructor(public widget: RatingBarProps) {}

  setValue(
    isProgramatico: boolean,
    rating: number,
    opcoes: { isAnimarPulse?: boolean; customDuracaoAnimPulseOneShot?: Milissegundos | null; animarGlow?: boolean } = {},
  ): void {
    // Negative ratings become 0. The owner is told before the signal changes, so a callback that
    // reads `vnRating` still finds the old value.
    const novo = Math.max(rating, 0)
    this.widget.onRatingUpdate(novo, isProgramatico)
    this.vnRating.value = novo
    // The effects go to the last wholly earned star: 3.5 gives index 2. For 0.5 the index is −1,
    // which has no face, so nothing swells.
    const estrela = Math.trunc(novo) - 1
    if (opcoes.isAnimarPulse) this.animarPulse(novo > 0 ? estrela : null, opcoes.customDuracaoAnimPulseOneShot ?? null)
    if (opcoes.animarGlow && novo > 0) this.animarStarGlowOneShot(estrela)
  }

  /** The star swells and settles. */
  animarPulse(indice: number | null, duracao: Milissegundos | null): void {
    const face = indice === null ? null : this.faces[indice]
    if (!face) return
    const subir = face.animate({ scale: [1, 1.4] }, { duration: duracao ?? 300, easing: Curvas.easeOutQuart.css, fill: 'forwards' })
    void aoTerminar(subir).then(() => {
      // The way back starts before the held swelling is cancelled; in the other order the star
      // could snap to its normal size in between.
      face.animate({ scale: [1.4, 1] }, { duration: 300, easing: Curvas.easeOut.css })
      subir.cancel()
    })
  }

  animarStarGlowOneShot(indice: number): void {
    // A signal notifies its readers only when it gets a different value, so the set is replaced
    // rather than changed in place. The same holds for the removal after the delay.
    this.vnGlow.value = new Set([...this.vnGlow.peek(), indice])
    void postDelayed(DURACAO_GLOW).then(() => {
      this.vnGlow.value = new Set([...this.vnGlow.peek()].filter(i => i !== indice))
    })
  }

  animarShake(indice: number, duracao: Milissegundos | null): void {
    const face = this.faces[indice]
    if (face) tremer(face, { duracao: duracao ?? 600, amplitude: Math.PI / 14 })
  }
}

export function RatingBar(props: RatingBarProps) {
  const state = useEstado(() => new RatingBarState(props), props.chave)
  // The state outlives a single render, so it takes the latest props each time; otherwise
  // `setValue` would go on calling the first `onRatingUpdate`.
  state.widget = props
  const rating = state.vnRating.value
  const glow = state.vnGlow.value
  const quantas = props.itemCount ?? 5
  return (
    <div class="avaliacao" role="radiogroup" aria-label={Strings.rotuloEstrelas}>
      {Array.from({ length: quantas }, (_, i) => (
        <Estrela
          key={i}
          indice={i}
          acesa={rating > i}
          escolhida={Math.ceil(rating) === i + 1}
          glow={glow.has(i)}
          state={state}
          full={props.full}
        />
      ))}
    </div>
  )
}

interface EstrelaProps {
  indice: number
  acesa: boolean
  /**
   * True for at most one star, as a radio group needs. A rating of 2.5 lights three stars and
   * checks the third; 0 checks none.
   */
  escolhida: boolean
  glow: boolean
  state: RatingBarState
  full: ComponentChild
}

function Estrela({ indice, acesa, escolhida, glow, state, full }: EstrelaProps) {
  const toque = useToque({ onTap: () => state.setValue(false, ratingDoToque(indice, state.vnRating.peek()), { isAnimarPulse: true }) })
  return (
    // biome-ignore lint/a11y/useSemanticElements: an input can't show a star that glows and shakes
    <div class="kit-toque avaliacao__estrela" role="radio" aria-checked={escolhida} aria-label={String(indice + 1)} tabIndex={0} {...toque}>
      {glow && (
        <span class="avaliacao__glow">
          <AvatarGlow endRadius={40} duration={DURACAO_GLOW} repeatPauseDuration={100} />
        </span>
      )}
      <div
        class="avaliacao__face"
        ref={e => {
          state.faces[indice] = e
        }}
      >
        {acesa ? (full ?? <Icone nome="star" tamanho={40} cor={0xffffc107} />) : <NoRatingWidget />}
      </div>
    </div>
  )
}

function NoRatingWidget() {
  return <Icone nome="star-outline" tamanho={40} cor={0xff9f9f9f} />
}
