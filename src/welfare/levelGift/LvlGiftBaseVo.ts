/*
 * Turns one row of the level gift table into a gift that knows its level and finds its items
 * through an award package.
 */
import { raw } from '#core/config/raw';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import type { PropsVo } from '#items/PropsVo';
import { AwardUtil } from '../shared/AwardUtil';

const readRow = raw.record({ lv: raw.number, reward: raw.number });

/** The gift for reaching a level. */
export class LvlGiftBaseVo {
  /** Names the gift in messages. */
  index = 0;
  lv = 0;
  private packageId = 0;

  /**
   * Looked up at each read, so a row can be parsed before the award packages are there.
   */
  get awradList(): PropsVo[] {
    return AwardUtil.toItems(AwardPackageManager.getInstance().getAwardList(this.packageId));
  }

  /**
   * Returns the gift itself, so that the manager can create and fill it in one expression.
   */
  parseConfigData(key: number, data: unknown): this {
    const { lv, reward } = readRow(data, String(key));
    this.index = key;
    this.lv = lv;
    this.packageId = reward;
    return this;
  }
}
