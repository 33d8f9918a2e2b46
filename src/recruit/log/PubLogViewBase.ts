/*
 * Shows one pub's draw log from the family's manager. After setPubId names the pub, active
 * subscribes to the log and data events, and askForNews requests that pub's entries by id.
 */
import type { DrawLogVo } from '../data/DrawLogVo';
import { DrawLogViewBase } from './DrawLogViewBase';

/** The log of one Normal or Top pub. */
export abstract class PubLogViewBase extends DrawLogViewBase {
  private pubId: number;

  protected get entries(): DrawLogVo[] {
    return this.family.manager.getLogList(this.pubId);
  }

  setPubId(pubId: number): void {
    this.pubId = pubId;
    this.list.dataProvider = undefined;
  }

  protected override active(): void {
    const { dispatcher, events } = this.family;
    this.listen(dispatcher, events.UPDATE_PUB_LOG, this.showNews);
    // An event without data counts for every pub, so this log is renewed then too.
    this.listen(dispatcher, events.UPDATE_PUB_DATA, ({ data }) => {
      if (!data || data.pubId === this.pubId) this.showAnew();
    });
    super.active();
  }

  protected askForNews(): void {
    const { dispatcher, events } = this.family;
    dispatcher.emit(events.REQ_PUB_LOG, { pubId: this.pubId });
  }
}
