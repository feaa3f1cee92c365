import { acordes } from './acordes'
import { ajustes } from './ajustes'
import { anuncios } from './anuncios'
import { apresentacao } from './apresentacao'
import { arpejador } from './arpejador'
import { atualizacao } from './atualizacao'
import { avaliacao } from './avaliacao'
import { baixaria } from './baixaria'
import { baixosAutomaticos } from './baixosAutomaticos'
import { boasVindas } from './boasVindas'
import { compartilhar } from './compartilhar'
import { dialogos } from './dialogos'
import { dicas } from './dicas'
import { downloads } from './downloads'
import { edicoes } from './edicoes'
import { efeitos } from './efeitos'
import { escalas } from './escalas'
import { etapas } from './etapas'
import { fixos } from './fixos'
import { geral } from './geral'
import { gravacao } from './gravacao'
import { instrumento } from './instrumento'
import { jogo } from './jogo'
import { layout } from './layout'
import { licoes } from './licoes'
import { metronomo } from './metronomo'
import { midi } from './midi'
import { modosPlay } from './modosPlay'
import { musicas } from './musicas'
import { notas } from './notas'
import { notificacoes } from './notificacoes'
import { painel } from './painel'
import { ritmos } from './ritmos'
import { rotulos } from './rotulos'
import { som } from './som'
import { teclado } from './teclado'
import { temas } from './temas'
import { toque } from './toque'

/** Every text of every screen, one file a subject. */
export const todas = {
  ...instrumento,
  ...geral,
  ...compartilhar,
  ...boasVindas,
  ...layout,
  ...painel,
  ...toque,
  ...rotulos,
  ...teclado,
  ...baixaria,
  ...som,
  ...efeitos,
  ...downloads,
  ...gravacao,
  ...midi,
  ...ritmos,
  ...metronomo,
  ...baixosAutomaticos,
  ...acordes,
  ...modosPlay,
  ...arpejador,
  ...escalas,
  ...licoes,
  ...etapas,
  ...jogo,
  ...apresentacao,
  ...notas,
  ...temas,
  ...ajustes,
  ...anuncios,
  ...notificacoes,
  ...atualizacao,
  ...edicoes,
  ...dialogos,
  ...musicas,
  ...dicas,
  ...avaliacao,
  ...fixos,
}
