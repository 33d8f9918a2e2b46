// The special guides that end in an army selection: each has the player pick one general.
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { MasterVo } from '#generals/data/MasterVo';
import { EXPE_THIRD_OPEN, GuideConst, PRE_FIGHT_OPEN, PRE_FIGHT_XIAHOUDUN } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { type PrepWord, prepWord } from './prepTexts';

interface PickGuide {
  says: PrepWord;
  /** The sub-step while it waits for the tap. */
  waitsAt: number;
  /** The template of the general who is to lead the army; without one, the first who is not chosen fills a new slot. */
  leader?: number;
}

const GUIDES = new Map<number, PickGuide>([
  [GuideConst.GUIDE_EXPE_THIRD_OPEN, { says: 'guideThirdSlot', waitsAt: EXPE_THIRD_OPEN.index_2 }],
  [GuideConst.GUIDE_EXPE_FOUR_OPEN, { says: 'guideFourthSlot', waitsAt: EXPE_THIRD_OPEN.index_2 }],
  [
    GuideConst.GUIDE_PRE_FIGHT,
    { says: 'guideNewGeneral', waitsAt: PRE_FIGHT_OPEN.index_2, leader: GuideConst.MASTER_TID_2 },
  ],
  [
    GuideConst.GUIDE_PRE_FIGHT_XIAHOUDUN,
    { says: 'guideNextGeneral', waitsAt: PRE_FIGHT_XIAHOUDUN.index_2, leader: GuideConst.MASTER_TID_8 },
  ],
]);

function waitingGuide(): PickGuide | undefined {
  const { specialGuideId, specialIndex } = GuideManager.getInstance();
  const guide = GUIDES.get(specialGuideId);
  return guide?.waitsAt === specialIndex ? guide : undefined;
}

export const isLeaderPickGuided = () => waitingGuide()?.leader !== undefined;

/** Has the running guide point at its entry of the list; false when there is nothing to point at. */
export function guidePick(list: readonly MasterVo[], pointAt: (index: number, text: string) => void): boolean {
  const guides = GuideManager.getInstance();
  const guide = GUIDES.get(guides.specialGuideId);
  if (!guide) return false;
  guides.specialIndex = guide.waitsAt;
  const index = Math.max(
    0,
    list.findIndex(({ tid, isSelected }) => (guide.leader ? tid === guide.leader : !isSelected)),
  );
  // The tap would take the general out of the army.
  if (list[index]?.isSelected) {
    endPickGuide();
    return false;
  }
  pointAt(index, prepWord(guide.says));
  return true;
}

/** Ends the guide that waits for a pick, if one does. */
export function endPickGuide(): void {
  if (!waitingGuide()) return;
  GuideManager.getInstance().setSpecialGuide(0);
  GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
}
