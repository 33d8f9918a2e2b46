/*
 * Connects the draw log to the family's super manager, which is both the source of the entries and
 * the emitter of the events. A log update leads to showNews, while a change of the super pub's
 * data leads to showAnew.
 */
import type { DrawLogVo } from '../data/DrawLogVo';
import { SuperPubManagerBase } from '../data/SuperPubManagerBase';
import { DrawLogViewBase } from './DrawLogViewBase';

/** The log of a super pub, one for all its types. */
export abstract class SuperPubLogViewBase extends DrawLogViewBase {
  protected get entries(): DrawLogVo[] {
    return this.family.superManager.getLogList();
  }

  protected override active(): void {
    const { superManager } = this.family;
    this.listen(superManager, SuperPubManagerBase.UPDATE_SUPER_PUB_LOG, this.showNews);
    this.listen(superManager, SuperPubManagerBase.UPDATE_SUPER_PUB_DATA, this.showAnew);
    super.active();
  }

  protected askForNews(): void {
    this.family.superManager.emit(SuperPubManagerBase.REQ_SUPER_PUB_LOG);
  }
}
