import { singleton } from '#core/lib/singleton';
import { MeleeGeneralState } from '#protocol';
import { MeleeManager } from '#war/melee/MeleeManager';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';
import { kindWord } from '../kindTexts';

/** The generals whom the player keeps in the melee. */
export class PrepFightMeleeManager extends PrepFightBaseManager {
  static readonly TEAM_SIZE = 8;

  protected override readonly refusals = { full: 'slotsTaken', twin: 'twinInArmy' } as const;

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_MELEE_DISPOSE);
  }

  static getInstance(): PrepFightMeleeManager {
    return singleton(PrepFightMeleeManager);
  }

  override get maxExpeCount(): number {
    return PrepFightMeleeManager.TEAM_SIZE;
  }

  /** Takes the generals who are in the melee now. */
  parseBattleDefualMaster(): void {
    this.setDefaultTeam(MeleeManager.getInstance().generalList.map(({ generalId }) => generalId));
  }

  /** Only an idle general at full hit points may leave. */
  protected override removeGeneral(generalId: number): string | undefined {
    const record = MeleeManager.getInstance().getGeneralVoById(generalId);
    if (record && record.state !== MeleeGeneralState.IDLE) return kindWord('meleeGeneralBusy');
    if (record && record.nowHp < record.maxHp) return kindWord('meleeGeneralWounded');
    return super.removeGeneral(generalId);
  }
}
