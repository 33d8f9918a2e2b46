/*
 * Draws one general as a card with head, level, name, stars and quality, plus a state line and a
 * shade that can cover it. `dataChanged` fills the fixed parts first, then the state for the kind
 * of battle, then the cover. That order matters, because a cover may bring words that replace the
 * state. Texts and covers come from the `cellMarks` functions, so the card itself decides nothing
 * about who is available.
 */
import { Image } from '#core/lib/Image';
import { Box, Shape } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { QualityBadge } from '#generals/shared/QualityBadge';
import { StarCount } from '#generals/shared/StarCount';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { type CellCover, coverOf, nameOf, stateOf } from '../prebattle/cellMarks';

const DIGIT_WIDTH = 20;
const NAME_ROOM = 184;
const NAME_SIZE = 24;

/** One general in the list of an army selection. Its record carries the marks of the kind whose list was built last. */
export class PrepFightItem extends BaseItemRenderer<MasterVo> {
  protected gLabState: Label;
  private head: MasterHeadGrid;
  private nameLabel: Label;
  private levelGroup: Box;
  private levelNumber: ImageFront;
  private stars: StarCount;
  private badge: QualityBadge;
  private coverGroup: Box;
  private coverIcon: Image;

  protected override configUI(): void {
    this.set({ width: 313, height: 124 });
    this.add(stretched('card'), { width: 310, height: 120 });
    this.head = this.add(new MasterHeadGrid(), { x: 4, y: 4 });
    this.badge = this.add(new QualityBadge('Small'), { x: 4, y: 42 });
    this.levelGroup = this.add(new Box(), { y: 86 });
    this.levelGroup.add(new Image('prepFightSkin_json.Lv_png'));
    this.levelNumber = this.levelGroup.add(new ImageFront(), { x: 24 });
    this.nameLabel = this.add(new Label(), { x: 120, y: 16, size: NAME_SIZE });
    this.stars = this.add(new StarCount(), { x: 116, y: 44 });
    // Not touchable, so that a tap on a covered card goes through to what lies beneath.
    this.coverGroup = this.add(new Box(), { x: 2, y: 2, touchable: false });
    this.coverGroup.add(new Shape()).rect(0, 0, 306, 116, { fill: 0x000000, alpha: 0.4 });
    this.coverIcon = this.coverGroup.add(new Image());
    // Added after the shade and therefore drawn above it, so the state stays bright on a covered
    // card.
    this.gLabState = this.add(new Label(), { x: 120, y: 90, size: 20 });
  }

  protected override dataChanged(): void {
    const { tid, level, starLvl } = this.data;
    this.head.show(tid, HeadMode.KIND, false);
    this.levelNumber.setText(level, 'front_black', -1);
    // Moves the group left by 20 for each digit, which keeps its right end in place: level 7 puts
    // it at 66, level 45 at 46 and level 100 at 26.
    this.levelGroup.x = 86 - DIGIT_WIDTH * String(level).length;
    this.stars.count = starLvl;
    this.badge.show(this.data);
    this.updateBybattleType();
    this.updateSelectState();
  }

  protected updateBybattleType(): void {
    this.nameLabel.htmlText = nameOf(this.data);
    // Shrinks a name that is too wide, but never enlarges a short one: a width of 230 gives 184 /
    // 230 = 0.8, a width of 100 stays at 1. The text has to be set first, as the width depends on
    // it.
    this.nameLabel.scale = Math.min(1, NAME_ROOM / this.nameLabel.width);
    this.gLabState.htmlText = stateOf(this.data);
  }

  protected updateSelectState(): void {
    const cover = coverOf(this.data);
    this.showCover(cover);
    // A cover without words leaves the state that `updateBybattleType` has written.
    if (cover?.says) this.gLabState.htmlText = cover.says;
  }

  protected showCover(cover: CellCover | undefined): void {
    // No cover hides the whole group, the shade together with its icon.
    this.coverGroup.visible = cover !== undefined;
    this.coverIcon.set(cover?.icon ?? { source: '' });
  }
}
