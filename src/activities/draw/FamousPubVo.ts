import type { FamousGeneralInfoSocketVo } from '#protocol';
import { FamousPubBoxAwardVo } from './FamousPubBoxAwardVo';

/** One card: a general whose pieces can be drawn, and the boxes for drawing often. */
export class FamousPubVo {
  /** The id of the card, which requests and replies name. */
  readonly masterId: number;
  readonly masterTid: number;
  readonly debrisTid: number;
  /** As the server counts them; the card shows those in the bag. */
  debrisCount: number;
  readonly debrisTargetCount: number;
  /** By rising target. */
  readonly boxAwardList: readonly FamousPubBoxAwardVo[];
  readonly consumeTid: number;
  /** For one draw. */
  readonly consumeCount: number;
  hasDrawCount: number;

  constructor(info: FamousGeneralInfoSocketVo) {
    this.masterId = info.id;
    this.masterTid = info.generalTid;
    this.debrisTid = info.pieceTid;
    this.debrisCount = info.pieceCount;
    this.debrisTargetCount = info.pieceTargetCount;
    this.boxAwardList = info.boxAwardList.map((box) => new FamousPubBoxAwardVo(box));
    this.consumeTid = info.consumeTid;
    this.consumeCount = info.consumeCount;
    this.hasDrawCount = info.hasDrawCount.value;
  }
}
