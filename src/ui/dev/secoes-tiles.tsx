/*
 * Gallery sections for the rows, pickers, progress indicators, effects, the long list and the
 * icons. Most handlers only log a name to the console; where a part needs its value handed back,
 * the section keeps it in a signal or in component state. Effects are started from outside through
 * ChaveEstado keys, which lead from a button to the mounted widget. On import the module also
 * registers the tempo services, which have to be there before the tempo rows render.
 */
import { signal, useSignal } from '@preact/signals'
import type { ComponentChildren } from 'preact'
import { useState } from 'preact/hooks'
import { Strings } from '../../texts/Strings'
import { type AnimarPulsarState, AnimarPulsarWidget } from '../AnimarPulsar'
import { AnimatedFlipCounter } from '../AnimatedFlipCounter'
import { type AnimRodoState, AnimRodoWidget } from '../AnimRodo'
import { AvatarGlow } from '../AvatarGlow'
import { BrilhoShutterCameraOverlayWidget } from '../BrilhoShutterCameraOverlay'
import { ChaveEstado } from '../ChaveEstado'
import { CircularProgressIndicatorVK } from '../CircularProgressIndicatorVK'
import { type ConfettiDisparadorState, ConfettiDisparadorWidget } from '../ConfettiDisparador'
import { ConfigurableExpansionTile } from '../ConfigurableExpansionTile'
import { DottedBorder } from '../desenhosLeves'
import { IconHolder } from '../IconHolder'
import { CHEIOS, type NomeIcone, TRACOS } from '../icones/desenhos'
import { Icone } from '../icones/Icone'
import { LinearProgressIndicatorDownloadWidget } from '../LinearProgressIndicatorDownload'
import { ListaVirtual } from '../ListaVirtual'
import { ListTileNumberPickerWidget } from '../ListTileNumberPicker'
import { ListTileRadioGroupBlurredWidget } from '../ListTileRadioGroupBlurred'
import { ListTileTitEDescWidget } from '../ListTileTitEDesc'
import { ListTileVelocidadeAndamentoCompactWidget, ListTileVelocidadeAndamentoWidget } from '../ListTileVelocidadeAndamento'
import { ListTileVKWidget } from '../ListTileVK'
import { ListTileVKHelpBtnWidget } from '../ListTileVKHelpBtn'
import { RatingBar, type RatingBarState } from '../RatingBar'
import { SeloInnerWidget } from '../SeloNovo'
import { StarsRate3Widget } from '../StarsRate3'
import { definirServicosAndamento } from '../servicosAndamento'
import { TextComEstiloGlowWidget } from '../TextComEstiloGlow'
import { TextoEstilizadoHolder } from '../TextoEstilizadoHolder'
import { ToastOverlayWidgetState } from '../ToastOverlay'
import type { Secao } from './Secao'

/** A piece of a dialog to stand the rows on. */
function Painel({ children, largura = 345 }: { children: ComponentChildren; largura?: number }) {
  // The width is an upper limit: on a narrower window the panel shrinks to 100%. With border-box
  // the padding counts as part of it, so 345 leaves 325 for the rows. The first shadow draws a 1px
  // outline that takes up no room.
  return (
    <div
      style={{
        width: largura,
        maxWidth: '100%',
        boxSizing: 'border-box',
        padding: 10,
        borderRadius: 20,
        background: 'linear-gradient(#22272de6, #191e23f2)',
        boxShadow: '0 0 0 1px #ffffff1f, 0 12px 40px #0008',
      }}
    >
      {children}
    </div>
  )
}

/**
 * Returns a handler and does not log yet, so `log('tap')` can be written straight into a prop. The
 * handler ignores its arguments, which lets it stand in for callbacks of any shape, but the value
 * they pass is not shown.
 */
const log = (nome: string) => () => console.info(nome)

