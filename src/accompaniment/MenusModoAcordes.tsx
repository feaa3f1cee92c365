/*
 * Draws the two menus beside the chord keys: strumming controls on the left, and editing, opening
 * and saving on the right. The controls read their values from the shared keyboard state and hand
 * changes back to its setters, so they hold no copy of their own. Both menus register places in
 * one LugaresMenus object, which the help tips and the open dialog use as anchors. The same two
 * strumming controls stand in the menu or, with two rows of keys, in a list behind a button.
 */
import type { ComponentChildren } from 'preact'
import { useRef } from 'preact/hooks'
import { UtilA } from '../foundation/UtilA'
import { SliderVolumeMixer } from '../sound/mixer/SliderVolumeMixer'
import type { SliderVolumeMixerState } from '../sound/mixer/SliderVolumeMixerState'
import { Strings } from '../texts/Strings'
import { ChaveEstado } from '../ui/ChaveEstado'
import { CustomCupertinoSwitch } from '../ui/CustomCupertinoSwitch'
import { DialogGenericaListaOpcoesV2State } from '../ui/DialogGenericaListaOpcoesV2'
import { IconHolder } from '../ui/IconHolder'
import { Icone } from '../ui/icones/Icone'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { useToque } from '../ui/toque'
import { useEstado } from '../ui/useEstado'
import { BotaoModoAcordes, LugarControle } from './BotaoModoAcordes'
import { abrirConjuntoAcordes, salvarConjuntoAcordes } from './dialogsConjuntoAcordes'
import { type DicaAvulsa, exibirDicasEmSequencia } from './exibirDicasEmSequencia'
import type { TecladoModoAcordesState } from './TecladoModoAcordesState'

const SETA = new IconHolder('arrow-down', { icnColor: 0xff3a3d42 })

/** Where the tips point. */
export class LugaresMenus {
  /**
   * The menus fill these keys when they draw their controls, and criarDicas reads them. Both menus
   * must therefore get the same object, or some tips would find no control to point at.
   */
  readonly kBtnEditar = new ChaveEstado<LugarControle>('kBtnEditar')
  readonly kMenuDir = new ChaveEstado<LugarControle>('kMenuDir')
  readonly kSliderSpeed = new ChaveEstado<SliderVolumeMixerState>('kSliderSpeed')
  readonly kSwitchDirecao = new ChaveEstado<LugarControle>('kSwitchDirecao')
  readonly kBtnAcordesAoArrastar = new ChaveEstado<LugarControle>('kBtnAcordesAoArrastar')
}

interface Propriedades {
  state: TecladoModoAcordesState
  lugares: LugaresMenus
}

/** How chords are strummed. */
export function MenuEsquerdo({ state, lugares }: Propriedades) {
  const { isDuasFileiras } = state.medidas.value
  const isDesligado = state.teclado.isModoArpejadorAtivo
  // While the arpeggiator is on, the inner controls are inert and take no taps, so a tap lands on
  // the outer element, which explains why. With the arpeggiator off there is no handler here and
  // the controls work by themselves.
  const explicar = useToque({ onTap: isDesligado ? () => UtilA.exibirToast2(Strings.opcoesDesativadasPeloArpejador, 4000, 'info') : null })
  return (
    <div class={`menu-acordes menu-acordes--esq${isDesligado ? ' menu-acordes--desligado' : ''}`} {...explicar}>
      <div class="menu-acordes__controles" inert={isDesligado}>
        <span class="menu-acordes__rotulo">{Strings.labelVelocidadeAbreviado}</span>
        <div class="menu-acordes__slider">
          <SliderVolumeMixer
            chave={lugares.kSliderSpeed}
            rotulo={Strings.labelVelocidadeAbreviado}
            sizeThumb={{ width: 40, height: 20 }}
            numMarcas={5}
            largura={LARGURA_SLIDER}
            valorMin={0}
            valorMax={1}
            valorInicial={state.velocidade}
            usarSnapping
            isBarrasCheiasAoIniciar
            onChanged={(fase, _, valor) => {
              // The speed is applied on each change, but marked for saving only when fase is
              // exactly false; other phases pass salvar as false.
              state.setVelocidade(valor, { salvar: fase === false })
              return null
            }}
          />
        </div>
        {isDuasFileiras ? (
          <Opcoes state={state} lugares={lugares} />
        ) : (
          <>
            <Direcao state={state} lugares={lugares} />
            <AoArrastar state={state} lugares={lugares} />
            <BotaoModoAcordes class="botao-acordes--ajuda" rotulo="?" onTap={() => void exibirDicasEmSequencia(criarDicas(state, lugares))}>
              <Icone nome="question-mark" tamanho={16} />
            </BotaoModoAcordes>
          </>
        )}
      </div>
    </div>
  )
}

/**
 * Declared below its use, which works because MenuEsquerdo reads it only when it renders, after
 * the whole module has run.
 */
const LARGURA_SLIDER = 56

function Direcao({ state, lugares }: Propriedades) {
  const isGravesParaAgudos = state.vnGravesParaAgudos.value
  // The text names the direction in force, not the one a tap would bring. Its line break suits the
  // narrow menu; the switch's label gets a space instead.
  const texto = isGravesParaAgudos ? Strings.gravesParaAgudosModoAcordes : Strings.agudosParaGravesModoAcordes
  return (
    <Lugar chave={lugares.kSwitchDirecao} class="menu-acordes__direcao">
      <span class="menu-acordes__rotulo">{texto}</span>
      <CustomCupertinoSwitch
        value={isGravesParaAgudos}
        activeColor={0xff208fef}
        thumbIcon={SETA}
        rotulo={texto.replace('\n', ' ')}
        onChanged={valor => state.setGravesParaAgudos(valor)}
      />
    </Lugar>
  )
}

