/*
 * Shows the list of right doors that the manager already has, then asks for a newer one and swaps
 * it in when UPDATE_PASS comes.
 */
import { Image } from '#core/lib/Image';
import { DupGossipManager } from '../DupGossipManager';
import { word } from '../gossipTexts';
import { DupGossipPassItem } from './DupGossipPassItem';
import { GossipTablePageBase, TABLE_WIDTH } from './GossipTablePageBase';

/** The right door of each floor, as far as it is known. */
export class DupGossipPassView extends GossipTablePageBase<DupGossipPassItem> {
  protected override configUI(): void {
    this.addTable(DupGossipPassItem, 400, DupGossipPassItem.SPLIT, [word('floor'), word('rightDoor')]);
    // The shade covers 397 to 431, over the foot of a list that runs from 34 to 434. It takes no
    // touches, so the rows beneath can still be dragged.
    this.add(new Image('bgSkin_json.bg_shade_png'), { y: 397, width: TABLE_WIDTH, height: 34, touchable: false });
  }

  protected override active(): void {
    const manager = DupGossipManager.getInstance();
    // Listening comes before the request, so that even an immediate answer is not missed.
    this.listen(manager, DupGossipManager.UPDATE_PASS, () => this.gList.replaceAllDataProvider(manager.rightDoorList));
    this.gList.dataProvider = manager.rightDoorList;
    manager.emit(DupGossipManager.REQ_RIGHT_DOOR);
  }
}
