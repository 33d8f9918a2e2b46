/*
 * Sends the claims that other features raise as events, and answers the server's award messages
 * with a panel. Generals go through showGenerals and items through showItems; the closing of
 * either panel leads to letAnnouncementsGoOn, which tells the waiting features. The awards
 * themselves are kept in ConquerTargetManager, so a target's list must have arrived before its
 * award can be shown.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { PropsVo } from '#items/PropsVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_GUIDE_AWARD,
  C_MAP_TARGET_AWARD,
  M_GUIDE_AWARD,
  M_GUIDE_AWARD_DATA,
  M_MAP_TARGET_AWARD,
  M_MAP_TARGET_PANEL,
} from '#protocol';
import { PubGetDebrisPanel } from '#recruit/shared/PubGetDebrisPanel';
import { FunctionOpenManager } from '../FunctionOpenManager';
import { GuideManager } from '../GuideManager';
import { ConquerTargetManager } from './ConquerTargetManager';

/** Claims conquest awards, shows them, and then lets the announcements that waited for them go on. */
export class ConquerTargetController extends Controller {
  private readonly manager = ConquerTargetManager.getInstance();
  /** Until the panel calls back, a moment after it has closed. The panel of items holds the screen as any dialog. */
  private isShowingGenerals = false;
  private generalsPanel: PubGetDebrisPanel | undefined;

  static getInstance(): ConquerTargetController {
    return singleton(ConquerTargetController);
  }

  override init(): void {
    super.init();
    // The function reads both flags at each check, so a holder pushed once stays current.
    FunctionOpenManager.getInstance().screenHolders.push(() => this.isShowingGenerals || this.manager.needOpen);
  }

  protected override listNotification(): void {
    this.on(EventName.SEND_CONQUER_TARGET_AWARD, ({ data }) => this.socket.send(C_MAP_TARGET_AWARD.of({ id: data })));
    // The event carries no id: the claim is for the guide award that the manager stored last.
    this.on(EventName.REQ_CONQUER_TARGET_AWARD, () => this.socket.send(C_GUIDE_AWARD.of({ id: this.manager.id })));
    // The targets have no window of their own: the welfare window lists them.
    this.on(EventName.OPEN_CONQUER_TARGET_PANEL, () => {});
    // While a display is pending, its own end emits the event instead.
    this.on(EventName.CLOSE_LEVEL_UP_PANEL, () => !this.manager.needOpen && this.letAnnouncementsGoOn());
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_MAP_TARGET_PANEL, (message) => this.manager.parseConquerTargetInfoMsg(message));
    this.onMsg(M_GUIDE_AWARD_DATA, (message) => this.manager.parseGuideAwardDataMsg(message));
    this.onMsg(M_MAP_TARGET_AWARD, this.onTargetAward);
    this.onMsg(M_GUIDE_AWARD, ({ awardGeneral, awardList }) => {
      if (awardGeneral.length > 0) this.showGenerals([...awardGeneral]);
      this.showItems(PropsVo.fromAwards(awardList));
    });
  }

  /**
   * The message brings only the id. An id that is not in the list shows nothing, and a target with
   * generals shows them without its items.
   */
  private onTargetAward({ id }: M_MAP_TARGET_AWARD): void {
    const target = this.manager.getInfoVo(id.value);
    if (!target) return;
    if (target.awardGeneral.length > 0) this.showGenerals(target.awardGeneral);
    else this.showItems(target.awardList);
  }

  private showGenerals(masterTids: readonly number[]): void {
    GuideManager.getInstance().startGuideOfAward(masterTids);
    // Set before the panel opens, so the screen already counts as held while the show is being put
    // up.
    this.isShowingGenerals = true;
    this.generalsPanel ??= new PubGetDebrisPanel();
    this.generalsPanel.open();
    this.generalsPanel.setPubData(PubGetDebrisPanel.NO_PUB, masterTids, false, () => {
      this.isShowingGenerals = false;
      this.letAnnouncementsGoOn();
    });
  }

  private showItems(items: readonly PropsVo[]): void {
    // An empty list opens no panel, so a guide award of generals alone shows just their panel.
    if (items.length > 0) ShowRewardPropPanel.showByPropsList(items, this.letAnnouncementsGoOn, this);
  }

  private letAnnouncementsGoOn(): void {
    // Cleared before the event, so that a listener which asks the screen holders no longer meets
    // this flag.
    this.manager.needOpen = false;
    this.dispatcher.emit(EventName.CLOSE_CONQUER_SHOW_FUN_OPEN);
  }
}
