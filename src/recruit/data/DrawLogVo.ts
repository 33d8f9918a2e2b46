import type { PubLogSocketVo } from '#protocol';

/** One draw of some player, as a log shows it. */
export abstract class DrawLogVo {
  /** A newer draw has a higher id. */
  readonly id: number;
  readonly playerId: PubLogSocketVo['playerId'];
  /** As the player wrote it. */
  readonly name: string;
  /** Server seconds. */
  readonly time: number;

  constructor(record: Pick<PubLogSocketVo, 'logId' | 'playerId' | 'playerName' | 'time'>) {
    this.id = record.logId;
    this.playerId = record.playerId;
    this.name = record.playerName;
    this.time = record.time;
  }

  /** What was drawn, in marked-up text; empty when the tables know none of it. */
  abstract get gains(): string;
}
