import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { SevenDayManager } from './SevenDayManager';
import type { SevenDayVo } from './SevenDayVo';

const WIDTH = 156;
const CARD_HEIGHT = 283;
const CENTRE = { centered: true, x: WIDTH / 2, y: CARD_HEIGHT / 2 };
const SELECTED_DROP = 17;

/** The card of one login day. */
export class SevenDayItem extends BaseContainer {
  private content: Box;
  private frame: Image;
  private picture: Image;
  private shade: Image;
  private stamp: Image;

  static getItem(): SevenDayItem {
    return CellPools.of(SevenDayItem).take();
  }

  setData({ day }: SevenDayVo): void {
    const manager = SevenDayManager.getInstance();
    const isClaimed = manager.getHasGetByDay(day);
    this.picture.source = `sevenDay_json.item_${day}_png`;
    this.shade.visible = this.stamp.visible = isClaimed;
    if (!isClaimed && manager.getFlagValue(day) === 1) this.addBubble();
    else this.removeBubble();
  }

  setSelect(isSelected: boolean): void {
    this.content.y = isSelected ? SELECTED_DROP : 0;
    this.frame.visible = isSelected;
  }

  addBubble(): void {
    ThingTipManager.showTipIcon(this.content, 120, 25);
  }

  removeBubble(): void {
    ThingTipManager.hideTipIcon(this.content);
  }

  override dispose(): void {
    this.removeFromParent();
    this.setSelect(false);
    this.removeBubble();
    CellPools.release(this);
  }

  protected override configUI(): void {
    // The items overlap by their margins, so only the card takes taps.
    this.set({ width: WIDTH, height: 300, touchEnabled: false });
    this.content = this.add(new Box(), { width: WIDTH, height: CARD_HEIGHT, touchEnabled: false });
    this.frame = this.content.add(new Image('sevenDay_json.item_select_png'), { visible: false, touchable: false });
    this.picture = this.content.add(new Image(), CENTRE);
    this.shade = this.content.add(new Image('sevenDay_json.item_mask_png'), CENTRE);
    this.stamp = this.content.add(new Image('iconSkin_json.icon_seal_ylq_png'), { ...CENTRE, rotation: -15 });
    this.stamp.touchable = false;
  }
}
