import { singleton } from '#core/lib/singleton';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';
import { FormationsManager } from './FormationsManager';

/** The player's three teams in the city defense; `currCity` is the index of the one to open on. */
export class PrepFightDefenseManager extends FormationsManager {
  static readonly TEAM_COUNT = 3;

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DEFENSE);
  }

  static getInstance(): PrepFightDefenseManager {
    return singleton(PrepFightDefenseManager);
  }

  /** All teams are saved, also one that was never touched. */
  fillMissingTeams(): void {
    for (let index = 0; index < PrepFightDefenseManager.TEAM_COUNT; index++) {
      this.formationData[index] ??= [];
      this.adviserData[index] ??= 0;
    }
  }
}
