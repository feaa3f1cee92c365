/*
 * Paints the stage from pictures made beforehand. medir, setTeclado, setMusica and the other
 * setters only store state; pintar then works out each position anew from the given time and the
 * song clock. Rising notes live in a fixed pool and run on real time, falling notes are read from
 * the song array and run on song time, and both share the same heads, tails and flames. Nothing
 * can be painted before medir, which also triggers the first making of the pictures. The answer of
 * pintar tells the caller whether another frame is needed.
 */
import type { Cor, Milissegundos, Segundos } from '../../foundation/unidades'
import { calcLarguraCauda, type DesenhosCor, type Figura, MARGEM_CAUDA, type Pincel2D, pintarDesenhos } from './desenhosPalco'
import { Faiscas, type PontoFaisca } from './Faiscas'
import { type CenaPalco, PASSO_MUSICA, type QualTeclado, type TecladoDoPalco } from './mensagens'
import { NotasSubindo } from './NotasSubindo'
import { RelogioMusica } from './RelogioMusica'

/** The lights of a key spill this far over its upper edge. */
export const SOBRA_LUZ = 34
const MS_CHAMA_ACENDE: Milissegundos = 90
const MS_CHAMA_APAGA: Milissegundos = 450
const MS_ONDA: Milissegundos = 650
const TAMANHO_FAISCA = 26
const MS_ESTOURO: Milissegundos = 500
const MS_SALTO: Milissegundos = 800
/** A hit that lies further back than this was jumped over, not played. */
const HIT_ATRASADO: Segundos = 0.25
/** After its end a falling note still glows on its key. */
const DESPEDIDA: Segundos = 0.6
/** How fast falling notes take a new speed on. */
const INERCIA: Milissegundos = 180

/**
 * One bit for each of the twelve keys of an octave, counted from the lowest: 1, 3, 6, 8 and 10 are
 * black, so index 0 is a C. Key 61 gives 61 % 12 = 1, a black one.
 */
const PRETAS = 0b010101001010
const isPreta = (indice: number) => ((PRETAS >> (indice % 12)) & 1) === 1
const de0a1 = (v: number) => Math.min(1, Math.max(0, v))
/**
 * Quick at first and slow at the end: halfway through the time it has reached 0.875. It does not
 * clamp, so callers pass 0 to 1.
 */
const saida = (t: number) => 1 - (1 - t) * (1 - t) * (1 - t)
/** Springs a little beyond its size and comes to rest. */
const mola = (t: number) => (t >= 1 ? 1 : 1 - Math.cos(t * 9) * Math.exp(-5.5 * t))

/**
 * Draws one moment of the stage: rising notes, falling notes, the fire on held keys and its sparks.
 * Everything was painted before; a frame only copies pictures, and leaves nothing behind that would have to be cleaned up.
 */
export class PintorPalco {
  readonly notas = new NotasSubindo()
  readonly relogio = new RelogioMusica()
  private readonly faiscas = new Faiscas()
  private cena: CenaPalco | null = null
  private readonly teclados: [TecladoDoPalco | null, TecladoDoPalco | null] = [null, null]
  /**
   * Horizontal shift of each keyboard in pixels, kept apart from the keys so that scrolling needs
   * no new key positions.
   */
  private readonly rolagens: [number, number] = [0, 0]
  private cores: readonly [branca: Cor, preta: Cor] = [0xffff9cfe, 0xfff9d17f]
  private branca: DesenhosCor | null = null
  private preta: DesenhosCor | null = null
  private nomes: readonly ImageBitmap[] | null = null
  /**
   * Flat records of PASSO_MUSICA numbers: start and end in seconds, key index, keyboard. They must
   * be sorted by start, since the loops stop at the first note that is still too far away.
   */
  private musica: Float64Array | null = null
  /**
   * One flag a note, 1 once the song has reached it, so that its sparks fly once and not in every
   * frame.
   */
  private soadas = new Uint8Array(0)
  /** Before it every falling note has gone. */
  private primeira = 0
  /**
   * Pixels a second at which notes fall right now; it eases towards the speed of the scene.
   */
  private velocidade = 0
  private ultimoQuadro: Milissegundos = 0
  /**
   * Filled in again for each spark, which spares an allocation in the middle of a frame.
   */
  private readonly ponto: PontoFaisca = { x: 0, y: 0, escala: 0, alfa: 0 }

  constructor(private readonly ctx: Pincel2D) {}

