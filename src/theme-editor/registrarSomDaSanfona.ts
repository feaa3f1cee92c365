import type { Registro } from '../sound/Registro'
import type { SoundBank } from '../sound/SoundBank'
import type { Sanfona } from '../themes/Sanfona'

/**
 * The register that plays a saved instrument's own voice. One that no catalogue of sounds lists belongs to that instrument alone,
 * and goes when another instrument takes its place.
 */
export function registrarSomDaSanfona(soundBank: SoundBank, sanfona: Sanfona): Registro {
  const banco = sanfona.getBancoSom()
  const registros = soundBank.mapRegistros.peek()
  // One that still plays somewhere stays: a failed change goes back to it.
  const emUso = new Set(soundBank.mapRegistrosAtuais.peek().values())
  const ficam = [...registros].filter(([id, r]) => !r.isRegistroExclusivoSanfona || id === banco.id || emUso.has(r))
  if (ficam.length < registros.size) soundBank.mapRegistros.value = new Map(ficam)
  if (!registros.has(banco.id)) soundBank.addReg(banco.id, banco, false, true)
  return soundBank.mapRegistros.peek().get(banco.id) as Registro
}
