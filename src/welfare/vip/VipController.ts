/*
 * Stands between the bus, the server and `VipManager`. Requests for gifts go out with the VIP
 * level, and the replies go to the manager, which holds the state. Two bus events open the same
 * window on its VIP or its recharge page, and the player's level decides which of two windows that
 * is.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { PlatformConfigManager } from '#core/app/PlatformConfigManager';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { C_VIP_COST_GIFT, C_VIP_FREE_GIFT, M_VIP_COST_GIFT, M_VIP_FREE_GIFT, M_VIP_INFO } from '#protocol';
import { SvipPage, SvipTabPanel } from '../platform/SvipTabPanel';
import { VipManager } from './VipManager';
import { VipPanel } from './VipPanel';

/** Opens the VIP window on either of its pages, and asks the server for the levels' gifts. */
export class VipController extends Controller {
  private readonly manager = VipManager.getInstance();

  static getInstance(): VipController {
    return singleton(VipController);
  }

  override gameStartCallBack(): void {
    this.manager.checkShowVipBubble();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_VIP_PANEL, () => {
      // The check of the function guards the VIP page alone; the recharge page below opens without
      // it.
      if (FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_VIP, true)) this.openVipPanel(true);
    });
    this.on(EventName.OPEN_RECHARGE_PANEL, () => this.openVipPanel(false));
    // `data` is the VIP level whose gift is wanted. Nothing is marked as received here: that waits
    // for the reply, which `registerMsgHandler` passes to the manager.
    this.on(EventName.REQ_BUY_FREE_GIFT, ({ data }) => this.socket.send(C_VIP_FREE_GIFT.of({ vipLv: data })));
    this.on(EventName.REQ_BUY_COST_GIFT, ({ data }) => this.socket.send(C_VIP_COST_GIFT.of({ vipLv: data })));
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_VIP_INFO, (message) => manager.updateVipInfo(message));
    this.onMsg(M_VIP_FREE_GIFT, (message) => manager.updateHasRecFreeGiftList(message));
    this.onMsg(M_VIP_COST_GIFT, (message) => manager.updateHasBuyCostGiftList(message));
  }

  private openVipPanel(isShowVip: boolean): void {
    const superLevel = SysParamManager.numberOf(SysParamConst.SUPER_VIP_LEVEL);
    // Both conditions must hold, and the level itself counts: with a limit of 9, a player at 9
    // gets the tabbed window and one at 8 the plain one.
    if (PlatformConfigManager.openSvipPrivilege && RoleManager.getInstance().roleInfo.playerVipLvl >= superLevel) {
      const panel = singleton(SvipTabPanel);
      panel.setPage(SvipPage.VIP, isShowVip);
      panel.open();
      return;
    }
    const panel = singleton(VipPanel);
    panel.open();
    // The page is set after `open`, whereas the tabbed window above gets it before. Both windows
    // are singletons, so the page is given at each opening.
    panel.isShowVip = isShowVip;
  }
}
