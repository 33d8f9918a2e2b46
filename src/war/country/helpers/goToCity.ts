import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';

/** Leads to the city on the country map, wherever the player is. */
export function goToCity(cityId: number): void {
  const bus = GameDispatcher.getInstance();
  bus.emit(EventName.ENTER_COUNTRY_WAR_SCENE);
  bus.emit(EventName.COUNTRY_WAR_FOCUS_TO_CITY_AND_CLICK, cityId);
  bus.emit(EventName.CLOSE_COUNTRY_WAR_HELPER_PANEL);
  bus.emit(EventName.CLOSE_COUNTRY_WAR_NPC_ATTACK_PANEL);
}
