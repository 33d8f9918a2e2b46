/*
 * Draws a general's card with head, lock, name and stars, and opens his chapters when tapped. The
 * contents are read from the managers when the template is set; the card listens to no events, so
 * a new record shows only once its data is set again.
 */
import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { dupGuides } from '../guides/dupGuides';
import { SMALL_STAR } from '../stageParts/looks';
import { DupGeneralManager } from './DupGeneralManager';
import { word } from './generalTexts';

/** The card of one general's dungeon; its data is his template. */
export class DupGeneralItem extends BaseItemRenderer<number> {
  static readonly WIDTH = 188;
  static readonly HEIGHT = 252;

  private head: MasterHeadGrid;
  private lock: Image;
  private nameLabel: Label;
  private stars: Label;

  protected override configUI(): void {
    const { WIDTH: width, HEIGHT: height } = DupGeneralItem;
    // The whole card is a single button with the pictures and labels inside it, so one tap handler
    // serves them all.
    const card = this.add(new SimpleButton('dupSkin_json.general_itemBg_png'), { width, height });
    this.head = card.addChildInBtn(new MasterHeadGrid(), { x: 38, y: 32 });
    this.lock = card.addChildInBtn(new Image('dupSkin_json.general_lock_png'), { x: 38, y: 32 });
    this.nameLabel = card.addChildInBtn(new Label(), { y: 160, width, size: 24, textAlign: 'center' });
    card.addChildInBtn(new Image(SMALL_STAR), { x: 46, y: 200 });
    this.stars = card.addChildInBtn(new Label(), { x: 82, y: 205, size: 22 });
    this.onTap(card, this.openChapters);
  }

  protected override dataChanged(): void {
    const [manager, tid] = [DupGeneralManager.getInstance(), this.data];
    this.head.show(tid, HeadMode.KIND, false);
    // A general is open exactly when the manager holds a record for him.
    this.lock.visible = !manager.getVoByGeneralId(tid);
    this.nameLabel.htmlText = MasterManager.getInstance().getMasterConfigVo(tid)?.colorName ?? '';
    // Stars won out of those on offer: three stages with three conditions each, won with 3 and 2
    // stars so far, give 5/9.
    this.stars.text = `${manager.getCurStarByGeneralTid(tid)}/${manager.getMaxStarByGeneralTid(tid)}`;
  }

  private openChapters(): void {
    const [manager, tid] = [DupGeneralManager.getInstance(), this.data];
    // Asks the manager again and does not rely on the lock picture, since a record may have come
    // in after the card was drawn.
    if (manager.getVoByGeneralId(tid)) manager.emit(DupGeneralManager.OPEN_CHAPTER_PANEL, { tid });
    else dupGuides.general.refuse(word('generalLocked'));
  }
}
