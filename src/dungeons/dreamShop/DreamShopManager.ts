import { singleton } from '#core/lib/singleton';
import { ScoreShopManagerBase } from '#economy/score/ScoreShopManagerBase';
import { DupMilitaryManager } from '../military/DupMilitaryManager';
import { DreamShopConst } from './DreamShopConst';
import { DreamShopVo } from './DreamShopVo';

/** The score goods of the military dungeon's shop, whose red dot lights that dungeon's. */
export class DreamShopManager extends ScoreShopManagerBase<DreamShopVo> {
  constructor() {
    super(DreamShopVo, DreamShopConst.VIEW_INDEX_SCORE);
  }

  static getInstance(): DreamShopManager {
    return singleton(DreamShopManager);
  }

  protected override flagChanged(): void {
    DupMilitaryManager.getInstance().setFlag();
  }
}
