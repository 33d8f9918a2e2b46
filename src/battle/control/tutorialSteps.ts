import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';

/** The main steps that a won battle finishes. */
const BATTLE_STEPS = [
  GuideConst.GUIDE_INDEX_2,
  GuideConst.GUIDE_INDEX_5,
  GuideConst.GUIDE_INDEX_7,
  GuideConst.GUIDE_INDEX_9,
  GuideConst.GUIDE_INDEX_12,
  GuideConst.GUIDE_INDEX_15,
  GuideConst.GUIDE_INDEX_17,
];
const STORY_AFTER_SCRIPTED_BATTLE = 1;

const guide = () => GuideManager.getInstance();
const bus = () => GameDispatcher.getInstance();
const dueBattleStep = () => BATTLE_STEPS.find((step) => guide().checkNeedGuide(step));

/** What the ways in which a battle ends mean for the tutorial's main steps. The arrows in a fight are `FightGuide`'s. */
export const tutorialSteps = {
  /** The battle at hand is the very first, which the server knows nothing of. */
  get isScripted(): boolean {
    return guide().checkNeedGuide(GuideConst.GUIDE_INDEX_0);
  },

  get isInOpening(): boolean {
    return guide().needToGuide(GuideConst.GUIDE_INDEX_18);
  },

  finishScripted(leaveField: () => void): void {
    bus().emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_0);
    leaveField();
    bus().emit(EventName.OPEN_CITY_MAP);
    if (!guide().checkNeedGuide(GuideConst.GUIDE_INDEX_1)) return;
    bus().emit(EventName.SHOW_STORY, { index: STORY_AFTER_SCRIPTED_BATTLE });
  },

  /** Only a win opens the city that the next step points at. */
  onResult(isWon: boolean): void {
    const step = dueBattleStep();
    if (isWon && step !== undefined) bus().emit(EventName.FINISH_GUIDE, step);
    const { isGuideCity, isGuideGo } = CityMapManager.getInstance();
    if (isGuideCity || isGuideGo) bus().emit(EventName.CLOSE_GUIDE);
  },

  /** A battle is over and its step still due: the map points at the same city again. */
  restartUnwon(): void {
    if (dueBattleStep() !== undefined) guide().guideIndex = 0;
  },

  /** The guide's own controller leaves this to the battle while one runs. */
  resume(): void {
    if (!this.isInOpening) return;
    guide().guideIndex = 0;
    bus().emit(EventName.RESUME_GUIDE);
  },
};
