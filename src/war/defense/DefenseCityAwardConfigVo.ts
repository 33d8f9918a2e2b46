/*
 * Turns a row of the award table into a tier and tells whether the player can claim it. The state
 * is not stored but worked out from DefenseManager at each read, so it follows new fights and
 * claims by itself.
 */
import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import { ReceiveState } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { DefenseManager } from './DefenseManager';

const readRow = raw.record({ dup_num: raw.number, reward: readAwards });

/** What a number of successful fights brings. */
export class DefenseCityAwardConfigVo {
  id = 0;
  targetTimes = 0;
  private entries: readonly AwardEntry[] = [];

  get awardList(): PropsVo[] {
    return AwardUtil.toItems(this.entries);
  }

  get state(): ReceiveState {
    const { cityAwardIdList, succTimes } = DefenseManager.getInstance();
    // Must be asked first, as a claimed tier still meets its target. With a target of 5, 4 wins
    // give UnReceive and 5 give CanReceive.
    if (cityAwardIdList.includes(this.id)) return ReceiveState.HasReceive;
    return succTimes >= this.targetTimes ? ReceiveState.CanReceive : ReceiveState.UnReceive;
  }

  parseConfigData(id: number, data: unknown): this {
    const { dup_num, reward } = readRow(data, String(id));
    this.id = id;
    this.targetTimes = dup_num;
    this.entries = reward;
    return this;
  }
}
