/*
 * Builds a fixed-size row of two mirror-image sides, with a result icon between them and a shade
 * for lost rows. configUI() makes the parts once and must have run before setData() fills them.
 * The arrows depend on both the data and the stage, so setData() and active() each call
 * drawArrows(), and whichever comes last puts them up. deActive() disposes of the arrows, while
 * heads and texts keep their content for the next showing.
 */
import { Image } from '#core/lib/Image';
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { RollArrow } from '#ui/widgets/RollArrow';
import { stretched } from '#ui/widgets/stretched';
import { word } from '../biWuTexts';

const SIZE = { width: 686, height: 90 };
/**
 * Measures are for the left side, and `side` is the width that mirroring reckons with: on the
 * right the head stands at 686 - 8 - 83 = 595.
 */
const HEAD = { x: 8, y: 4, scale: 0.75, side: 83 };
const TEXT = { x: 98, width: 130 };
const ARROWS = { x: 208, y: 25 };

interface Side {
  head: MasterHeadGrid;
  nameLabel: Label;
  levelLabel: Label;
}

/** A row of a past fight: the general of either side, and whether the player's own has won. */
export class BiWuEndItem extends BaseContainer {
  static readonly HEIGHT = SIZE.height;

  protected outcome: Image;
  private attacker: Side;
  private defender: Side;
  private shade: Image;
  private arrows: RollArrow[];
  /**
   * Kept from setData() so that active() can draw the arrows again when the row returns to the
   * stage.
   */
  private isWon: boolean;

  /** A side without a general stays empty. */
  setData(isWon: boolean, attacker: MasterVo | undefined, defender: MasterVo | undefined): void {
    this.isWon = isWon;
    this.outcome.source = isWon ? 'biWu_json.icon_win_png' : 'biWu_json.icon_fail_png';
    this.shade.visible = !isWon;
    showGeneral(this.attacker, attacker);
    showGeneral(this.defender, defender);
    this.drawArrows();
  }

  protected override configUI(): void {
    // dropArrows() splices this list, so it must exist before the first setData() or active().
    this.arrows = [];
    this.isWon = false;
    this.set({ ...SIZE, touchEnabled: false });
    this.add(stretched('card'), {
      ...SIZE,
      height: SIZE.height - 4,
      touchable: false,
    });
    this.attacker = this.addSide(false);
    this.defender = this.addSide(true);
    const shade = stretched('shade');
    // Added after both sides so that it dims them, and before the outcome icon, which therefore
    // stays bright.
    this.shade = this.add(shade, { ...SIZE, height: SIZE.height - 4, alpha: 0.5, touchable: false });
    this.outcome = this.add(new Image(), { x: 301, y: 12, touchable: false });
  }

  protected override active(): void {
    this.drawArrows();
  }

  protected override deActive(): void {
    this.dropArrows();
  }

  private addSide(isMirrored: boolean): Side {
    // Reflects a left edge about the row's middle. The width is taken off too, as x remains the
    // left edge: the texts at 98, 130 wide, go to 686 - 98 - 130 = 458.
    const mirror = (x: number, width: number) => (isMirrored ? SIZE.width - x - width : x);
    const look = { x: mirror(TEXT.x, TEXT.width), width: TEXT.width, size: 20, touchable: false };
    const textAlign = isMirrored ? 'right' : 'left';
    return {
      head: this.add(new MasterHeadGrid(), { x: mirror(HEAD.x, HEAD.side), y: HEAD.y, scale: HEAD.scale }),
      nameLabel: this.add(new Label(), { ...look, y: 18, textAlign }),
      levelLabel: this.add(new Label(), { ...look, y: 50, textAlign }),
    };
  }

  /** They run from the winner's head to the middle, and from the other head towards them. */
  protected drawArrows(): void {
    this.dropArrows();
    if (!this.isWon || !this.onStage) return;
    this.arrows = [1, -1].map((scaleX) => {
      // The second arrow is flipped by scaleX -1 and starts at 686 - 208 = 478, as far from the
      // right edge as the first is from the left.
      const x = scaleX === 1 ? ARROWS.x : SIZE.width - ARROWS.x;
      const arrow = this.add(RollArrow.getRollArrow(), { x, y: ARROWS.y, scaleX, touchable: false });
      arrow.setParam(3, 120, 30, 'biWu');
      return arrow;
    });
  }

  private dropArrows(): void {
    // splice(0) empties the list as it hands the arrows over, so a repeated call finds nothing to
    // dispose of twice.
    for (const arrow of this.arrows.splice(0)) arrow.dispose();
  }
}

function showGeneral({ head, nameLabel, levelLabel }: Side, general: MasterVo | undefined): void {
  head.visible = general !== undefined;
  nameLabel.htmlText = general?.fullName ?? '';
  // The test is on the general and not on the level, so level 0 is still written out.
  levelLabel.htmlText = general ? word('level', general.level) : '';
  if (!general) return;
  head.show(general.tid, HeadMode.KIND, false);
  head.showStar(general);
}
