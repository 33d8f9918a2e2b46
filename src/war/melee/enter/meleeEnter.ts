import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { MeleeEnterController } from './MeleeEnterController';

/** The world panel. */
export const meleeEnter: Feature = {
  controllers: [MeleeEnterController],
  screens: { world: () => OpenLinkUtil.openByEvent(EventName.OPEN_MELEE_WORLD_PANEL) },
};
