import { PrepFightAutoWarManager } from '#battle/prebattle/kinds/formations/PrepFightAutoWarManager';
import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import type { M_COUNTRY_WAR_AUTO_INFO, WarAutoArmySocketVo } from '#protocol';
import type { WarGeneralStateVo } from '../common/WarGeneralStateVo';

/** The state of the auto war. */
export class AutoWarManager extends Emitter {
  private armyList: readonly WarAutoArmySocketVo[] = [];
  private readonly generalStates = new Map<number, WarGeneralStateVo>();

  static getInstance(): AutoWarManager {
    return singleton(AutoWarManager);
  }

  getGeneralStateById(generalId: number): WarGeneralStateVo | undefined {
    return this.generalStates.get(generalId);
  }

  parseAutoWarInfoMsg(message: M_COUNTRY_WAR_AUTO_INFO): void {
    this.armyList = message.armyList;
    this.updateFormationData();
  }

  /** Puts the server's formations into the army selection. */
  updateFormationData(): void {
    PrepFightAutoWarManager.getInstance().setFormations(
      this.armyList.map(({ armyId, generalList, counsellor }) => ({ id: armyId.value, generalList, counsellor })),
    );
  }
}
