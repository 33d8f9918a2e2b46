import { languageTexts } from '#ui/util/languageTexts';
import { GoodsCellBase } from '../GoodsCellBase';
import type { ScoreShopBaseVo } from './ScoreShopBaseVo';
import type { ScoreShopManagerBase } from './ScoreShopManagerBase';

const word = languageTexts({ buysLeft: 556 });

/** One goods of a score page; its button has a red dot while it can be paid. A subclass gives the purchase. */
export abstract class ScoreCellBase extends GoodsCellBase<ScoreShopBaseVo> {
  protected abstract get manager(): ScoreShopManagerBase;

  /** What a locked goods says of its `rankLimit`. */
  protected abstract get requirement(): string;

  protected override get limitText(): string {
    return this.data.maxBuy > 0 ? word('buysLeft', this.data.canBuyCount) : '';
  }

  protected override get lockText(): string {
    return this.manager.isLocked(this.data) ? this.requirement : '';
  }

  protected override drawAmounts(): void {
    super.drawAmounts();
    if (this.data) this.buyButton.setBubble(this.manager.canBuyNow(this.data));
  }
}
