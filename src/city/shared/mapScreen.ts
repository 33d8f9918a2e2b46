import { EventName } from '#core/app/EventName';
import type { Screen } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MainUIManager } from '../MainUIManager';
import { MAP_TYPE } from '../MapConst';

function enterMainCity(): void {
  const oldType = MainUIManager.getInstance().curMapType;
  GameDispatcher.getInstance().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY, oldType });
}

/** An entry of `screens` for a map, which is left for the main city. */
export const mapScreen = (open: () => void): Screen => ({ open, leave: enterMainCity });
