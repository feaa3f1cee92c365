/*
 * Shows one stage as a tappable circle and holds the tap action, which the song list uses as well.
 * Each drawing asks licoes for the stage's availability, and that one answer drives the lock, the
 * spoken label and what a tap does. The stars come from the result stored for the difficulty
 * currently chosen.
 */
import './ItemExecucaoAprender.css'
import { UtilA } from '../../foundation/UtilA'
import { Strings } from '../../texts/Strings'
import { Icone } from '../../ui/icones/Icone'
import { ScaleClicavelWidget } from '../../ui/ScaleClicavel'
import { StarsRate3Widget } from '../../ui/StarsRate3'
import { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'
import type { TipoEstadoDisponibilidadeExecucaoAprenderRuntime } from '../motor/EstadoDisponibilidadeExecucaoAprenderRuntime'
import type { ExecucaoAprender } from '../motor/ExecucaoAprender'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'
import { IcnCirculoEtapa } from './IcnCirculoEtapa'
import { useTelas } from './ServicosTelas'
import { ThumbAutor } from './ThumbAutor'

/** Where the stars stand, seen from the circle. */
export type LadoEstrelas = 'ACIMA' | 'ABAIXO' | 'DIREITA'

/** Starts a stage, or says why it can't be played yet. */
export function onTapExecucao(
  licoes: GerenciadorLicoes,
  execucao: ExecucaoAprender,
  tipo: TipoEstadoDisponibilidadeExecucaoAprenderRuntime,
): void {
  // A locked stage ends here, before any dialog is hidden or anything is started.
  if (tipo === 'BLOQUEADO_DEVE_CONCLUIR_CABECA') {
    UtilA.exibirToast2(Strings.toastTocouExecucaoBloqueada, 3000, 'lock')
    return
  }
  // The learning-mode dialog is hidden before the stage starts; without telas this step is
  // skipped.
  licoes.telas?.ocultarDialogModoAprendizagem()
  // The start is not awaited, so the tap handler returns at once.
  void licoes.iniciarExecucaoV2(true, execucao, null, true, 'LENTA')
}

/** A stage as a circle: what it is, whether it is open, and what was earned. The next one to play glows. */
export function ItemExecucaoAprenderWidget({
  execucao,
  tamanho,
  ladoEstrelas,
}: {
  execucao: ExecucaoAprender
  /**
   * In pixels. The stylesheet receives it as --c, and the inner pictures scale with it: at 100 the
   * author's thumb is 75 and the lock 26.
   */
  tamanho: number
  /**
   * Its lower-case form ends a class name, so a new side needs its own style rule.
   */
  ladoEstrelas: LadoEstrelas
}) {
  const { licoes } = useTelas()
  const { tipoEstadoDisp, execucaoCabeca } = licoes.calcularEstadoDisponibilidadeRuntime(execucao)
  const isBloqueada = tipoEstadoDisp === 'BLOQUEADO_DEVE_CONCLUIR_CABECA'
  // Compared by id, so it doesn't matter whether both are the same object. With no head stage,
  // nothing glows.
  const isCabeca = execucaoCabeca?.id === execucao.id
  const dificuldade = licoes.preferencias.vnDificuldade.value
  // A stage without a result passes -1 to the stars, which keeps it apart from a result of 0.
  const classificacao = licoes.progressoUsuario.getClassificacao(dificuldade, execucao.id, execucao.getModalidade())
  // AUTOR is drawn by ThumbAutor, as IcnCirculoEtapa doesn't accept it. The instanceof check gives
  // access to dados; a stage of another class would leave the disc without a picture.
  const icn = execucao.getIcnCirculo()
  return (
    <ScaleClicavelWidget
      class={`etapa-licao${isBloqueada ? ' etapa-licao--bloqueada' : ''}${isCabeca ? ' etapa-licao--cabeca' : ''}`}
      style={{ '--c': `${tamanho}px` }}
      rotulo={`${execucao.getNomeUI()}${isBloqueada ? `. ${Strings.toastTocouExecucaoBloqueada}` : ''}`}
      onTap={() => onTapExecucao(licoes, execucao, tipoEstadoDisp)}
    >
      {isCabeca && <span class="etapa-licao__glow" />}
      <span class="etapa-licao__disco">
        {icn.tipo === 'AUTOR' ? (
          execucao instanceof EtapaMusicaAprender && <ThumbAutor tipo={execucao.dados.tipoAutor} tamanho={tamanho * 0.75} />
        ) : (
          <IcnCirculoEtapa icn={icn} isBloqueada={isBloqueada} />
        )}
        {isBloqueada && (
          <span class="etapa-licao__cadeado">
            <Icone nome="lock" tamanho={tamanho * 0.26} cor={0xffd8dade} />
          </span>
        )}
      </span>
      <span class={`etapa-licao__estrelas etapa-licao__estrelas--${ladoEstrelas.toLowerCase()}`}>
        <StarsRate3Widget numEstrelas={classificacao?.numEstrelas ?? -1} />
      </span>
    </ScaleClicavelWidget>
  )
}
