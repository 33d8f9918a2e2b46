/*
 * Runs a hub whose state is derived entirely from the managers of its tabs, asked anew each time
 * for `isOpen` and `endTime`. The icon counts down to the nearest end, and when that passes the
 * hub looks again at what is left.
 */
import { ActivityIconManager } from '#city/ActivityIconManager';
import { Message } from '#ui/base/Message';
import type { HubRow } from '../ActivityHubPanel';
import { word } from '../activityTexts';
import { GatedCopyBaseController } from '../GatedCopyBaseController';
import { KaifuActivityBaseManager } from './KaifuActivityBaseManager';
import type { KaifuHubRow } from './kaifuHub';

/** The hub of a new server's recharge activities. It runs, and keeps its icon, until the last of its tabs has ended. */
export class KaifuActivityBaseController extends GatedCopyBaseController {
  declare readonly copy: KaifuHubRow;

  constructor() {
    super();
    // The hub has no data but that of its tabs.
    this.gHasData = true;
  }

  override get isOpen(): boolean {
    return this.openEndTimes.length > 0;
  }

  /**
   * With tabs ending at 100 and 300 this is 100, and 300 once the first has closed. The case of no
   * open tab needs its own answer, as `Math.min()` without arguments is Infinity.
   */
  override get lastSeconds(): number {
    const ends = this.openEndTimes;
    return ends.length > 0 ? Math.min(...ends) : 0;
  }

  protected override get hub(): HubRow {
    return this.copy;
  }

  private get openEndTimes(): number[] {
    const activities = this.copy.activities.map((type) => type.getInstance());
    return activities.filter(({ isOpen }) => isOpen).map(({ endTime }) => endTime);
  }

  protected override listNotification(): void {
    super.listNotification();
    const { OPEN_KAIFU_ACTIVITY_PANEL } = KaifuActivityBaseManager;
    this.copy.Manager.getInstance().addEventListener(
      OPEN_KAIFU_ACTIVITY_PANEL,
      ({ data }) => this.openPanel(data),
      this,
    );
    this.icons.addEventListener(ActivityIconManager.ODD_TIME_COMPLETE, ({ data }) => this.onCountdownEnd(data), this);
  }

  /**
   * The event can ask for the panel when no tab runs; the player then gets a message.
   */
  protected override openPanel(tab?: number): void {
    if (this.isOpen) super.openPanel(tab);
    else Message.show(word('notOpen'));
  }

  private onCountdownEnd(sortId: number): void {
    // The event reports countdowns of other icons too. The panel closes only if no tab is left,
    // while the icon is checked in either case: it may need the next end.
    if (sortId !== this.sortIconId) return;
    if (!this.isOpen && this.hubPanel?.isPop) this.hubPanel.close();
    this.checkIconShow();
  }
}
