/*
 * Draws one stage as a card with icon, name and stars, and lets a tap choose it. Setting the data
 * fills the card from the stage's config and from the star records in DupEliteManager. The choice
 * itself lives in that manager: a tap writes selectedId there, and the resulting event makes the
 * cards redraw their frames. A card therefore holds no selected state of its own.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SMALL_STAR } from '../stageParts/looks';
import { PooledRow } from '../stageParts/PooledRow';
import { DupStepManager } from '../step/DupStepManager';
import type { DupEliteBaseVo } from './DupEliteBaseVo';
import { DupEliteManager } from './DupEliteManager';
import { word } from './eliteTexts';

/** One stage in the elite dungeon's row. */
export class DupEliteItem extends BaseItemRenderer<DupEliteBaseVo> {
  /**
   * DupEliteView multiplies this by the number of stages to skip when it scrolls the row, so a
   * change here also moves that target.
   */
  static readonly WIDTH = 143;
  static readonly HEIGHT = 163;

  lockText: Label;
  private icon: Image;
  private nameLabel: Label;
  private shade: Image;
  private frame: Image;
  private stars: PooledRow<Image>;

  private get manager(): DupEliteManager {
    return DupEliteManager.getInstance();
  }

  protected override configUI(): void {
    const { WIDTH: width, HEIGHT: height } = DupEliteItem;
    const centred = { x: 6, width: width - 12, textAlign: 'center' } as const;
    // With touchChildren off, a tap on the icon or a label counts as a tap on the card, which is
    // what onTap listens to.
    this.set({ width, height, touchChildren: false });
    this.add(new Image('dupEliteSkin_json.itemBg_png'), { x: 3, y: 3 });
    this.icon = this.add(new Image(), { x: 24, y: 34, width: 95, height: 95 });
    this.nameLabel = this.add(new Label(), { ...centred, y: 132, size: 20, textColor: ColorUtil.ORANGE_NUM });
    this.stars = this.add(new PooledRow(() => new Image(SMALL_STAR).set({ scale: 0.8 }), { x: 40 }), { y: 9 });
    // Children stack in the order they are added: the shade covers icon, name and stars, while the
    // lock text and the frame stay above it.
    this.shade = this.add(new Image('dupEliteSkin_json.mask_png'), { x: 3, y: 3 });
    this.lockText = this.add(new Label(), {
      ...centred,
      y: 60,
      size: 20,
      lineSpacing: 4,
      textColor: ColorUtil.RED_NUM,
    });
    this.frame = this.add(new Image('dupEliteSkin_json.selected_png'));
    this.onTap(this, this.choose);
  }

  /**
   * The listener reports later changes only, so the current selection is drawn once by hand.
   */
  protected override active(): void {
    this.listen(this.manager, DupEliteManager.SELECTED_CHANGE, this.drawSelection);
    this.drawSelection();
  }

  protected override dataChanged(): void {
    const stage = this.data;
    const stars = this.manager.getStarsOf(stage);
    // Undefined when the step dungeon has no such stage; the lock text then names no opener.
    const opener = DupStepManager.getInstance().getBaseVoById(stage.unlock);
    this.icon.source = UrlManager.getPropIconUrl(stage.head);
    this.nameLabel.text = stage.name;
    this.shade.visible = !this.manager.canChallenge(stage);
    this.lockText.htmlText = this.shade.visible && opener ? word('opensWith', opener.sort) : '';
    // A single star starts at 45, near the middle of the 143 wide card; two or more start at 23 to
    // leave room for the next ones, 40 apart.
    this.stars.x = stars > 1 ? 23 : 45;
    this.stars.fill(Array.from({ length: stars }), () => {});
    this.drawSelection();
  }

  private drawSelection(): void {
    // The card may be asked to draw before it has data; the optional access then compares with
    // undefined, and the frame stays hidden.
    this.frame.visible = this.manager.selectedId === this.data?.dupId;
  }

  private choose(): void {
    if (this.manager.isUnlocked(this.data)) this.manager.selectedId = this.data.dupId;
    else Message.show(word('stageLocked'));
  }
}
