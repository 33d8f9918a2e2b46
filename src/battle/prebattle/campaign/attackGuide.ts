// The opening tutorial's seven city attacks, from the army selection to the begin button of the round panel. The map
// leads up to here and the battle goes on from `battleAt`; sub-steps that no screen shows are passed over.
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { GuideConst, INDEX_2, INDEX_5, INDEX_7, INDEX_9, INDEX_12, INDEX_15, INDEX_17 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { StoryConst } from '#guide/story/StoryConst';
import type { PrepWord } from '../prepTexts';
import { showFightGuide } from '../showFightGuide';

interface Attack {
  step: number;
  /** The sub-step at which the map hands over. */
  opensAt: number;
  /** The player first picks a general: this template or else the first of the list. */
  pick?: { says?: PrepWord; tid?: number };
  /** The default team is left out, or the guided tap would take the only general out. */
  startsEmpty?: boolean;
  joinsInFront?: boolean;
  confirmAt: number;
  battleAt: number;
}

const ATTACKS: readonly Attack[] = [
  {
    step: GuideConst.GUIDE_INDEX_2,
    opensAt: INDEX_2.index_2,
    pick: { says: 'guideFirstPick' },
    startsEmpty: true,
    confirmAt: INDEX_2.index_3,
    battleAt: INDEX_2.index_5,
  },
  {
    step: GuideConst.GUIDE_INDEX_5,
    opensAt: INDEX_5.index_2,
    pick: { says: 'guideSecondPick' },
    startsEmpty: true,
    confirmAt: INDEX_5.index_3,
    battleAt: INDEX_5.index_5,
  },
  {
    step: GuideConst.GUIDE_INDEX_7,
    opensAt: INDEX_7.index_2,
    pick: { says: 'guideThirdPick' },
    startsEmpty: true,
    confirmAt: INDEX_7.index_4,
    battleAt: INDEX_7.index_8,
  },
  { step: GuideConst.GUIDE_INDEX_9, opensAt: INDEX_9.index_2, confirmAt: INDEX_9.index_2, battleAt: INDEX_9.index_5 },
  {
    step: GuideConst.GUIDE_INDEX_12,
    opensAt: INDEX_12.index_2,
    joinsInFront: true,
    confirmAt: INDEX_12.index_3,
    battleAt: INDEX_12.index_6,
  },
  {
    step: GuideConst.GUIDE_INDEX_15,
    opensAt: INDEX_15.index_2,
    confirmAt: INDEX_15.index_2,
    battleAt: INDEX_15.index_4,
  },
  {
    step: GuideConst.GUIDE_INDEX_17,
    opensAt: INDEX_17.index_1_1,
    pick: { tid: GuideConst.MASTER_TID_5 },
    joinsInFront: true,
    confirmAt: INDEX_17.index_2,
    battleAt: INDEX_17.index_4,
  },
];

const guide = () => GuideManager.getInstance();

export const dueAttack = () => ATTACKS.find(({ step }) => guide().checkNeedGuide(step));

/** The guided control has been tapped. */
export function closeAttackGuide(): void {
  if (dueAttack()) GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
}

export function guideSelection(pointAtGeneral: (pick: NonNullable<Attack['pick']>) => void, fightButton: Box): void {
  const attack = dueAttack();
  if (!attack || guide().guideIndex !== attack.opensAt) return;
  guide().guideIndex = attack.confirmAt;
  if (attack.pick) pointAtGeneral(attack.pick);
  else showFightGuide(fightButton);
}

export function guideAfterPick(fightButton: Box): void {
  closeAttackGuide();
  if (guide().guideIndex === dueAttack()?.confirmAt) showFightGuide(fightButton);
}

/** The fifth city has a second defender, before whom a story plays. True when it has begun. */
export function tellOfSecondRound(): boolean {
  if (!guide().checkNeedGuide(GuideConst.GUIDE_INDEX_12) || guide().guideIndex <= INDEX_12.index_6) return false;
  guide().guideIndex = INDEX_12.index_8 + 1;
  GameDispatcher.getInstance().emit(EventName.SHOW_STORY, { index: StoryConst.STORY_INDEX_16 });
  return true;
}

export function guideRound(beginButton: Box): void {
  const attack = dueAttack();
  if (!attack) return;
  GuideUtil.pointAt(beginButton, { arrowDir: ArrowDir.UP });
  guide().guideIndex = attack.battleAt;
}
