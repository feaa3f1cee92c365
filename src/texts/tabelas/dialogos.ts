import type { TabelaDeTextos } from '../LinhaTexto'

/** Standard dialogs and lists. */
export const dialogos = {
  // Standard dialogs
  btnCancelarGeral: { en: 'Cancel', pt: 'Cancelar', es: 'Cancelar', hi: 'रद्द करें', bn: 'বাতিল' },
  btnSalvarGeral: { en: 'Save', pt: 'Salvar', es: 'Guardar', hi: 'सहेजें', bn: 'সেভ' },
  btnSalvarDialogExpMidi: '{btnSalvarGeral}',
  labelExcluir: { en: 'Delete', pt: 'Excluir', es: 'Eliminar' },
  titDialogDeletar: '{labelExcluir}',
  msgDefaultDialogDeletar: {
    en: 'Do you want to delete the selected item?',
    pt: 'Deseja excluir o item selecionado?',
    es: '¿Quieres eliminar el elemento seleccionado?',
  },
  msgDefaultDialogDeletarPlural: {
    en: 'Do you want to delete the %d selected items?',
    pt: 'Deseja excluir os %d itens selecionados?',
    es: '¿Quieres eliminar los %d elementos seleccionados?',
  },
  titDialogSairApp: { en: 'Exit App?', pt: 'Sair do App?', es: '¿Salir de la App?', hi: 'ऐप बंद करें?' },
  labelSair: { en: 'Exit', pt: 'Sair', es: 'Salir', hi: 'बाहर जाएँ' },

  // Empty lists, tabs, tiles and badges
  tipLabelDialogAbrirGravacaoSemGravacoes_1: { en: 'Use the button  ', pt: 'Use o botão  ', es: 'Usa el botón  ' },
  tipLabelDialogAbrirGravacaoSemGravacoes_2: {
    en: '  to record a song. You can share the video on all social networks!',
    pt: '  para gravar uma música. Você pode compartilhar o vídeo em todas as redes sociais!',
    es: '  para grabar una canción. ¡Puedes compartir el video en todas las redes sociales!',
  },
  tipLabelDialogAbrirSanfonasVazia: {
    en: 'No {accordions} saved yet',
    pt: 'Nenhum {accordion} salvo ainda',
    es: 'Aún no se han guardado {accordions}',
    COMMON_ACCORDIONS: { pt: 'Nenhuma {accordion} salva ainda' },
  },
  labelCategorias2: { en: 'Categories', pt: 'Categorias', es: 'Categorías', hi: 'श्रेणियाँ', bn: 'বিভাগ' },
  tabTodosTabPagerFav: '{labelTodos}',
  titListTileVelocidadeAndamento: { en: 'Speed', pt: 'Velocidade', es: 'Velocidad', hi: 'गति', bn: 'গতি' },
  descListTileVelocidadeAndamento: { en: 'Tempo in BPM', pt: 'Andamento em BPM', es: 'Tempo en BPM', hi: 'BPM में लय', bn: 'BPM-এ টেম্পো' },
  labelGeralBaixando: { en: 'Downloading', pt: 'Baixando', es: 'Descargando', hi: 'डाउनलोड हो रहा है', bn: 'ডাউনলোড হচ্ছে' },
  labelNovo: { en: 'New', pt: 'Novo', es: 'Nuevo' },
} satisfies TabelaDeTextos
