/*
 * Stands between the royal palace's panels and the server. Events from the panels open a further
 * panel or become a message, and the palace's state that comes back goes into RoyalPalaceManager.
 * The icon is worked out from that manager, so the manager has to be brought up to date before
 * updateIcon runs. Messages with awards are only shown and leave the state alone.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_ROYAL_PALACE_DAILY,
  C_ROYAL_PALACE_ENEMY,
  C_ROYAL_PALACE_SACRIFICE,
  C_ROYAL_PALACE_WORSHIP,
  M_ROYAL_PALACE_DAILY,
  M_ROYAL_PALACE_INFO,
  M_ROYAL_PALACE_WORSHIP,
} from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { RoyalBattleManager } from '../RoyalBattleManager';
import { RoyalPalaceManager } from '../RoyalPalaceManager';
import { RoyalPalaceEnemyPanel } from './enemy/RoyalPalaceEnemyPanel';
import { RoyalPalacePanel } from './RoyalPalacePanel';
import { RoyalPalaceShopPanel } from './shop/RoyalPalaceShopPanel';

const ICON = ActivityIconConst.ICON_WAR_ROYAL_PALACE;

/** Sends what is asked for in the royal palace, and keeps its icon among those of the country war. */
export class RoyalPalaceController extends Controller {
  private readonly gMgr = RoyalPalaceManager.getInstance();

  static getInstance(): RoyalPalaceController {
    return singleton(RoyalPalaceController);
  }

  /**
   * Takes the icon away only when both hold: the season is 0 and no battle is open. In season 0
   * with an open battle the icon is there, and from season 1 on it stays between battles as well.
   * The dot follows hasAward.
   */
  updateIcon(): void {
    const { season, hasAward } = this.gMgr;
    if (season === 0 && !RoyalBattleManager.getInstance().isOpen) {
      this.dispatcher.emit(EventName.REMOVE_COUNTRY_WAR_ICON, ICON);
      return;
    }
    this.dispatcher.emit(EventName.ADD_COUNTRY_WAR_ICON, ICON);
    setIconDot({ warId: ICON }, hasAward);
  }

  protected override listNotification(): void {
    const { socket } = this;
    this.on(EventName.OPEN_ROYAL_PALACE_PANEL, () => singleton(RoyalPalacePanel).open());
    this.on(EventName.OPEN_ROYAL_PALACE_SHOP, () => singleton(RoyalPalaceShopPanel).open());
    this.on(EventName.OPEN_ROYAL_PALACE_ENEMY, () => {
      singleton(RoyalPalaceEnemyPanel).open();
      // Opening the panel may change what the dot depends on, so the icon is worked out again
      // afterwards.
      this.updateIcon();
    });
    this.on(EventName.REQ_ROYAL_PALACE_DAILY_AWARD, () => socket.send(C_ROYAL_PALACE_DAILY.of({})));
    this.on(EventName.REQ_ROYAL_PALACE_WORSHIP, () => socket.send(C_ROYAL_PALACE_WORSHIP.of({})));
    // The event carries the list of cities itself as its data.
    this.on(EventName.REQ_ROYAL_PALACE_SACRIFICE, ({ data: cityList }) =>
      socket.send(C_ROYAL_PALACE_SACRIFICE.of({ cityList })),
    );
    this.on(EventName.REQ_ROYAL_PALACE_ENEMY_GUILD, ({ data }) =>
      socket.send(C_ROYAL_PALACE_ENEMY.of({ guildId: data })),
    );
    // The palace's state comes before the list of functions, without which it holds no award.
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.onFunctions);
    this.on(EventName.FUNCTION_ADD, this.onFunctions);
  }

  protected override registerMsgHandler(): void {
    // Parsing comes first, because updateIcon reads the season and the awards from what it stores.
    this.onMsgAfterConfig(M_ROYAL_PALACE_INFO, (message) => {
      this.gMgr.parseRoyalPalaceInfoMsg(message);
      this.updateIcon();
    });
    // Both messages bring an awardList, so one handler shows the rewards of either.
    for (const award of [M_ROYAL_PALACE_DAILY, M_ROYAL_PALACE_WORSHIP]) {
      this.onMsgAfterConfig(award, ({ awardList }) =>
        ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList)),
      );
    }
  }

  /**
   * Judges the state that is already there once more, now that the functions have changed; nothing
   * is asked of the server.
   */
  private onFunctions(): void {
    if (this.gMgr.kingId === '') return;
    this.gMgr.updateWorldFlag();
    this.updateIcon();
  }
}
