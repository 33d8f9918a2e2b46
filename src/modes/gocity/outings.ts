/*
 * Plugs the city gate menu, journeys and retreat into the application through one declarative
 * object. Config tables go straight to the managers that parse them, while links and named screens
 * are turned into open events that controllers answer. A link and a screen for the same window
 * emit the same event, so both take one path.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { singleton } from '#core/lib/singleton';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { AshramManager } from './AshramManager';
import { AshramResultPanel } from './ashram/AshramResultPanel';
import { ashramTexts } from './ashram/ashramTexts';
import { GoCityMainController } from './GoCityMainController';
import { GoCityMainManager } from './GoCityMainManager';
import { outingTexts } from './outing/outingTexts';
import { travelTexts } from './travel/travelTexts';

/**
 * Taken off its owner and called bare, so it must not depend on `this`.
 */
const { openByEvent } = OpenLinkUtil;

/** The menu at the city gate, journeys and retreat. */
export const outings: Feature = {
  controllers: [GoCityMainController],
  tables: {
    go_city: (table) => GoCityMainManager.getInstance().parseConfigData(table),
    retreat: (table) => AshramManager.getInstance().parseConfigData(table),
  },
  links: {
    [OpenLinkUtil.CODE_GO_CITY]: () => openByEvent(EventName.OPEN_GO_CITY_PANEL),
    [OpenLinkUtil.CODE_TRAVEL]: () => openByEvent(EventName.OPEN_TRAVEL_PANEL),
  },
  texts: { ...outingTexts, ...travelTexts, ...ashramTexts },
  screens: {
    goCity: () => openByEvent(EventName.OPEN_GO_CITY_PANEL),
    travel: () => openByEvent(EventName.OPEN_TRAVEL_PANEL),
    travelTime: () => openByEvent(EventName.OPEN_TRAVEL_TIME_PANEL),
    travelAward: () => openByEvent(EventName.OPEN_TRAVEL_AWARD_PANEL),
    travelLog: () => openByEvent(EventName.OPEN_TRAVEL_LOG_PANEL),
    ashram: () => openByEvent(EventName.OPEN_ASHRAM_PANEL),
    // The result window has no open event here; the shared instance is opened directly.
    ashramResult: () => singleton(AshramResultPanel).open(),
  },
};
