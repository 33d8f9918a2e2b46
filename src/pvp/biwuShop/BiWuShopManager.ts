import { singleton } from '#core/lib/singleton';
import { type ScoreShopData, ScoreShopManagerBase } from '#economy/score/ScoreShopManagerBase';
import { BiWuConst } from '../biwu/BiWuConst';
import { BiWuManager } from '../biwu/BiWuManager';
import { BiWuShopConst } from './BiWuShopConst';
import { BiWuShopVo } from './BiWuShopVo';

/** The score goods of the martial contest's shop, whose red dot lights the contest's. */
export class BiWuShopManager extends ScoreShopManagerBase<BiWuShopVo> {
  constructor() {
    super(BiWuShopVo, BiWuShopConst.VIEW_INDEX_SCORE);
  }

  static getInstance(): BiWuShopManager {
    return singleton(BiWuShopManager);
  }

  /** The contest score that unlocks goods. */
  get myMaxScore(): number {
    return this.score;
  }

  /** In the order of the page. */
  get biWuShopList(): BiWuShopVo[] {
    return this.goodsList.sort(BiWuShopConst.sortGood);
  }

  getBiWuShopVo(id: number): BiWuShopVo | undefined {
    return this.getGoods(id);
  }

  parseBiWuShopData(message: ScoreShopData): void {
    this.parseShopData(message);
  }

  protected override flagChanged(): void {
    BiWuManager.getInstance().setFlagValue(BiWuConst.FLAG_SCORE_SHOP, Number(this.isFlag));
  }
}
