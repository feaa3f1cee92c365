import { useMemo } from 'preact/hooks'
import { TecladoBgBordaLadoState, TecladoBgBordaLadoWidget } from '../skins/TecladoBgBordaLadoWidget'
import type { GerenciadorTema } from './GerenciadorTema'

/** The two walls beside the keys, in the look of the theme. */
export function LadosTeclado({ tema, topoTeclas }: { tema: GerenciadorTema; topoTeclas: number }) {
  const lados = useMemo(() => [new TecladoBgBordaLadoState(true), new TecladoBgBordaLadoState(false)] as const, [])
  const aparencia = tema.vnAparencia.value
  if (!aparencia) return null
  const { bgBaixariaSkin, bgTecladoSkin } = aparencia.tema
  return (
    <>
      {lados.map(lado => {
        const skin = lado.isEsq ? bgTecladoSkin.ladoEsqSkin : bgTecladoSkin.ladoDirSkin
        if (!skin) return null
        lado.skin = skin
        lado.setY(topoTeclas)
        lado.vnIsPlateFullWidth.value = bgBaixariaSkin.tipoFormaOuter.name === 'PIANOKORVEL_TECLADO_7'
        return <TecladoBgBordaLadoWidget key={lado.isEsq} state={lado} />
      })}
    </>
  )
}
