/*
 * A popup with a stepper for the amount of food to give. Each time it becomes active it reads the
 * player's stock, limits the stepper to it and starts again from 1. Confirming checks the stock
 * once more, sends the amount as an event and closes the popup.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MoneyType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ownWord, word } from './activityTexts';

/** Asks how much food the player gives. */
export class MeleeDonateOperate extends PopPanel {
  stepper: NumberStepper;
  confirmButton: SimpleButton;
  private ownFood: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(560, 320);
    this.setTitle(ownWord('donate'), true);
    this.setInnerBg(514, 140);
  }

  protected override configUI(): void {
    this.ownFood = this.add(new Label(), { y: 98, width: 560, size: 22, textAlign: 'center' });
    this.stepper = this.add(new NumberStepper(340), { x: 69, y: 148 });
    this.stepper.showTenBtn();
    const button = new SimpleButton('btnSkin_json.btn_3_png', word('confirm'));
    this.confirmButton = this.add(button, { y: 232, horizontalCenter: 0 });
    this.onTap(button, this.donate);
  }

  protected override active(): void {
    const food = MoneyUtil.getMoneyCountByType(MoneyType.FOOD_GRASS);
    this.ownFood.text = ownWord('ownFood', food);
    this.stepper.maximum = food;
    this.stepper.text = 1;
  }

  private donate(): void {
    // The check asks for at least 1: a value of 500 is tested as 500, but 0 as 1, which a player
    // without food fails. A failed check sends nothing and leaves the popup open.
    const { value } = this.stepper;
    // Who has none is shown 0, and told where to get some.
    if (!MoneyUtil.judgeNeedMoneyCountByType(MoneyType.FOOD_GRASS, Math.max(value, 1))) return;
    GameDispatcher.getInstance().emit(EventName.SEND_MELEE_DONATE, value);
    this.close();
  }
}
