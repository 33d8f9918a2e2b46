/*
 * Pairs the item built from an award entry with a mark that the caller has already decided.
 */
import type { AwardEntry } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

/** An item of a showcase. */
export class RankedShowVo {
  readonly propsVo: PropsVo;

  constructor(
    entry: AwardEntry,
    readonly isMarked: boolean,
  ) {
    this.propsVo = new PropsVo().setAwardPackgeData(entry);
  }
}
