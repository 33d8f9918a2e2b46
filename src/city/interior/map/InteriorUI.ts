/*
 * Puts the list of build queues and a strip of income figures over the map. Each UPDATE or
 * INC_CHANGE from InteriorManager recalculates the whole strip while the view is active. The same
 * pass composes the help text from the same figures, so the tip behind the button agrees with the
 * labels.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BuildingType } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import { word } from '../interiorTexts';
import { BuildingList } from './BuildingList';

/** Beside the chat's button and over its newest line, which may take three rows. */
const STRIP_PLACE = { x: 76, bottom: 112 };

/** The interior's own part of the HUD: the build queues, and the income of all buildings at the lower left. */
export class InteriorUI extends BaseContainer {
  private bonusLabel: Label;
  private foodLabel: Label;
  private silverLabel: Label;
  /**
   * Written by update and read only when the help button is tapped.
   */
  private helpText: string;

  protected override configUI(): void {
    // This container spans the whole stage above the map, so it must not catch touches itself, or
    // the map would get none.
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    this.add(new BuildingList(), { x: 6, y: 120 });
    const strip = this.add(new Box(), { ...STRIP_PLACE, height: 141 });
    const addLabel = (x: number, y: number) =>
      strip.add(new Label(), { x, y, size: 24, textColor: ColorUtil.ORANGE_NUM });
    // Added before the first call of addLabel, so the labels lie over it.
    strip.add(new Image('interior_json.ui_bg_2_png'));
    this.bonusLabel = addLabel(100, 15);
    this.foodLabel = addLabel(146, 63);
    this.silverLabel = addLabel(146, 104);
    const help = strip.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 232, y: 2 });
    // The text and the strip's y are both read at the tap: the first changes with the income, the
    // second with the stage height, as the strip hangs from the bottom.
    this.onTap(help, () => RequestTipBaseView.setContent(this.helpText, 300, strip.y + 1, 420));
  }

  protected override active(): void {
    const manager = InteriorManager.getInstance();
    this.listen(manager, InteriorManager.UPDATE, this.update);
    this.listen(manager, InteriorManager.INC_CHANGE, this.update);
    this.update();
  }

  private update(): void {
    const manager = InteriorManager.getInstance();
    const { lcInc, tqInc, frd } = manager;
    const food = manager.getIncome(BuildingType.FARMLAND, lcInc);
    const silver = manager.getIncome(BuildingType.HOUSE, tqInc);
    // frd counts hundredths of a percent, and the rest is cut off: 1250 shows as 12%.
    const percent = Math.floor(frd / 100);
    const perHour = word('perHourShort');
    this.bonusLabel.text = `${percent}%`;
    this.foodLabel.text = MoneyUtil.formatMoney(food.total) + perHour;
    this.silverLabel.text = MoneyUtil.formatMoney(silver.total) + perHour;
    // The order must match the places in the yieldHelp text: food base and increase, silver base
    // and increase, then the percentage.
    const amounts = [food.base, lcInc, silver.base, tqInc].map((amount) => MoneyUtil.formatMoney(amount));
    this.helpText = word('yieldHelp', ...amounts, percent);
  }
}
