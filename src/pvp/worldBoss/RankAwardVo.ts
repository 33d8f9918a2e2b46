import type { AwardEntry } from '#core/role/AwardPackageVo';
import { VipManager } from '#welfare/vip/VipManager';

/** What a band of damage ranks earns. */
export class RankAwardVo {
  /** Both ends belong to the band. */
  constructor(
    readonly startRank: number,
    readonly endRank: number,
    readonly awardId: number,
  ) {}

  /** By the last rank of each band, in any order: the first band starts at rank 1, each other one behind the last. */
  static listOf(packages: ReadonlyMap<number, { tid: number }>): RankAwardVo[] {
    const ends = [...packages].sort(([a], [b]) => a - b);
    return ends.map(([end, { tid }], index) => new RankAwardVo((ends[index - 1]?.[0] ?? 0) + 1, end, tid));
  }

  get awards(): readonly AwardEntry[] {
    return VipManager.getInstance().getAwardByGiftId(this.awardId);
  }

  /** `1`, `2-3` */
  getRankStr(): string {
    const { startRank, endRank } = this;
    return startRank === endRank ? String(endRank) : `${startRank}-${endRank}`;
  }
}
