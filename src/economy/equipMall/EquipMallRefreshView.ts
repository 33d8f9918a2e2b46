/*
 * Shows the time left and offers either a refresh or, from the manager's limit of 36,000 seconds
 * upwards, a paid clearing. Data, money and a timer all lead to the same draw, which picks the
 * button from isFlag. Taps go through an optional question and end in a global event, so this view
 * changes no cool-down itself; the display follows once the server has sent new data.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Timer } from '#core/lib/Timer';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Box } from '#engine';
import { MoneyType } from '#protocol';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { drawPrice } from '../shared/drawPrice';
import { EquipMallManager } from './EquipMallManager';
import { word } from './equipMallTexts';

/** Of both buttons, which take turns: a double tap must not also pay for the clearing. */
const BUTTON_PLACE = { x: 494, y: 0, width: 167, height: 61 };

/** The cool-down of the equipment mall, with the refresh button or, while that is locked, the way to clear it. */
export class EquipMallRefreshView extends BaseContainer {
  private timeLabel: Label;
  private refreshButton: SimpleButton;
  private clearGroup: Box;
  private clearButton: SimpleButton;
  private clearingsLabel: Label;
  private clearPrice: MoneyLine;

  protected override configUI(): void {
    this.timeLabel = this.add(new Label(), { y: 19, size: 22 });
    // The button ends at 494 + 167 = 661, level with the right edge of the goods above it.
    this.refreshButton = this.add(new SimpleButton('storeSkin_json.restockBtn_png'), BUTTON_PLACE);
    this.onSpendingTap(this.refreshButton, this.refresh);
    // One box for all that belongs to clearing, so that draw can show or hide it in a single step.
    this.clearGroup = this.add(new Box());
    this.clearingsLabel = this.clearGroup.add(new Label(), { x: 270, y: 19, size: 22 });
    this.clearPrice = this.clearGroup.add(new MoneyLine(), { x: 410, y: 14 });
    this.clearButton = this.clearGroup.add(new SimpleButton('storeSkin_json.clearBtn_png'), BUTTON_PLACE);
    this.onSpendingTap(this.clearButton, this.clear);
  }

  protected override active(): void {
    this.listen(EquipMallManager.getInstance(), EquipMallManager.UPDATE_DATA, this.draw);
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_MONEY, this.draw);
    // Time alone can unlock the refresh, and no event tells of it. At 36,000 seconds left the time
    // is red and clearing is offered; one second later draw finds 35,999 and brings back the
    // refresh button.
    this.startTimer(Timer.SECOND, this.draw);
    this.draw();
  }

  private draw(): void {
    const { isFlag, cdLeft, cdTimes, costGold } = EquipMallManager.getInstance();
    this.timeLabel.htmlText = word('coolDown') + TimeUtil.seconds2Common(cdLeft);
    this.timeLabel.textColor = isFlag ? ColorUtil.WHITE_NUM : ColorUtil.RED_NUM;
    this.refreshButton.visible = isFlag;
    // Since draw runs every second, the bubble is touched only when its state really changes.
    if (isFlag !== this.refreshButton.hasBubble) this.refreshButton.setBubble(isFlag);
    this.clearGroup.visible = !isFlag;
    this.clearingsLabel.htmlText = HtmlUtil.condition(word('clearingsLeft', cdTimes), cdTimes > 0);
    // With no clearings left the button turns gray and loses its price but stays visible; clear
    // answers that case with a message.
    this.clearButton.gray = cdTimes <= 0;
    this.clearPrice.visible = cdTimes > 0;
    drawPrice(this.clearPrice, MoneyType.GOLD_COIN, costGold);
  }

  /**
   * Asks first only if buyable goods of at least goodColor would be lost. With a limit of 4, goods
   * of colour 4 still on sale lead to the question, while the same goods bought out do not. The
   * field named in the call mutes this question separately from the one about clearing.
   */
  private refresh(): void {
    const manager = EquipMallManager.getInstance();
    const request = () => GameDispatcher.getInstance().emit(EventName.EQUIP_MALL_REFRESH_REQ);
    if (manager.isTips) askUnlessMuted(word('askRefresh'), manager, 'refreshTodayNoTips', request);
    else request();
  }

  private clear(): void {
    const manager = EquipMallManager.getInstance();
    const request = () => {
      // Checked when the request is made and not before the question, so it uses the gold and the
      // price of that moment. If the check fails, no event goes out.
      if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, manager.costGold))
        GameDispatcher.getInstance().emit(EventName.EQUIP_MALL_CD_REQ);
    };
    // The count is tested first, so the player is not asked to pay for a clearing that is not
    // available.
    if (manager.cdTimes > 0) askUnlessMuted(word('askClear', manager.costGold), manager, 'todayNoTips', request);
    else Message.show(word('noClearingLeft'));
  }
}
