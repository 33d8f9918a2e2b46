/*
 * Lets awards rise from a point, one cell per award, and fade away. start queues a timeout for
 * each award, and each timeout adds a cell that disposes of itself when its tween ends. clear cuts
 * both short, the waiting and the flying.
 */
import type { Point, Timeout } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';

const SCALE = 0.56;
const MIDDLE = 31;
const RISE = 120;
const DRIFT = 20;
const LEG_MS = 300;
const PAUSE_MS = 200;

/** The awards that fly out of the boxes. */
export class DiceFlights extends BaseContainer {
  private waiting: Timeout[];

  /** One after the other. */
  start(awards: readonly PropsVo[], from: Point): void {
    const to = { x: from.x, y: from.y - RISE };
    this.waiting = [
      ...this.waiting.filter(({ live }) => live),
      ...awards.map((award, index) => this.startTimeout(PAUSE_MS * index, () => this.flyRewardUp(award, from, to))),
    ];
  }

  clear(): void {
    for (const timeout of this.waiting.splice(0)) timeout.cancel();
    // Loops over a copy, because disposing of a cell can change the children.
    for (const cell of [...this.children]) if (cell instanceof PropsBaseGrid) cell.dispose();
  }

  protected override configUI(): void {
    this.touchable = false;
    this.waiting = [];
  }

  protected override deActive(): void {
    this.clear();
  }

  private flyRewardUp(award: PropsVo, from: Point, to: Point): void {
    const cell = this.add(PropsBaseGrid.getPropBaseGrid(), { scaleX: SCALE, scaleY: SCALE });
    cell.setDataByPropVo(award);
    cell.set({ anchorOffsetX: MIDDLE, anchorOffsetY: MIDDLE, x: from.x - MIDDLE, y: from.y - MIDDLE });
    const top = { x: to.x - MIDDLE, y: to.y - MIDDLE };
    // Up for 300 ms, then aside and out for 300 ms. Of three awards, started at 0, 200 and 400 ms,
    // the last is gone after 1000 ms.
    this.startTween(cell)
      .to(top, LEG_MS)
      .to({ x: top.x + DRIFT, y: top.y + DRIFT, alpha: 0 }, LEG_MS)
      .call(() => cell.dispose());
  }
}
