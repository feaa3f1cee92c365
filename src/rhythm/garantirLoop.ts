import type { LoopRitmo } from './LoopRitmo'

/** Fetches a loop that the device lacks, before the player's eyes. False when it didn't arrive. */
export async function garantirLoop(loop: LoopRitmo): Promise<boolean> {
  if (await loop.checarIntegridadeDisco()) return true
  const [{ DialogDownloadItensState }, { FiguraLoop }, { Strings }] = await Promise.all([
    import('../sound/DialogDownloadItens'),
    import('./FiguraLoop'),
    import('../texts/Strings'),
  ])
  return DialogDownloadItensState.baixar([loop], { categoria: Strings.labelRitmos, construirFigura: FiguraLoop })
}
