/*
 * Lets the player colour the notes on stage, with a ready theme from a scrolling row or with one
 * colour of their own for white keys and one for black. The state keeps the selected index and
 * both own colours in signals that the widgets read while drawing. A ready theme goes to
 * gerenciador at the tap; an own colour first passes through a picker, loaded on demand, and
 * reaches gerenciador once that picker is hidden.
 */
import './DialogTemasModoApresentacao.css'
import { signal } from '@preact/signals'
import { useEffect, useRef } from 'preact/hooks'
import { corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { Cor } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { Strings } from '../texts/Strings'
import { TemaCoresRealces } from '../themes/TemaCoresRealces'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { registroDialogs } from '../ui/servicosDialogs'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { AmostraNota } from './AmostraNota'
import { getTamanhoBotao } from './BarraBotoesCornerRetratil'
import type { GerenciadorModoApresentacaoNotasSubindo } from './GerenciadorModoApresentacaoNotasSubindo'
import { KEY_DIALOG_TEMAS as KEY } from './keysDialogsApresentacao'

const KEY_COR_BRANCAS = 'KEY_PREF_COR_CUSTOM_NOTA_MODO_APRES_TB'
const KEY_COR_PRETAS = 'KEY_PREF_COR_CUSTOM_NOTA_MODO_APRES_TP'
const VERMELHO: Cor = 0xfff44336
const AZUL: Cor = 0xff2196f3
/**
 * Must be the key under which the picker shows itself, because escolherCor waits for this key to
 * be hidden before it applies anything.
 */
const KEY_DIALOG_COR = 'KEY_DIALOG_COLOR_PICKER'

const getCorChave = (tema: TemaCoresRealces) => tema.descritorTeclaBranca.getCorBaseNullable

function lerCor(key: string, padrao: Cor): Cor {
  const cor = GerenciadorPreferences.prefs?.getInt(key)
  // Only a missing value falls back to the default; a stored 0 counts as a colour. The shift turns
  // a signed integer into the unsigned form of the constants above: -769226 becomes 0xfff44336.
  return cor === null || cor === undefined ? padrao : cor >>> 0
}

/** The colours of the notes: ten pairs, or two of the player's own. */
export class DialogTemasModoApresentacaoState extends DialogComDialogAncorada {
  /** −1 for colours of the player's own. */
  readonly vnEscolhido = signal(-1)
  /**
   * These two follow the picker at once, so the samples in the dialog can show a colour that the
   * notes don't wear yet.
   */
  readonly vnCorCustomTB = signal(lerCor(KEY_COR_BRANCAS, VERMELHO))
  readonly vnCorCustomTP = signal(lerCor(KEY_COR_PRETAS, AZUL))

  constructor(
    readonly gerenciador: GerenciadorModoApresentacaoNotasSubindo,
    readonly ancora: Element,
  ) {
    super()
    const atual = gerenciador.vnTemaRealcesModoApresentacao.peek()
    // The current theme need not be the same object as the one in the list, so an equal white-key
    // colour counts as a match too. findIndex gives −1 when nothing matches, which then reads like
    // own colours: no theme is marked.
    if (atual.isPredefinido)
      this.vnEscolhido.value = TemaCoresRealces.lTodosTemas.findIndex(t => t === atual || getCorChave(t) === getCorChave(atual))
  }

  static exibir(gerenciador: GerenciadorModoApresentacaoNotasSubindo, ancora: Element): void {
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogTemasModoApresentacaoWidget, () => new DialogTemasModoApresentacaoState(gerenciador, ancora)),
    })
  }

  escolher(indice: number): void {
    const tema = TemaCoresRealces.lTodosTemas[indice]
    // A second tap on the marked theme neither sets nor stores it again. While own colours are in
    // use the index is −1, so each ready theme can be chosen.
    if (!tema || indice === this.vnEscolhido.peek()) return
    this.vnEscolhido.value = indice
    this.gerenciador.setTemaModoApresentacao(tema)
  }

  /** The picker reports every colour on its way; the notes take the one that it is closed with. */
  escolherCor(vnCor: typeof this.vnCorCustomTB, botao: Element): void {
    // Kept for two uses: the picker starts from this colour, and the comparison after closing
    // tells whether anything has changed.
    const antes = vnCor.peek()
    // The error handler is the second argument of then, so it covers a failed load only; the
    // colours then stay as they were.
    import('../ui/cores/DialogColorPicker').then(
      ({ DialogColorPickerState }) => {
        // On smaller devices the height is capped by the screen: 320 high gives 360 × 320, 800
        // high gives 360 × 340.
        const size = isTela7Mais() ? { width: 380, height: 420 } : { width: 360, height: Math.min(340, vnTamanhoTela.peek().altura) }
        const aoEscolher = (cor: Cor | null) => {
          if (cor !== null) vnCor.value = cor
        }
        DialogColorPickerState.exibir({ elemento: botao }, TipoLadoDialog.ESQ, aoEscolher, size, null, { corInicial: antes })
        const parar = this.gerenciador.tela.gerenciadorDialogs.addListenerVisiblidade((key, isVisivel) => {
          // Other dialogs, and the picker's own appearance, pass by here. The listener then
          // removes itself, since one left behind would answer the next closing as well, with an
          // outdated colour to compare.
          if (key !== KEY_DIALOG_COR || isVisivel) return
          parar()
          // A player who tries green and returns to the first red has changed nothing, so a ready
          // theme stays selected.
          if (vnCor.peek() !== antes) this.aplicarCores()
        })
      },
      erro => console.error('The colours could not be loaded', erro),
    )
  }

  /**
   * Makes one theme of both colours even when only one was changed. Its isPredefinido of false
   * keeps the constructor from searching the list while this theme is the current one.
   */
  private aplicarCores(): void {
    const branca = this.vnCorCustomTB.peek()
    const preta = this.vnCorCustomTP.peek()
    this.vnEscolhido.value = -1
    this.gerenciador.setTemaModoApresentacao(TemaCoresRealces.g(branca, preta, { isPredefinido: false, permitirCorStroke: true }))
    // The own pair has its own two entries, apart from the theme in use, so lerCor still finds it
    // after a ready theme was chosen.
    void GerenciadorPreferences.prefs?.setInt(KEY_COR_BRANCAS, branca)
    void GerenciadorPreferences.prefs?.setInt(KEY_COR_PRETAS, preta)
  }
}

