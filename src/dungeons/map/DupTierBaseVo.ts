import { raw } from '#core/config/raw';
import type { AwardEntry } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import { itemsOf, readAwards } from '../shared/awardEntries';

const readRow = raw.record({ dup_num: raw.number, reward: readAwards });

export const TierState = { UNEARNED: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;

/** An award for coming so far, to be claimed once. */
export class DupTierBaseVo {
  id = 0;
  /** How far: each dungeon measures it in its own way. */
  dupNum = 0;
  private reward: readonly AwardEntry[] = [];

  get awardList(): PropsVo[] {
    return itemsOf(this.reward);
  }

  parseData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.dupNum = row.dup_num;
    this.reward = row.reward;
    return this;
  }
}