/**
 * Three panels: plain rows with icons, rows with a switch or slider, and rows that look like
 * buttons. Nothing is kept here; switches and sliders get only a starting value, and rows such as
 * "Pressed" and "Selected" have their state fixed by props. One title is written like a tag and is
 * passed as an ordinary string. The styled title ends in a `<u>` that is never closed, so the
 * parser meets an unbalanced tag too.
 */
function Linhas() {
  return (
    <>
      <Painel>
        <ListTileVKWidget tit="Title only" addDividerBottom />
        <ListTileVKWidget
          tit={Strings.titListTileVelocidadeAndamento}
          icnsEsq={[new IconHolder('metronome')]}
          addDividerBottom
          onTapTile={log('tap')}
        />
        <ListTileVKWidget
          tit="A long title that must find its place on two lines, beside its icons"
          icnsEsq={[new IconHolder('light-bulb')]}
          icnsDir={[ListTileVKHelpBtnWidget.toIconHolder(log('help'))]}
          addDividerBottom
          onTapTile={log('tap')}
        />
        <ListTileVKWidget tit="<img onerror=alert(1)>" icnsEsq={[new IconHolder('audio-file')]} isPressed onTapTile={log('tap')} />
        <ListTileVKWidget
          tit="Selected"
          icnsEsq={[new IconHolder('check-circle')]}
          isSelectableLongPress
          isSelected
          onTapTile={log('tap')}
          isExibirUpdateDot
        />
        <ListTileVKWidget
          tit="Recording of a very long evening at the piano, take 12"
          aplicarMiddleEllipsisOverflowFraction={0.6}
          icnsDir={[
            new IconHolder('edit', { onPressed: log('edit'), rotulo: 'Edit' }),
            new IconHolder('delete', { onPressed: log('delete'), rotulo: 'Delete', icnColor: 0xffef5350 }),
          ]}
          onTapTile={log('tap')}
        />
      </Painel>
      <Painel>
        <ListTileVKWidget tit="Sustain" addSwitch initialSwitchValue icnsEsq={[new IconHolder('waves')]} addDividerBottom />
        <ListTileVKWidget
          tit="Vibration"
          addSwitch
          icnsEsq={[new IconHolder('vibration')]}
          icnSwitchThumb={new IconHolder('visibility-off', { icnColor: 0xff404040 })}
          addDividerBottom
        />
        <ListTileVKWidget
          tit="Volume"
          addSlider
          sliderInitialValue={64}
          height={67}
          icnsEsq={[new IconHolder('volume-up')]}
          paddingTile={{ right: 6 }}
          addDividerBottom
        />
        <ListTileVKWidget
          tit="Reverb"
          addSwitch
          initialSwitchValue={false}
          addSlider
          sliderADireitaTit
          largSlider={120}
          sliderInitialValue={30}
          addDividerBottom
        />
        <ListTileVKWidget
          tit="Steps"
          addSlider
          sliderMin={0}
          sliderMax={8}
          sliderDivisions={8}
          sliderInitialValue={3}
          sliderADireitaTit
          largSlider={200}
        />
      </Painel>
      <Painel>
        <div style={{ display: 'grid', gap: 8 }}>
          <ListTileVKWidget tit={Strings.btnOkGeral} setAparenciaRoundedBtn onTapTile={log('ok')} />
          <ListTileVKWidget
            tit="Play"
            setAparenciaRoundedBtn
            btnFillColor={0xff2196f3}
            icnsEsq={[new IconHolder('play')]}
            forcarIcnsJuntosAoTit
            onTapTile={log('play')}
          />
          <ListTileVKWidget tit="Pressed" setAparenciaRoundedBtn isPressed onTapTile={log('p')} />
          <ListTileVKWidget tit="Yields under the finger" setAparenciaRoundedBtn usarScaleAnimAoInvesDeRipple onTapTile={log('scale')} />
          <div style={{ display: 'flex', gap: 8, flexWrap: 'wrap' }}>
            <ListTileVKWidget
              tit="Small"
              setAparenciaRoundedBtn
              height={34}
              fontSize={14}
              widthWrapContent
              paddingTile={{ left: 14, right: 14 }}
              borderRaidusAparenciaRounded={ListTileVKWidget.borderRadiusBtnAparenciaPequena}
              onTapTile={log('small')}
            />
            <ListTileVKWidget
              titEstilizado={TextoEstilizadoHolder.parseTextoComTagsMirvaneV2('plain <b>bold</b> <I>italic</I> <u>')}
              setAparenciaRoundedBtn
              height={34}
              fontSize={14}
              widthWrapContent
              paddingTile={{ left: 14, right: 14 }}
            />
          </div>
        </div>
      </Painel>
    </>
  )
}

