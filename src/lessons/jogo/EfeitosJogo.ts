/*
 * Turns the events of a game into short-lived visual state: columns, points, glowing lines, a word
 * and a multiplier banner. receber stamps each event with the clock and writes it into a place
 * that was allocated beforehand; whoever draws reads the same objects and compares their times
 * with now. Nothing is removed when it ends, since a place counts as free once its duration has
 * passed. Glows are the exception: they last as long as the key is held and run out only after
 * their end is set.
 */
import { darkenV2 } from '../../foundation/cores'
import type { Cor, Milissegundos, NumeroTecla } from '../../foundation/unidades'
import { isPreta, PRIMEIRA_TECLA } from '../../keyboard/teclas'
import { Strings } from '../../texts/Strings'
import type { EfeitoGameplay } from '../motor/EfeitoGameplay'
import type { TipoRegiaoToqueNotaCadente } from '../motor/TipoRegiaoToqueNotaCadente'

export const OURO: Cor = 0xfffdd66f
export const AZUL: Cor = 0xff30c8ff
const VERMELHO: Cor = 0xfff44336
const LARANJA: Cor = 0xffffab40

/**
 * These durations also decide when a place may be reused, so a longer one makes the places run out
 * sooner.
 */
export const MS_COLUNA: Milissegundos = 550
export const MS_PONTOS: Milissegundos = 300
export const MS_PALAVRA: Milissegundos = 500
export const MS_MULTIPLICADOR: Milissegundos = 850
export const MS_FIM_GLOW: Milissegundos = 150

/** Something that shows for a moment. It is free again when its time has run out. */
interface Passageiro {
  numeroBotao: NumeroTecla
  desde: Milissegundos
}
export interface Coluna extends Passageiro {
  isCerta: boolean
}
export interface Pontos extends Passageiro {
  texto: string
}
export interface GlowLinha extends Passageiro {
  cor: Cor
  isPerfeito: boolean
  /** Null while the key is held. */
  fim: Milissegundos | null
  isSoltouNoTempo: boolean
}

export interface EstiloMultiplicador {
  readonly texto: string
  readonly cor: Cor
  readonly brilho: Cor
}

export function getAttrsByMult(multiplicador: number): EstiloMultiplicador {
  switch (multiplicador) {
    case 1:
      return { texto: 'x1', cor: 0xffdfffb9, brilho: 0x5224ff00 }
    case 2:
      return { texto: Strings.multiplicadorGameplayX2Bom, cor: 0xffdfffb9, brilho: 0x5224ff00 }
    case 3:
      return { texto: Strings.multiplicadorGameplayX3Otimo, cor: 0xff57e9ff, brilho: 0x5200b4ff }
    case 4:
      return { texto: Strings.multiplicadorGameplayX4Perfeito, cor: 0xffffb9b9, brilho: 0x91ff0000 }
    // Takes every value outside 1 to 4, so a multiplier above 5 would still show the text for 5.
    default:
      return { texto: Strings.multiplicadorGameplayX5Excelente, cor: 0xffffe8a9, brilho: 0x6ed0ae53 }
  }
}

/** The word for a press. A press too early, while the notes wait for the player, is one too late. */
function getPalavra(regiao: TipoRegiaoToqueNotaCadente, isCedoDemais: boolean): readonly [texto: string, cor: Cor] {
  switch (regiao) {
    case 'PRESS_PERFEITO':
      return [Strings.labelPerfeitoGameplay, 0xffe9c766]
    case 'PRESS_BOM':
      return [Strings.labelBomGameplay, 0xff5bb0f5]
    case 'PRESS_CEDO_DEMAIS':
      return isCedoDemais ? [Strings.labelCedoDemaisGameplay, LARANJA] : [Strings.labelTardeDemaisGameplay, 0xffc06bd6]
    case 'PRESS_TARDE_DEMAIS':
      return [Strings.labelTardeDemaisGameplay, LARANJA]
    case 'SOLTAR_FINAL_DA_CALDA':
      return [Strings.labelTempoCertoSoltouFinalCaudaGameplay, 0xff4caf50]
  }
}

const criar = <T>(quantos: number, um: () => T): readonly T[] => Array.from({ length: quantos }, um)
/**
 * The time since minus infinity is infinite, so such a place passes every duration test. With 0
 * instead, a place would look taken while the clock still reads less than the duration.
 */
const LIVRE = Number.NEGATIVE_INFINITY

