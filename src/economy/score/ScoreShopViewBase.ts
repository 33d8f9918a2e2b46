import { GoodsListBase } from '../GoodsListBase';
import type { ScoreCellBase } from './ScoreCellBase';
import type { ScoreShopBaseVo } from './ScoreShopBaseVo';
import type { ScoreShopManagerBase } from './ScoreShopManagerBase';

/** The score page of a shop's window. It has its goods asked for each time it is shown. */
export abstract class ScoreShopViewBase extends GoodsListBase<ScoreShopBaseVo, ScoreCellBase> {
  constructor(manager: ScoreShopManagerBase, cellClass: new () => ScoreCellBase) {
    super(manager, cellClass, { opener: manager });
  }

  protected abstract requestGoods(): void;

  protected override active(): void {
    super.active();
    this.requestGoods();
  }
}