function DialogTemasModoApresentacaoWidget({ state }: { state: DialogTemasModoApresentacaoState }) {
  // Leaves room for a button and 20 more. With a screen height of 360, a button of 50 and a
  // smaller device, this is min(290, 260) = 260; the white samples then get round(230 × 0.44) − 8
  // = 93, and the black ones 79.
  const altura = Math.min(vnTamanhoTela.value.altura - getTamanhoBotao() - 20, isTela7Mais() ? 300 : 260)
  const alturaNotas = Math.round((altura - 30) * 0.44) - 8
  const escolhido = useRef<HTMLButtonElement>(null)
  // Runs once, after the first drawing, to bring the marked theme into view. With an index of −1
  // no button holds the ref and the row stays at its start.
  useEffect(() => escolhido.current?.scrollIntoView({ inline: 'center', block: 'nearest' }), [])
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.labelTemas}
      tamFonteTit={18}
      alturaTit={30}
      size={{ width: 380, height: altura }}
      stateWidgetAncorado={state.ancora}
      ladoAncoradoDialog={TipoLadoDialog.CIMA}
      exibirArrow
      customBorderRadius={30}
      isDialogEncobreBannerPC
      permitirLowBudgetOtimizacoes
      bloquearToquesFora={false}
      regiaoToqueFechar={state.gerenciador.tela.gerenciadorLayout.getRegiaoToqueOutsidePlateOuVessa()}
    >
      <div class="temas-palco">
        <div class="temas-palco__lista">
          {TemaCoresRealces.lTodosTemas.map((tema, i) => {
            const isEscolhido = state.vnEscolhido.value === i
            return (
              <button
                key={i}
                ref={isEscolhido ? escolhido : undefined}
                type="button"
                class="temas-palco__tema"
                aria-pressed={isEscolhido}
                aria-label={`${Strings.labelTemas} ${i + 1}`}
                onClick={() => state.escolher(i)}
              >
                <AmostraNota cor={tema.descritorTeclaBranca.getCorBase} tamanho={40} altura={alturaNotas} />
                <AmostraNota cor={tema.descritorTeclaPreta.getCorBase} tamanho={40} altura={alturaNotas - 14} />
              </button>
            )
          })}
        </div>
        <h3>{Strings.coresPersonalizadas}</h3>
        <div class="temas-palco__cores">
          <CorPropria titulo={Strings.teclasBrancas} vnCor={state.vnCorCustomTB} state={state} />
          <i />
          <CorPropria titulo={Strings.teclasPretas} vnCor={state.vnCorCustomTP} state={state} />
        </div>
      </div>
    </DialogAncoradaWidget>
  )
}

interface PropsCor {
  titulo: string
  vnCor: DialogTemasModoApresentacaoState['vnCorCustomTB']
  state: DialogTemasModoApresentacaoState
}

/**
 * Takes the signal and not just its colour, so the picker can write to it and this sample follows.
 * The button is read from the event during the click, because currentTarget is null again by the
 * time the picker has loaded.
 */
function CorPropria({ titulo, vnCor, state }: PropsCor) {
  return (
    <button
      type="button"
      class="temas-palco__cor"
      aria-label={`${Strings.rotuloEscolherCor}: ${titulo}`}
      onClick={e => state.escolherCor(vnCor, e.currentTarget)}
    >
      <AmostraNota cor={vnCor.value} tamanho={40} altura={64} />
      <span>
        {titulo}
        <b style={{ background: corParaCss(vnCor.value) }} />
      </span>
    </button>
  )
}
