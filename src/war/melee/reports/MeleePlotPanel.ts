import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { MeleePlotItem } from './MeleePlotItem';

/** The plots of the melee. The server tells of none, so the list stays empty. */
export class MeleePlotPanel extends PopPanel {
  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(926, 475);
    this.setImgTitle('countryWarFightInfo');
  }

  protected override configUI(): void {
    this.add(new ZorScroller(MeleePlotItem, 900, 400, 0, 4), { x: 13, y: 75 });
  }
}
