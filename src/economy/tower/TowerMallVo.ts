/*
 * Decides whether tower mall goods are unlocked by comparing their required chapter with the
 * crusade progress. Progress is read afresh at each `isOpen` call, so goods open without new shop
 * data.
 */
import { DupCruSadeManager } from '#dungeons/crusade/DupCruSadeManager';
import { DupMainManager } from '#dungeons/main/DupMainManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { DupConst } from '#protocol';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { StepShopBaseVo } from '../StepShopBaseVo';

const word = languageTexts({ needsChapter: 101573 });

/** One goods of the tower mall: `subtype` is its `TowerMallConst` sub-tab, `towerLvLimit` the crusade chapter needed. */
export class TowerMallVo extends StepShopBaseVo {
  override maxBuy = 1;

  static get crusadeName(): string {
    return FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.FUNOPEN_DUP_CRUSADE)?.name ?? '';
  }

  override isOpen(showMsg = false): boolean {
    // Reaching the chapter is enough: a limit of 3 opens at chapter 3.
    if (this.towerLvLimit <= chapterReached()) return true;
    const name = this.item?.colorName ?? '';
    if (showMsg) Message.show(word('needsChapter', name, TowerMallVo.crusadeName, this.towerLvLimit));
    return false;
  }
}

/**
 * The chapter of the highest stage counts if it is found. Otherwise an opened crusade counts as
 * chapter 1 and a closed one as 0, so goods with limit 1 open together with the crusade.
 */
function chapterReached(): number {
  const crusade = DupMainManager.getInstance().getDupVoByType(DupConst.TYPE_CRUSADE);
  const stage = crusade && DupCruSadeManager.getInstance().getBaseVoById(crusade.maxId);
  if (stage) return stage.chapter;
  return FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_DUP_CRUSADE) ? 1 : 0;
}