/**
 * Rows that need more than a title. The favourite, the tempo and the channel are held here and
 * handed down; the switches and radio groups get at most a starting choice and are not tracked by
 * this component.
 */
function Especiais() {
  const [favorito, setFavorito] = useState(true)
  // Reading `.value` while rendering subscribes this component, so a write from the picker renders
  // it again with the new number. Passing a plain 120 instead would hand the picker the same value
  // after every move.
  const bpm = useSignal(120)
  const canal = useSignal(3)
  return (
    <>
      <Painel>
        <ListTileTitEDescWidget
          tit="Für Elise"
          desc="1:23"
          icnEsq="sound-wave"
          isFavorito={favorito}
          onTapFavorito={() => setFavorito(!favorito)}
          onTapTile={log('open')}
        />
        <ListTileTitEDescWidget
          tit="A name that is far too long for one line of a phone"
          desc="12/31/2026"
          icnEsq="piano"
          isFavorito={false}
          onTapTile={log('open')}
          isPressed
        />
        <ListTileTitEDescWidget tit="Channel 10" desc="Drums" icnEsq="drum" addSwitch initialSwitchValue isTapApenasNoSwitch />
        <ListTileTitEDescWidget tit="Channel 11" desc="Off" icnEsq="guitar" addSwitch addDividerBottom={false} />
      </Painel>
      <Painel>
        <ListTileRadioGroupBlurredWidget
          btns={['C D E', 'Do Re Mi', 'Sa Re Ga'].map(tit => ({ tit }))}
          alturaBtns={34}
          larguraBtns={96}
          tit="Notation"
          icnEsq="note"
          addDividerBottom
        />
        <ListTileRadioGroupBlurredWidget
          btns={['32', '64', '125', '250', '500', '1k', '2k', '4k'].map(tit => ({ tit }))}
          alturaBtns={34}
          larguraBtns={70}
          usarScroll
          tit="Equalizer"
        />
        <ListTileRadioGroupBlurredWidget
          btns={['A', 'B', 'C'].map(tit => ({ tit }))}
          alturaBtns={34}
          larguraBtns={60}
          isPermitirSelecaoMultipla
          isForcarFullRoundedBtns
          spaceBetweenBtns={8}
          btnsAlinhadosCentro
          mapIdxsBtnsSelecionadosInitial={new Map([[1, true]])}
          corBtnSelecionado={0xffd0ae53}
        />
      </Painel>
      <Painel>
        <ListTileNumberPickerWidget
          value={bpm.value}
          onChanged={v => {
            // Closes the circle: the picker reports v, the signal stores it, and the next render
            // passes it back as value.
            bpm.value = v
          }}
          onFimMovimento={log('end')}
          pixelsPorUnidade={3}
          txtPrincipal="Metronome"
          txtDescricao="Beats per minute"
          isBPM
          addDividerBottom
          numToRestore={96}
          onTapNumToRestore={v => {
            // Restoring goes through the same signal as dragging, so the number shown and the
            // number kept cannot part.
            bpm.value = v
          }}
        />
        <ListTileNumberPickerWidget
          value={canal.value}
          min={1}
          max={16}
          onChanged={v => {
            // Stores v as it comes. The range 1 to 16 is given to the picker only, so keeping
            // within it rests on the picker.
            canal.value = v
          }}
          onFimMovimento={log('end')}
          pixelsPorUnidade={12}
          txtPrincipal="Channel"
          addSwitch
          addDividerBottom
        />
        <ListTileVelocidadeAndamentoWidget addDividerBottom />
        <ListTileVelocidadeAndamentoCompactWidget />
      </Painel>
      <Painel>
        <ConfigurableExpansionTile header={<ListTileVKWidget tit="Reverb" forcarIcnsJuntosAoTit />}>
          <ListTileVKWidget tit="Room" addSwitch addDividerBottom />
          <ListTileVKWidget tit="Size" addSlider sliderADireitaTit largSlider={160} />
        </ConfigurableExpansionTile>
      </Painel>
    </>
  )
}

