/*
 * Ranks each adviser by where his general stands in the watched war.
 */
import type { ChoseAdviserVo } from '#battle/prebattle/adviser/ChoseAdviserVo';
import type { LaneLink } from '../LaneLink';
import { standingIn, type WarStanding } from '../WarGeneralStateVo';
import { RankedAdviserPanelBase } from './RankedAdviserPanelBase';

/**
 * The position is the rank: free gives 0, elsewhere 3. A standing missing here would get -1, ahead
 * of free.
 */
const ORDER: readonly WarStanding[] = ['free', 'fallen', 'busy', 'elsewhere'];

/** The adviser list of a war. */
export abstract class WarAdviserPanelBase extends RankedAdviserPanelBase {
  protected abstract get link(): LaneLink;

  protected rankOf({ masterVo }: ChoseAdviserVo): number {
    const { war } = this.link;
    const record = war.generalStateList.find((general) => general.generalId === masterVo.id);
    return ORDER.indexOf(standingIn(war.fightVo?.cityId, record));
  }
}
