import { GuideUtil } from '#guide/GuideUtil';
import type { ZorScroller } from '#ui/base/ZorScroller';
import type { PrepFightItem } from '../../shared/PrepFightItem';

const CELLS_IN_ROW = 3;
const ROW_HEIGHT = 124;

/** The tutorials' walk through the list of a selection: one cell after the other, each under a locking mask. */
export class PickLesson {
  constructor(
    private readonly list: ZorScroller<PrepFightItem>,
    private readonly tapCell: (index: number) => void,
  ) {}

  /** `onEnd` is told whether the list had enough cells. */
  run(isDone: (tapped: number) => boolean, onEnd: (isComplete: boolean) => void, index = 0): void {
    const cell = this.reveal(index);
    if (!cell) {
      onEnd(false);
      return;
    }
    GuideUtil.pointAt(cell, {
      touchCB: () => {
        this.tapCell(index);
        if (isDone(index + 1)) onEnd(true);
        else this.run(isDone, onEnd, index + 1);
      },
    });
  }

  /** The row before stays in view. */
  private reveal(index: number): PrepFightItem | undefined {
    this.list.scrollV = ROW_HEIGHT * Math.max(0, Math.floor(index / CELLS_IN_ROW) - 1);
    return this.list.getItemByIndex(index);
  }
}
