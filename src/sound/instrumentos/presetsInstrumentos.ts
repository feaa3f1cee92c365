import { ResourceManager } from '../../foundation/ResourceManager'
import { arquivosUsuario } from '../../platform/ArquivosUsuario'
import type { ItemArquivo } from '../../ui/ItemArquivo'
import { ArquivoPresetInstrumento, PresetInstrumento } from '../ArquivoPresetInstrumento'
import { type MetaDadosPresetInstrumento, parseSufixNomeArquivoPresetsInstrumentos } from '../metadadosArquivos'
import { telaPrincipal } from './instrumentosDaTela'

export const PASTA_PRESETS = '/presetsInstr'

const PREDEFINIDOS = [
  'Piano+Fantasia$bs-grand_piano_1)fantasia_pad_1',
  'E-Piano+Fantasia$bs-electric_piano_1)fantasia_pad_1',
  'Sax+Violin$bs-sax_alto_1)violin_tremolo_1',
]

/** The presets that come with the app. */
export function getPathsPresetsPredefinidos(): readonly (readonly [path: string])[] {
  const pasta = `${ResourceManager.flavor.dirAssets.path}/itens_abrir_predefinidos/presets_instrumentos`
  return PREDEFINIDOS.map(nome => [`${pasta}/${nome}`])
}

/** One preset of the list: its name and banks are known without opening the file. */
export class ItemArquivoPresetInstrumento {
  private constructor(
    readonly metadados: MetaDadosPresetInstrumento,
    readonly arquivo: ItemArquivo,
  ) {}

  static parseFromItemArquivo(arquivo: ItemArquivo): ItemArquivoPresetInstrumento {
    const metadados = parseSufixNomeArquivoPresetsInstrumentos(arquivo.nome)
    // A file that somebody else has put there is called what it is called.
    return new ItemArquivoPresetInstrumento(arquivo.nome.includes('$') ? metadados : { ...metadados, nomeUI: arquivo.nome }, arquivo)
  }

  /** Fails when the file is missing or holds no preset. */
  async ler(): Promise<ArquivoPresetInstrumento> {
    return ArquivoPresetInstrumento.fromJson(JSON.parse(await this.arquivo.lerTexto(arquivosUsuario)))
  }
}

/** What the keyboards on the screen play now; null when there is none. */
export function capturarInstrumentosAtuais(): ArquivoPresetInstrumento | null {
  const { gerenciadorAudio, gerenciadorLayout } = telaPrincipal()
  const presets = [...gerenciadorAudio.soundBank.mapRegistrosAtuais.peek()].flatMap(([regiao, registro]) => {
    const superficie = gerenciadorLayout.getSonorizadorTecladoByRegiao(regiao)
    return superficie ? [new PresetInstrumento(regiao, registro.bancoSom.id, superficie.volume.peek(), superficie.pan)] : []
  })
  return presets.length > 0 ? new ArquivoPresetInstrumento(presets) : null
}
