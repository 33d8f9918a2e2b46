/*
 * Draws either the free refreshes or the price with a countdown, and turns a tap on the button
 * into at most one request or question. The manager holds all the state, including whether to ask
 * before paying. Its update event redraws everything, while a one-second timer renews only the
 * countdown. The request itself leaves as a manager event, and the new eggs are not awaited here.
 */
import { MoneyType } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { PropsLabelItem } from '#ui/widgets/PropsLabelItem';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { word } from './eggTexts';
import { GoldEggsBaseManager } from './GoldEggsBaseManager';
import type { EggsCopy } from './GoldEggsRow';

/** Has the eggs dealt anew: the free refreshes left, or the price and the time until the next free one. */
export class GoldEggsRefreshView extends BaseContainer {
  declare readonly copy: EggsCopy;
  private freeLabel: Label;
  private nextFreeLabel: Label;
  private cost: PropsLabelItem;

  private get manager(): GoldEggsBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override configUI(): void {
    this.freeLabel = this.add(new Label(), { size: 20 }).set(Label.OUTLINED);
    this.nextFreeLabel = this.add(new Label(), { size: 20, textColor: ColorUtil.RED_NUM }).set(Label.OUTLINED);
    this.cost = this.add(new PropsLabelItem(), { y: 26, touchable: false });
    const button = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('refresh')), { y: 60 });
    this.onTap(button.set({ width: 118, height: 60 }), this.onClickRefreshHandler);
  }

  protected override active(): void {
    this.listen(this.manager, GoldEggsBaseManager.UPDATE_GOLD_EGGS_PANEL, this.draw);
    this.startTimer(1, this.drawNextFree);
    this.draw();
  }

  private draw(): void {
    const { refreshFreeTimes, refreshCost } = this.manager;
    const isFree = refreshFreeTimes > 0;
    this.freeLabel.text = isFree ? word(this.copy.freeRefreshes) + refreshFreeTimes + word('times') : '';
    // The two displays exclude each other: with 2 free refreshes the price and countdown are
    // hidden, with 0 the free text is empty and both appear.
    this.cost.visible = this.nextFreeLabel.visible = !isFree;
    this.cost.setTid(MoneyUtil.getMoneyTidByType(MoneyType.GOLD_COIN), String(refreshCost));
    this.drawNextFree();
  }

  private drawNextFree(): void {
    const seconds = this.manager.nextFreeRemainTime;
    this.nextFreeLabel.text = seconds > 0 ? TimeUtil.seconds2Common(seconds) : '';
  }

  /**
   * The order matters: the end beats everything, and a free refresh is used before gold is
   * considered. With 0 free, the manager's reminder flag decides between asking and paying at
   * once.
   */
  private onClickRefreshHandler(): void {
    const { manager } = this;
    if (!manager.isOpen) Message.show(word('hasEnded'));
    else if (manager.refreshFreeTimes > 0) manager.emit(GoldEggsBaseManager.REQ_GOLD_EGGS_REFRESH);
    else if (manager.isRemindRefresh) this.askForPaidRefresh();
    else this.payRefresh();
  }

  private askForPaidRefresh(): void {
    Alert.ask({
      text: word('askPaidRefresh', this.manager.refreshCost),
      okLabel: word('confirm'),
      onOk: () => this.payRefresh(),
      noLabel: word('cancel'),
      checkLabel: word('doNotAsk'),
      onCheck: () => {
        // Kept on the manager, not in this view, so the next paid tap goes straight to
        // `payRefresh`.
        this.manager.isRemindRefresh = false;
      },
    });
  }

  private payRefresh(): void {
    const { manager } = this;
    // Checked at the moment of paying, also after the question: with 49 gold and a price of 50 no
    // request goes out.
    if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, manager.refreshCost, true)) {
      manager.emit(GoldEggsBaseManager.REQ_GOLD_EGGS_REFRESH);
    }
  }
}
