import { singleton } from '#core/lib/singleton';
import { WorldBossManager } from '#pvp/worldBoss/WorldBossManager';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army against the world boss. The boss's own manager holds the adviser and the server's copy. */
export class PreFightWorldBossManager extends PrepFightBaseManager {
  /** Whether the selection opens before each challenge. */
  isRemind = true;

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_WORLD_BOSS);
  }

  static getInstance(): PreFightWorldBossManager {
    return singleton(PreFightWorldBossManager);
  }

  getFightMasterList(): readonly number[] {
    return WorldBossManager.getInstance().getFightMasterList();
  }

  protected override get storedAdviser(): number {
    return WorldBossManager.getInstance().adviserId;
  }

  protected override set storedAdviser(id: number) {
    WorldBossManager.getInstance().adviserId = id;
  }
}
