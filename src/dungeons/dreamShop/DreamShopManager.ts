import { singleton } from '#core/lib/singleton';
import { type ScoreShopData, ScoreShopManagerBase } from '#economy/score/ScoreShopManagerBase';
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

  /** In the order of the page. */
  get dreamShopList(): DreamShopVo[] {
    return this.goodsList.sort(DreamShopConst.sortGood);
  }

  getDreamShopVo(id: number): DreamShopVo | undefined {
    return this.getGoods(id);
  }

  parseDreamShopData(message: ScoreShopData): void {
    this.parseShopData(message);
  }

  protected override flagChanged(): void {
    DupMilitaryManager.getInstance().setFlag();
  }
}
