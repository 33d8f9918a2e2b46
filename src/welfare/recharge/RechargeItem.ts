/*
 * Shows one gold pack as a button with its picture, amount, price and either a double badge or a
 * bonus line. Tiles come from a pool through `getRechargeItem` and go back through `dispose`, so
 * the same tile serves different packs in turn. `setData` must therefore set everything that
 * depends on the pack, or the previous one would show through.
 */
import { Image } from '#core/lib/Image';
import { languageTexts } from '#ui/util/languageTexts';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { ImageFront, ImageFrontHorizontalAlign } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RechargeManager } from './RechargeManager';
import type { RechargeVo } from './RechargeVo';

const word = languageTexts({ price: 587, bonus: 588 });

const GOLD_SCALE = 1.4;
/** The empty room on either side of a digit's picture. */
const DIGIT_MARGIN = 20;

/** The tile of one gold pack. */
export class RechargeItem extends SimpleButton {
  private item: RechargeVo | undefined;
  private readonly picture = this.addChildInBtn(new Image(), { horizontalCenter: 0, verticalCenter: 0 });
  /**
   * The number is aligned to its right end, and the last digit's empty margin grows with the
   * scale. Adding 20 * 1.4 = 28 gives x = 153, so the visible digit ends at 125.
   */
  private readonly gold = this.addChildInBtn(new ImageFront(), {
    x: 125 + DIGIT_MARGIN * GOLD_SCALE,
    y: 8,
    scale: GOLD_SCALE,
    horizontalAlign: ImageFrontHorizontalAlign.RIGHT,
  });
  private readonly bonus = this.addChildInBtn(new Label(), { horizontalCenter: 0, y: 60, size: 22 });
  private readonly price = this.addChildInBtn(new Label(), { horizontalCenter: 0, y: 340, size: 26 });
  private readonly doubleBadge = this.addChildInBtn(new Image('rechargeSkin_json.iconDouble_png'), {
    right: 10,
    y: 235,
    width: 75,
    height: 75,
  });

  constructor() {
    super('rechargeSkin_json.itemBg_png');
    this.width = 242;
    this.height = 387;
  }

  static getRechargeItem(): RechargeItem {
    return CellPools.of(RechargeItem).take();
  }

  /** `position` counts from 1, the cheapest, and picks the picture. */
  setData(position: number, item: RechargeVo): void {
    // A pack not yet bought wears the double badge. Once bought it shows its bonus gold instead,
    // or neither if that is 0.
    const isBought = RechargeManager.getInstance().checkIsRecharge(item.id);
    this.item = item;
    this.doubleBadge.visible = !isBought;
    this.bonus.htmlText = isBought && item.giveGoldNum > 0 ? word('bonus', item.giveGoldNum) : '';
    this.price.htmlText = word('price', item.price);
    this.picture.source = `rechargeSkin_json.icon_${position}_png`;
    // Neighbouring digits have 20 empty on each facing side, so a spacing of -40 closes the gap
    // between them.
    this.gold.setText(item.goldNum, 'front_vip', -2 * DIGIT_MARGIN);
  }

  getData(): RechargeVo | undefined {
    return this.item;
  }

  /**
   * Taken off its parent before it is released, so that a tile waiting in the pool is not still on
   * display. The caller must not use it afterwards.
   */
  dispose(): void {
    this.removeFromParent();
    CellPools.release(this);
  }
}
