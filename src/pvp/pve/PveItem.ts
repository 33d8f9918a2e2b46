/*
 * Draws one entry as a picture with a red dot and opens that entry when tapped. The entry's type
 * drives all three: it picks the picture, it is the key of the flag, and it selects the event.
 */
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import type { PveBaseVo } from './PveBaseVo';
import { PveConst } from './PveConst';
import { PveManager } from './PveManager';

/** The card of one entry of the hub. */
export class PveItem extends BaseItemRenderer<PveBaseVo> {
  /**
   * The panel lays out its cards with these same two sizes.
   */
  static readonly WIDTH = 520;
  static readonly HEIGHT = 319;

  private picture: Image;

  protected override configUI(): void {
    this.set({ width: PveItem.WIDTH, height: PveItem.HEIGHT });
    this.picture = this.add(new Image());
    this.onTap(this, this.openEntry);
  }

  protected override dataChanged(): void {
    const { type } = this.data;
    this.picture.loadByURL(UrlManager.getPveBg(type));
    ThingTipManager.setTipIcon(this, PveManager.getInstance().getFlagValue(type) === 1, 488, 25);
  }

  private openEntry(): void {
    // Every type but the arena opens the contest, so a further entry would need a case of its own
    // here.
    const isArena = this.data.type === PveConst.TYPE_ARENA;
    OpenLinkUtil.openByEvent(isArena ? EventName.OPEN_ARENA_PANEL : EventName.OPEN_BI_WU_PANEL);
  }
}
