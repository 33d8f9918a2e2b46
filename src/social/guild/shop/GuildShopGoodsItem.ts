/*
 * Draws a shop cell whose stepper sets how many pieces to buy. setData brings in the goods,
 * drawGoods bounds the stepper by what may still be bought, and a change of the count redraws the
 * total price. A purchase goes out as a request on the shop manager; the cell itself changes no
 * counts of the goods.
 */
import { GoodsCellBase, type GoodsCellLayout } from '#economy/GoodsCellBase';
import { drawPrice } from '#economy/shared/drawPrice';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { GuildShopManager } from './GuildShopManager';
import type { GuildShopVo } from './GuildShopVo';
import { shopWord } from './guildShopTexts';

const SMALL: GoodsCellLayout = {
  width: 228,
  height: 206,
  ground: 'guildSkin_json.goods_png',
  name: { horizontalCenter: 0, y: 10 },
  item: { x: 8, y: 48, scale: 0.8 },
  pieces: { x: 108, y: 48 },
  price: { x: 106, y: 42 },
  limit: { x: 110, y: 74 },
  button: { x: 104, y: 98, width: 116, height: 50 },
  lock: { x: 14, y: 152 },
};
/** With goods that have no limit of their own. */
const MOST_AT_ONCE = 99;
/** The stepper keeps room for a heading, which lies outside the cell. */
const STEPPER = { x: -70, y: 156, width: 288 };

/** One goods of the guild shop, with the count to buy and what that costs. */
export class GuildShopGoodsItem extends GoodsCellBase<GuildShopVo> {
  private stepper: NumberStepper;

  /** Without goods the place is empty. */
  setData(goods: GuildShopVo | undefined): void {
    this.visible = goods !== undefined;
    if (!goods) return;
    // Compared before `data` is overwritten: an update of the same goods keeps the chosen count,
    // other goods start again at 1.
    if (goods.id !== this.data?.id) this.stepper.onlySetText = 1;
    this.data = goods;
  }

  protected override get layout(): GoodsCellLayout {
    return SMALL;
  }

  protected override get lockText(): string {
    return this.data.isOpen() ? '' : shopWord('needsLevel', this.data.towerLvLimit);
  }

  protected buy(): void {
    const { id } = this.data;
    GuildShopManager.getInstance().emit(GuildShopManager.REQ_BUY, { id, count: this.stepper.value });
  }

  protected override configUI(): void {
    super.configUI();
    this.stepper = this.gContent.add(new NumberStepper(STEPPER.width), { x: STEPPER.x, y: STEPPER.y });
    this.stepper.addEventListener(NumberStepper.CHANGE, this.drawAmounts, this);
  }

  protected override drawGoods(): void {
    const { canBuyCount } = this.data;
    // A negative count means no limit and gives 99. Otherwise 0 gives 1, 5 gives 5 and 250 gives
    // 99, so the maximum never falls below 1.
    this.stepper.maximum = canBuyCount < 0 ? MOST_AT_ONCE : Math.min(Math.max(canBuyCount, 1), MOST_AT_ONCE);
    super.drawGoods();
    // The stepper follows the buy button as it stands once the base has drawn.
    this.stepper.visible = this.buyButton.visible;
  }

  protected override drawAmounts(): void {
    super.drawAmounts();
    // A price of 30 and a count of 4 show 120. Before the first goods arrive there is no price to
    // multiply.
    if (this.data) drawPrice(this.price, this.data.payType, this.data.price * this.stepper.value);
  }
}
