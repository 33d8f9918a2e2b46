/*
 * Hands the open entries to a scroller of cards, which do the opening themselves.
 */
import { Stage } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { RebirthMainItem } from './RebirthMainItem';
import { RebirthMainManager } from './RebirthMainManager';

/** The hub: a row of large cards, one for each open entry. */
export class RebirthMainPanel extends PopPanel {
  private list: ZorScroller<RebirthMainItem>;

  constructor() {
    super('', false, -1);
    this.setSize(Stage.DESIGN_WIDTH, Stage.DESIGN_HEIGHT);
    this.setImgTitle('smelt');
    this.openSound = 'click_melting';
  }

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(RebirthMainItem, 1200, 319, 10, 0, 'columns'), { x: 40, y: 220 });
  }

  protected override active(): void {
    // Read at each activation and not once in configUI, so an entry unlocked in the meantime
    // appears the next time the hub is shown.
    this.list.dataProvider = RebirthMainManager.getInstance().baseList;
  }
}
