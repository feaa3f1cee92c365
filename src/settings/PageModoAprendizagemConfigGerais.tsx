/*
 * Shows a single switch, on by default, whose preference is created once per mount and then loaded
 * and saved by TileInterruptor.
 */
import { useState } from 'preact/hooks'
import { Preference } from '../foundation/Preference'
import { Strings } from '../texts/Strings'
import { TileInterruptor } from './TileInterruptor'

export function PageModoAprendizagemConfigGeraisWidget() {
  const [pref] = useState(() => new Preference('KEY_PREF_MOSTRAR_DEMO_ABERTURA_MODOAPRENDIZAGEM', true))
  return <TileInterruptor pref={pref} tit={Strings.optExibirDemoAbeturaModoAprendConfig} icone="help" />
}