  medir(cena: CenaPalco): void {
    const antes = this.cena
    this.cena = cena
    const { canvas } = this.ctx
    const largura = Math.round(cena.largura * cena.densidade)
    const altura = Math.round((cena.altura + SOBRA_LUZ) * cena.densidade)
    // Giving a canvas a size wipes it and resets its drawing state even when the size stays the
    // same, hence the comparison.
    if (canvas.width !== largura) canvas.width = largura
    if (canvas.height !== altura) canvas.height = altura
    this.notas.dimensionar(cena.numNotas)
    this.faiscas.dimensionar(cena.numFaiscas)
    // The first scene sets the speed at once; later ones leave the change to acertarVelocidade, so
    // that falling notes do not jump.
    if (!antes) this.velocidade = cena.velocidade
    // The pictures depend on head size and density alone, so a mere change of width or height does
    // not repaint them. Without an earlier scene the first comparison is true.
    if (antes?.tamanhoCabeca !== cena.tamanhoCabeca || antes.densidade !== cena.densidade) this.colorir(...this.cores)
  }

  /**
   * Before the first scene the colours are just remembered; medir comes back here once the size is
   * known.
   */
  colorir(branca: Cor, preta: Cor): void {
    this.cores = [branca, preta]
    if (!this.cena) return
    const { tamanhoCabeca, densidade } = this.cena
    this.branca = pintarDesenhos(branca, tamanhoCabeca, densidade)
    this.preta = pintarDesenhos(preta, tamanhoCabeca, densidade)
  }

  setTeclado(qual: QualTeclado, teclado: TecladoDoPalco | null): void {
    this.teclados[qual] = teclado
  }
  rolar(qual: QualTeclado, x: number): void {
    this.rolagens[qual] = x
  }
  setNomes(nomes: readonly ImageBitmap[] | null): void {
    this.nomes = nomes
  }

  /**
   * Flags and starting point belong to one song and have to begin anew with it.
   */
  setMusica(notas: Float64Array | null): void {
    this.musica = notas
    this.soadas = new Uint8Array(notas ? notas.length / PASSO_MUSICA : 0)
    this.primeira = 0
  }

  /**
   * The scene counts speed by the second, a rising note by the millisecond. When the pool is full
   * there are no sparks either.
   */
  subir(id: number, qual: QualTeclado, indice: number, quando: Milissegundos): void {
    if (!this.cena || !this.notas.lancar(id, qual, indice, quando, this.cena.velocidade / 1000)) return
    this.soltarFaiscas(qual, indice, quando)
  }

  limpar(): void {
    this.notas.limpar()
    this.faiscas.limpar()
    this.setMusica(null)
  }

  /**
   * The place is fixed at this moment: sparks stay where they rose when the keyboard scrolls,
   * while notes and flames look their key up again in each frame.
   */
  private soltarFaiscas(qual: QualTeclado, indice: number, quando: Milissegundos): void {
    this.faiscas.disparar(this.centroDe(qual, indice), this.larguraDe(qual, indice), isPreta(indice), quando)
  }

  private larguraDe(qual: QualTeclado, indice: number): number {
    const teclado = this.teclados[qual]
    return teclado ? (isPreta(indice) ? teclado.larguraPreta : teclado.larguraBranca) : 0
  }
  /**
   * With a shift of -50, a left edge at 80 and a width of 40 the centre is at 50. A missing
   * keyboard gives width 0 and leaves just the shift.
   */
  private centroDe(qual: QualTeclado, indice: number): number {
    return this.rolagens[qual] + (this.teclados[qual]?.x[indice] ?? 0) + this.larguraDe(qual, indice) / 2
  }

