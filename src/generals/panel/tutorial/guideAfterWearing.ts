import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';

/** Carries the tutorial on after the player has picked an item to wear. */
export function guideAfterWearing(): void {
  const [guide, bus] = [GuideManager.getInstance(), GameDispatcher.getInstance()];
  if (guide.checkNeedGuide(GuideConst.GUIDE_INDEX_10)) {
    bus.emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_10);
    bus.emit(EventName.CLOSE_GUIDE, GuideConst.GUIDE_INDEX_10);
  }
  const guidesWeapon = guide.specialGuideId === GuideConst.GUIDE_ZHAOYUN_WEAPON;
  // The mount's guide goes on when the server has put the mount into its slot.
  if (guide.isGuidingMount) return;
  if (guidesWeapon || guide.checkGuideEndByFunId(FunctionOpenConst.FUNOPEN_DUP_HERO)) {
    if (guidesWeapon) guide.setSpecialGuide(0);
    bus.emit(EventName.SEND_NOMAL_GUIDE_ID);
    guide.finishNomalGuideId = 0;
  }
}
