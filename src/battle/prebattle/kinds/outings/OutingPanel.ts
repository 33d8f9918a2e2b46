import { GuideUtil } from '#guide/GuideUtil';
import type { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { PickLesson } from '../PickLesson';

/** The selection for a retreat or a journey: no adviser and no food, and closing it drops the changes. */
export abstract class OutingPanel extends PrepFightBasePanel {
  constructor(manager: PrepFightBaseManager, heading: string) {
    super(manager, { heading, noFood: true, noAdviser: true, undoOnClose: true });
  }

  protected abstract get needToGuide(): boolean;

  protected override openComp(): void {
    if (!this.needToGuide) return;
    new PickLesson(this.gSelectScroller, (index) => this.onScrollerTapHandler(index)).run(
      (tapped) => tapped >= this.gMgr.maxExpeCount,
      () => GuideUtil.pointAt(this.gBtnFight, { touchCB: () => this.onFightTapHandler() }),
    );
  }
}