  /** Answers whether there is anything that will move. */
  pintar(agora: Milissegundos): boolean {
    const { cena, ctx, branca, preta } = this
    if (!cena || !branca || !preta) return false
    this.acertarVelocidade(cena, agora)
    // From here on coordinates are in scene pixels, whatever the density. It is set in each frame
    // because resizing the canvas drops it.
    ctx.setTransform(cena.densidade, 0, 0, cena.densidade, 0, 0)
    ctx.globalCompositeOperation = 'source-over'
    ctx.globalAlpha = 1
    ctx.clearRect(0, 0, cena.largura, cena.altura + SOBRA_LUZ)
    // The additional one and a half head sizes let a note pass the upper edge before its place is
    // given away.
    let isAtivo = this.notas.recolher(agora, cena.altura + 1.5 * cena.tamanhoCabeca)
    const posicao = this.relogio.getPosicao(agora)
    // The call stands before the "or" so that it is never skipped. It also has to come before the
    // painting, which starts at the note it leaves in primeira.
    if (this.musica) isAtivo = this.acompanharMusica(posicao, agora) || isAtivo

    // Columns of light lie behind everything, the notes come out of the touch line, and the fire burns on top of it.
    ctx.globalCompositeOperation = 'lighter'
    this.pintarFogo(cena, agora, posicao, true)
    ctx.globalCompositeOperation = 'source-over'
    // The clip cuts notes off at the touch line, so they seem to come out of the keys or sink into
    // them; restore lifts it for the fire, which spills over.
    ctx.save()
    ctx.beginPath()
    ctx.rect(0, 0, cena.largura, cena.altura)
    ctx.clip()
    this.pintarSubindo(cena, agora)
    if (this.musica) this.pintarCaindo(cena, posicao)
    ctx.restore()
    ctx.globalCompositeOperation = 'lighter'
    this.pintarFogo(cena, agora, posicao, false)
    isAtivo = this.pintarFaiscas(cena, agora) || isAtivo
    return isAtivo
  }

  private acertarVelocidade({ velocidade }: CenaPalco, agora: Milissegundos): void {
    const ms = agora - this.ultimoQuadro
    this.ultimoQuadro = agora
    const falta = velocidade - this.velocidade
    // The share depends on the time passed, not on the number of frames: 16 ms close about 8.5
    // percent of the gap. After a rest of over a second, or when the gap is tiny, the new speed is
    // taken at once.
    this.velocidade += Math.abs(falta) < 0.05 || ms > 1000 ? falta : falta * (1 - Math.exp(-ms / INERCIA))
  }

  private pintarSubindo({ altura, largura, tamanhoCabeca: h }: CenaPalco, agora: Milissegundos): void {
    const { notas } = this.notas
    for (let i = 0; i < notas.length; i++) {
      const nota = notas[i]
      if (!nota || nota.isLivre) continue
      const x = this.centroDe(nota.qual, nota.indice)
      if (x < -h || x > largura + h) continue
      const y = altura - nota.getSubida(agora)
      this.pintarNota(x, y, altura - nota.getSubidaCauda(agora), nota.indice, agora - nota.inicio, true)
    }
  }

  private pintarCaindo({ altura, largura, tamanhoCabeca: h }: CenaPalco, posicao: Segundos): void {
    const { musica } = this
    if (!musica) return
    const andamento = this.relogio.andamento || 1
    // Dividing by the rate keeps the speed on screen the same at any tempo: at rate 0.5 and 200
    // pixels a second, a second of song is 400 pixels long but takes two seconds. A paused clock
    // has rate 0 and counts as 1, which avoids dividing by zero.
    const porSegundo = this.velocidade / andamento
    const linha = altura - 0.2 * h
    for (let i = this.primeira; i < musica.length; i += PASSO_MUSICA) {
      const inicio = musica[i] as number
      const y = linha - (inicio - posicao) * porSegundo
      // Later notes start later and so lie higher still.
      if (y < -h) break
      const indice = musica[i + 2] as number
      const x = this.centroDe(musica[i + 3] as QualTeclado, indice)
      const fim = linha - ((musica[i + 1] as number) - posicao) * porSegundo
      if (fim > altura + h || x < -h || x > largura + h) continue
      // A head that has arrived stays on the edge while the rest of its tail runs into it. The
      // last time is turned from song seconds into real milliseconds, negative until the key is
      // reached.
      this.pintarNota(x, Math.min(y, altura), fim, indice, ((posicao - inicio) / andamento) * 1000, false)
    }
  }

