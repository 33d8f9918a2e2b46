/*
 * Shows either a piece with its name or the placeholder picture of an empty slot, taken from the
 * subclass's sheet. The parts are made in `configUI`, so that must have run before data is set.
 */
import { Image } from '#core/lib/Image';
import { type Bitmap, Rect, snapshot } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';

const SIDE = 112;
const NAME = { width: 150, size: 26 };

/** A piece of god gear with its name, or the placeholder of its slot. */
export abstract class GodGridBase extends BaseContainer {
  private placeholder: Image;
  private cell: PropsGrid;
  private nameLabel: Label;

  /** The sheet that holds the placeholders. */
  protected abstract get sheet(): string;

  get imageSnapshot(): Bitmap {
    // Cuts out the square only; the name starts at its lower edge and is left out unless it was
    // moved up.
    return snapshot(this, { rect: new Rect(0, 0, SIDE, SIDE) });
  }

  /** Slots count from 1. */
  setData(piece: PropsVo | undefined, slot = 1): void {
    this.nameLabel.htmlText = piece ? StringUtil.getPropsName(piece.colorName, NAME.size, 4) : '';
    this.cell.setDataByPropVo(piece);
    this.cell.hideStrengLabel();
    this.cell.visible = piece !== undefined;
    if (piece) this.placeholder.reset();
    else this.placeholder.source = `${this.sheet}.default_${slot}_png`;
  }

  setTid(tid: number, slot = 1): void {
    // An id of 0 or less stands for an empty slot: `setTid(0, 2)` shows `default_2_png` of the
    // sheet.
    this.setData(tid > 0 ? new PropsVo(tid) : undefined, slot);
  }

  setNameY(y: number): void {
    this.nameLabel.y = y;
  }

  protected override configUI(): void {
    this.width = this.height = SIDE;
    this.placeholder = this.add(new Image());
    this.cell = this.add(new PropsGrid());
    // At 150 wide over a side of 112, the name sticks out 19 on each side.
    this.nameLabel = this.add(new Label(), {
      ...NAME,
      horizontalCenter: 0,
      y: SIDE,
      textAlign: 'center',
      touchable: false,
    });
  }
}
