import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { GuideConst, INDEX_6 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { type GuideOptions, GuideUtil } from '#guide/GuideUtil';
import { StoryConst } from '#guide/story/StoryConst';
import { PubType } from '#protocol';
import { PubManager } from './data/PubManager';
import { DrawSize } from './PubConst';

const STEP = GuideConst.GUIDE_INDEX_6;

const guide = () => GuideManager.getInstance();
const bus = () => GameDispatcher.getInstance();

function canDrawOnce(): boolean {
  const pubs = PubManager.getInstance();
  const top = pubs.getPubIdByType(PubType.Top);
  return pubs.getRemainFreeTimes(top) > 0 || pubs.checkDrawBubble(top, pubs.getConsumeNum(top, DrawSize.ONE));
}

function pointOn(subStep: number, control: Box, options?: GuideOptions): void {
  if (!guide().checkNeedGuide(STEP) || guide().guideIndex !== subStep) return;
  GuideUtil.pointAt(control, options);
  guide().guideIndex++;
}

/**
 * The tutorial's first draw, in its order: home, the building (which the city points at), the Top pub, the one-draw
 * button. The result then points at its confirm button and finishes the step.
 */
export const pubGuide = {
  onStoryClosed(story: number | undefined): void {
    if (story !== StoryConst.STORY_INDEX_6 || !guide().checkNeedGuide(STEP)) return;
    if (!canDrawOnce()) {
      // The draw was made, and its result lost with the connection.
      bus().emit(EventName.FINISH_GUIDE, STEP);
      // On this the campaign map points at the next city.
      bus().emit(EventName.CLOSE_GUIDE, GuideConst.GUIDE_INDEX_9);
      return;
    }
    guide().guideIndex = INDEX_6.index_1;
    if (CityMapManager.getInstance().mapIsPop) bus().emit(EventName.GUIDE_TO_MAIN_CITY);
    else {
      bus().emit(EventName.NOMAL_GUIDE_TO_BUILD, { id: MainCityBuildId.Pub });
      guide().guideIndex++;
    }
  },

  pointAtPub: (cell: Box) =>
    pointOn(INDEX_6.index_2, cell, { arrowDir: ArrowDir.LEFT, size: { width: 300, height: 300 } }),

  pointAtDraw: (button: Box) => pointOn(INDEX_6.index_3, button, { arrowDir: ArrowDir.LEFT }),

  /** The step after it is due as soon as the result shows, while the page is still open. */
  closeGuide(): void {
    const isLed = [STEP, GuideConst.GUIDE_INDEX_7].some((step) => guide().checkNeedGuide(step));
    if (isLed) bus().emit(EventName.CLOSE_GUIDE);
  },
};
