/*
 * Starts the gallery page. Window facts and language come first, then texts and preferences, then
 * the dialog and overlay services, and last the section modules, whose `secoes` lists are joined
 * and rendered. The dialog layer is rendered beside the sections, so it does not depend on which
 * of them are shown.
 */
import { render } from 'preact'
import { GerenciadorPreferences } from '../../foundation/GerenciadorPreferences'
import { ligar } from '../../foundation/Ligacoes'
import { acompanharJanela, fatosDaJanela, ResourceManager } from '../../foundation/ResourceManager'
import { BotaoVoltar } from '../../shell/BotaoVoltar'
import { GerenciadorDialogs } from '../../shell/GerenciadorDialogs'
import { SobreposicoesLayout } from '../../shell/SobreposicoesLayout'
import { carregarTextos } from '../../texts/carregarTextos'
import { CamadaDialogos } from '../CamadaDialogos'
import '../kit.css'
import './galeria.css'
import type { Secao } from './Secao'

/** Every part of the kit in its states, for looking at. `?lang=pt-BR` changes the language, `?s=word` shows only some sections. */
const procura = new URLSearchParams(location.search)

async function iniciar(raiz: HTMLElement): Promise<void> {
  ResourceManager.inicializar({ ...fatosDaJanela(), locale: procura.get('lang') ?? 'en' })
  acompanharJanela()
  // Needs the language that inicializar has settled, so it cannot move above it.
  await Promise.all([carregarTextos(ResourceManager.userLang), GerenciadorPreferences.inicializarAsync()])

  const dialogs = new GerenciadorDialogs()
  const sobreposicoes = new SobreposicoesLayout({ dialogs, isVertical: () => innerHeight > innerWidth })
  new BotaoVoltar({ dialogs, sobreposicoes, semDialog: () => console.info('back, and no dialog took it') }).iniciar()
  // Makes both objects reachable from the browser's console.
  Object.assign(globalThis, { dialogs, sobreposicoes })
  ligar({ isAppAtivo: () => true, instance: () => Object.create(null) })

  // The glob gives one loader for each matching file, and a section module runs only when its
  // loader is called, after the services above exist.
  const arquivos = Object.entries(import.meta.glob<{ secoes: Secao[] }>('./secoes-*.tsx'))
  const secoes = (await Promise.all(arquivos.map(([, carregar]) => carregar()))).flatMap(m => m.secoes)
  const palavra = (procura.get('s') ?? '').toLowerCase()
  // Each vista is rendered as a component, not called, so it may use hooks.
  render(
    <>
      <main class="galeria">
        {secoes
          .filter(s => s.titulo.toLowerCase().includes(palavra))
          .map(({ titulo, vista: Vista }) => (
            <section key={titulo}>
              <h1>{titulo}</h1>
              <div class="galeria__itens">
                <Vista />
              </div>
            </section>
          ))}
      </main>
      <CamadaDialogos />
    </>,
    raiz,
  )
}

const raiz = document.getElementById('galeria')
if (raiz) void iniciar(raiz)
