import type { ComponentChild } from 'preact'
import { MarcaPC } from '../panel/MarcaPC'
import { Strings } from '../texts/Strings'
import { DialogTipPerfState, type OpcoesDialogTip } from '../ui/DialogTipPerf'
import { IconHolder } from '../ui/IconHolder'
import type { NomeIcone } from '../ui/icones/desenhos'
import { registroDialogs } from '../ui/servicosDialogs'
import { TextoEstilizadoHolder } from '../ui/TextoEstilizadoHolder'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import type { PainelNotasModoApresentacaoState } from './PainelNotasModoApresentacaoState'

const BRANCO = 0xffffffff
/** One tip has gone before the next one comes. */
const PAUSA = 450

interface Dica {
  readonly texto: string
  /** The button that it points at; a stage without that button has no such tip. */
  readonly botao: string | null
  readonly opcoes?: OpcoesDialogTip
}

const icone = (nome: NomeIcone) => new IconHolder(nome, { icnSize: 28, icnColor: BRANCO, icnSizeContainer: { width: 38, height: 32 } })

/** Shows what the stage can do, button after button. It ends with the stage, or when the buttons are folded away. */
export function exibirAjudaPalco(painel: PainelNotasModoApresentacaoState): void {
  const { largura } = painel.gerenciador.tela.getTeclado.ambiente.vnTamanhoTela.peek()
  const dicas: readonly Dica[] = [
    {
      texto: '',
      botao: null,
      opcoes: {
        posAbsAncora: { x: largura / 2, y: painel.altura / 2 },
        ladoAncoradoDialog: TipoLadoDialog.CENTRO,
        exibirArrow: false,
        largura: 290,
        txtEstilizado: [
          new TextoEstilizadoHolder(`☝️ ${Strings.tip0ModoApresentacaoV2_1}\n`),
          new TextoEstilizadoHolder(`✌️ ${Strings.tip0ModoApresentacaoV2_2}`),
        ],
      },
    },
    { texto: `🥁 ${Strings.tip1ModoApresentacao}`, botao: 'loops' },
    { texto: Strings.tip2ModoApresentacao, botao: 'config', opcoes: { icnsEsq: [icone('settings')] } },
    { texto: `${Strings.tipVerticalModoApresentacao} 🌎▶`, botao: 'rotacao' },
    { texto: `${Strings.tip3ModoApresentacao} ✨`, botao: 'temas' },
    { texto: `${Strings.tip4ModoApresentacao} 🎹🎵`, botao: 'galeria', opcoes: { ladoAncoradoDialog: TipoLadoDialog.ESQ } },
    {
      texto: `${Strings.tipSairModoApresentacao} ❌`,
      botao: 'fechar',
      opcoes: { ladoAncoradoDialog: TipoLadoDialog.DIR, alturaMinima: 50, padding: { top: 4, bottom: 4 } },
    },
  ]
  mostrar(painel, dicas)
}

function mostrar(painel: PainelNotasModoApresentacaoState, dicas: readonly Dica[]): void {
  const [dica, ...outras] = dicas
  const isFim = !painel.gerenciador.vnModoApresentacaoAtivo.peek() || !painel.vnIsBarraExpandida.peek()
  if (!dica || isFim || registroDialogs().isExibindoDialog('KEY_DIALOG_TIP')) return
  const botao = dica.botao === null ? null : painel.botoes.get(dica.botao)
  if (botao === undefined) {
    mostrar(painel, outras)
    return
  }
  DialogTipPerfState.exibir('tip_modo_apresentacao', dica.texto, {
    ...(botao && { widgetAncora: botao }),
    ...dica.opcoes,
    onFechouTip: () => void setTimeout(() => mostrar(painel, outras), PAUSA),
  })
}

/** Says, the first time, what this stage is. */
export function exibirApresentacaoPalco(): void {
  const marca = (isVirada: boolean): ComponentChild => (
    <MarcaPC nome="icnModoApresentacaoPC" cor={BRANCO} style={{ width: 42, height: 42, scale: isVirada ? '1 -1' : undefined }} />
  )
  DialogTipPerfState.exibir('tip_apresentacao_modo_apresentacao', '', {
    ladoAncoradoDialog: TipoLadoDialog.CENTRO,
    exibirArrow: false,
    largura: 390,
    widgetAcimaTitulo: (
      <span style={{ display: 'flex', alignItems: 'center', justifyContent: 'center', gap: 8, fontSize: 20, fontWeight: 700 }}>
        {marca(false)}
        {Strings.labelMagicMode.toUpperCase()}
        {marca(true)}
      </span>
    ),
    txtEstilizado: [new TextoEstilizadoHolder(Strings.tipApresentacaoModoApresentacao2)],
  })
}
