/*
 * Connects the server's messages about the login days with the manager, the icon and the panel.
 * The panel message fills the manager, after which the icon and the guide are checked again. A
 * claim leaves the panel as an `AWARD_REQ` event, is sent to the server from here, and comes back
 * as a message that marks the day and shows its awards.
 */
import { YunyingActBaseController } from '#activities/YunyingActBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { GuideConst, INDEX_13 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { StoryManager } from '#guide/story/StoryManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_SEVEN_LOGIN_AWARD, M_SEVEN_LOGIN_AWARD, M_SEVEN_LOGIN_PANEL } from '#protocol';
import { SevenDayManager } from './SevenDayManager';
import { SevenDayPanel } from './SevenDayPanel';

const STEP = GuideConst.GUIDE_INDEX_13;

/** Keeps the icon of the seven login days, claims them, and leads a new player to the first. */
export class SevenDayController extends YunyingActBaseController {
  private readonly manager = SevenDayManager.getInstance();
  private readonly guide = GuideManager.getInstance();
  private panel: SevenDayPanel | undefined;

  static getInstance(): SevenDayController {
    return singleton(SevenDayController);
  }

  override get isOpen(): boolean {
    return this.manager.isOpen;
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_SEVEN_DAY;
  }

  override get sortIconRes(): number {
    return ActivityIconConst.RES_ID_SEVEN_DAY;
  }

  /** On the first day that can be claimed, else on today. */
  override openPanel(): void {
    const { manager, guide } = this;
    // Must be set before the panel opens, because the panel points at its claim button only while
    // the index is `index_1`.
    if (guide.checkNeedGuide(STEP)) guide.guideIndex = INDEX_13.index_1;
    this.panel ??= new SevenDayPanel();
    // The list is sorted by day, so with days 2 and 3 claimable this picks 2. A closed panel only
    // stores the day and draws it once it is active.
    this.panel.setPage(manager.getSevenDayList().find(({ day }) => manager.getFlagValue(day))?.day ?? manager.curDay);
    this.panel.open();
  }

  protected override listNotification(): void {
    super.listNotification();
    const { manager } = this;
    const claim = (day: number) => this.socket.send(C_SEVEN_LOGIN_AWARD.of({ day }));
    manager.addEventListener(SevenDayManager.AWARD_REQ, ({ data }) => claim(data), this);
    // `showGuide` gives up while a fight, its result or a story is on, or the icon is not on
    // stage. It is therefore tried again on each of these events.
    this.on(EventName.ACTIVITY_ICON_INIT_COMPLETE, this.showGuide);
    this.on(EventName.FIGHT_RESULT_OVER, this.showGuide);
    this.on(EventName.ENTER_CITY_MAP_COMPLETE, this.showGuide);
    this.on(EventName.SHOW_STORY_END, this.showGuide);
    this.on(EventName.RESUME_GUIDE, this.showGuide);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_SEVEN_LOGIN_PANEL, (message) => {
      this.manager.parsePanelInfoMsg(message);
      this.checkIconShow();
      this.showGuide();
    });
    this.onMsgAfterConfig(M_SEVEN_LOGIN_AWARD, this.onClaimed);
  }

  protected override checkFlag(): void {
    this.setDot(this.manager.isFlag);
  }

  private onClaimed(message: M_SEVEN_LOGIN_AWARD): void {
    const day = message.day.value;
    // Has to come before the manager takes the message in, since that marks the day as claimed. A
    // repeated message then does not show the awards twice.
    if (this.manager.getHasGetByDay(day)) return;
    this.manager.parseGetAwardMsg(message);
    // Claiming the last listed day makes `isOpen` false, so the icon has to be checked again.
    this.checkIconShow();
    ShowRewardPropPanel.showByPropsList(this.manager.getSevenDayVoByDay(day)?.awardList ?? []);
  }

  /** Points at the icon; the panel points at its button. */
  private showGuide(): void {
    const hud = MainUIManager.getInstance();
    // Without `hasData`, the manager's initial state would look as if the days were over, and the
    // step would be finished before the server had said anything.
    if (!this.guide.checkNeedGuide(STEP) || !this.manager.hasData || this.panel?.isPop) return;
    if (this.guide.isBattleRunning() || hud.isBattleResultShown() || StoryManager.getInstance().isStoryIng) return;
    // With nothing left to open, the step is finished and closed, so that the guide does not wait
    // for an icon that will not come.
    if (!this.isOpen) {
      this.dispatcher.emit(EventName.FINISH_GUIDE, STEP);
      this.dispatcher.emit(EventName.CLOSE_GUIDE, STEP);
      return;
    }
    this.dispatcher.emit(EventName.CHANGE_ACTIVITY_ICON_STATE, true);
    if (this.icon?.onStage) GuideUtil.pointAt(this.icon, { arrowDir: ArrowDir.UP, touchCB: () => this.openPanel() });
  }
}
