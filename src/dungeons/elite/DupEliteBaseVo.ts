import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';
import { readStarLimits, type StarLimit } from '../stageParts/starLimits';

export type DupEliteStarLimitVo = StarLimit;

const readRow = raw.record({
  sort: raw.number,
  name: raw.text,
  show_award: readAwards,
  show_drop: readAwards,
  unlock: raw.number,
  pic: raw.number,
  head: raw.number,
  star_limit: readStarLimits,
});

/** A stage of the elite dungeon. */
export class DupEliteBaseVo {
  dupId = 0;
  sort = 0;
  name = '';
  /** The stage of the step dungeon that opens it. */
  unlock = 0;
  /** The boss at full length. */
  pic = 0;
  /** An item icon. */
  head = 0;
  star_limit: DupEliteStarLimitVo[] = [];
  private awards: readonly AwardEntry[] = [];
  private drops: readonly AwardEntry[] = [];

  /** What the first win gives. */
  get show_award(): PropsVo[] {
    return PropsVo.fromEntries(this.awards);
  }

  get show_drop(): PropsVo[] {
    return PropsVo.fromEntries(this.drops);
  }

  parseConfigData(id: number, data: unknown): this {
    const { show_award: awards, show_drop: drops, ...fields } = readRow(data, String(id));
    this.awards = awards;
    this.drops = drops;
    return Object.assign(this, fields, { dupId: id });
  }
}
