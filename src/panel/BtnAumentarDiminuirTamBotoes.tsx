/*
 * Pairs the minus and plus buttons for the key size and lets a sideways drag across them resize
 * the keys continuously. A press starts two independent things: a delayed comparison of the key
 * widths, which may show a hint, and a pointer follower, which feeds movement to the panel and
 * reports the end of a drag. The main and secondary keyboards share this view and differ only in
 * the button attributes.
 */
import { useContext } from 'preact/hooks'
import { postDelayed } from '../foundation/agendamento'
import { corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import { UtilA } from '../foundation/UtilA'
import { Strings } from '../texts/Strings'
import { seguirPonteiro } from '../ui/toque'
import { BotaoPCWidget } from './BotaoPC'
import type { PainelCentral2State } from './PainelCentral2State'
import { PintorPainelContext } from './PintorPainelContext'

/** A tap that changed nothing by now calls for the hint. */
const ESPERA_DICA = 700
/**
 * Pixels of sideways travel that still count as a tap: 6 does, 7 starts a drag.
 */
const LIMITE_DRAG = 6

/** Minus and plus for the size of the keys. A sideways drag over both sizes them without steps. */
export function BtnAumentarDiminuirTamBotoesWidget({
  painel,
  isTecladoSecundario = false,
}: {
  painel: PainelCentral2State
  isTecladoSecundario?: boolean
}) {
  const { corMarca } = useContext(PintorPainelContext).value
  const diminuir = isTecladoSecundario ? painel.btnDiminuirTamTeclasAttrsTecSec : painel.btnDiminuirTamTeclasAttrs
  const aumentar = isTecladoSecundario ? painel.btnAumentarTamTeclasAttrsTecSec : painel.btnAumentarTamTeclasAttrs

  const onPointerDown = (e: PointerEvent) => {
    if (!aumentar.vnIsTouchEnabled.peek()) return
    // Joined into one string, so two readings compare by value across all keyboards.
    const larguras = () => painel.teclados.map(t => t.larguraTeclaBranca).join()
    const antes = larguras()
    void postDelayed(ESPERA_DICA).then(() => {
      if (larguras() === antes) UtilA.exibirToast2(Strings.msgArrasteTamTeclas, 3000, 'move-horizontal')
    })
    // Advances only while dragging, so the first step carries the whole travel so far: from 100, a
    // move to 104 does nothing, 108 passes 8, then 110 passes 2.
    let x = e.clientX
    let isArrastando = false
    const fim = () => {
      if (isArrastando) painel.soltarTamTeclas()
    }
    seguirPonteiro(e.pointerId, {
      mover: m => {
        // Once true it stays true, so coming back near the start still resizes.
        isArrastando ||= Math.abs(m.clientX - e.clientX) > LIMITE_DRAG
        if (!isArrastando) return
        painel.arrastarTamTeclas(m.clientX - x)
        x = m.clientX
      },
      soltar: fim,
      cancelar: fim,
    })
  }

  return (
    <span class="tamanho-teclas" onPointerDown={onPointerDown}>
      <BotaoPCWidget botaoPCAttrs={diminuir} />
      <BotaoPCWidget botaoPCAttrs={aumentar} />
      {!painel.isSideBySide && (
        <span class="botao-pc__label tamanho-teclas__label" style={{ color: corParaCss(corMarca), fontSize: isTela7Mais() ? 9 : 7 }}>
          {Strings.labelSize.toUpperCase()}
        </span>
      )}
    </span>
  )
}
