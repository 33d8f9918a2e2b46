import type { ChoseAdviserVo } from '#battle/prebattle/adviser/ChoseAdviserVo';
import { WarGeneralState } from '#protocol';
import type { LaneLink } from '../LaneLink';
import { RankedAdviserPanelBase } from './RankedAdviserPanelBase';

/** The adviser list of a war. */
export abstract class WarAdviserPanelBase extends RankedAdviserPanelBase {
  protected abstract get link(): LaneLink;

  /** The free, the fallen, those who fight here, those in other cities. */
  protected rankOf({ masterVo }: ChoseAdviserVo): number {
    const { war } = this.link;
    const record = war.generalStateList.find((general) => general.generalId === masterVo.id);
    if (!record) return 0;
    if (record.cityId !== war.fightVo?.cityId) return 3;
    if (record.state === WarGeneralState.WITHOUT_ARMY) return 0;
    return record.state === WarGeneralState.DEAD ? 1 : 2;
  }
}
