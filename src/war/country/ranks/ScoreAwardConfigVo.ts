import type { AwardEntry } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** What a player gets for his score in the country war: one tier of the table. */
export class ScoreAwardConfigVo {
  /** Stands after the last tier. */
  static readonly END = new ScoreAwardConfigVo(-1, []);

  constructor(
    readonly score: number,
    private readonly award: readonly AwardEntry[],
  ) {}

  get awardList(): readonly PropsVo[] {
    return AwardUtil.toItems(this.award);
  }
}
