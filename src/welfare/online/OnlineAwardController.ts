/*
 * Drives the icon of the online award from two server messages: one brings the current step and
 * the second from which it can be claimed, the other reports a claim. The manager holds that
 * state, and this class turns it into a countdown, a ready text and a dot. A tap sends the claim
 * once the time has come and shows a preview before that. The awards themselves arrive only with
 * the server's reply.
 */
import { ActivityBaseController } from '#activities/ActivityBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_ONLINE_AWARD, M_ONLINE_AWARD, M_ONLINE_PANEL } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { OnlineAwardManager } from './OnlineAwardManager';
import { OnlineAwardView } from './OnlineAwardView';

const word = languageTexts({ ready: 101539 });

/** The icon of the online award: it counts down and shows what is coming, then a tap claims. */
export class OnlineAwardController extends ActivityBaseController {
  private readonly manager = OnlineAwardManager.getInstance();
  /**
   * Made at the first preview and used again for later ones.
   */
  private view: OnlineAwardView | undefined;

  static getInstance(): OnlineAwardController {
    return singleton(OnlineAwardController);
  }

  override get isOpen(): boolean {
    return this.manager.awardId !== 0;
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_ONLINE_AWARD;
  }

  override get funcOpenId(): number {
    return FunctionOpenConst.FUNOPEN_ONLINE_AWARD;
  }

  /** The preview. */
  override openPanel(): void {
    // The preview is placed at the icon's position on the stage, so without an icon there is
    // nowhere to put it.
    if (!this.icon) return;
    this.view ??= new OnlineAwardView();
    this.view.setData(this.manager.getAwardList(this.manager.awardId));
    this.view.setPos(this.icon.localToStage(0, 0));
  }

  protected override listNotification(): void {
    super.listNotification();
    this.checkAtCountdownEnd();
    // `checkFlag` does nothing while the clock is unknown, so the icon has to be looked at again
    // when a ping has set the time.
    this.on(GameManager.GET_PING_SUCCESS, this.checkIconShow);
    this.on(EventName.CLOSE_ONLINE_AWARD, () => this.view?.close());
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_ONLINE_PANEL, (message) => {
      this.manager.updateOnlineAward(message);
      this.gHasData = true;
      this.checkIconShow();
    });
    this.onMsgAfterConfig(M_ONLINE_AWARD, ({ awardId }) => {
      // Looks up the step named in the reply, not the manager's `awardId`, which may already point
      // to the next step.
      ShowRewardPropPanel.showByPropsList(this.manager.getAwardList(awardId.value));
      this.checkIconShow();
    });
  }

  protected override onIconClickHandler(): void {
    if (!this.isOpen) return;
    // With an unknown clock the comparison is false, so a tap then shows the preview and sends
    // nothing.
    if (this.manager.checkBubble()) this.socket.send(C_ONLINE_AWARD.of({}));
    else this.openPanel();
  }

  /** Also sets the countdown, or the text that takes its place. */
  protected override checkFlag(): void {
    const { icon, manager } = this;
    // An unset clock is NaN, and any comparison with it is false; without this check a ready award
    // would be drawn as a countdown.
    if (!icon || Number.isNaN(GameManager.getInstance().clientTime)) return;
    const isReady = manager.checkBubble();
    // `time` is a moment, not a duration. With a `time` of 5000, the clock at 4999 gives a
    // countdown to second 5000, and at 5000 the ready text and the dot take over.
    if (isReady) {
      icon.hideOddTime();
      icon.oddTimeText = HtmlUtil.sizeColor(word('ready'), ColorUtil.TXT_GREEN_STR);
    } else icon.lastSeconds = manager.time;
    this.setDot(isReady);
  }
}
