/*
 * Ties four open events to four panels, so that callers only emit an event and need not import a
 * panel. singleton is called inside the handlers, so no panel is asked for here before its event
 * arrives. Event data is not passed on: the city info panel, for one, reads its city from
 * DefenseManager.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { DefenseCenterCityPanel } from './DefenseCenterCityPanel';
import { DefenseCityAwardPanel } from './DefenseCityAwardPanel';
import { DefenseCityInfoPanel } from './DefenseCityInfoPanel';
import { DefenseSelectCityPanel } from './DefenseSelectCityPanel';

/** Opens the panels around the cities of the defense. */
export class DefensePanelController extends Controller {
  static getInstance(): DefensePanelController {
    return singleton(DefensePanelController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_DEFENSE_CITY_INFO_PANEL, () => singleton(DefenseCityInfoPanel).open());
    this.on(EventName.OPEN_DEFENSE_CENTER_PANEL, () => singleton(DefenseCenterCityPanel).open());
    this.on(EventName.OPEN_DEFENSE_CITY_SELECT_PANEL, () => singleton(DefenseSelectCityPanel).open());
    this.on(EventName.OPEN_DEFENSE_CITY_AWARD_PANEL, () => singleton(DefenseCityAwardPanel).open());
  }
}
