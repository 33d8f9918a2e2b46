/*
 * Turns one row of the star award table into an object that derives its rewards and its claim
 * state on each read. Nothing is cached: the state comes from the star totals and claims in
 * DupHeroManager, so a change there shows at the next read.
 */
import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';
import { DupHeroManager } from './DupHeroManager';

export const StarAwardState = { CLAIMED: -1, NOT_REACHED: 0, CLAIMABLE: 1 } as const;

const readRow = raw.record({
  type: raw.number,
  star: raw.number,
  award: readAwards,
});

/** What the hero dungeon gives for so many stars of one difficulty. */
export class DupHeroStarVo {
  id = 0;
  /** The difficulty. */
  type = 0;
  star = 0;
  private amounts: readonly AwardEntry[] = [];

  get award(): PropsVo[] {
    return PropsVo.fromEntries(this.amounts);
  }

  get state(): (typeof StarAwardState)[keyof typeof StarAwardState] {
    const manager = DupHeroManager.getInstance();
    // An award of 10 stars reads NOT_REACHED at a total of 9 and CLAIMABLE at 10, until it is
    // claimed.
    if (manager.getStarTotal(this.type) < this.star) return StarAwardState.NOT_REACHED;
    return manager.getStarAwardHasGet(this.id) ? StarAwardState.CLAIMED : StarAwardState.CLAIMABLE;
  }

  parseData(id: number, data: unknown): this {
    // `award` is split off because the class has only a getter for it; assigning it below would
    // throw.
    const { award, ...fields } = readRow(data, String(id));
    this.amounts = award;
    return Object.assign(this, fields, { id });
  }
}