/**
 * The circle is shown without a value, partly filled at 0.4 and full at 1; values are fractions,
 * not percent. The box round the bar is positioned, so anything absolute inside it is measured
 * against its 220 by 50.
 */
function Progresso() {
  return (
    <Painel largura={500}>
      <div style={{ display: 'flex', gap: 24, alignItems: 'center', padding: 8 }}>
        <CircularProgressIndicatorVK />
        <CircularProgressIndicatorVK value={0.4} backgroundColor={0xff2a3136} color={0xffd0ae53} backgroundStrokeWidth={2} tamanho={48} />
        <CircularProgressIndicatorVK value={1} color={0xffd0ae53} />
        <div style={{ position: 'relative', width: 220, height: 50, borderRadius: 12, background: '#333' }}>
          <LinearProgressIndicatorDownloadWidget progress={0.256} />
        </div>
      </div>
    </Painel>
  )
}

/**
 * Built once for the module, so the list gets the same array on every render. The durations are
 * made up from the index: i = 1 gives '1:07', with padStart supplying the zero. The number in each
 * name makes it unique, which getChave below relies on.
 */
const ARQUIVOS = Array.from({ length: 2000 }, (_, i) => ({
  nome: `Recording ${i + 1}`,
  duracao: `${i % 9}:${String((i * 7) % 60).padStart(2, '0')}`,
}))

/**
 * The row height is written twice, as alturaItem for the list and as height for the row; the two
 * have to agree, or rows overlap or leave gaps. At 55 each, no more than seven of the 2,000 rows
 * can be in sight in a height of 300.
 */
function Lista() {
  // The outer box has to have a fixed height: the list's own 100% needs something definite to
  // refer to, and without it there would be no limited window to scroll in.
  return (
    <Painel>
      <div style={{ height: 300 }} id="lista-longa">
        <ListaVirtual
          itens={ARQUIVOS}
          alturaItem={55}
          getChave={a => a.nome}
          construir={a => (
            <ListTileTitEDescWidget
              tit={a.nome}
              desc={a.duracao}
              icnEsq="sound-wave"
              isFavorito={false}
              height={55}
              onTapTile={log(a.nome)}
            />
          )}
          style={{ height: '100%' }}
        />
      </div>
    </Painel>
  )
}

/**
 * Takes the names straight from the two tables of drawings, so an icon added to either appears
 * here by itself. Object.keys gives plain strings, hence the cast to NomeIcone.
 */
function Icones() {
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 4 }}>
      {[...Object.keys(CHEIOS), ...Object.keys(TRACOS)].map(nome => (
        <div key={nome} style={{ width: 76, textAlign: 'center', fontSize: 10, color: '#8c939c' }}>
          <div style={{ display: 'flex', justifyContent: 'center' }}>
            <Icone nome={nome as NomeIcone} tamanho={28} />
          </div>
          {nome}
        </div>
      ))}
    </div>
  )
}

/**
 * Each button calls a method on a mounted widget through its key. The optional call does nothing
 * while the key has no current state.
 */
