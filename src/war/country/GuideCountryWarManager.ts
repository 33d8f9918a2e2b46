import { singleton } from '#core/lib/singleton';

/** The state of the country-war tutorial. */
export class GuideCountryWarManager {
  /** The tutorial is due, and the country war is open. */
  needToGuide = false;

  static getInstance(): GuideCountryWarManager {
    return singleton(GuideCountryWarManager);
  }
}
