import { captured, Ease, eventType, GameTouch, stage, type Tween } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MasterXiuLianPointItem } from './MasterXiuLianPointItem';

const SIZE = { width: 500, height: 300 };
const RING = { x: 250, y: 140, radiusX: 172, radiusY: 78 };
const BACK_SCALE = 0.62;
const TURN_MS = 260;
/** A finger that moves this far sideways turns the carousel by one place. */
const SWIPE = 50;

/** The carousel of the training tab; a tap on a cell or a swipe turns it. */
export class MasterXiuLianRotateView extends BaseContainer {
  /** With the cell that comes to the front. */
  static readonly ITEM_CHANGE = eventType<MasterXiuLianPointItem>('ITEM_CHANGE');

  /** From the front, round by the right. */
  private cells: MasterXiuLianPointItem[];
  /** How many places the cells still have to turn. */
  private lag: { places: number };
  private turning: Tween | undefined;
  private swipeStart: number | undefined;

  /** The cell to the right of the front one. */
  get nextCell(): MasterXiuLianPointItem | undefined {
    return this.cells.at(1);
  }

  /** The same cells in the same order leave a turn running. */
  setData(cells: readonly MasterXiuLianPointItem[]): void {
    if (cells.length === this.cells.length && cells.every((cell, index) => cell === this.cells[index])) return;
    for (const cell of this.cells) if (!cells.includes(cell)) cell.removeFromParent();
    this.cells = [...cells];
    for (const cell of cells) if (cell.parent !== this) this.addChild(cell);
    this.settle();
  }

  protected override configUI(): void {
    this.set(SIZE);
    this.cells = [];
    this.lag = { places: 0 };
    this.addEventListener(GameTouch.BEGIN, ({ stageX }) => {
      this.swipeStart = stageX;
    });
    this.onTap(this, ({ target }) => {
      const index = target instanceof MasterXiuLianPointItem ? this.cells.indexOf(target) : 0;
      // The end of a swipe is no tap.
      if (this.swipeStart !== undefined) this.turnBy(index > this.cells.length / 2 ? index - this.cells.length : index);
    });
  }

  protected override active(): void {
    this.listen(stage, captured(GameTouch.BEGIN), () => {
      this.swipeStart = undefined;
    });
    this.listen(stage, captured(GameTouch.MOVE), ({ stageX }) => {
      const distance = (this.swipeStart ?? stageX) - stageX;
      if (Math.abs(distance) < SWIPE) return;
      this.swipeStart = undefined;
      this.turnBy(Math.sign(distance));
    });
  }

  protected override deActive(): void {
    this.settle();
  }

  private turnBy(places: number): void {
    if (places === 0 || this.cells.length < 2) return;
    this.cells = [...this.cells.slice(places), ...this.cells.slice(0, places)];
    this.lag.places += places;
    this.turning?.cancel();
    this.turning = this.startTween(this.lag, { onChange: () => this.place() }).to({ places: 0 }, TURN_MS, Ease.quadOut);
    this.emit(MasterXiuLianRotateView.ITEM_CHANGE, this.cells[0]);
  }

  private settle(): void {
    this.turning?.cancel();
    this.lag.places = 0;
    this.place();
  }

  private place(): void {
    for (const [index, cell] of this.cells.entries()) {
      const angle = (2 * Math.PI * (index + this.lag.places)) / this.cells.length;
      const nearness = (1 + Math.cos(angle)) / 2;
      cell.set({
        x: RING.x + RING.radiusX * Math.sin(angle),
        y: RING.y + RING.radiusY * Math.cos(angle),
        scale: BACK_SCALE + (1 - BACK_SCALE) * nearness,
      });
    }
    for (const [depth, cell] of this.cells.toSorted((a, b) => a.y - b.y).entries()) this.setChildIndex(cell, depth);
  }
}
