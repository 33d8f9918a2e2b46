/*
 * Maps screen names to functions that open the interior scene or one of its dialogs by emitting an
 * event, with a plot picked from the manager's current data where one is needed.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { mapScreen } from '../shared/mapScreen';
import { InteriorManager } from './InteriorManager';

export const enterInterior = () => GameDispatcher.getInstance().emit(EventName.ENTER_INTERIOR_SCENE);

function showUpgrade(): void {
  // Skips first constructions and top levels; without a match nothing opens.
  const tile = InteriorManager.getInstance().tiles.find(({ lv, nextLevel }) => lv > 0 && nextLevel);
  if (tile) GameDispatcher.getInstance().emit(EventName.OPEN_UPGRADE_INTERIOR_BUILDING, tile);
}

function showChoice(): void {
  const tile = InteriorManager.getInstance().tiles.findLast(({ isActive }) => isActive);
  // Sends the plot's id, not the plot, and 1 when none is opened.
  GameDispatcher.getInstance().emit(EventName.OPEN_SELECT_INTERIOR_BUILD_PANEL, tile?.id ?? 1);
}

export const interiorScreens = {
  interior: mapScreen(enterInterior),
  interiorBuild: showChoice,
  interiorUpgrade: showUpgrade,
  interiorOverview: () => GameDispatcher.getInstance().emit(EventName.OPEN_INTERIOR_BUILDING_DETAILS_PANEL),
};
