/*
 * Copies a report message into plain fields when it is constructed, unwrapping those that carry
 * their number in `value` and letting `AwardUtil` turn the awards into items. The outcome stays a
 * code, from which `isWon` is worked out at each reading.
 */
import type { PropsVo } from '#items/PropsVo';
import { type MeleeReportSocketVo, ReportResult } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** A battle of one of the player's generals. */
export class MeleeReportVo {
  id: number;
  /** In server seconds. */
  time: number;
  cityId: number;
  /** The outcome's code. */
  state: number;
  generalName: string;
  enemyPlayerName: string;
  enemyGeneralName: string;
  awardList: readonly PropsVo[];

  constructor(report: MeleeReportSocketVo) {
    this.id = report.id.value;
    this.time = report.time;
    this.cityId = report.cityId.value;
    this.state = report.state.value;
    this.generalName = report.generalName;
    this.enemyPlayerName = report.enemyPlayerName;
    this.enemyGeneralName = report.enemyGeneralName;
    this.awardList = AwardUtil.fromMessage(report.awardList);
  }

  /**
   * False for every code but WON.
   */
  get isWon(): boolean {
    return this.state === ReportResult.WON;
  }
}