  /** @param ms since it was launched, or, for a falling one, since it reached its key */
  private pintarNota(x: number, y: number, cauda: number, indice: number, ms: Milissegundos, isSubindo: boolean): void {
    const { ctx } = this
    const desenhos = isPreta(indice) ? this.preta : this.branca
    const h = this.cena?.tamanhoCabeca ?? 0
    if (!desenhos || Math.max(y, cauda) < -h - 20) return
    const comprimento = Math.abs(cauda - y)
    // A shorter tail would hide behind the head.
    if (comprimento > h / 4) {
      const larguraCauda = calcLarguraCauda(h) + 2 * MARGEM_CAUDA
      const figura = isSubindo ? desenhos.caudaSubindo : desenhos.caudaCaindo
      ctx.globalAlpha = 1
      // A rising tail hangs below its head and a falling one stands above it, so the upper of the
      // two ends is the top of the picture.
      ctx.drawImage(figura, x - larguraCauda / 2, Math.min(y, cauda), larguraCauda, comprimento)
    }
    let aro = 1
    let miolo = 1
    let alfa = 1
    if (isSubindo) {
      const t = ms / MS_SALTO
      miolo = 0.8 + 0.2 * mola(t)
      aro = 0.5 + 0.5 * mola((ms - 60) / MS_SALTO)
    } else if (ms > 0) {
      const t = ms / MS_ESTOURO
      // The head has burst, but a long note goes on: its tail was drawn already.
      if (t >= 1) return
      // The core swells to 1.5 within the first 50 ms, then shrinks to 0.3, slowly at first: at t
      // = 0.55 it is still 1.35.
      miolo = t < 0.1 ? 1 + 0.5 * saida(t * 10) : 1.5 - 1.2 * de0a1((t - 0.1) / 0.9) ** 3
      aro = 1 + 0.5 * saida(t)
      alfa = 1 - t
    }
    // Up to a head of 40 the halo grows in proportion; beyond that it is just 100 wider, so big
    // heads do not flood the stage.
    const ladoHalo = Math.min(h + 100, 3.5 * h)
    ctx.globalCompositeOperation = 'lighter'
    ctx.globalAlpha = alfa * (isSubindo ? de0a1(ms / 250) : 1)
    ctx.drawImage(desenhos.halo, x - ladoHalo / 2, y - ladoHalo / 2, ladoHalo, ladoHalo)
    ctx.globalCompositeOperation = 'source-over'
    ctx.globalAlpha = alfa
    this.centrar(desenhos.aro, x, y, h * aro)
    this.centrar(desenhos.cabeca, x, y, h * miolo)
    // Octaves share their names, so twelve pictures do for all keys.
    const nome = this.nomes?.[indice % 12]
    if (nome) this.centrar(nome, x, y, h * miolo)
    ctx.globalAlpha = 1
  }

  private centrar(figura: Figura, x: number, y: number, lado: number): void {
    this.ctx.drawImage(figura, x - lado / 2, y - lado / 2, lado, lado)
  }

  /** What burns on the touch line: one flame a held key, which glows on for a moment when the key is let go. */
  private pintarFogo(cena: CenaPalco, agora: Milissegundos, posicao: Segundos, isColuna: boolean): void {
    const { notas } = this.notas
    for (let i = 0; i < notas.length; i++) {
      const nota = notas[i]
      // While a key is held its end is infinite, which makes the time since release minus
      // infinity: the flame does not fade.
      if (nota && !nota.isLivre) this.pintarChama(cena, nota.qual, nota.indice, agora - nota.inicio, agora - nota.fim, isColuna)
    }
    const { musica } = this
    if (!musica) return
    // Real milliseconds in one second of song, so flames last equally long at any tempo: at rate
    // 0.5, 0.1 s of song counts as 200 ms.
    const ms = 1000 / (this.relogio.andamento || 1)
    for (let i = this.primeira; i < musica.length; i += PASSO_MUSICA) {
      const desde = (posicao - (musica[i] as number)) * ms
      if (desde < 0) break
      const solta = (posicao - (musica[i + 1] as number)) * ms
      this.pintarChama(cena, musica[i + 3] as QualTeclado, musica[i + 2] as number, desde, solta, isColuna)
    }
  }

