import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { type Box, Rect } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { type GuideOptions, GuideUtil } from '#guide/GuideUtil';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { WELFAREYPE } from './WelfareConst';

/** A guide that leads through the welfare icon to one page, and ends with the first claim there. */
class WelfareGuide {
  constructor(
    private readonly funId: number,
    private readonly page: WELFAREYPE,
  ) {}

  /** The first step: a locking mask on the icon, whose tap opens the page. */
  pointAtIcon(): void {
    if (!this.isRunning()) return;
    PopPanelManager.getInstance().closeAll();
    // Folded icons are off the stage.
    GameDispatcher.getInstance().emit(EventName.CHANGE_ACTIVITY_ICON_STATE, true);
    const icon = ActivityIconManager.getInstance().getRightUpIconByIndex(ActivityIconConst.SORT_ID_FUND_WELFARE);
    if (!icon?.onStage) return;
    const touchCB = () => GameDispatcher.getInstance().emit(EventName.OPEN_WELFARE_PANEL, this.page);
    GuideUtil.pointAt(icon, { arrowDir: ArrowDir.UP, area: new Rect(0, 0, 87, 80), touchCB });
  }

  /** The second step: an arrow without a lock, which leaves with its page. */
  pointInPage(page: Box, control: Box, options: GuideOptions): void {
    if (this.isRunning()) GuideUtil.pointAt(control, { ...options, lockView: false, thisParent: page });
  }

  finish(): void {
    if (this.isRunning()) GameDispatcher.getInstance().emit(EventName.SEND_NOMAL_GUIDE_ID);
  }

  private isRunning(): boolean {
    return GuideManager.getInstance().checkGuideByFunId(this.funId);
  }
}

export const signInGuide = new WelfareGuide(FunctionOpenConst.FUNOPEN_SIGN, WELFAREYPE.SIGN_IN);
/** It also ends when there is nothing to claim, and when the player closes the window. */
export const achieveGuide = new WelfareGuide(FunctionOpenConst.FUNOPEN_ACHIEVEMENT, WELFAREYPE.ACHIEVE);
