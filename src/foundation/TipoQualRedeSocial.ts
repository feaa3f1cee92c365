/*
 * Defines four fixed networks, each with an internal name, a name for display and the name of its
 * icon.
 */
import type { NomeIcone } from '../ui/icones/desenhos'

/** A social network on which an edition has a channel. */
export class TipoQualRedeSocial {
  /**
   * Private, so the constants are the only instances and can be compared with `===`.
   */
  private constructor(
    readonly name: string,
    readonly nomeUI: string,
    readonly icone: NomeIcone,
  ) {}

  static readonly TIKTOK = new TipoQualRedeSocial('TIKTOK', 'TikTok', 'tiktok')
  static readonly DISCORD = new TipoQualRedeSocial('DISCORD', 'Discord', 'discord')
  static readonly YOUTUBE = new TipoQualRedeSocial('YOUTUBE', 'YouTube', 'youtube')
  static readonly INSTAGRAM = new TipoQualRedeSocial('INSTAGRAM', 'Instagram', 'instagram')

  /**
   * Has to stand below the constants, which are still undefined further up.
   */
  static readonly values: readonly TipoQualRedeSocial[] = [
    TipoQualRedeSocial.TIKTOK,
    TipoQualRedeSocial.DISCORD,
    TipoQualRedeSocial.YOUTUBE,
    TipoQualRedeSocial.INSTAGRAM,
  ]
}
