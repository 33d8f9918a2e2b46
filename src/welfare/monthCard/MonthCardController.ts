import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_MONTH_CARD_AWARD, M_MONTH_CARD_AWARD, M_MONTH_CARD_PANEL } from '#protocol';
import { GRANTED } from '../offers/OfferConst';
import { AwardUtil } from '../shared/AwardUtil';
import { MonthCardManager } from './MonthCardManager';
import { MonthCardPanel } from './MonthCardPanel';

/** Keeps the dot and the countdown of the month card's icon, which the main screen puts up, and claims each day. */
export class MonthCardController extends Controller {
  private readonly manager = MonthCardManager.getInstance();
  /** A card that the first message tells of was bought in an earlier run. */
  private isFirstMessage = true;

  static getInstance(): MonthCardController {
    return singleton(MonthCardController);
  }

  protected override listNotification(): void {
    const icons = ActivityIconManager.getInstance();
    icons.onTap(ActivityIconConst.SORT_ID_MONTH_CARD, () => singleton(MonthCardPanel).open(), this);
    this.on(EventName.GET_MONTH_CARD_AWARD, () => this.socket.send(C_MONTH_CARD_AWARD.of({})));
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.refreshIcon);
    this.on(EventName.FUNCTION_ADD, this.refreshIcon);
    // The icon comes only after its function's presentation, and the clock may be set after the card's message.
    icons.addEventListener(ActivityIconManager.ADD_ICON, this.refreshIcon, this);
    this.on(GameManager.GET_PING_SUCCESS, this.refreshIcon);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_MONTH_CARD_PANEL, this.onPanel);
    this.onMsgAfterConfig(M_MONTH_CARD_AWARD, ({ result, awardList }) => {
      if (result.value === GRANTED) ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList));
    });
  }

  private onPanel(message: M_MONTH_CARD_PANEL): void {
    const isJustBought = !this.isFirstMessage && this.manager.buyTime === 0 && message.buyTime !== 0;
    this.isFirstMessage = false;
    this.manager.update(message);
    this.refreshIcon();
    if (isJustBought) ShowRewardPropPanel.showByPropsList(this.manager.firstAward);
  }

  private refreshIcon(): void {
    const upId = ActivityIconConst.SORT_ID_MONTH_CARD;
    setIconDot({ upId }, this.manager.canClaim);
    const icon = ActivityIconManager.getInstance().getRightUpIconByIndex(upId);
    if (icon && this.manager.oddTime > 0) icon.lastSeconds = this.manager.endTime;
  }
}
