/*
 * Links the fund's manager with the server, the activity icon and the window. Views do not send
 * anything themselves: they emit requests on the manager, which are turned into a purchase or a
 * claim here. Answers go the other way, first into the manager and then on to the icon, whose
 * openness and countdown are read from the manager.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_INVEST_AWARD, FundSubType, M_INVEST_AWARD, M_INVEST_PANEL, RechargeType } from '#protocol';
import { RechargeUtil } from '#welfare/recharge/RechargeUtil';
import { ActivityBaseController } from '../ActivityBaseController';
import { FundInvestConst } from './FundInvestConst';
import { FundInvestManager } from './FundInvestManager';
import { FundInvestPanel } from './FundInvestPanel';

/** Keeps the icon of the investment fund, sells it and claims its entries. */
export class FundInvestController extends ActivityBaseController {
  private readonly manager = FundInvestManager.getInstance();
  private panel: FundInvestPanel | undefined;

  static getInstance(): FundInvestController {
    return singleton(FundInvestController);
  }

  override get isOpen(): boolean {
    return this.manager.isOpen;
  }

  override get lastSeconds(): number {
    return this.manager.remainTimes;
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_FUND_INVEST;
  }

  override get funcOpenId(): number {
    return FunctionOpenConst.FUNOPEN_FUND_INVEST;
  }

  protected override listNotification(): void {
    super.listNotification();
    const { manager } = this;
    const { BUY_REQ, AWARD_REQ, FLAG_VALUE_CHANGE } = FundInvestManager;
    const { roleInfo } = RoleManager.getInstance();
    // Without an index the page stays undefined, and `openPanel` falls back to its default page.
    this.on(EventName.OPEN_FUND_INVEST_PANEL, ({ data }) => this.openPanel(data?.index));
    // The server's next state tells that it was bought.
    manager.addEventListener(BUY_REQ, () => RechargeUtil.buyFirst(RechargeType.FUND, FundSubType.INVEST), this);
    // `data` is the id of the entry whose button was tapped.
    manager.addEventListener(AWARD_REQ, ({ data }) => this.socket.send(C_INVEST_AWARD.of({ id: data })), this);
    manager.addEventListener(FLAG_VALUE_CHANGE, () => this.checkFlag(), this);
    // A new level renews the flags at once, without waiting for a message from the server.
    roleInfo.addEventListener(RoleVo.CHANGE_PLAYER_LVL, () => manager.updateFlag(), this);
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_INVEST_PANEL, (message) => {
      // The manager must take in the message first, because `isOpen` and `lastSeconds` read from
      // it when the icon is checked.
      manager.parsePanelInfoMsg(message);
      this.gHasData = true;
      this.checkIconShow();
      // An end time of 0 would leave the countdown running.
      if (manager.isBuy) this.icon?.hideOddTime();
    });
    this.onMsgAfterConfig(M_INVEST_AWARD, (message) => {
      // Parsing may yield no entry; an empty list is passed on then.
      ShowRewardPropPanel.showByPropsList(manager.parseGetAwardMsg(message)?.awardList ?? []);
      this.checkIconShow();
    });
  }

  protected override checkFlag(): void {
    if (this.manager.isFlag) this.icon?.showTipIcon();
    else this.icon?.hidTipIcon();
  }

  protected override openPanel(page: number = FundInvestConst.PAGE_LOGIN): void {
    // Built at the first opening and kept; later openings only choose the page.
    this.panel ??= new FundInvestPanel();
    this.panel.showPanel(page);
  }
}
