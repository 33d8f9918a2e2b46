/*
 * Waits for OPEN_COUNTRY_WAR_SPECIALTY and opens the panel that singleton supplies; the lookup
 * sits in the callback, so this controller asks for no panel before the event.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { CountryWarSpecialtyPanel } from './CountryWarSpecialtyPanel';

/** Opens the list of the cities with a specialty. */
export class CountryWarSpecialtyController extends Controller {
  static getInstance(): CountryWarSpecialtyController {
    return singleton(CountryWarSpecialtyController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_COUNTRY_WAR_SPECIALTY, () => singleton(CountryWarSpecialtyPanel).open());
  }
}
