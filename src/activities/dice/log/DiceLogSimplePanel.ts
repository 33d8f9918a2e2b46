/*
 * Keeps a short strip scrolled to the end of the log of all players. It holds no lines itself:
 * each refresh hands the manager's whole list to the scroller, whose height limits what is seen.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { DiceManager } from '../DiceManager';
import { DiceLogSimpleItem } from './DiceLogSimpleItem';

const SCROLL_MS = 200;

/** The ticker: the newest two lines of the log. A tap unfolds all of it. */
export class DiceLogSimplePanel extends BaseContainer {
  private list: ZorScroller<DiceLogSimpleItem>;

  protected override configUI(): void {
    this.set({ width: 440, height: 73 });
    this.list = this.add(new ZorScroller(DiceLogSimpleItem, 440, 63, 0, 5), { y: 10 });
    this.list.set({ scrollPolicyH: 'off', scrollPolicyV: 'off' });
    this.list.setOrientation('rows', 1);
    // No page is sent, so the tall panel falls back to its default tab, the log of all players.
    this.onTap(this, () => DiceManager.getInstance().emit(DiceManager.OPEN_COMMON_LOG, undefined));
  }

  protected override active(): void {
    // A newly loaded log jumps to its end at once, while an update glides there in 200 ms.
    this.listen(DiceManager.getInstance(), DiceManager.INIT_LOG, () => this.refresh(0));
    this.listen(DiceManager.getInstance(), DiceManager.UPDATE_LOG, () => this.refresh(SCROLL_MS));
    this.refresh(0);
  }

  private refresh(scrollMs: number): void {
    this.list.replaceAllDataProvider(DiceManager.getInstance().allLogList);
    this.list.scrollToEnd(scrollMs);
  }
}
