/*
 * Spreads what rankedFeature builds from two controllers into one feature, then adds links, texts
 * and a further screen. Neither link opens a window itself: it emits an event with the exchange
 * page as payload, and the listeners on the dispatcher do the rest.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { RankedActConst } from '../RankedActConst';
import { rankedFeature } from '../rankedFeature';
import { HallActController, HallActController_2 } from './HallActController';
import { MazeManager } from './HallActManager';
import { MazeBaseManager } from './maze/MazeBaseManager';
import { mazeTexts } from './maze/mazeTexts';

const page = RankedActConst.PAGE_EXCHANGE;
const copies = rankedFeature({ hallAct: HallActController, hallAct_2: HallActController_2 });

/** The activities of the material dungeons. */
export const hallActivities: Feature = {
  ...copies,
  links: {
    [OpenLinkUtil.CODE_HALL_EXCHANGE]: () => GameDispatcher.getInstance().emit(EventName.OPEN_HALL_ACT_PANEL, { page }),
    [OpenLinkUtil.CODE_HALL_EXCHANGE_2]: () =>
      GameDispatcher.getInstance().emit(EventName.OPEN_HALL_ACT_PANEL_2, { page }),
  },
  texts: mazeTexts,
  screens: {
    ...copies.screens,
    // The screens key replaces the one spread in from copies above, so copies.screens has to be
    // spread again beside this entry.
    mazeAwards: () => MazeManager.getInstance().emit(MazeBaseManager.OPEN_MAZE_ALL_AWARD_PANEL),
  },
};
