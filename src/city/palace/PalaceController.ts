/*
 * Opens the palace panels, turns local events into requests to the server, and passes the replies
 * to the manager or to the screen. It also works out whether an upgrade can be had and stores the
 * answer in `upgradeTips` of the manager. That answer rests on the palace level, the player's
 * level and the silver, so a change of any of the three leads to `updateUpgradeTips`.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideManager } from '#guide/GuideManager';
import { PropsVo } from '#items/PropsVo';
import { PropAwardTip } from '#items/shared/PropAwardTip';
import {
  C_POLITICAL_LEVY_AWARD,
  C_REQ_POLITICAL_UPGRADE,
  M_POLITICAL_INFO,
  M_POLITICAL_LEVY_INFO,
  M_POLITICAL_UPGRADE,
  M_RES_POLITICAL_AWARD,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { playerWord } from '../player/playerTexts';
import { PalaceMainPanel } from './PalaceMainPanel';
import { PalaceManager } from './PalaceManager';
import { PalaceSearchPanel } from './PalaceSearchPanel';
import { PalaceUpgradePanel } from './PalaceUpgradePanel';

const { FUNOPEN_PALACE } = FunctionOpenConst;
const UPGRADED = 0;

/** Opens the palace's screens and carries its requests. The server calls it the political office, a search a levy. */
export class PalaceController extends Controller {
  private readonly manager = PalaceManager.getInstance();

  static getInstance(): PalaceController {
    return singleton(PalaceController);
  }

  openPalace(): void {
    if (FunctionOpenManager.getInstance().isOpen(FUNOPEN_PALACE, true)) singleton(PalaceMainPanel).open();
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    this.on(EventName.OPEN_PALACE_UPGRADE_PANEL, () => singleton(PalaceUpgradePanel).open());
    this.on(EventName.OPEN_PALACE_SEARCH_PANEL, this.openSearch);
    this.on(EventName.GET_PALACE_SEARCH_AWARD, ({ data }) => {
      // Asks for one city only: the event's data is the single id in the list.
      socket.send(C_POLITICAL_LEVY_AWARD.of({ isAllGet: 0, cityIdList: [data] }));
    });
    // The request is empty; it names no target level.
    manager.addEventListener(PalaceManager.REQ_UPGRADE, () => socket.send(C_REQ_POLITICAL_UPGRADE.of({})), this);
    const { roleInfo } = RoleManager.getInstance();
    roleInfo.addEventListener(RoleVo.CHANGE_PLAYER_LVL, this.updateUpgradeTips, this);
    roleInfo.addEventListener(RoleVo.CHANGE_SILVER_COIN, this.updateUpgradeTips, this);
  }

  protected override registerMsgHandler(): void {
    // The handler looks up the row of the next level, so the table has to be there first.
    this.onMsgAfterConfig(M_POLITICAL_INFO, ({ level }) => {
      this.manager.level = level.value;
      this.updateUpgradeTips();
    });
    this.onMsg(M_POLITICAL_LEVY_INFO, (message) => this.manager.parseSearchMsg(message));
    this.onMsg(M_POLITICAL_UPGRADE, ({ result }) => {
      // Shows the message only. The level is set from `M_POLITICAL_INFO`, and another result shows
      // nothing here.
      if (result.value === UPGRADED) Message.show(playerWord('palaceUpgraded'));
    });
    this.onMsg(M_RES_POLITICAL_AWARD, ({ awardList }) => {
      PropAwardTip.setPropsList(PropsVo.fromAwards(awardList));
    });
  }

  /** The search is the tutorial's last stop. */
  private openSearch(): void {
    // The panel opens whether or not the tutorial runs; only the event after it depends on the
    // guide.
    singleton(PalaceSearchPanel).open();
    if (GuideManager.getInstance().checkGuideByFunId(FUNOPEN_PALACE))
      this.dispatcher.emit(EventName.SEND_NOMAL_GUIDE_ID);
  }

  private updateUpgradeTips(): void {
    const { playerLvl, silverCoin } = RoleManager.getInstance().roleInfo;
    const next = this.manager.getConfigData(this.manager.level + 1);
    // At the highest level there is no next row, and the tip is off. If the next row asks for
    // level 30 and 5000 silver, a player of level 30 gets the tip with 5000 but not with 4999.
    this.manager.upgradeTips = next !== undefined && playerLvl >= next.needRoleLv && Number(silverCoin) >= next.cost;
  }
}
