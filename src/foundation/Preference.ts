import { GerenciadorPreferences } from './GerenciadorPreferences'

/** One setting: a key, the value it has until somebody chooses, and the way to the store. Texts, numbers, flags and lists of texts. */
export class Preference<T> {
  constructor(
    readonly key: string,
    readonly defaultValue: T,
    /** Refuses values that must not be stored. */
    readonly validator?: (valor: T) => boolean,
  ) {}

  /** The stored value; the default when there is none, or one of another kind. */
  load(): T {
    const { prefs } = GerenciadorPreferences
    if (!prefs) return this.defaultValue
    const padrao: unknown = this.defaultValue
    const valor =
      typeof padrao === 'string'
        ? prefs.getString(this.key)
        : typeof padrao === 'boolean'
          ? prefs.getBool(this.key)
          : typeof padrao === 'number'
            ? prefs.getDouble(this.key)
            : prefs.getStringList(this.key)
    return (valor ?? padrao) as T
  }

  async save(valor: T): Promise<void> {
    const { prefs } = GerenciadorPreferences
    if (!prefs || this.validator?.(valor) === false) return
    const v: unknown = valor
    if (typeof v === 'string') await prefs.setString(this.key, v)
    else if (typeof v === 'boolean') await prefs.setBool(this.key, v)
    else if (typeof v === 'number') await (Number.isInteger(v) ? prefs.setInt(this.key, v) : prefs.setDouble(this.key, v))
    else if (Array.isArray(v)) await prefs.setStringList(this.key, v)
  }

  async delete(): Promise<boolean> {
    return (await GerenciadorPreferences.prefs?.remove(this.key)) ?? false
  }

  exists(): boolean {
    return GerenciadorPreferences.prefs?.containsKey(this.key) ?? false
  }

  restoreDefault(): T {
    void this.save(this.defaultValue)
    return this.defaultValue
  }
}
