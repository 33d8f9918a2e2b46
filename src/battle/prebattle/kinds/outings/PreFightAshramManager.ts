import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { AshramManager } from '#modes/gocity/AshramManager';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The generals for a retreat; two forms of one general may go together. */
export class PreFightAshramManager extends PrepFightBaseManager {
  /** The choice is confirmed. */
  static readonly SELECT_MASTER_FINISH = eventType('SELECT_MASTER_FINISH');

  protected override readonly refusals = { full: 'slotsTaken' } as const;

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_ASHRAM);
  }

  static getInstance(): PreFightAshramManager {
    return singleton(PreFightAshramManager);
  }

  /** Takes the generals of the present retreat. */
  updateDefualMaster(): void {
    this.setDefaultTeam(AshramManager.getInstance().partyIds);
  }
}
