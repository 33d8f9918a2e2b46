import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { DupMainManager } from '#dungeons/main/DupMainManager';
import { GuideManager } from '#guide/GuideManager';
import type { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { showFightGuide } from '../../showFightGuide';

/** What a sweep says beyond its generals. */
interface Sweep {
  /** A `DupConst` kind. */
  type: number;
  dupId: number;
  times?: number;
}

/** What differs between the dungeons' selections. */
export interface DungeonRules {
  sweep?(stage: { dupId: number; times: number }): Sweep;
  /** The guides of functions that lead here, each with the sub-steps at which it points at the fight button. */
  guides?: readonly { funId: number; pointsAt: readonly number[]; endsAt?: number }[];
}

/** The army selection of a dungeon, for a fight or a sweep. */
export class DungeonPanel extends PrepFightBasePanel {
  constructor(
    manager: PrepFightBaseManager,
    private readonly rules: DungeonRules,
  ) {
    super(manager);
  }

  private get runningGuide() {
    return this.rules.guides?.find(({ funId }) => GuideManager.getInstance().checkGuideByFunId(funId));
  }

  protected override openComp(): void {
    super.openComp();
    if (!this.runningGuide?.pointsAt.includes(GuideManager.getInstance().guideIndex)) return;
    showFightGuide(this.gMgr.isSweep ? this.gBtnSweep : this.gBtnFight);
  }

  protected override onFightTapHandler(): void {
    super.onFightTapHandler();
    const guide = this.runningGuide;
    if (!guide) return;
    const [guides, bus] = [GuideManager.getInstance(), GameDispatcher.getInstance()];
    bus.emit(EventName.CLOSE_GUIDE);
    if (guides.guideIndex !== guide.endsAt) return;
    bus.emit(EventName.SEND_NOMAL_GUIDE_ID);
    guides.finishNomalGuideId = 0;
  }

  /** The server checks the food of a sweep. */
  protected override onSweepHandler(): void {
    const sweep = this.rules.sweep?.({ dupId: this.gMgr.currCity, times: this.gMgr.sweepTimes });
    if (!sweep || !this.checkChosen()) return;
    const generalList = [...this.gMgr.getSeletedList()];
    DupMainManager.getInstance().emit(DupMainManager.SAO_DANG_CLICK, { ...sweep, generalList });
    this.close();
  }
}
