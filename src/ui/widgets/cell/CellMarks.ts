import { Box } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { CELL_SIZE, type CellMark } from './CellMark';

/** The decorations of one item cell: each is made when an item first needs it, and kept for the next. */
export class CellMarks {
  private readonly built = new Map<CellMark, { box: Box; fill: ReturnType<CellMark['build']> }>();

  constructor(private readonly group: Box) {}

  /** Puts those of the marks that the item has on top of the group, in their order, and takes the others off. */
  draw(marks: readonly CellMark[], item: PropsVo | null): void {
    for (const mark of marks) {
      if (item && mark.isShown(item)) this.show(mark, item);
      else this.hide(mark);
    }
  }

  hide(mark: CellMark): void {
    this.built.get(mark)?.box.removeFromParent();
  }

  /** Lets go of every part for good. */
  destroy(): void {
    for (const { box } of this.built.values()) box.removeFromParent();
    this.built.clear();
  }

  private show(mark: CellMark, item: PropsVo): void {
    let part = this.built.get(mark);
    if (!part) {
      const box = new Box().set({ width: CELL_SIZE, height: CELL_SIZE });
      part = { box, fill: mark.build(box) };
      this.built.set(mark, part);
    }
    part.fill?.(item);
    this.group.addChild(part.box);
  }
}
