/*
 * Builds the table of default booleans, read back through lerBool.
 */
import { criarTabela, lerBool } from './criarTabela'

export const BoolsPrefsDefaults = criarTabela(lerBool, {
  exibirLinhaContrabaixos: h => h.add(true).add(true, { swDp: 600 }),
})
