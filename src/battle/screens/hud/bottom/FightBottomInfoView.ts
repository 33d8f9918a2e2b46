import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { FightBottomSideView } from './FightBottomSideView';
import { MiniMap } from './MiniMap';

/** Above it, the bar leaves room for the buffs. */
const BAND_Y = 43;

/** The bar at the foot of a fight: the attacker on the left, the defender on the right, the mini map between. */
export class FightBottomInfoView extends BaseContainer {
  protected override configUI(): void {
    this.set({ percentWidth: 100, height: 203, touchEnabled: false });
    this.add(new Image('fightUI_json.bg_png', [20, 0, 24, 0]), { y: BAND_Y, percentWidth: 100 });
    this.add(new FightBottomSideView(true), { left: 0, y: BAND_Y });
    this.add(new FightBottomSideView(false), { right: 0, y: BAND_Y });
    this.add(new MiniMap(), { horizontalCenter: 0, y: 112 });
  }
}
