/*
 * Shows the figures of DnfManager and redraws them when the panel info or the privileges change.
 * configUI builds the labels once, and active adds the listeners and makes a first draw without
 * waiting for an event. The buff icons come from a pool, so a redraw hands the old ones back
 * before it takes new ones.
 */
import { BuffVo } from '#battle/simulation/buffs/BuffVo';
import { Image } from '#core/lib/Image';
import { Box, Row } from '#engine';
import { MoneyType, PRIVILEGE_TYPE } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { PrivilegeManager } from '#welfare/privilege/PrivilegeManager';
import { DnfManager } from '../DnfManager';
import { dnfWord } from '../dnfTexts';
import { DnfBuffItem } from './DnfBuffItem';

const CAPTION_WIDTH = 150;
const BUFF_STEP = 53;
const BUFFS_PER_ROW = 3;

/** What the dungeon screen tells of the floor: its number, food, boxes and the buffs gained so far. */
export class DnfFloorInfo extends BaseContainer {
  private floorNumber: ImageFront;
  private foodLabel: Label;
  private boxLabel: Label;
  private buffGroup: Box;

  protected override configUI(): void {
    this.touchEnabled = false;
    const floor = this.add(new Box(), { width: CAPTION_WIDTH, touchable: false });
    floor.add(new Image('dnfSkin_json.floorFont_png'), { horizontalCenter: 0 });
    this.floorNumber = floor.add(new ImageFront('', 'front_vip', -40), { horizontalCenter: 0, y: 42 });
    this.foodLabel = this.addFigure(MoneyUtil.getMoneyIconUrlByType(MoneyType.FOOD_GRASS), dnfWord('food'), 92);
    this.boxLabel = this.addFigure('dnfSkin_json.resBox_png', dnfWord('boxes'), 134);
    // The plates are not touchable at all, but this group gives up just its own touches, because
    // the icons in it answer taps.
    this.buffGroup = this.add(new Box(), { y: 186, touchEnabled: false });
  }

  protected override active(): void {
    this.listen(DnfManager.getInstance(), DnfManager.UPDATE_PANEL_INFO, this.updateData);
    this.listen(PrivilegeManager.getInstance(), PrivilegeManager.PANEL_UPDATE, this.updateData);
    this.updateData();
  }

  /**
   * Builds a plate with icon and caption, and returns the empty label at its end for updateData to
   * fill.
   */
  private addFigure(icon: string, caption: string, y: number): Label {
    const plate = this.add(new Box(), { y, height: 38, touchable: false });
    plate.add(new Image('dnfSkin_json.infoBg_png', [20, 18, 2, 2]), { percentWidth: 100, percentHeight: 100 });
    const row = plate.add(new Row({ gap: 6, align: 'center', padding: { left: 8, right: 24 } }), { height: 38 });
    row.add(new Image(icon), { width: 32, height: 32 });
    row.add(new Label(caption), { size: 20, textColor: 0x8799b4 });
    return row.add(new Label(), { size: 22 });
  }

  private updateData(): void {
    const { floor, grassCost, boxCount, boxMax } = DnfManager.getInstance();
    const isPrivileged = PrivilegeManager.getInstance().isHasActive(PRIVILEGE_TYPE.DNF);
    const spared = HtmlUtil.green(grassCost + dnfWord('foodIsSpared'));
    this.floorNumber.setText(floor);
    // Privileged players see the cost in green with a note behind it, others the bare number.
    this.foodLabel.htmlText = isPrivileged ? spared : String(grassCost);
    this.boxLabel.text = `${boxCount}/${boxMax}`;
    this.updateBuff();
  }

  private updateBuff(): void {
    // reset takes the icon out of this group, so the loop runs over a copy; on the list itself the
    // removals would make it skip icons.
    for (const icon of [...this.buffGroup.children]) if (icon instanceof DnfBuffItem) icon.reset();
    for (const [index, id] of DnfManager.getInstance().getShowBuffList().entries()) {
      const buff = new BuffVo();
      buff.setBaseData(id);
      // Fills rows of three from the left: index 4 gives column 1 and row 1, so x 53 and y 53.
      const place = { x: BUFF_STEP * (index % BUFFS_PER_ROW), y: BUFF_STEP * Math.floor(index / BUFFS_PER_ROW) };
      // creat sets the buff before the item joins the group, since the item's active loads no
      // picture without one.
      this.buffGroup.add(DnfBuffItem.creat(buff), place);
    }
  }
}