function Efeitos() {
  // Starts at 9 so that the first "count" goes to 12 and the counter has to gain a digit; "minus"
  // flips the sign and shows how it handles one.
  const [numero, setNumero] = useState(9)
  // The initialiser runs on the first render only, so a key stays the same object for the
  // component's life. A key made directly in the body would be replaced on every render and lose
  // its link to the widget.
  const [kPulso] = useState(() => new ChaveEstado<AnimarPulsarState>())
  const [kConfete] = useState(() => new ChaveEstado<ConfettiDisparadorState>())
  const [kRodo] = useState(() => new ChaveEstado<AnimRodoState>())
  const [kEstrelas] = useState(() => new ChaveEstado<RatingBarState>())
  // Draws a picture of the "old instrument" and gives it to the wipe animation, which lies over
  // the box with the new one. A new canvas is made for each press.
  const wiper = () => {
    const c = document.createElement('canvas')
    // The size has to be set before drawing, because setting width or height clears a canvas and
    // resets its context.
    c.width = 345
    c.height = 120
    // getContext may return null. The drawing is then skipped and the wipe still runs, with an
    // empty picture.
    const ctx = c.getContext('2d')
    if (ctx) {
      ctx.fillStyle = '#7b3f1d'
      ctx.fillRect(0, 0, 345, 120)
      // The text needs its own colour, as it would otherwise vanish into the background just
      // filled.
      ctx.fillStyle = '#e6e6e6'
      // The 60 is the baseline of the text, not its top.
      ctx.fillText('old instrument', 20, 60)
    }
    kRodo.currentState?.exibir(c, null, log('wiped'))
  }
  // Pairs of button label and action, made anew on every render so that "count" and "minus" work
  // with the current numero. The labels double as keys and have to stay different from each other.
  // `void` marks the calls whose promise nobody waits for.
  const acoes: [string, () => void][] = [
    ['toast', () => ToastOverlayWidgetState.exibir('The recording has been saved', 4000, 'save')],
    [
      'long toast',
      () =>
        ToastOverlayWidgetState.exibir(
          'A longer message that wraps, because it has something important to say about the state of the instrument. '.repeat(3),
          6000,
          'error',
          { icnColor: 0xffff5252 },
        ),
    ],
    ['pulse', () => kPulso.currentState?.animarPulsar()],
    ['confetti', () => void kConfete.currentState?.executar()],
    ['wipe', wiper],
    ['flash', () => void BrilhoShutterCameraOverlayWidget.animarOneShot()],
    ['count', () => setNumero(numero + 3)],
    ['minus', () => setNumero(-numero)],
    [
      'stars',
      () => kEstrelas.currentState?.setValue(true, 4, { isAnimarPulse: true, customDuracaoAnimPulseOneShot: 1000, animarGlow: true }),
    ],
  ]
  // In the second panel the wipe widget comes after the bordered box and shares its positioned
  // parent, whose height of 120 equals that of the canvas drawn by wiper. Change one and the
  // picture no longer fits the box.
  return (
    <>
      <Painel largura={700}>
        <div style={{ display: 'flex', flexWrap: 'wrap', gap: 8, alignItems: 'center' }}>
          {acoes.map(([nome, acao]) => (
            <button key={nome} type="button" onClick={acao}>
              {nome}
            </button>
          ))}
          <AnimarPulsarWidget chave={kPulso} msSubida={100} msDescida={150} msTremor={500} escala={1.3} isTremer isAutoPlay>
            <Icone nome="metronome" tamanho={32} />
          </AnimarPulsarWidget>
          <ConfettiDisparadorWidget chave={kConfete} />
          <AnimatedFlipCounter value={numero} duration={600} textStyle={{ fontSize: 32, fontWeight: 700, color: 0xffe6e6e6 }} />
          <AvatarGlow endRadius={36} duration={1500}>
            <Icone nome="touch" />
          </AvatarGlow>
          <TextComEstiloGlowWidget texto="LEVEL UP" corTexto={0xffffffff} corGlow={0x99d0ae53} fontSize={26} />
          <SeloInnerWidget isCompacto={false} />
        </div>
        <RatingBar chave={kEstrelas} onRatingUpdate={log('rating')} />
        <div style={{ width: 20, margin: '8px auto' }}>
          <StarsRate3Widget numEstrelas={2} />
        </div>
      </Painel>
      <Painel>
        <div style={{ position: 'relative', height: 120 }}>
          <DottedBorder color={0xffb4b4b4} dashPattern={[8, 4]} borderType="RRect" radius={12}>
            <div style={{ height: 100, display: 'grid', placeItems: 'center' }}>new instrument</div>
          </DottedBorder>
          <AnimRodoWidget chave={kRodo} />
        </div>
      </Painel>
    </>
  )
}

