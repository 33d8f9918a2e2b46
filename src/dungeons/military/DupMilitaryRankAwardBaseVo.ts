import { raw } from '#core/config/raw';
import type { AwardEntry } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import { itemsOf, readAwards } from '../shared/awardEntries';

const readRow = raw.record({ rank: raw.text, awards: readAwards });

/** What a band of ranks earns in the military dungeon. */
export class DupMilitaryRankAwardBaseVo {
  index = 0;
  /** Names the band. */
  rankDec = '';
  private awards: AwardEntry[] = [];

  get awradsList(): PropsVo[] {
    return itemsOf(this.awards);
  }

  parseConfigData(index: number, data: unknown): this {
    const row = readRow(data, String(index));
    this.index = index;
    this.rankDec = row.rank;
    this.awards = row.awards;
    return this;
  }
}
