/*
 * Draws a chapter card with its picture, its name, a frame for the chosen card and a grey cover
 * while the chapter is locked. configUI lays the parts over one another and dataChanged refills
 * them for the chapter the renderer is given. The choice is kept in the chapter's data as well as
 * in the frame, so it outlasts the card.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Box, Shape } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { type DupHeroChapterVo, DupHeroManager } from './DupHeroManager';
import { word } from './heroTexts';

const PICTURES = 10;
const FACE = { x: 6, y: 6, width: 260, height: 137 };

/** The card of one chapter in the hero view's strip. */
export class DupHeroChapterItem extends BaseItemRenderer<DupHeroChapterVo> {
  static readonly WIDTH = 272;
  static readonly HEIGHT = 149;

  private picture: Image;
  private nameLabel: Label;
  private lockGroup: Box;
  private levelNote: Label;
  private frame: Image;

  /**
   * Writes the data too, because dataChanged restores the frame from it. It needs data to be set
   * already.
   */
  set select(isSelected: boolean) {
    this.frame.visible = this.data.isSelect = isSelected;
  }

  protected override configUI(): void {
    const { WIDTH: width, HEIGHT: height } = DupHeroChapterItem;
    const centred = { width, textAlign: 'center', ...Label.OUTLINED } as const;
    this.set({ width, height });
    this.picture = this.add(new Image(), FACE);
    this.nameLabel = this.add(new Label(), { ...centred, y: 110, size: 24, textColor: ColorUtil.ORANGE_NUM });
    this.lockGroup = this.add(new Box());
    this.lockGroup.add(new Shape()).rect(FACE.x, FACE.y, FACE.width, FACE.height, { fill: 0x343434, alpha: 0.5 });
    this.lockGroup.add(new Image('dupHeroSkin_json.dupHero_5_png'), { x: 114, y: 20 });
    this.levelNote = this.lockGroup.add(new Label(), { ...centred, y: 76, size: 22, textColor: 0xff0000 });
    this.frame = this.add(new Image('itemSkin_json.item_select_1_png', [15, 15, 1, 1]), { width, height });
  }

  protected override dataChanged(): void {
    const { id, name, enter_lv, isSelect } = this.data;
    // Either reason locks the card: progress hasn't reached the chapter, or the player's level is
    // too low. The note names the level in both cases.
    const isLocked =
      DupHeroManager.getInstance().isChapterAhead(this.data) || RoleManager.getInstance().roleInfo.playerLvl < enter_lv;
    // The pictures repeat after ten chapters: id 13 gives 3, while id 10 gives a remainder of 0,
    // which is turned into 10.
    this.picture.source = `dupHeroSkin_json.dupHero_chapter_${id % PICTURES || PICTURES}_png`;
    this.nameLabel.htmlText = name;
    this.lockGroup.visible = isLocked;
    this.levelNote.text = isLocked ? enter_lv + word('opensAtLevel') : '';
    this.select = isSelect;
  }
}
