import { singleton } from '#core/lib/singleton';
import { DnfManager } from '#modes/dnf/DnfManager';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The general and the adviser who go into the underground dungeon. */
export class PreFightDnfManager extends PrepFightBaseManager {
  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_CLIENT_DNF);
  }

  static getInstance(): PreFightDnfManager {
    return singleton(PreFightDnfManager);
  }

  override get maxExpeCount(): number {
    return 1;
  }

  /** Takes the dungeon's present team. */
  updateDefualMaster(): void {
    const { generalList, adviserId } = DnfManager.getInstance();
    this.setDefaultTeam(
      generalList.map(({ id }) => id),
      adviserId,
    );
  }
}
