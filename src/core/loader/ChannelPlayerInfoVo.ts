import type { CharacterEntry } from './serverList';

/** The account's character on one server. */
export class ChannelPlayerInfoVo {
  /** Written by a player: escape it before it enters markup. */
  readonly playerName: string;
  readonly level: number;
  /** Nothing when the server has stored none. */
  readonly sound_volume: number | undefined;

  constructor(
    readonly serverId: number,
    readonly playerId: string,
    entry: CharacterEntry,
  ) {
    this.playerName = entry.playerName;
    this.level = entry.level;
    this.sound_volume = entry.sound_volume;
  }
}
