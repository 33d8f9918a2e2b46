import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({ dup_num: raw.number, reward: readAwards });

export const TierState = { UNEARNED: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;

/** An award for coming so far, to be claimed once. */
export class DupTierBaseVo {
  id = 0;
  /** How far: each dungeon measures it in its own way. */
  dupNum = 0;
  private reward: readonly AwardEntry[] = [];

  get awardList(): PropsVo[] {
    return PropsVo.fromEntries(this.reward);
  }

  parseData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.dupNum = row.dup_num;
    this.reward = row.reward;
    return this;
  }
}
