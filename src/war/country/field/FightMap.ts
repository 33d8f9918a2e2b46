import { EventName } from '#core/app/EventName';
import { FlashRect } from '#guide/shared/FlashRect';
import { FightMapBase } from '../../common/lanes/FightMapBase';
import { CountryWarManager } from '../CountryWarManager';

/** The attackers' queue on the middle lane, which the tutorial's army joins. */
const QUEUE = { x: 167, y: 277, width: 53, height: 34 };

/** The lanes of a city of the country war. */
export class FightMap extends FightMapBase {
  protected override active(): void {
    super.active();
    this.listenBus(EventName.SHOW_COUNTRY_WAR_DISPOSE_COMP_GUIDE, () => {
      FlashRect.show(QUEUE.x, QUEUE.y, QUEUE.width, QUEUE.height, this);
    });
  }

  protected setFightVo(): void {
    this.gFightVo = CountryWarManager.getInstance().fightVo;
  }
}
