/*
 * Connects the server, the manager and the window of the daily first pay. A state message updates
 * the manager first, then the window if it is up, and the icon last. The other way, the window
 * asks for the award through a manager event, which is turned into a request here.
 */
import { ActivityBaseController } from '#activities/ActivityBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_GAIN_DAILY_FIRST_PAY_AWARD, FirstPayState, M_DAILY_FIRST_PAY } from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';
import { DailyFirstPayManager } from './DailyFirstPayManager';
import { DailyFirstPayView } from './DailyFirstPayView';
import { FundFirstPayManager } from './FundFirstPayManager';
import { PayFirstGiftManager } from './PayFirstGiftManager';

/** Runs the daily first pay, whose icon is up until the day's award is claimed. */
export class DailyFirstPayController extends ActivityBaseController {
  private readonly manager = DailyFirstPayManager.getInstance();
  private panel: DailyFirstPayView | undefined;

  static getInstance(): DailyFirstPayController {
    return singleton(DailyFirstPayController);
  }

  /**
   * False before the first message, when the state is undefined, and again once the award is
   * claimed.
   */
  override get isOpen(): boolean {
    return this.manager.state !== undefined && this.manager.state !== FirstPayState.HasRec;
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_DAILY_FIRST_PAY;
  }

  override get funcOpenId(): number {
    return FunctionOpenConst.FUNOPEN_DAILY_FIRST_PAY;
  }

  override openPanel(): void {
    // Built at the first opening and then reused.
    this.panel ??= new DailyFirstPayView();
    this.panel.open();
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.OPEN_FIRST_PAY_PANEL, () => {
      // The event is shared with the other first-pay offers. This one answers when neither of them
      // is open, so a single request does not bring up several windows.
      const isLastOffer = !PayFirstGiftManager.getInstance().isOpen && !FundFirstPayManager.getInstance().isOpen;
      if (isLastOffer && this.isOpen) this.openPanel();
    });
    this.manager.addEventListener(DailyFirstPayManager.FLAG_VALUE_CHANGE, this.checkFlag, this);
    this.manager.addEventListener(
      DailyFirstPayManager.REQ_GET_AWARD,
      () => this.socket.send(C_GAIN_DAILY_FIRST_PAY_AWARD.of({})),
      this,
    );
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_DAILY_FIRST_PAY, this.onState);
  }

  protected override checkFlag(): void {
    this.setDot(this.manager.isFlag);
  }

  /** The claim has no other answer. */
  private onState({ state, award }: M_DAILY_FIRST_PAY): void {
    const { manager, panel } = this;
    this.gHasData = true;
    // Must come before `isOpen` is read below, as that is derived from this state.
    manager.state = state.value;
    manager.awardList = AwardUtil.fromMessage(award);
    if (panel?.isPop) {
      panel.updateData();
      // With the window up, a state of `HasRec` means the claim went through: the awards are shown
      // and the window closes. If the window is not up, the same message just updates the data and
      // the icon.
      if (!this.isOpen) {
        ShowRewardPropPanel.showByPropsList(manager.awardList);
        panel.close();
      }
    }
    // Comes last so that the icon is judged by the new state; after a claim `isOpen` is false.
    this.checkIconShow();
  }
}
