import type { TabelaDeTextos } from '../LinhaTexto'

/** Presentation mode, the magical stage. */
export const apresentacao = {
  // Settings shared with the lessons
  btnExibirNotasModoApresentacao: {
    en: 'Show notes on Circles',
    pt: 'Mostrar notas nos Círculos',
    es: 'Mostrar notas en los Círculos',
    hi: 'गोलों पर सुर दिखाएँ',
    bn: 'বৃত্তে নোট দেখান',
  },

  // Introduction and help tips
  tipApresentacaoModoApresentacao2: {
    en: 'A magical stage where your notes turn into light! 🎶✨ Record your performances or tutorials and go viral on social media! 📹',
    pt: 'Um palco mágico onde suas notas viram luz! 🎶✨ Grave suas apresentações ou tutoriais e viralize nas redes sociais! 📹',
    es: '¡Un escenario mágico donde tus notas se vuelven luz! 🎶✨ ¡Graba tus presentaciones o tutoriales y hazte viral en las redes sociales! 📹',
    hi: 'एक जादुई मंच जहाँ आपके सुर रोशनी बन जाते हैं! 🎶✨ अपनी प्रस्तुति या ट्यूटोरियल रिकॉर्ड करें और सोशल मीडिया पर छा जाएँ! 📹',
    bn: 'এক জাদুর মঞ্চ যেখানে আপনার নোট আলো হয়ে ওঠে! 🎶✨ আপনার পরিবেশনা বা টিউটোরিয়াল রেকর্ড করুন আর সোশ্যাল মিডিয়ায় ভাইরাল হোন! 📹',
  },
  tip0ModoApresentacaoV2_1: {
    en: '1 finger to move',
    pt: '1 dedo para mover',
    es: '1 dedo para mover',
    hi: 'खिसकाने के लिए 1 उंगली',
    bn: 'সরাতে ১ আঙুল',
  },
  tip0ModoApresentacaoV2_2: {
    en: '2 fingers to resize',
    pt: '2 dedos para redimensionar',
    es: '2 dedos para cambiar el tamaño',
    hi: 'आकार बदलने के लिए 2 उंगलियाँ',
    bn: 'আকার বদলাতে ২ আঙুল',
  },
  tip1ModoApresentacao: {
    en: 'Musical rhythms and drum fills here',
    pt: 'Ritmos musicais e viradas aqui',
    es: 'Ritmos musicales y fills aquí',
    hi: 'ताल और ड्रम फ़िल यहाँ हैं',
    bn: 'রিদম ও ড্রাম ফিল এখানে',
  },
  tip2ModoApresentacao: {
    en: 'Show notes on circles, note history, speed, and more',
    pt: 'Mostre notas nos círculos, histórico de notas, velocidade e mais',
    es: 'Muestra notas en los círculos, historial de notas, velocidad y más',
    hi: 'गोलों पर सुर, सुरों का इतिहास, गति और बहुत कुछ',
    bn: 'বৃত্তে নোট, নোটের ইতিহাস, গতি এবং আরও অনেক কিছু',
  },
  tipVerticalModoApresentacao: {
    en: 'Vertical Mode: Ideal for recording videos and going viral on social media!',
    pt: 'Modo Vertical: ideal para gravar vídeos e viralizar nas redes sociais!',
    es: 'Modo Vertical: ¡ideal para grabar videos y hacerte viral en las redes sociales!',
    hi: 'वर्टिकल मोड: वीडियो रिकॉर्ड करने और सोशल मीडिया पर छाने के लिए बढ़िया!',
    bn: 'ভার্টিক্যাল মোড: ভিডিও রেকর্ড করে সোশ্যাল মিডিয়ায় ভাইরাল হওয়ার জন্য আদর্শ!',
  },
  tip3ModoApresentacao: {
    en: 'Change the colors and lights! Add your magical touch!',
    pt: 'Mude as cores e luzes! Dê o seu toque mágico!',
    es: '¡Cambia los colores y las luces! ¡Dale tu toque mágico!',
    hi: 'रंग और रोशनी बदलें! अपना जादू बिखेरें!',
    bn: 'রং ও আলো বদলান! আপনার জাদুর ছোঁয়া দিন!',
  },
  tip4ModoApresentacao: {
    en: 'Change the Instrument sound or the Piano appearance',
    pt: 'Mude o som do Instrumento ou a aparência do Piano',
    es: 'Cambia el sonido del Instrumento o la apariencia del Piano',
    hi: 'वाद्य की आवाज़ या पियानो का रूप बदलें',
    bn: 'বাদ্যযন্ত্রের সুর বা পিয়ানোর চেহারা বদলান',
  },
  tipSairModoApresentacao: {
    en: 'Tap to exit Magic Mode',
    pt: 'Toque para sair do Modo Mágico',
    es: 'Toca para salir del Modo Mágico',
    hi: 'मैजिक मोड से बाहर जाने के लिए टैप करें',
    bn: 'ম্যাজিক মোড থেকে বেরোতে ট্যাপ করুন',
  },

  // Dialogs and the drum-fill button
  direcaoDasNotas: { en: 'Note Direction', pt: 'Direção das Notas', es: 'Dirección de las Notas', hi: 'सुरों की दिशा', bn: 'নোটের দিক' },
  notasCadentes: { en: 'Falling Notes', pt: 'Notas Caindo', es: 'Notas Cayendo', hi: 'गिरते सुर', bn: 'পড়ন্ত নোট' },
  notasSubindo: { en: 'Rising Notes', pt: 'Notas Subindo', es: 'Notas Subiendo', hi: 'उठते सुर', bn: 'উঠন্ত নোট' },
  btnVelocidadeDasNotasModoApresentacao: {
    en: 'Note Speed',
    pt: 'Velocidade das Notas',
    es: 'Velocidad de las Notas',
    hi: 'सुरों की गति',
    bn: 'নোটের গতি',
  },
  btnMostrarHistoricoNotasPresModoApresentacao: {
    en: 'Show history of recently played notes',
    pt: 'Mostrar histórico das últimas notas tocadas',
    es: 'Mostrar historial de las últimas notas tocadas',
    hi: 'हाल में बजाए सुरों का इतिहास दिखाएँ',
    bn: 'সম্প্রতি বাজানো নোটের ইতিহাস দেখান',
  },
  labelTemas: { en: 'Themes', pt: 'Temas', es: 'Temas', hi: 'थीम', bn: 'থিম' },
  coresPersonalizadas: { en: 'Custom colors:', pt: 'Cores personalizadas:', es: 'Colores personalizados:', hi: 'अपने रंग:', bn: 'নিজস্ব রং:' },
  teclasBrancas: { en: 'White Keys', pt: 'Teclas Brancas', es: 'Teclas Blancas', hi: 'सफ़ेद कुंजियाँ', bn: 'সাদা কী' },
  teclasPretas: { en: 'Black Keys', pt: 'Teclas Pretas', es: 'Teclas Negras', hi: 'काली कुंजियाँ', bn: 'কালো কী' },
  msgToastEsteLoopNaoTemVirada: {
    en: 'This Rhythm has no Drum Fill',
    pt: 'Este Ritmo não tem Virada',
    es: 'Este Ritmo no tiene Fill',
    hi: 'इस ताल में ड्रम फ़िल नहीं है',
    bn: 'এই রিদমে ড্রাম ফিল নেই',
  },
} satisfies TabelaDeTextos
