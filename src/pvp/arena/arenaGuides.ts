// The tutorials of the arena: the first opponent, and after the first win the way to the honour shop.
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { GuideConst, GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { ArenaManager } from './ArenaManager';
import { word } from './arenaTexts';

const SHOP_HOLE = { width: 154, height: 67 };

/** Points a newcomer at an opponent, and lets him do something else. Any other mask keeps its place. */
export function pointAtEnemy(row: Box, panel: Box): void {
  const arena = ArenaManager.getInstance();
  if (!arena.isGuideIng && GuideManager.getInstance().guideType !== GuideType.NoGuide) return;
  GuideUtil.pointAt(row, { arrowDir: ArrowDir.DOWN, lockView: false, thisParent: panel });
  arena.isGuideIng = true;
}

export function closeEnemyArrow(): void {
  if (ArenaManager.getInstance().isGuideIng) GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
}

export function pointAtShop(button: Box): void {
  if (GuideManager.getInstance().specialGuideId !== GuideConst.GUIDE_HONOR_SHOP) return;
  GuideUtil.pointAt(button, { arrowDir: ArrowDir.RIGHT_UP, size: SHOP_HOLE, showMsg: word('toHonorShop') });
}
