import { activitiesEvents } from './events/activities';
import { battleEvents } from './events/battle';
import { cityEvents } from './events/city';
import { coreEvents } from './events/core';
import { dungeonsEvents } from './events/dungeons';
import { economyEvents } from './events/economy';
import { equipmentEvents } from './events/equipment';
import { generalsEvents } from './events/generals';
import { guideEvents } from './events/guide';
import { itemsEvents } from './events/items';
import { meleeEvents } from './events/melee';
import { modesEvents } from './events/modes';
import { pvpEvents } from './events/pvp';
import { pubEvents, recruitEvents } from './events/recruit';
import { socialEvents } from './events/social';
import { subgeneralsEvents } from './events/subgenerals';
import { uiEvents } from './events/ui';
import { warEvents } from './events/war';
import { welfareEvents } from './events/welfare';

/** Every event of the bus, with the type of its payload. Each feature has its file in `events`. */
export const EventName = {
  ...coreEvents,
  ...uiEvents,
  ...guideEvents,
  ...itemsEvents,
  ...generalsEvents,
  ...equipmentEvents,
  ...subgeneralsEvents,
  ...cityEvents,
  ...battleEvents,
  ...dungeonsEvents,
  ...pubEvents,
  ...recruitEvents,
  ...socialEvents,
  ...economyEvents,
  ...welfareEvents,
  ...activitiesEvents,
  ...warEvents,
  ...meleeEvents,
  ...modesEvents,
  ...pvpEvents,
};
