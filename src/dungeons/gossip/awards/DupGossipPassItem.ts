/*
 * Shows a floor number and the name of its right door in two columns. The name is looked up in the
 * manager when the data is set, so a door that becomes known later needs the row to be given its
 * data again.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { DupGossipManager, type RightDoor } from '../DupGossipManager';
import { word } from '../gossipTexts';

const ROW = { width: 695, height: 56 };

/** One floor and its right door. */
export class DupGossipPassItem extends BaseItemRenderer<RightDoor> {
  /** Where the second column begins. */
  static readonly SPLIT = 347;

  private band: Image;
  private floor: Label;
  private door: Label;

  protected override configUI(): void {
    const { SPLIT } = DupGossipPassItem;
    const look = { y: 16, width: SPLIT, size: 24, textAlign: 'center' } as const;
    this.set(ROW);
    this.band = this.add(new Image('rankSkin_json.itemBg_png'), ROW);
    // The words leave room for the number in their middle.
    this.add(new Label(word('floorFrame')), look);
    // This has the same box as the frame words above, so the centred number falls into the gap in
    // their middle.
    this.floor = this.add(new Label(), look);
    this.door = this.add(new Label(), { x: SPLIT, ...look });
  }

  protected override dataChanged(): void {
    const { floorId, doorId } = this.data;
    // The band lies behind even floors only, so that neighbouring rows stand apart.
    this.band.visible = floorId % 2 === 0;
    this.floor.text = String(floorId);
    // A door without a name, as when it is not yet known, reads as unknown.
    this.door.text = DupGossipManager.getInstance().getDoorName(floorId, doorId) ?? word('unknownDoor');
  }
}
