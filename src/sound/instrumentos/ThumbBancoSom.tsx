import { useState } from 'preact/hooks'
import { urlAsset } from '../../foundation/urlAsset'
import { Icone } from '../../ui/icones/Icone'
import { BancoSom } from '../BancoSom'
import { CategoriaInstrumentoBancoSom } from '../CategoriaInstrumentoBancoSom'

const SEM_IMAGEM = 'nurolesss'

/** Pictures that turned out to be missing, so that no list asks for them again. */
const ausentes = new Set<string>()

/** The small drawing of an instrument. One that the catalogue doesn't show looks like its family. */
export function ThumbBancoSom({ banco, tamanho }: { banco: BancoSom; tamanho: number }) {
  const [, tentar] = useState(0)
  const ids = [banco.idThumb, CategoriaInstrumentoBancoSom.getThumbDefault(banco.cat), SEM_IMAGEM]
  const id = ids.find(i => i && !ausentes.has(i))
  if (!id) return <Icone nome="piano" tamanho={tamanho * 0.8} cor={0xffb4b4b4} />
  return (
    <img
      class="thumb-banco"
      src={urlAsset(BancoSom.getPathThumbCompactoImgSeAssetStatic(id, { usarFlavorAtual: true }))}
      alt=""
      draggable={false}
      decoding="async"
      style={{ width: tamanho, height: tamanho }}
      onError={() => {
        ausentes.add(id)
        tentar(n => n + 1)
      }}
    />
  )
}
