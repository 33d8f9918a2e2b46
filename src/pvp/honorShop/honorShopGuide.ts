// The last steps of the way that a newcomer is shown after his first win in the arena: to a purchase.
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { word } from './honorShopTexts';

/** Points at the buy button of the first goods, or ends the guide when there is nothing to buy. */
export function guideToPurchase(buyButton: Box | undefined): void {
  if (GuideManager.getInstance().specialGuideId !== GuideConst.GUIDE_HONOR_SHOP) return;
  if (buyButton?.visible) GuideUtil.pointAt(buyButton, { arrowDir: ArrowDir.RIGHT_UP, showMsg: word('buyThis') });
  else endHonorShopGuide();
}

export function endHonorShopGuide(): void {
  GuideManager.getInstance().setSpecialGuide(0);
  GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
}
