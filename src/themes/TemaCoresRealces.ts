import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { Cor } from '../foundation/unidades'
import { DescritorCoresModoApresentacao } from '../skins/DescritorCoresModoApresentacao'

const CHAVE_PREDEFINIDO = 'KEY_PREF_TEMA_REALCE_IS_PREDEF'
/** Stored for "no colour". White is 4294967295 and so never taken for it. */
const SEM_COR = -1

interface OpcoesCores {
  isPredefinido?: boolean
  permitirCorStroke?: boolean | null
}

/** The pair of colours that light pressed keys: one for the white keys, one for the black ones. */
export class TemaCoresRealces {
  private constructor(
    readonly isPredefinido: boolean,
    readonly descritorTeclaBranca: DescritorCoresModoApresentacao,
    readonly descritorTeclaPreta: DescritorCoresModoApresentacao,
  ) {}

  static g(branca: Cor | null, preta: Cor | null, { isPredefinido = true, permitirCorStroke = null }: OpcoesCores = {}): TemaCoresRealces {
    const descrever = (cor: Cor | null) => DescritorCoresModoApresentacao.criarFromCorBase(cor, permitirCorStroke)
    return new TemaCoresRealces(isPredefinido, descrever(branca), descrever(preta))
  }

  static readonly TEMA_1 = TemaCoresRealces.g(0xffff9cfe, 0xfff9d17f)
  static readonly TEMA_2 = TemaCoresRealces.g(0xfff7da83, 0xff68e4ff)
  static readonly TEMA_3 = TemaCoresRealces.g(0xfffe6d01, 0xfff40290)
  static readonly TEMA_4 = TemaCoresRealces.g(0xffffffb2, 0xffffb6db)
  static readonly TEMA_5 = TemaCoresRealces.g(0xff00aeef, 0xff0074bd)
  static readonly TEMA_6 = TemaCoresRealces.g(0xfff9f8db, 0xff8e2a18)
  static readonly TEMA_7 = TemaCoresRealces.g(0xff6ee5c7, 0xffe56e8c)
  static readonly TEMA_8 = TemaCoresRealces.g(0xffff4a4a, 0xffffdb53)
  static readonly TEMA_9 = TemaCoresRealces.g(0xffe9b3f9, 0xffc3f9b3)
  static readonly TEMA_10 = TemaCoresRealces.g(0xff234388, 0xffd2d8e3)
  static readonly lTodosTemas: readonly TemaCoresRealces[] = [
    TemaCoresRealces.TEMA_1,
    TemaCoresRealces.TEMA_2,
    TemaCoresRealces.TEMA_3,
    TemaCoresRealces.TEMA_4,
    TemaCoresRealces.TEMA_5,
    TemaCoresRealces.TEMA_6,
    TemaCoresRealces.TEMA_7,
    TemaCoresRealces.TEMA_8,
    TemaCoresRealces.TEMA_9,
    TemaCoresRealces.TEMA_10,
  ]
  /** Pressed keys keep their own colours. */
  static readonly TEMA_DEFAULT_MODO_NORMAL = TemaCoresRealces.g(null, null, { permitirCorStroke: false })

  static gerarKeyPrefCorBase(sufixo: string, posFixoSkin?: string | null): string {
    return `KEY_PREF_DESCRITOR_COR_BASE_${sufixo}${posFixoSkin ?? ''}`
  }

  static carregarFromPrefs(
    isModoApresentacao: boolean,
    padrao: TemaCoresRealces,
    { posFixoSkin }: { posFixoSkin?: string | null } = {},
  ): TemaCoresRealces {
    const { prefs } = GerenciadorPreferences
    const ler = (tecla: string, descritorPadrao: DescritorCoresModoApresentacao) => {
      const chave = chaveDe(tecla, isModoApresentacao, posFixoSkin)
      if (!prefs?.containsKey(chave)) return descritorPadrao
      const cor = prefs.getInt(chave)
      return DescritorCoresModoApresentacao.criarFromCorBase(cor === null || cor === SEM_COR ? null : cor >>> 0, isModoApresentacao)
    }
    return new TemaCoresRealces(
      prefs?.getBool(CHAVE_PREDEFINIDO) ?? true,
      ler('TECLA_BRANCA', padrao.descritorTeclaBranca),
      ler('TECLA_PRETA', padrao.descritorTeclaPreta),
    )
  }

  static salvarTemaPrefs(tema: TemaCoresRealces, isModoApresentacao: boolean, { posFixoSkin }: { posFixoSkin?: string | null } = {}): void {
    const { prefs } = GerenciadorPreferences
    if (!prefs) return
    void prefs.setInt(chaveDe('TECLA_BRANCA', isModoApresentacao, posFixoSkin), tema.descritorTeclaBranca.corBase ?? SEM_COR)
    void prefs.setInt(chaveDe('TECLA_PRETA', isModoApresentacao, posFixoSkin), tema.descritorTeclaPreta.corBase ?? SEM_COR)
    void prefs.setBool(CHAVE_PREDEFINIDO, tema.isPredefinido)
  }
}

function chaveDe(tecla: string, isModoApresentacao: boolean, posFixoSkin?: string | null): string {
  return TemaCoresRealces.gerarKeyPrefCorBase(tecla + (isModoApresentacao ? '_MA' : ''), posFixoSkin)
}
