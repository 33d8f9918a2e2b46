/*
 * Frames the underground shop's goods and marks the shop as seen when it becomes active. The goods
 * themselves are requested by the controller that opens it.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { DnfMallGoodView } from './DnfMallGoodView';
import { DnfMallManager } from './DnfMallManager';

/** The window of the underground shop. */
export class DnfMallPanel extends PopPanel {
  constructor() {
    super('', true, 2, 1);
    this.setSize(1007, 641);
    this.setImgTitle('storeShop');
    this.openSound = 'click_gear_shop';
  }

  protected override configUI(): void {
    this.add(new Image(UrlManager.getDnfBgUrl('mallBg')), { x: 23, y: 78, width: 961, height: 540 });
    this.add(new DnfMallGoodView(), { x: 85, y: 260 });
  }

  protected override active(): void {
    // The setter also recomputes the shop's flag, which becomes 0 here even while goods are left
    // to buy.
    DnfMallManager.getInstance().isFirst = false;
  }
}
