import type { FamousGeneralLogSocketVo } from '#protocol';

/** One line of a draw log. */
export class FamousPubLogVo {
  /** As the player wrote it. */
  readonly name: string;
  /** Server seconds. */
  readonly time: number;
  readonly debrisTid: number;
  readonly debrisCount: number;

  constructor(record: FamousGeneralLogSocketVo) {
    this.name = record.playerName;
    this.time = record.time;
    this.debrisTid = record.piecesId;
    this.debrisCount = record.piecesNum;
  }
}