/** Real titles of the chosen language, the longest first: where a row has least room. */
function Textos() {
  // Picks the entries whose key starts with "opt" or "tit". String() gives every entry a length,
  // which the filter and the sort below need.
  const titulos = Object.keys(Strings)
    .filter(k => /^(opt|tit)/.test(k))
    .map(k => String(Strings[k as keyof typeof Strings]))
  // The Set drops equal titles, which also matters because the text serves as the key of its row.
  // Titles of 110 characters or more are left out.
  const textos = [...new Set(titulos)].filter(t => t.length < 110).sort((a, b) => b.length - a.length)
  // Rounded up, so the last panel takes what remains: 100 titles are split into 34, 34 and 32.
  // Since they are sorted, the longest third lands in the rows with a switch and two icons, and
  // the shortest in the narrow buttons.
  const terco = Math.ceil(textos.length / 3)
  // The pickers here always get 120 and their onChanged only logs, so no new value is handed back
  // to them.
  return (
    <>
      <Painel>
        {textos.slice(0, terco).map(t => (
          <ListTileVKWidget
            key={t}
            tit={t}
            addSwitch
            icnsEsq={[new IconHolder('note')]}
            icnsDir={[ListTileVKHelpBtnWidget.toIconHolder(log('help'))]}
            addDividerBottom
          />
        ))}
      </Painel>
      <Painel>
        {textos.slice(terco, 2 * terco).map(t => (
          <ListTileNumberPickerWidget
            key={t}
            value={120}
            isBPM
            onChanged={log('v')}
            onFimMovimento={log('end')}
            pixelsPorUnidade={3}
            txtPrincipal={t}
            txtDescricao={t}
            addDividerBottom
          />
        ))}
      </Painel>
      <Painel largura={220}>
        {textos.slice(2 * terco).map(t => (
          <ListTileVKWidget key={t} tit={t} setAparenciaRoundedBtn onTapTile={log('tap')} />
        ))}
      </Painel>
    </>
  )
}

/**
 * The tempo behind the services below. It is separate from the bpm signal in Especiais, so moving
 * the "Metronome" picker there does not change it.
 */
const vnBpm = signal(100)
// Runs when the module is imported, which the gallery finishes before it renders any section. The
// two tempo rows in Especiais get no tempo as a prop.
definirServicosAndamento({
  vnBpm,
  // Async to fit a caller that awaits it, though the signal is already written when the promise is
  // returned. The number is stored as it comes, with no limits applied.
  setBpm: async bpm => {
    vnBpm.value = bpm
  },
  // The remaining answers are fixed: no loop is playing, no tempo is remembered for a category,
  // and saving one does nothing.
  isLoopTocando: () => false,
  lembrarBpmPorCategoria: () => false,
  salvarBpmDaCategoriaAtual: () => {},
})

/**
 * The functions are passed, not called: the gallery renders each as a component, which the hooks
 * in Especiais and Efeitos depend on. Every title begins with "Tile", so `?s=tile` shows this
 * whole group.
 */
export const secoes: Secao[] = [
  { titulo: 'Tile rows', vista: Linhas },
  { titulo: 'Tile specials', vista: Especiais },
  { titulo: 'Tile progress', vista: Progresso },
  { titulo: 'Tile effects', vista: Efeitos },
  { titulo: 'Tile list of 2,000', vista: Lista },
  { titulo: 'Tile texts', vista: Textos },
  { titulo: 'Tile icons', vista: Icones },
]
