/*
 * Runs the top level of one ranked activity, with everything that differs between activities read
 * from `copy`. The end message stores the end time in the managers, which the opening and the day
 * change then consult through `isOpen`. Each icon check also emits `ACTIVITY_UPDATE`, at which an
 * active page restarts its countdown.
 */
import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { forCopy } from '#core/lib/forCopy';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { TimedActivityBaseController } from '../TimedActivityBaseController';
import { RankedActBaseManager } from './RankedActBaseManager';
import { RankedActPanel } from './RankedActPanel';
import type { RankedTopCopy } from './RankedRow';
import { word } from './rankedTexts';

/** Keeps the icon of a ranked activity until the day after its end, opens its window, and starts its pages. */
export class RankedActBaseController extends TimedActivityBaseController<RankedActPanel> {
  declare readonly copy: RankedTopCopy;

  override init(): void {
    super.init();
    for (const page of this.copy.controllers) page.getInstance().init();
  }

  override gameStartCallBack(): void {
    for (const page of this.copy.controllers) page.getInstance().gameStartCallBack();
  }

  override checkIconShow(): void {
    super.checkIconShow();
    this.copy.Manager.getInstance().emit(RankedActBaseManager.ACTIVITY_UPDATE);
  }

  protected createPanel(): RankedActPanel {
    return new (forCopy(RankedActPanel, this.copy))();
  }

  /**
   * The first tab also serves an opening event without a page, since an undefined argument takes
   * the default.
   */
  override openPanel(page = this.copy.tabs[0].page): void {
    const { closedText } = this.copy;
    // While closed, a copy without `closedText` ignores the opening silently.
    if (this.isOpen) {
      this.panel ??= this.createPanel();
      this.panel.showPanel(page);
    } else if (closedText) Message.show(word(closedText));
  }

  protected override checkFlag(): void {
    this.setDot(this.copy.Manager.getInstance().isFlag);
  }

  protected override listNotification(): void {
    super.listNotification();
    const { openEvent, Manager } = this.copy;
    if (openEvent) this.on(openEvent, ({ data }) => this.openPanel(data?.page));
    Manager.getInstance().addEventListener(FlagManagerBase.FLAG_VALUE_CHANGE, () => this.checkFlag(), this);
  }

  protected override registerMsgHandler(): void {
    const { end, Manager, Rank } = this.copy;
    this.onMsgAfterConfig(end, ({ endTime }) => {
      // Both managers need the new time before `onNewState`, so that activity and ranking count as
      // open or closed together.
      Manager.getInstance().endTime = Rank.getInstance().endTime = endTime;
      this.onNewState();
    });
  }

  /** Whoever still has the window open reads first that it is over. */
  protected override onCrossDayHandler(): void {
    // An activity that ends at noon keeps its icon until the next day change; one still running is
    // left alone.
    if (this.isOpen) return;
    this.checkIconShow();
    // The panel is looked up again on OK, as it may be gone by then.
    if (this.panel?.isPop) Alert.ask({ text: word(this.copy.endText), onOk: () => this.panel?.close() });
  }
}