  private pintarChama(cena: CenaPalco, qual: QualTeclado, indice: number, desde: number, solta: number, isColuna: boolean): void {
    if (solta > MS_CHAMA_APAGA) return
    const desenhos = isPreta(indice) ? this.preta : this.branca
    const x = this.centroDe(qual, indice)
    if (!desenhos || x < -80 || x > cena.largura + 80) return
    const { ctx } = this
    const { altura } = cena
    const larguraTecla = Math.min(110, Math.max(0.7 * cena.tamanhoCabeca, this.larguraDe(qual, indice)))
    const apagando = solta > 0 ? 1 - solta / MS_CHAMA_APAGA : 1
    // Squaring makes the glow drop quickly after release: halfway through, at 225 ms, a quarter is
    // left.
    const acesa = de0a1(desde / MS_CHAMA_ACENDE) * apagando * apagando
    // A held flame breathes.
    const clarao = Math.exp(-desde / 160)
    // Two waves of different length keep the flicker from looking regular; together they change
    // the size by at most 9 percent.
    const folego = 1 + 0.05 * Math.sin(desde / 130) + 0.04 * Math.sin(desde / 47)
    // Columns and flames are painted in separate passes because the notes go between them.
    if (isColuna) {
      const alto = altura * (0.72 + 0.28 * clarao)
      const largo = larguraTecla * (1.5 + 0.9 * clarao)
      ctx.globalAlpha = acesa * (0.5 + 0.5 * clarao)
      ctx.drawImage(desenhos.coluna, x - largo / 2, altura - alto, largo, alto)
      return
    }
    const onda = desde / MS_ONDA
    // A flat ring that spreads from 0.6 to 2.5 key widths and fades as it goes.
    if (onda < 1) {
      const largo = larguraTecla * (0.6 + 1.9 * saida(onda))
      ctx.globalAlpha = (1 - onda) * (1 - onda) * 0.6
      ctx.drawImage(desenhos.onda, x - largo / 2, altura - largo * 0.14, largo, largo * 0.28)
    }
    const largo = larguraTecla * (2.1 + 1.6 * clarao) * folego
    const alto = (46 + 40 * clarao) * folego
    ctx.globalAlpha = acesa
    ctx.drawImage(desenhos.chama, x - largo / 2, altura - alto / 2, largo, alto)
    // The same picture once more, squeezed to 8 pixels, gives the flame a bright core along the
    // line.
    ctx.drawImage(desenhos.chama, x - largo * 0.36, altura - 4, largo * 0.72, 8)
  }

  private pintarFaiscas({ altura, tamanhoCabeca }: CenaPalco, agora: Milissegundos): boolean {
    const { ctx, ponto } = this
    const tamanho = TAMANHO_FAISCA * Math.min(1, tamanhoCabeca / 40)
    const { rajadas } = this.faiscas
    let isAtiva = false
    for (let r = 0; r < rajadas.length; r++) {
      const rajada = rajadas[r]
      const desenhos = rajada?.isPreta ? this.preta : this.branca
      if (!rajada || !desenhos || !rajada.isAtiva(agora)) continue
      // Set before the sparks are looked at: during the delay of a burst they are all invisible,
      // yet the frames must go on.
      isAtiva = true
      for (let i = 0; i < rajada.numFaiscas; i++) {
        rajada.localizar(i, agora, ponto)
        if (ponto.alfa <= 0) continue
        ctx.globalAlpha = ponto.alfa
        this.centrar(desenhos.faisca, ponto.x, altura - 4 + ponto.y, tamanho * ponto.escala)
      }
    }
    ctx.globalAlpha = 1
    return isAtiva
  }

  /** Notices which notes have reached their keys, and which have gone. True while any is still to come or to end. */
  private acompanharMusica(posicao: Segundos, agora: Milissegundos): boolean {
    const { musica, soadas } = this
    if (!musica) return false
    // The song began anew, or somebody went back in it.
    if (this.primeira > 0 && (musica[this.primeira - PASSO_MUSICA] as number) > posicao) this.primeira = 0
    const andamento = this.relogio.andamento || 1
    for (let i = this.primeira; i < musica.length; i += PASSO_MUSICA) {
      const inicio = musica[i] as number
      const n = i / PASSO_MUSICA
      if (inicio > posicao) {
        // A flagged note that lies ahead again means that the song went back. Its flag is cleared
        // so it can spark anew; the first note without one ends the search, as those after it have
        // not sounded.
        if (!soadas[n]) break
        soadas[n] = 0
        continue
      }
      if (!soadas[n]) {
        soadas[n] = 1
        // Jumped-over notes are flagged as well but give no sparks. The limit is in real time: at
        // rate 0.5 it is 0.125 s of song.
        if (posicao - inicio < HIT_ATRASADO * andamento) this.soltarFaiscas(musica[i + 3] as QualTeclado, musica[i + 2] as number, agora)
      }
      // Moves on just from the front, so a long note keeps shorter ones behind it in the loop. The
      // 0.6 s outlast both the burst of the head and the fading flame, so neither is cut short.
      if (i === this.primeira && (musica[i + 1] as number) + DESPEDIDA * andamento < posicao) this.primeira += PASSO_MUSICA
    }
    // While paused the song asks for no frames, even if notes are still to come.
    return this.relogio.andamento > 0 && this.primeira < musica.length
  }
}
