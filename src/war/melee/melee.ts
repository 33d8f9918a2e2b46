/*
 * Describes the melee to the rest of the program as one object: its controllers, the parsers for
 * its tables, a link, its texts and its screens. Tables, links and most screens are given as
 * functions, so the work behind them is done only when one is called. The text sets are spread
 * into one object, so a key used twice would take its value from the later set.
 */
import { mapScreen } from '#city/shared/mapScreen';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { texts as sharedTexts } from '../common/map/mapTexts';
import { texts } from './control/controlTexts';
import { MeleeArmyController } from './control/MeleeArmyController';
import { MeleeAwardController } from './control/MeleeAwardController';
import { MeleeController } from './control/MeleeController';
import { texts as guideTexts } from './guide/guideTexts';
import { MeleeManager } from './MeleeManager';
import { MeleeMovePanel } from './map/MeleeMovePanel';
import { texts as mapTexts } from './map/mapTexts';

/**
 * Asks for the manager at each use, so that loading this module does not need it yet.
 */
const manager = () => MeleeManager.getInstance();
const enter = () => GameDispatcher.getInstance().emit(EventName.ENTER_MELEE_SCENE);

/** The melee: its map, and the player's generals on it. */
export const melee: Feature = {
  controllers: [MeleeController, MeleeArmyController, MeleeAwardController],
  tables: {
    melee_city: (table) => manager().parseCityConfig(table),
    melee_road: (table) => manager().parseConfigRoadData(table),
    melee_box: (table) => manager().parseBoxConfig(table),
    melee_donate: (table) => manager().parseDonateConfig(table),
    melee_rank: (table) => manager().parseRankConfig(table),
  },
  links: { [OpenLinkUtil.CODE_MELEE]: enter },
  texts: { ...texts, ...sharedTexts, ...mapTexts, ...guideTexts },
  screens: {
    melee: mapScreen(enter),
    // Only emits the event; opening the panel is left to the listener, while meleeMove opens its
    // panel directly.
    meleeMiniMap: () => GameDispatcher.getInstance().emit(EventName.OPEN_MELEE_MINI_MAP),
    // No city is passed along, so the panel takes whatever showCityId the manager holds at that
    // moment.
    meleeMove: () => singleton(MeleeMovePanel).open(),
    meleeDispose: () => GameDispatcher.getInstance().emit(EventName.OPEN_MELEE_DISPOSE),
  },
};
