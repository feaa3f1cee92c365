import './MarcaDaCasa.css'
import { Strings } from '../texts/Strings'

/** The instrument's name, inlaid in the middle of the plate. It gives way where the buttons need the room. */
export function MarcaDaCasa({ largura, altura }: { largura: number; altura: number }) {
  return (
    <div class="marca-da-casa" style={{ flexBasis: largura, height: altura, fontSize: Math.min(altura * 0.36, 26) }}>
      <span>{Strings.nomeAppAtual}</span>
    </div>
  )
}
