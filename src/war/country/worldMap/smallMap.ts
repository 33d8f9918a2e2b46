import { mapScreen } from '#city/shared/mapScreen';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { WorldMapController } from './WorldMapController';

const bus = () => GameDispatcher.getInstance();

/** Enters the country map first: before that, nobody knows whose the cities are. */
const onMap = (type: typeof EventName.OPEN_COUNTRY_WAR_WORLDMAP) =>
  mapScreen(() => {
    bus().once(EventName.ENTER_NEW_MAP, () => bus().emit(type));
    bus().emit(EventName.ENTER_COUNTRY_WAR_SCENE);
  });

/** The small map of the country war, and what the guild's cities yield. */
export const smallMap: Feature = {
  controllers: [WorldMapController],
  screens: {
    warWorldMap: onMap(EventName.OPEN_COUNTRY_WAR_WORLDMAP),
    warYields: onMap(EventName.OPEN_COUNTRY_WAR_WORLDMAP_INFO),
  },
};
