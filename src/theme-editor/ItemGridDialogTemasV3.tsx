/*
 * Draws one tile of the gallery and holds back repeated taps on it. A tap goes through `tocar`,
 * which locks the tile and hands the tile's own state to the callback, so that the callback can
 * call `liberar` if nothing came of it. With an instrument the tile shows `Cartao`, and without
 * one `Novidades`. `getUrlThumb` finds the picture's address for `Figura`, which falls back to an
 * icon when loading fails.
 */
import './ItemGridDialogTemasV3.css'
import type { ComponentChild } from 'preact'
import { useState } from 'preact/hooks'
import { configuracao } from '../foundation/configuracao'
import { comAlfa, corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Cor, Milissegundos } from '../foundation/unidades'
import { urlAsset } from '../foundation/urlAsset'
import { ThumbBancoSom } from '../sound/instrumentos/ThumbBancoSom'
import { Strings } from '../texts/Strings'
import type { Sanfona } from '../themes/Sanfona'
import { Icone } from '../ui/icones/Icone'
import { RippleClicavelWrapperWidget } from '../ui/RippleClicavelWrapper'
import { SeloNovoWidget } from '../ui/SeloNovo'

/**
 * The lock ends by itself after this time, even if the callback doesn't call `liberar`. After a
 * tap at 0 s, one at 3 s is dropped and one at 11 s passes.
 */
const DESCANSO: Milissegundos = 10_000
const SEM_COR: Cor = 0xffffffff

/** Passes one tap on, then rests: a second one must not choose the instrument again. */
export class ItemGridDialogTemasStateV3 {
  static readonly COR_BG_ITEM: Cor = 0xe61e1e1e

  ignorandoToques = false
  private relogio: ReturnType<typeof setTimeout> | undefined

  tocar(onTap: (state: ItemGridDialogTemasStateV3) => void): void {
    if (this.ignorandoToques) return
    this.ignorandoToques = true
    this.relogio = setTimeout(() => this.liberar(), DESCANSO)
    // Called last, so that a callback which frees the tile at once finds the timer set and can
    // clear it.
    onTap(this)
  }

  /** Nothing came of the tap: the player may try again at once. */
  liberar(): void {
    // A timer left running would cut a later lock short: freed at 2 s and tapped again at 3 s, the
    // tile would open at 10 s instead of 13 s.
    clearTimeout(this.relogio)
    this.ignorandoToques = false
  }
}

export interface ItemGridDialogTemasProps {
  /** Without one the tile announces new instruments. */
  sanfona: Sanfona | null
  onTap: (state: ItemGridDialogTemasStateV3) => void
  /** The instrument in use. */
  isAtual?: boolean
  nome?: string
  fontSizeNome?: number
  exibirBarraNome?: boolean
  isCompacto?: boolean
  exibirIcnSom?: boolean
}

/** A saved instrument on a card that glows in its colour, with its name and the drawing of its sound. */
export function ItemGridDialogTemasWidgetV3(props: ItemGridDialogTemasProps) {
  const { sanfona, isAtual = false, isCompacto = false } = props
  // The initialiser runs once per mounted tile. A state made on each draw would forget the lock.
  const [state] = useState(() => new ItemGridDialogTemasStateV3())
  // `??` lets an empty `nome` through, so the card can go without a written name, while `rotulo`
  // below uses `||` and falls back to the instrument's own.
  const nome = props.nome ?? sanfona?.getNomeUI() ?? '?'
  return (
    <RippleClicavelWrapperWidget
      class={`item-tema${isAtual ? ' item-tema--atual' : ''}${sanfona ? '' : ' item-tema--aviso'}`}
      rotulo={nome || sanfona?.getNomeUI()}
      style={{ '--brilho': corParaCss(comAlfa(sanfona?.corRepresentativa ?? SEM_COR, 120)), '--barra': isCompacto ? '50px' : undefined }}
      onTap={() => state.tocar(props.onTap)}
    >
      {sanfona ? <Cartao {...props} sanfona={sanfona} nome={nome} /> : <Novidades />}
    </RippleClicavelWrapperWidget>
  )
}

function Cartao(props: ItemGridDialogTemasProps & { sanfona: Sanfona; nome: string }) {
  const { sanfona, nome, isAtual, isCompacto = false, exibirBarraNome = true, exibirIcnSom = true } = props
  // 50 or 42 by screen size, and 35 or 29.4 when compact. It sets the width of the cells on both
  // sides of the name; the right one keeps it even without a check mark. The compact sound drawing
  // has a fixed size of 36 instead.
  const marca = (isTela7Mais() ? 50 : 42) * (isCompacto ? 0.7 : 1)
  return (
    <>
      <span class="item-tema__palco">
        <Figura sanfona={sanfona} />
      </span>
      {exibirBarraNome && (
        <span class="item-tema__barra">
          <span class="item-tema__som" style={{ width: marca }}>
            <ThumbBancoSom banco={sanfona.getBancoSom()} tamanho={isCompacto ? 36 : marca} />
          </span>
          <span class="item-tema__textos">
            {exibirIcnSom && <Icone nome="volume-up" tamanho={14} cor={0xffb4b4b4} />}
            <span class="item-tema__nome" style={{ fontSize: props.fontSizeNome ?? (isTela7Mais() ? 20 : 15) }}>
              {nome}
            </span>
          </span>
          <span class="item-tema__estado" style={{ width: marca }}>
            {isAtual && <Icone nome="check-circle" tamanho={20} />}
          </span>
        </span>
      )}
      <span class="item-tema__selo">
        <SeloNovoWidget id={sanfona.id} />
      </span>
    </>
  )
}

function Figura({ sanfona }: { sanfona: Sanfona }): ComponentChild {
  // Set by the image's error event and not reset here, so the icon stays for as long as this
  // component is mounted.
  const [isAusente, setAusente] = useState(false)
  if (isAusente) return <Icone nome="no-connection" tamanho={34} cor={0xff7d7d7d} />
  return (
    <img class="item-tema__figura" src={getUrlThumb(sanfona)} alt="" draggable={false} decoding="async" onError={() => setAusente(true)} />
  )
}

/** Pictures of downloadable instruments lie on the host of the catalogue. */
export function getUrlThumb(sanfona: Sanfona): string {
  const caminho = sanfona.getFullPathThumbAsset()
  // Pictures that come with the app need no host; the lines below are for the others.
  if (sanfona.isAssets) return urlAsset(caminho)
  const noHost = caminho.replace(/^gs:\/\/[^/]*\//, '')
  // A slash at the end of the base is removed so that exactly one is put in. The parts are encoded
  // one by one, giving `a%20b/c.png`; encoding the whole path would turn its slashes into `%2F`.
  return `${configuracao.enderecoBase.replace(/\/$/, '')}/${noHost.split('/').map(encodeURIComponent).join('/')}`
}

function Novidades() {
  return (
    <span class="item-tema__novidades">
      <Icone nome="calendar" tamanho={isTela7Mais() ? 80 : 54} cor={0xffb4b4b4} />
      {Strings.labelNovosTemasTodaSemanaDialogTemas2}
    </span>
  )
}
