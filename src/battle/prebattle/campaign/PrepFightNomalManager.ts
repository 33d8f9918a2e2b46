import { CityMapManager } from '#city/cityMap/CityMapManager';
import { singleton } from '#core/lib/singleton';
import type { M_BATTLE_DEFUAL_GENERAL } from '#protocol';
import { PrepFightBaseManager } from '../PrepFightBaseManager';
import { PrepFightBattleConst } from '../PrepFightBattleConst';
import { dueAttack } from './attackGuide';

/** The army for the next city of the campaign. */
export class PrepFightNomalManager extends PrepFightBaseManager {
  protected override readonly refusals = { full: 'slotsTaken', twin: 'twinInArmy' } as const;

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_NOMAL);
  }

  static getInstance(): PrepFightNomalManager {
    return singleton(PrepFightNomalManager);
  }

  override get costFood(): number {
    return CityMapManager.getInstance().currCity?.grassCost ?? 0;
  }

  override parseBattleDefualMasterMsg({ masterId, generalId }: M_BATTLE_DEFUAL_GENERAL): void {
    // The selection was emptied at the opening; a quick player has picked since, and is being led on.
    this.setDefaultTeam(dueAttack()?.startsEmpty ? this.gSelectedList : masterId, generalId);
  }

  protected override get joinsInFront(): boolean {
    return dueAttack()?.joinsInFront ?? false;
  }
}
