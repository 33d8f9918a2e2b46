/*
 * Draws a badge with an amount and a coin, and moves the coin whenever the amount changes.
 */
import { Image } from '#core/lib/Image';
import { MoneyType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';

/** The badge of one target, in gold. */
export class TargetMoneyItem extends BaseContainer {
  static readonly WIDTH = 108;
  private amount: Label;
  private icon: Image;

  setMoney(gold: number): void {
    this.amount.text = String(gold);
    // The label's centre is at 108 / 2 - 14 = 40, so this is its right edge: 70 for a text 60
    // wide. The text must be set first, as the width follows from it.
    this.icon.x = this.amount.width / 2 + 40;
  }

  protected override configUI(): void {
    this.set({ width: TargetMoneyItem.WIDTH, height: 78 });
    this.add(new Image('activitySkin_json.bg_3_png'));
    this.amount = this.add(new Label(), { horizontalCenter: -14, y: 9, size: 24, textColor: ColorUtil.ORANGE_NUM });
    const source = MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN);
    this.icon = this.add(new Image(source), { y: 2, scaleX: 0.7, scaleY: 0.7, touchable: false });
  }
}