function AoArrastar({ state, lugares }: Propriedades) {
  // The tap handler inverts the value seen at this render. Reading the signal here draws the
  // button again after each change, so the next tap starts from the current value.
  const isLigado = state.vnModoAcordesAoArrastar.value
  return (
    <BotaoModoAcordes
      chave={lugares.kBtnAcordesAoArrastar}
      class="botao-acordes--texto"
      rotulo={Strings.acordesAoArrastar.replace('\n', ' ')}
      isLigado={isLigado}
      cor={isLigado ? 'azul' : null}
      onTap={() => state.setAcordesAoArrastar(!isLigado)}
    >
      {Strings.acordesAoArrastar}
    </BotaoModoAcordes>
  )
}

/** Two rows leave no room for every control: the rest opens beside this button. */
function Opcoes({ state, lugares }: Propriedades) {
  // Kept across renders, so that the list opens at the key under which the button below is
  // registered.
  const chave = useRef(new ChaveEstado<LugarControle>('kBtnOpcoes')).current
  // The order must match the titles passed to exibir, because the item builder picks by index: 0
  // is playing while dragging, 1 the direction. Each item is a working control, which is why the
  // list's own choice callback does nothing.
  const itens = [<AoArrastar key={0} state={state} lugares={lugares} />, <Direcao key={1} state={state} lugares={lugares} />]
  const abrir = () =>
    DialogGenericaListaOpcoesV2State.exibir(
      [Strings.acordesAoArrastar.replace('\n', ' '), Strings.gravesParaAgudosModoAcordes.replace('\n', ' ')],
      'ESCOLHER_OPCOES_TECLADO_MODO_ACORDES_COMPACTO',
      TipoLadoDialog.ESQ,
      () => {},
      { width: 100, height: -1 },
      chave,
      { alturaTile: 70, customItemBuilder: i => <div class="menu-acordes__item">{itens[i]}</div> },
    )
  return (
    <BotaoModoAcordes chave={chave} class="botao-acordes--texto" rotulo={Strings.btnOpcoesModoAcordes} onTap={abrir}>
      {Strings.btnOpcoesModoAcordes}
    </BotaoModoAcordes>
  )
}

/** Editing, opening and saving of the row of chords. */
export function MenuDireito({ state, lugares }: Propriedades) {
  // One button both starts and ends editing. This flag chooses its label, colour and icon, while
  // toggleEdicao does the switching.
  const isEditando = state.vnIsEditando.value
  return (
    <Lugar chave={lugares.kMenuDir} class="menu-acordes menu-acordes--dir">
      <BotaoModoAcordes
        chave={lugares.kBtnEditar}
        class={`botao-acordes--editar${isEditando ? ' botao-acordes--aberto' : ''}`}
        rotulo={isEditando ? Strings.labelFinalizar : Strings.titEdicaoAcordesModoAcordes}
        cor={isEditando ? 'vermelho' : 'azul'}
        onTap={() => state.toggleEdicao()}
      >
        <Icone nome={isEditando ? 'check' : 'edit'} tamanho={22} cor={0xffffffff} />
        <span>{Strings.labelFinalizar}</span>
      </BotaoModoAcordes>
      <BotaoModoAcordes
        rotulo={Strings.titDialogAbrirSeqAcordesModoAcordes}
        onTap={() => void abrirConjuntoAcordes(state, lugares.kMenuDir)}
      >
        <Icone nome="folder-open" tamanho={22} />
      </BotaoModoAcordes>
      <BotaoModoAcordes rotulo={Strings.titDialogSalvarAcordesModoAcordesPiano} onTap={() => void salvarConjuntoAcordes(state)}>
        <Icone nome="save" tamanho={22} />
      </BotaoModoAcordes>
    </Lugar>
  )
}

/**
 * Makes a plain block usable as an anchor: the LugarControle registered under chave holds the
 * block's element. Controls that are not a BotaoModoAcordes get their place this way.
 */
function Lugar({ chave, class: classe, children }: { chave: ChaveEstado<LugarControle>; class: string; children: ComponentChildren }) {
  const lugar = useEstado(() => new LugarControle(), chave)
  return (
    <div
      ref={e => {
        // Preact passes null when the block goes away, so the place doesn't hold on to a removed
        // element.
        lugar.elemento = e
      }}
      class={classe}
    >
      {children}
    </div>
  )
}

/**
 * Called only from the help button, which is drawn only in the layout with one row of keys. There
 * the direction switch and the drag button stand in the menu itself, so their tips have something
 * to point at.
 */
function criarDicas(state: TecladoModoAcordesState, lugares: LugaresMenus): DicaAvulsa[] {
  const { DIR, ESQ } = TipoLadoDialog
  // The array order is the order of the tips. The first text depends on whether editing is on at
  // the moment of the tap; peek is enough, since the list is built anew for each tap.
  return [
    {
      ancora: lugares.kBtnEditar,
      lado: DIR,
      alturaMinima: 58,
      texto: state.vnIsEditando.peek() ? Strings.tip1_1ModoAcordes : Strings.tip1_2ModoAcordes,
    },
    { ancora: lugares.kMenuDir, lado: DIR, texto: Strings.tip2ModoAcordes },
    { ancora: lugares.kSliderSpeed, lado: ESQ, texto: Strings.tip3ModoAcordes },
    { ancora: lugares.kSwitchDirecao, lado: ESQ, texto: Strings.tip4ModoAcordes },
    { ancora: lugares.kBtnAcordesAoArrastar, lado: ESQ, texto: Strings.tip5ModoAcordes },
  ]
}
