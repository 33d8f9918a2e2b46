import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { StoryManager } from '#guide/story/StoryManager';

const bus = () => GameDispatcher.getInstance();

/** A story plays on through a lost connection, and would be queued a second time. */
const story = (index: number) => () => {
  if (!StoryManager.getInstance().isStoryIng) bus().emit(EventName.SHOW_STORY, { index });
};

const skip =
  (...steps: number[]) =>
  () => {
    for (const step of steps) {
      bus().emit(EventName.FINISH_GUIDE, step);
      bus().emit(EventName.CLOSE_GUIDE, step);
    }
  };

/** Only the first row whose step is due counts. A step without an action, or a row, is taken up by its own screen. */
const RESUMPTIONS: readonly [step: number, action?: () => void][] = [
  [GuideConst.GUIDE_INDEX_0, story(44)],
  [GuideConst.GUIDE_INDEX_1, story(1)],
  [GuideConst.GUIDE_INDEX_3, story(3)],
  [GuideConst.GUIDE_INDEX_4, () => bus().emit(EventName.CLOSE_STORY, 3)],
  [GuideConst.GUIDE_INDEX_7],
  [GuideConst.GUIDE_INDEX_9],
  [GuideConst.GUIDE_INDEX_6, story(6)],
  [GuideConst.GUIDE_INDEX_8, story(4)],
  [GuideConst.GUIDE_INDEX_10, skip(GuideConst.GUIDE_INDEX_10, GuideConst.GUIDE_INDEX_11)],
  [GuideConst.GUIDE_INDEX_11, skip(GuideConst.GUIDE_INDEX_11)],
  [GuideConst.GUIDE_INDEX_18, () => bus().emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_18)],
];

/** Takes the opening tutorial up at the step where the player left it. */
export function resumeMainStep(): void {
  const [, action] = RESUMPTIONS.find(([step]) => GuideManager.getInstance().checkNeedGuide(step)) ?? [];
  action?.();
}
