/*
 * Adds to a general's item a frame that is visible only while the item is selected.
 */
import { Image } from '#core/lib/Image';
import { MeleeGeneralItem } from './MeleeGeneralItem';

/** A general who can carry an order out. */
export class MeleeOrderItem extends MeleeGeneralItem {
  private frame: Image;

  protected override configUI(): void {
    // The base goes first: it sets the size that the frame takes over below.
    super.configUI();
    const { width, height } = this;
    this.frame = this.add(new Image('meleeGeneralSkin_json.selection_png', [14, 14, 2, 2]), { width, height });
    this.frame.set({ touchable: false, visible: false });
  }

  protected override selectedChanged(): void {
    this.frame.visible = this.selected;
  }
}
