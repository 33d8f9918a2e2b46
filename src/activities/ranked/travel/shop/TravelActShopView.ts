/*
 * Shows the score shop of one copy as a list of goods above a bar with the score and a note. The
 * goods and the score are both read from the copy's Shop manager, and the score is written again
 * after each refill and redraw of the list. shopPageOf turns the view into a page class with the
 * copy already fixed.
 */
import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import { GoodsListBase } from '#economy/GoodsListBase';
import type { StoreVo } from '#economy/store/StoreVo';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { word } from '../../rankedTexts';
import type { TravelShopCopy } from './ShopRow';
import { TravelActShopItem } from './TravelActShopItem';

const AREA = { x: 284, y: 4, width: 853, height: 533 };
const BAR = { x: 267, y: 540, width: 888, height: 60 };
const TEXT_Y = BAR.y + 18;

/** The shop that takes the score of an activity of the journeys. */
export class TravelActShopView extends GoodsListBase<StoreVo> {
  private readonly score: Label;

  constructor(private readonly copy: TravelShopCopy) {
    super(copy.Shop.getInstance(), forCopy(TravelActShopItem, copy), {
      area: AREA,
      gap: 20,
      shade: { source: 'bgSkin_json.bg_shade_png', height: 34 },
    });
    this.gList.setLayout({ gapV: 0 });
    this.add(new Image('storeSkin_json.refreshBg_png'), BAR);
    this.score = this.add(new Label(), { x: BAR.x + 24, y: TEXT_Y, size: 24 });
    this.add(new Label(word('shopNote')), { x: BAR.x + 264, y: TEXT_Y, width: 600, size: 22, textAlign: 'right' });
  }

  /**
   * Asked for anew each time, because parseStoreData puts a new array in shopList.
   */
  protected listGoods(): readonly StoreVo[] {
    return this.copy.Shop.getInstance().shopList;
  }

  protected override refill(): void {
    super.refill();
    this.drawScore();
  }

  protected override redraw(): void {
    super.redraw();
    this.drawScore();
  }

  private drawScore(): void {
    const score = HtmlUtil.white(this.copy.Shop.getInstance().myScore);
    this.score.htmlText = word(this.copy.shop.score) + score;
  }
}

/** The shop's page in the window of one copy. */
export const shopPageOf = (copy: TravelShopCopy) =>
  class extends TravelActShopView {
    /**
     * Takes no argument, as the copy is held by the closure.
     */
    constructor() {
      super(copy);
    }
  };
