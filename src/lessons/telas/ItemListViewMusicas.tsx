/*
 * Draws one row of the song list, with the author's picture, names, difficulty and stars. The
 * whole row is the touch target, and the play button inside it gets no handler of its own. Stars
 * are looked up while drawing, but the difficulty needs an analysis of the song's sound file, so
 * it appears once that promise resolves.
 */
import { useEffect, useState } from 'preact/hooks'
import { corParaCss } from '../../foundation/cores'
import { Strings } from '../../texts/Strings'
import { ScaleClicavelWidget } from '../../ui/ScaleClicavel'
import { StarsRate3Widget } from '../../ui/StarsRate3'
import type { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'
import { TipoAutorMusicaAprender } from '../conteudo/musicas/TipoAutorMusicaAprender'
import { TipoDificuldadeMusica } from '../motor/TipoDificuldadeMusica'
import { BtnEstiloLicoesWidget } from './BtnEstiloLicoes'
import { onTapExecucao } from './ItemExecucaoAprender'
import { useTelas } from './ServicosTelas'
import { ThumbAutor } from './ThumbAutor'

/** A song: whose it is, how hard, and how well it went. Any touch plays it. */
export function ItemListViewMusicas({ musica }: { musica: EtapaMusicaAprender }) {
  const { licoes } = useTelas()
  const { tipoAutor } = musica.dados
  const classificacao = licoes.progressoUsuario.getClassificacao(licoes.preferencias.vnDificuldade.value, musica.id, musica.getModalidade())
  // The tap passes a fixed unlocked state, so onTapExecucao never takes its locked branch and a
  // song starts whatever the progress in the lessons.
  return (
    <ScaleClicavelWidget
      class="item-musica"
      style={{ '--cor': corParaCss(TipoAutorMusicaAprender.getCorRepresentativa(tipoAutor)) }}
      escalaPressionado={0.98}
      rotulo={`${musica.getNomeUI()}, ${TipoAutorMusicaAprender.getNomeUI(tipoAutor)}`}
      onTap={() => onTapExecucao(licoes, musica, 'LIBERADO_JOGAR_IMEDIATAMENTE')}
    >
      <ThumbAutor tipo={tipoAutor} tamanho={56} />
      <span class="item-musica__nomes">
        <strong>{musica.getNomeUI()}</strong>
        <span>{TipoAutorMusicaAprender.getNomeUI(tipoAutor)}</span>
      </span>
      <span class="item-musica__notas">
        <DificuldadeMusica musica={musica} />
        <span class="item-musica__estrelas">
          <StarsRate3Widget numEstrelas={classificacao?.numEstrelas ?? -1} />
        </span>
      </span>
      <span class="item-musica__tocar">
        <BtnEstiloLicoesWidget
          tit={Strings.btnTocar.toUpperCase()}
          isSelecionado
          isLinhaUnica
          height={38}
          fontSize={16}
          widthWrapContent
          paddingTile={{ left: 24, right: 24 }}
        />
      </span>
    </ScaleClicavelWidget>
  )
}

function DificuldadeMusica({ musica }: { musica: EtapaMusicaAprender }) {
  const { licoes } = useTelas()
  // Null until an analysis with at least some notes arrives; until then the span is drawn without
  // text.
  const [tipo, setTipo] = useState<TipoDificuldadeMusica | null>(null)
  useEffect(() => {
    // Each run of the effect has its own flag. If the row is given another song, or goes away,
    // before the analysis is done, the cleanup lowers the flag and the late answer is dropped.
    // Without it, a slow answer for the old song could overwrite the new one's difficulty.
    let isAtual = true
    void licoes.getAnaliseArquivoSom(musica).then(analise => {
      // A song that can't be read has no notes, and no difficulty.
      if (isAtual && analise.notasPorSegundo > 0) setTipo(analise.getDificuldade())
    })
    return () => {
      isAtual = false
    }
  }, [licoes, musica])
  return (
    <span class={`dificuldade-musica dificuldade-musica--${tipo?.toLowerCase()}`}>{tipo && TipoDificuldadeMusica.getNomeUI(tipo)}</span>
  )
}
