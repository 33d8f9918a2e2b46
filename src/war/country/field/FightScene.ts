import { EventName } from '#core/app/EventName';
import type { Scroller } from '#engine';
import { FightSceneBase } from '../../common/lanes/FightSceneBase';
import { GuideCountryWarManager } from '../guide/GuideCountryWarManager';
import { FightMap } from './FightMap';

/** Where the tutorial leads the view: the attackers' queues, the middle of the field, and its guards. */
const QUEUES = { scrollH: 0, ms: 500 };
const CENTRE = { scrollH: 440, ms: 2000 };
const GUARDS = { scrollH: 768, ms: 1500 };

/** The battle for a city of the country war. Only the tutorial moves the view while it runs. */
export class FightScene extends FightSceneBase {
  protected createMap(scroller: Scroller): FightMap {
    return new FightMap(scroller);
  }

  protected override active(): void {
    super.active();
    this.touchable = !GuideCountryWarManager.getInstance().needToGuide;
    this.listenBus(EventName.SHOW_COUNTRY_WAR_DISPOSE_COMP_GUIDE, () => this.glideTo(QUEUES));
    this.listenBus(EventName.SHOW_COUNTRY_WAR_MAP_MOVE_CENTER_GUIDE, () => this.glideTo(CENTRE));
    this.listenBus(EventName.SHOW_COUNTRY_WAR_MAP_MOVE_GUIDE, () => this.glideTo(GUARDS));
  }

  protected override deActive(): void {
    this.touchable = true;
  }

  private glideTo({ scrollH, ms }: typeof CENTRE): void {
    this.startTween(this.gScroller).to({ scrollH }, ms);
  }
}
