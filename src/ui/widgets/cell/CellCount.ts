import type { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { stretched } from '#ui/widgets/stretched';
import { ColorUtil } from '../../util/ColorUtil';
import { MoneyUtil } from '../../util/MoneyUtil';
import { Label } from '../Label';
import { CellExtras } from './CellExtras';
import { CELL_SIZE } from './CellMark';

const ENOUGH = 0x00ec00;
const TOO_FEW = 0xff0000;
const TEXT = { x: 10, y: 80, width: 90, height: 20 };
/** From the frame's left edge to the cell's right. A longer text is squeezed, or it would run into the neighbour. */
const LONGEST_TEXT = CELL_SIZE - 7;

/** The count in the lower right corner of an item cell, on a plate that fits it. */
export class CellCount {
  private label: Label | undefined;
  private plate: Image | undefined;
  private color = ColorUtil.WHITE_NUM;

  constructor(private readonly group: Box) {}

  /** `x5`, from `minCount` on; never with a `minCount` of 0. */
  showCount(item: PropsVo, minCount: number): void {
    const isShown = minCount > 0 && item.count >= minCount;
    const doublings = CellExtras.getInstance().doublings.filter((doubles) => doubles(item));
    this.setColor(ColorUtil.WHITE_NUM);
    this.setText(isShown ? `x${MoneyUtil.formatMoney(item.count, false, 2 ** doublings.length)}` : '');
  }

  /** `3/5`: what the player has of what is needed. With an `owned` of 0 the bag is asked. */
  showNeed({ tid, count }: PropsVo, owned: number): void {
    const have = owned > 0 ? owned : BagManager.getInstance().getPropsCountByTid(tid);
    this.setColor(have >= count ? ENOUGH : TOO_FEW);
    this.setText(`${MoneyUtil.formatMoney(have)}/${MoneyUtil.formatMoney(count)}`);
  }

  clear(): void {
    this.setColor(ColorUtil.WHITE_NUM);
    this.setText('');
  }

  setColor(color: number): void {
    this.color = color;
    if (this.label) this.label.textColor = color;
  }

  setText(text: string): void {
    if (text === '') {
      this.label?.removeFromParent();
      this.plate?.removeFromParent();
      return;
    }
    this.label ??= new Label().set({ ...TEXT, ...Label.OUTLINED, size: 20, textAlign: 'right', wordWrap: false });
    this.plate ??= stretched('shade').set({
      y: TEXT.y - 2,
      height: TEXT.height + 4,
      alpha: 0.6,
    });
    const width = Math.ceil(this.group.add(this.label, { text, textColor: this.color }).textWidth);
    const fits = width <= TEXT.width;
    const shown = Math.min(width, LONGEST_TEXT);
    this.label.set(fits ? { ...TEXT, scaleX: 1 } : { x: CELL_SIZE - shown, width, scaleX: shown / width });
    this.plate.set({ x: Math.max(TEXT.width - width + 3, TEXT.x), width: fits ? width + 6 : TEXT.width });
    this.group.addChildAt(this.plate, 0);
  }
}
