import { singleton } from '#core/lib/singleton';
import type { MasterVo } from '#generals/data/MasterVo';
import { TravelManager } from '#modes/gocity/TravelManager';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The generals for a journey; two forms of one general may go together. */
export class PreFightTravelManager extends PrepFightBaseManager {
  protected override readonly refusals = { full: 'slotsTaken' } as const;

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_TRAVEL);
  }

  static getInstance(): PreFightTravelManager {
    return singleton(PreFightTravelManager);
  }

  /** Takes the generals of the present journey. */
  updateDefualMaster(): void {
    this.setDefaultTeam(TravelManager.getInstance().partyIds);
  }

  /** Those who get the day's bonus come first. */
  protected override rankOf({ camp }: MasterVo): number {
    return Number(camp !== TravelManager.getInstance().todayOpenCountry);
  }
}