/** What the falling notes show for a moment. As many at once as there are places; what finds none is left out. */
export class EfeitosJogo {
  /**
   * The objects are made once and then overwritten in place, so a reader may keep its reference
   * but must not expect old values to stay.
   */
  readonly colunas = criar<Coluna>(10, () => ({ numeroBotao: 0, desde: LIVRE, isCerta: false }))
  readonly pontos = criar<Pontos>(15, () => ({ numeroBotao: 0, desde: LIVRE, texto: '' }))
  readonly glows = criar<GlowLinha>(5, () => ({
    numeroBotao: 0,
    desde: LIVRE,
    cor: OURO,
    isPerfeito: false,
    fim: LIVRE,
    isSoltouNoTempo: false,
  }))
  readonly palavra = { texto: '', cor: OURO, desde: LIVRE }
  readonly multiplicador = { valor: 1, desde: LIVRE }

  /**
   * Every time stored here comes from this clock, so whoever compares against those times has to
   * use the same one.
   */
  constructor(private readonly agora: () => Milissegundos = () => performance.now()) {}

  limpar(): void {
    for (const efeito of [...this.colunas, ...this.pontos, this.palavra, this.multiplicador]) efeito.desde = LIVRE
    // A glow is freed through fim, not desde: a held one has null there and would otherwise stay
    // taken. Texts and the multiplier's value are kept; only the times are reset.
    for (const glow of this.glows) glow.fim = LIVRE
  }

  /**
   * An arrow property, so it can be handed over as a callback without losing this.
   */
  readonly receber = (efeito: EfeitoGameplay): void => {
    const agora = this.agora()
    switch (efeito.tipo) {
      case 'BRILHO_VERTICAL': {
        // The first place whose time is up: a column lit at 1000 can be reused from 1550. With all
        // ten still showing, the event is dropped.
        const coluna = this.colunas.find(c => agora - c.desde >= MS_COLUNA)
        if (coluna) Object.assign(coluna, { numeroBotao: efeito.numeroBotao, isCerta: efeito.isNotaCorreta, desde: agora })
        return
      }
      case 'GLOW_LINHA':
        this.acenderLinha(efeito.nota.numeroBotao, agora)
        return
      case 'GLOW_LINHA_FIM': {
        // Looks for the glow still held on this key. If its start found no free place, there is
        // none, and the end is ignored.
        const glow = this.glows.find(g => g.fim === null && g.numeroBotao === efeito.nota.numeroBotao)
        if (glow) Object.assign(glow, { fim: agora, isSoltouNoTempo: efeito.isSoltouNoTempo })
        return
      }
      case 'PONTOS': {
        const pontos = this.pontos.find(p => agora - p.desde >= MS_PONTOS)
        if (pontos) Object.assign(pontos, { numeroBotao: efeito.numeroBotao, texto: efeito.texto, desde: agora })
        return
      }
      case 'ACAO_TOQUE': {
        const [texto, cor] = getPalavra(efeito.regiao, efeito.isCedoDemais)
        Object.assign(this.palavra, { texto, cor, desde: agora })
        const glow = this.glows.find(g => g.desde === agora)
        if (glow) glow.isPerfeito = efeito.regiao === 'PRESS_PERFEITO'
        return
      }
      case 'ERROU':
        Object.assign(this.palavra, { texto: Strings.labelErrouGameplay, cor: VERMELHO, desde: agora })
        return
      case 'NOVO_MULTIPLICADOR':
        this.multiplicador.valor = efeito.multiplicador
        // A banner that still shows takes the new text and goes on.
        if (agora - this.multiplicador.desde >= MS_MULTIPLICADOR) this.multiplicador.desde = agora
    }
  }

  private acenderLinha(numeroBotao: NumeroTecla, agora: Milissegundos): void {
    // The null test must come first: in arithmetic null counts as 0, so a held glow would look
    // long finished and be taken over. One released at 2000 is free from 2150.
    const glow = this.glows.find(g => g.fim !== null && agora - g.fim >= MS_FIM_GLOW)
    if (!glow) return
    const cor = isPreta(numeroBotao - PRIMEIRA_TECLA) ? AZUL : OURO
    // Both flags are cleared because the place still carries the result of its previous note.
    Object.assign(glow, { numeroBotao, cor, desde: agora, fim: null, isPerfeito: false, isSoltouNoTempo: false })
  }
}

/** The cloud of light behind a line that glows. */
export const corDoHalo = (cor: Cor): Cor => (cor === OURO ? 0xcabf972d : darkenV2(cor, 0.1))
