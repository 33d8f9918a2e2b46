import { raw } from '#core/config/raw';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({ rank: raw.text, tid: raw.number });

/** What a band of ranks earns in the gossip dungeon. */
export class DupGossipAwardBaseVo {
  rank = 0;
  /** Names the band. */
  rankDes = '';
  private packageId = 0;
  private items: PropsVo[] | undefined;

  /** Empty without a package. */
  get awardList(): readonly PropsVo[] {
    this.items ??= PropsVo.fromEntries(AwardPackageManager.getInstance().getAwardList(this.packageId));
    return this.items;
  }

  parseData(rank: number, data: unknown): this {
    const row = readRow(data, String(rank));
    this.rank = rank;
    this.rankDes = row.rank;
    this.packageId = row.tid;
    return this;
  }
}
