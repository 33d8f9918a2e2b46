/*
 * Shows one family of pubs as a picture with a red dot and asks for that family's list when
 * tapped. Items come from a pool through `getItem`, get their family by `setData` and go back by
 * `dispose`, so one object may serve different families in turn.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { MainPubType } from '../PubConst';
import { GENERAL_PUBS, type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';

/** An entry of the hub: the way into one family of pubs. */
export class PubMainItem extends BaseContainer {
  static readonly WIDTH = 457;

  private picture: Image;
  private family: PubFamily;

  static getItem(): PubMainItem {
    return CellPools.of(PubMainItem).take();
  }

  /** The red dot is that of this moment. */
  setData(type: MainPubType): void {
    this.family = type === MainPubType.Master ? GENERAL_PUBS : SUB_GENERAL_PUBS;
    this.picture.source = `subPubSkin_json.pub_total_type_${type}_png`;
    ThingTipManager.setTipIcon(this, this.family.manager.checkBubble(), 385, 4);
  }

  override dispose(): void {
    this.removeFromParent();
    // Taken off before the item returns to the pool, so the next taker does not inherit the dot.
    ThingTipManager.hideTipIcon(this);
    CellPools.release(this);
  }

  protected override configUI(): void {
    this.set({ width: PubMainItem.WIDTH, height: 560 });
    this.picture = this.add(new Image(), { horizontalCenter: 0 });
    // Wired once; the family is looked up at the tap, so it follows the latest `setData`.
    this.onTap(this, () => this.family.dispatcher.emit(this.family.events.OPEN_LIST));
  }
}
