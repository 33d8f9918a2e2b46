import { singleton } from '#core/lib/singleton';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';
import { FormationsManager } from './FormationsManager';

/** The formations with which the server fights the auto war for the player. */
export class PrepFightAutoWarManager extends FormationsManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_COUNTRY_WAR_AUTO);
  }

  static getInstance(): PrepFightAutoWarManager {
    return singleton(PrepFightAutoWarManager);
  }

  /** Those behind an empty formation move up, each with its adviser. */
  dropEmptyFormations(): void {
    const kept = this.formationData.flatMap((members, index) => (members?.length ? [index] : []));
    this.formationData = kept.map((index) => this.formationData[index]);
    this.adviserData = kept.map((index) => this.adviserData[index] ?? 0);
  }
}
