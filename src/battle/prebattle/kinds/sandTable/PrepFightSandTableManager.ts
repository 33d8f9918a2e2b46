import { singleton } from '#core/lib/singleton';
import { SandFightManager } from '#modes/sandtable/SandFightManager';
import type { PosSocketVo } from '#protocol';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army that marches against a building of the sand table. */
export class PrepFightSandTableManager extends PrepFightBaseManager {
  /** From the start to the building. */
  currPath: readonly PosSocketVo[] = [];

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_SAND);
  }

  static getInstance(): PrepFightSandTableManager {
    return singleton(PrepFightSandTableManager);
  }

  override get costFood(): number {
    return SandFightManager.getInstance().getFoodGrass(this.currPath);
  }
}
