/*
 * Checks once a second, while the country war's tutorial is due, whether the player is free to be
 * invited to it. Two events about opened functions start the timer, and the check itself stops it
 * once the tutorial is no longer due. An invitation does not stop it, so a tutorial that is broken
 * off while still due is offered again.
 */
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { GuideUtil } from '#guide/GuideUtil';
import { GuideCountryWarController } from './GuideCountryWarController';
import { GuideCountryWarManager } from './GuideCountryWarManager';

const HOME_MAPS: readonly MAP_TYPE[] = [MAP_TYPE.MAIN_CITY, MAP_TYPE.CITY_MAP];

/** Starts the tutorial of the country war in the first calm moment after the war has opened. */
export class CountryWarInvitation extends Controller {
  static getInstance(): CountryWarInvitation {
    return singleton(CountryWarInvitation);
  }

  protected override listNotification(): void {
    // Asked anew at each call. `isGuiding` is needed as well, because the step may be finished
    // while the run still goes on.
    GuideManager.getInstance().scriptedTutorials.push(() => {
      const { needToGuide, isGuiding } = GuideCountryWarManager.getInstance();
      return needToGuide || isGuiding;
    });
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.awaitCalm);
    this.on(EventName.FUNCTION_ADD, this.awaitCalm);
  }

  private awaitCalm(): void {
    if (GuideCountryWarManager.getInstance().needToGuide) Timer.add(Timer.SECOND, 0, this, this.check);
  }

  private check(): void {
    // Being busy only puts the invitation off to the next second; the timer ends here alone.
    if (!GuideCountryWarManager.getInstance().needToGuide) Timer.remove(this, this.check);
    else if (this.isCalm) GuideCountryWarController.getInstance().invite();
  }

  private get isCalm(): boolean {
    const guides = GuideManager.getInstance();
    // An id of 0 means that no guide of that kind is running.
    const hasGuide = guides.nomalGuideId !== 0 || guides.specialGuideId !== 0;
    return (
      !hasGuide &&
      // Also while the map still loads.
      !GuideCountryWarManager.getInstance().isGuiding &&
      guides.checkNeedGuide(GuideConst.GUIDE_INDEX_19) &&
      HOME_MAPS.includes(MainUIManager.getInstance().curMapType) &&
      GuideUtil.isScreenFree
    );
  }
}
