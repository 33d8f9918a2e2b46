/*
 * Gives generals and sub-generals a common smelting cell: the head comes from the subclass, while
 * the cover, the dot and the flames are handled here. A redraw enters through `updateData`, which
 * sets the cover from the manager's selection and hands the rest to the parent class.
 */
import { type Bitmap, type Box, type Point, Rect, snapshot } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import { RosterCellBase } from '#generals/shared/RosterCellBase';
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { Effect } from '#ui/effect/Effect';
import { SmeltManager } from '../SmeltManager';
import { CELL_FIRE_EFFECT, type SmeltCell, selectionCover } from './SmeltCell';

const SIZE = { width: 254, height: 115 };

/** The cell of a general or a sub-general on a smelting page. */
export abstract class SmeltRosterCellBase<Entry extends MasterVo | SubMasterVo, Head extends Box>
  extends RosterCellBase<Entry>
  implements SmeltCell<Entry>
{
  protected head: Head;
  private cover: Box;

  /**
   * A general is a single piece, so being selected at all means being selected whole.
   */
  get isSelAll(): boolean {
    return SmeltManager.getInstance().getSmeltCountById(this.data.id) > 0;
  }

  get imageSnapshot(): Bitmap {
    return snapshot(this.head, { rect: new Rect(0, 0, this.head.width, this.head.height) });
  }

  get iconCorner(): Point {
    return { x: 10, y: 5 };
  }

  /**
   * The parent's `dataChanged` is called by way of `super`, because this class's own override
   * leads back here and would never end. An empty cell only hides its cover.
   */
  updateData(): void {
    this.cover.visible = !!this.data && this.isSelAll;
    if (this.data) super.dataChanged();
  }

  playEffect(): void {
    this.startEffect(Effect.createEffect(CELL_FIRE_EFFECT).set({ needPlay: true }), 66, 56);
  }

  override addBubble(): void {
    ThingTipManager.showTipIcon(this, 232);
  }

  protected abstract createHead(): Head;

  protected override configUI(): void {
    super.configUI();
    this.set(SIZE);
    this.ground.set({ left: 0, right: 0 });
    // Index 1 puts the head just above the lowest child. The cover is added last and so lies over
    // it, yet stays out of `imageSnapshot`, which pictures the head alone.
    this.head = this.addChildAt(this.createHead(), 1);
    this.head.move(this.iconCorner.x, this.iconCorner.y);
    this.cover = this.add(selectionCover(new Rect(0, 0, SIZE.width, SIZE.height), { x: 160, y: 36 }));
  }

  protected override dataChanged(): void {
    this.updateData();
  }

  /** The cover follows the selection, not the list's last tap. */
  protected override selectedChanged(): void {}

  protected hasDot(): boolean {
    return SmeltManager.getInstance().isQuickPick(this.data);
  }
}
