/*
 * Leads to the country war's world map, provided that function is open to the player; if it isn't,
 * open panels stay as they are.
 */
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';

/** Goes to the country war, unless the player is there, and shows its world map. */
export function openTerritoryMap(): void {
  if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_COUNTRY_WAR, true)) return;
  PopPanelManager.getInstance().closeAll();
  // Whoever is already on that map type skips the travel, but the event that shows the world map
  // goes out in both cases.
  if (MainUIManager.getInstance().curMapType !== MAP_TYPE.COUNTRY_WAR) OpenLinkUtil.open(OpenLinkUtil.CODE_COUNTRY_WAR);
  GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_WORLDMAP);
}
