import { singleton } from '#core/lib/singleton';
import type { TilePath } from '#modes/sandtable/model/FindPathUtils';
import { SandFightManager } from '#modes/sandtable/SandFightManager';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army that marches against a building of the sand table. */
export class PrepFightSandTableManager extends PrepFightBaseManager {
  /** From the start to the building. */
  currPath: TilePath = [];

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
