/*
 * Shows two blocks of help text and, between them, a contact button that appears only if the
 * abrirFeedback command exists. The button doesn't run the command itself but hands it to
 * dialog.fecharEDepois, which leaves the moment of the call to the dialog.
 */
import { Strings } from '../texts/Strings'
import { ListTileVKWidget } from '../ui/ListTileVK'
import type { DialogConfigGeraisState } from './DialogConfigGeraisState'

export function PageDicasETruquesConfigGeraisWidget({ dialog }: { dialog: DialogConfigGeraisState }) {
  const { abrirFeedback } = dialog.servicos.comandos.value
  return (
    <div class="ajustes__textos">
      <SessaoTextos titulo={Strings.msgTitSessaoSolucaoDeProblemasPageDicas} textos={[Strings.msgProblema3DedosGestosPrintPageDicas]} />
      {abrirFeedback && (
        <div class="ajustes__contato">
          <span>{Strings.msgNaoEncontrouSolucaoPageDicas}</span>
          <ListTileVKWidget
            tit={`${Strings.labelFaleConosco}!`}
            setAparenciaRoundedBtn
            widthWrapContent
            btnFillColor={0xff2196f3}
            fontWeight={600}
            fontSize={15}
            height={30}
            paddingTile={{ left: 16, right: 16 }}
            onTapTile={() => dialog.fecharEDepois(abrirFeedback)}
          />
        </div>
      )}
      <SessaoTextos titulo={Strings.msgTitSessaoDicasPageDicas} textos={[Strings.dica2InstrumentosPianoZefra2]} />
    </div>
  )
}

/**
 * Each text is also its key, so the texts of one section must differ from each other.
 */
function SessaoTextos({ titulo, textos }: { titulo: string; textos: readonly string[] }) {
  return (
    <section>
      <h3>{titulo}</h3>
      {textos.map(texto => (
        <p key={texto}>{texto}</p>
      ))}
    </section>
  )
}
