/*
 * Draws an entry's picture and red dot, and opens the entry through RebirthMainConst on a tap. The
 * dot is refreshed when the manager's flags change and when the card is given another entry.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { RebirthMainConst } from './RebirthMainConst';
import { RebirthMainManager } from './RebirthMainManager';

/** The card of one entry of the hub. */
export class RebirthMainItem extends BaseItemRenderer<number> {
  private picture: Image;

  protected override configUI(): void {
    this.set({ width: 520, height: 319 });
    this.picture = this.add(new Image());
    this.onTap(this, () => RebirthMainConst.openPanel(this.data));
  }

  protected override active(): void {
    this.listen(RebirthMainManager.getInstance(), RebirthMainManager.FLAG_VALUE_CHANGE, this.updateDot);
    // Flags may have changed before the card began to listen, so the dot is also brought up to
    // date here.
    this.updateDot();
  }

  protected override dataChanged(): void {
    this.picture.loadByURL(UrlManager.getRebirthImageUrl(this.data));
    this.updateDot();
  }

  private updateDot(): void {
    ThingTipManager.setTipIcon(this, RebirthMainManager.getInstance().getFlagValue(this.data) === 1, 484, 8);
  }
}
