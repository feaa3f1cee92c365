import type { TabelaDeTextos } from '../LinhaTexto'

/** A new version of the app. */
export const atualizacao = {
  titAtualizacaoDisponivelWidget: {
    en: 'Update Available',
    pt: 'Atualização Disponível',
    es: 'Actualización Disponible',
    hi: 'अपडेट उपलब्ध है',
    bn: 'আপডেট আছে',
  },
  descAtualizacaoDisponivelWidget: {
    en: 'A new version of the app is available!',
    pt: 'Uma nova versão do app está disponível!',
    es: '¡Hay una nueva versión de la app disponible!',
    hi: 'ऐप का नया वर्शन उपलब्ध है!',
    bn: 'অ্যাপের নতুন ভার্সন এসেছে!',
  },
  novidadesAtualizacaoDisponivelWidget: { en: "What's new", pt: 'Novidades', es: 'Novedades', hi: 'नया क्या है', bn: 'নতুন কী আছে' },
  descNovidadesDefaultAtualizacaoDisponivelWidget1: {
    FLAVOR_PIANO_ZEFRA: {
      en: 'Crash fixes,,,,latency improvements,,,,new Pianos and more.',
      pt: 'Correções de falhas,,,,melhorias de latência,,,,novos Pianos e mais.',
      es: 'Corrección de fallas,,,,mejoras de latencia,,,,nuevos Pianos y más.',
      hi: 'क्रैश ठीक किए गए,,,,लेटेंसी में सुधार,,,,नए पियानो और बहुत कुछ।',
      bn: 'ক্র্যাশ ঠিক করা হয়েছে,,,,লেটেন্সির উন্নতি,,,,নতুন পিয়ানো এবং আরও অনেক কিছু।',
    },
    FLAVOR_PIANO_AC: {
      en: 'Crash fixes,,,,latency improvements,,,,new accordions and more.',
      pt: 'Correções de falhas,,,,melhorias de latência,,,,novas sanfonas e mais.',
      es: 'Corrección de fallas,,,,mejoras de latencia,,,,nuevos acordeones y más.',
    },
    FLAVOR_CHROMATIC_AC: {
      en: 'Crash fixes,,,,latency improvements,,,,new accordions and more.',
      pt: 'Correções de falhas,,,,melhorias de latência,,,,novas sanfonas e mais.',
      es: 'Corrección de fallas,,,,mejoras de latencia,,,,nuevos acordeones y más.',
    },
    FLAVOR_DIATONIC_AC: {
      en: 'New keys,,,,latency improvements,,,,new accordions and more.',
      pt: 'Novas afinações,,,,melhorias de latência,,,,novas sanfonas e mais.',
      es: 'Nuevas afinaciones,,,,mejoras de latencia,,,,nuevos acordeones y más.',
    },
    FLAVOR_HARMONIUM: {
      en: 'New keys,,,,latency improvements,,,,new harmoniuns and more.',
      pt: 'Novas teclas,,,,melhorias de latência,,,,novos harmônios e mais.',
      es: 'Nuevas teclas,,,,mejoras de latencia,,,,nuevos armonios y más.',
    },
  },
  btnAtualizarAtualizacaoDisponivelWidget: { en: 'UPDATE', pt: 'ATUALIZAR', es: 'ACTUALIZAR', hi: 'अपडेट करें', bn: 'আপডেট' },
  titBaixandoAtualizacaoWidgetUpdate: {
    en: 'Downloading Update',
    pt: 'Baixando Atualização',
    es: 'Descargando Actualización',
    hi: 'अपडेट डाउनलोड हो रहा है',
    bn: 'আপডেট ডাউনলোড হচ্ছে',
  },
  descBaixandoAtualizacaoWidgetUpdate: {
    en: 'Please wait for the update to download...',
    pt: 'Aguarde enquanto a atualização é baixada...',
    es: 'Espera mientras se descarga la actualización...',
    hi: 'अपडेट डाउनलोड होने तक इंतज़ार करें...',
    bn: 'আপডেট ডাউনলোড হওয়া পর্যন্ত অপেক্ষা করুন...',
  },
  paraVerProgressWidgetUpdate: {
    en: 'To see the download progress, open the notification bar',
    pt: 'Para ver o progresso do download, abra a barra de notificações',
    es: 'Para ver el progreso de la descarga, abre la barra de notificaciones',
    hi: 'डाउनलोड कितना हुआ, यह देखने के लिए नोटिफ़िकेशन बार खोलें',
    bn: 'ডাউনলোডের অগ্রগতি দেখতে নোটিফিকেশন বার খুলুন',
  },
  downloadJaEstaSendoRealizadoWidgetUpdate: {
    en: 'The update download is already being performed',
    pt: 'O download da atualização já está sendo realizado',
    es: 'La actualización ya se está descargando',
    hi: 'अपडेट पहले से डाउनलोड हो रहा है',
    bn: 'আপডেট আগে থেকেই ডাউনলোড হচ্ছে',
  },
  msgToastIniciandoDownloadAtualizacao: {
    en: 'Starting update download...',
    pt: 'Iniciando download da atualização...',
    es: 'Iniciando descarga de la actualización...',
    hi: 'अपडेट का डाउनलोड शुरू हो रहा है...',
    bn: 'আপডেট ডাউনলোড শুরু হচ্ছে...',
  },
  msgWidgetAtualizacaoReinicie: {
    en: 'Restart the app to update',
    pt: 'Reinicie o app para atualizar',
    es: 'Reinicia la app para actualizar',
    hi: 'अपडेट के लिए ऐप फिर से शुरू करें',
    bn: 'আপডেট করতে অ্যাপ আবার চালু করুন',
  },
  titDialogCompleteAtualizacao: {
    en: 'Download Completed',
    pt: 'Download Concluído',
    es: 'Descarga Completa',
    hi: 'डाउनलोड पूरा हुआ',
    bn: 'ডাউনলোড শেষ',
  },
  msgDialogCompleteAtualizacao: {
    en: 'Update has been downloaded, restart to use new features ✨',
    pt: 'A atualização foi baixada, reinicie para usar as novidades ✨',
    es: 'La actualización se descargó, reinicia para usar las novedades ✨',
    hi: 'अपडेट डाउनलोड हो गया, नए फ़ीचर के लिए फिर से शुरू करें ✨',
    bn: 'আপডেট ডাউনলোড হয়েছে, নতুন ফিচার পেতে আবার চালু করুন ✨',
  },
  btnReiniciarDialogCompleteAtualizacao: { en: 'RESTART', pt: 'REINICIAR', es: 'REINICIAR', hi: 'फिर से शुरू', bn: 'আবার চালু' },
  msgFechouDialogReiniciarAposAtualizarFlexible: {
    en: 'Updates will be applied only after restart',
    pt: 'As atualizações só serão aplicadas após reiniciar',
    es: 'Las actualizaciones se aplicarán solo después de reiniciar',
    hi: 'अपडेट फिर से शुरू करने के बाद ही लागू होंगे',
    bn: 'আবার চালু করার পরেই আপডেট প্রয়োগ হবে',
  },
} satisfies TabelaDeTextos
