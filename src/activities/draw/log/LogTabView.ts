/*
 * Shows one log and keeps it fresh. Requests leave as events on the draw's manager, and when the
 * manager announces new records the view reads them back from it. Nothing is kept here but the
 * scroller.
 */
import type { FamousPubLogType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import type { DrawCopy } from '../DrawRow';
import { FamousPubBaseManager } from '../FamousPubBaseManager';
import { FamousPubLogItem } from './FamousPubLogItem';

/**
 * Comes to two seconds between requests.
 */
const POLL_TICKS = 4;

/** One of a draw's logs. It keeps asking for it while it is shown. */
export class LogTabView extends BaseContainer {
  declare readonly copy: DrawCopy;
  private gScroll: ZorScroller<FamousPubLogItem>;

  constructor(private readonly type: FamousPubLogType) {
    super();
  }

  protected override configUI(): void {
    // Its top lies over the tabs.
    this.set({ width: 700, height: 478, touchEnabled: false });
    this.gScroll = this.add(new ZorScroller(FamousPubLogItem, 699, 423), { y: 50, scrollPolicyV: 'on' });
  }

  protected override active(): void {
    this.listen(this.copy.Manager.getInstance(), FamousPubBaseManager.UPDATE_FAMOUS_PUB_LOG, ({ data }) => {
      // Both logs are announced by the same event, so the other one's news is passed over.
      if (data.type === this.type) this.showLog();
    });
    this.startTimer(POLL_TICKS, this.askForLog);
    // The timer first fires after a full interval, so without this call a newly opened tab would
    // wait two seconds for its log.
    this.askForLog();
  }

  private askForLog(): void {
    this.copy.Manager.getInstance().emit(FamousPubBaseManager.REQ_PUB_LOG, { type: this.type });
  }

  /** Keeps the reader's place. */
  private showLog(): void {
    this.gScroll.replaceAllDataProvider(this.copy.Manager.getInstance().getRecordListByType(this.type));
  }
}
