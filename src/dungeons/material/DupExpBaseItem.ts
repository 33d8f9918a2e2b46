/*
 * Shows one stage as a cell of the winding path and lets a tap choose it. What depends on the
 * stage is drawn when the data changes, and what depends on the choice in drawSelection. A tap
 * just writes the manager's selectId; the cells then redraw their button and frame on
 * SELECTED_CHANGE.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Message } from '#ui/base/Message';
import { Label } from '#ui/widgets/Label';
import { DupMainManager } from '../main/DupMainManager';
import { DupPathItemBase } from './DupPathItemBase';
import { word } from './materialTexts';

/** For an even and for an odd `sort`. */
const PLACES = [
  { line: { x: 87, y: -10 }, buttonX: 7, lockX: 15, frameX: -7, pictureX: 32, levelX: 44 },
  { line: { x: 87, y: -15 }, buttonX: 102, lockX: 112, frameX: 88, pictureX: 122, levelX: 142 },
];

/** A stage of a material page, with the picture of its difficulty. */
export class DupExpBaseItem extends DupPathItemBase {
  private frame: Image;
  private picture: Image;
  private levelGround: Image;
  private level: Label;

  protected override configUI(): void {
    super.configUI();
    // Index 1 slips the frame between the path line and the button, which the base class must have
    // added before.
    this.frame = this.addChildAt(new Image('dupSkin_json.select_kuang_png'), 1).set({ y: -9, touchable: false });
    this.picture = this.add(new Image(), { y: 45, touchable: false });
    this.levelGround = this.add(new Image('dupSkin_json.lvl_bg_png'), { y: 80, touchable: false });
    this.level = this.add(new Label(), { y: 78, size: 24, textColor: 0xff0000, touchable: false });
    this.onTap(this.button, this.choose);
  }

  protected override dataChanged(): void {
    const stage = this.data;
    this.level.text = stage ? `${stage.enterLv}${word('level')}` : '';
    if (!stage) return;
    // Stage 3 has its button at 102 and stage 4 at 7, so the path swings from side to side.
    const places = PLACES[stage.sort % 2];
    // The flag is true for a stage out of reach: at level 30, a stage asking 32 shows its lock and
    // level, and one asking 30 shows neither.
    const visible = this.isAboveLevel(stage);
    this.drawPath(stage, places);
    this.frame.x = places.frameX;
    this.picture.set({ x: places.pictureX, source: UrlManager.getDupUrl(`hard_${stage.sort}`) });
    this.levelGround.set({ x: places.pictureX, visible });
    this.level.set({ x: places.levelX, visible });
    this.lock.visible = visible;
  }

  protected override drawSelection(): void {
    super.drawSelection();
    this.frame.visible = this.isSelected;
  }

  private choose(): void {
    if (!this.data) return;
    // A refused tap leaves the earlier choice in place.
    if (this.isAboveLevel(this.data)) Message.show(word('levelTooLow'));
    else DupMainManager.getInstance().selectId = this.data.id;
  }
}
