import type { Pool } from '#core/lib/Pool';
import { SoundUtil } from '#core/lib/SoundUtil';
import { type Bitmap, GameTouch, type Picture } from '#engine';
import { ItemTips } from '../util/ItemTips';
import { CellFace } from './cell/CellFace';
import { CellPools } from './cell/CellPools';
import { PropsBaseGrid } from './PropsBaseGrid';

const LOCKED_BOX = 'itemSkin_json.item_box_3_png';

/** The item cell that opens its item's tooltip card when tapped. */
export class PropsGrid extends PropsBaseGrid {
  /** Whether the card of a plain item offers the ways to obtain it. */
  isShowLink: boolean;

  static get CACHE_POOLS(): Pool<PropsGrid> {
    return CellPools.of(PropsGrid);
  }

  static getPropGrid(): PropsGrid {
    return PropsGrid.CACHE_POOLS.take();
  }

  /** Whether the box picture is shown. A reset shows it again. */
  get bgVisible(): boolean {
    return this.gBg.visible;
  }

  set bgVisible(value: boolean) {
    this.gBg.visible = value;
  }

  /** The item's picture, for a flight to the bag; an empty one before the first item. */
  get icon(): Picture {
    return (this.face ?? new CellFace()).icon;
  }

  /** A new bitmap of the cell's size with only the icon in it. */
  get imageSnapshot(): Bitmap {
    return (this.face ?? new CellFace()).snapshotIcon(this.contentGp.scaleX);
  }

  /** Shows the box with a lock, or the plain one. */
  setGridLook(isLocked: boolean): void {
    this.gBg.source = isLocked ? LOCKED_BOX : PropsBaseGrid.BOX;
  }

  hideBg(): void {
    this.bgVisible = false;
  }

  override reset(): void {
    this.bgVisible = true;
    this.isShowLink = true;
    super.reset();
  }

  protected override configUI(): void {
    super.configUI();
    this.isShowLink = true;
  }

  protected override active(): void {
    super.active();
    // Only now, so that the listeners which a screen has put on the content group hear the tap before it is stopped.
    this.listen(this.contentGp, GameTouch.TAP, this.onTouchTapHandler);
  }

  protected onTouchTapHandler(touch: GameTouch): void {
    touch.stopImmediatePropagation();
    this.openTips();
  }

  protected openTips(): void {
    if (!this.propVo) return;
    ItemTips.show(this.propVo, this.isShowLink);
    SoundUtil.playEffectSound('2003');
  }
}
