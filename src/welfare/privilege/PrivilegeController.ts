/*
 * Connects the privilege cards with the server, the icon and the window. Incoming lists go to
 * `PrivilegeManager`, whose `PANEL_UPDATE` then brings the icon up to date. Replies to a purchase
 * or a claim show the awards if granted and are passed on as manager events, which the open card
 * view redraws on. Requests to open the window or to claim arrive as game events.
 */
import { YunyingActBaseController } from '#activities/YunyingActBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_GET_PRIVILEGE_AWARD, M_PRIVILEGE_AWARD, M_PRIVILEGE_PANEL, M_RETURN_PRIVILEGE_BUY } from '#protocol';
import { GRANTED } from '../offers/OfferConst';
import { AwardUtil } from '../shared/AwardUtil';
import { PrivilegeManager } from './PrivilegeManager';
import { PrivilegePanel } from './PrivilegePanel';

/** Keeps the privilege cards' states and icon, opens their window, and claims their awards. */
export class PrivilegeController extends YunyingActBaseController {
  private readonly manager = PrivilegeManager.getInstance();

  static getInstance(): PrivilegeController {
    return singleton(PrivilegeController);
  }

  override get isOpen(): boolean {
    // Follows the cards on offer, which depend on the player's level and campaign city. That is
    // why `listNotification` checks the icon again on a change of either.
    return this.manager.openConfigs.length > 0;
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_PRIVILEGE;
  }

  override get sortIconRes(): number {
    return ActivityIconConst.RES_ID_PRIVILEGE;
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.OPEN_PRIVILEGE_PANEL, ({ data }) => this.openPanel(data));
    this.on(EventName.REQ_REC_PRIVILEGE, ({ data }) => this.socket.send(C_GET_PRIVILEGE_AWARD.of({ type: data.type })));
    this.on(EventName.UPDATE_CITY_MAP, this.checkIconShow);
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_PLAYER_LVL, this.checkIconShow, this);
    this.manager.addEventListener(PrivilegeManager.PANEL_UPDATE, this.checkIconShow, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_PRIVILEGE_PANEL, ({ privilegeList }) => this.manager.updatePanelData(privilegeList));
    this.onMsgAfterConfig(M_RETURN_PRIVILEGE_BUY, ({ result, type }) => {
      // A card that needs a claim shows its awards on the claim reply instead; showing them here
      // too would announce them twice.
      if (result.value === GRANTED && !this.manager.isActiveByRec(type)) this.showAwards(type);
      // Sent for a refusal as well, so listeners redraw whatever the result.
      this.manager.emit(PrivilegeManager.BUY_PRIVILEGE_UPDATE);
    });
    this.onMsgAfterConfig(M_PRIVILEGE_AWARD, ({ result, type }) => {
      if (result.value === GRANTED) this.showAwards(type);
      this.manager.emit(PrivilegeManager.REC_PRIVILEGE_UPDATE);
    });
  }

  protected override checkFlag(): void {
    this.setDot(this.manager.hasFlag());
  }

  protected override openPanel(type?: number): void {
    // With no card on offer the window would have no tabs. `type` may be left out, and is then
    // passed on as undefined.
    if (this.isOpen) singleton(PrivilegePanel).showPanel(type);
  }

  /**
   * Joins both packages in one display, since the claim of a card gives its bonus along with its
   * awards.
   */
  private showAwards(type: number): void {
    const awards = [...this.manager.getAwardListByType(type), ...this.manager.getBonusListByType(type)];
    ShowRewardPropPanel.showByPropsList(AwardUtil.toItems(awards));
  }
}
