import { LayerManager } from '#core/app/LayerManager';
import { FrameTimer } from '#core/lib/FrameTimer';
import { Image } from '#core/lib/Image';
import { Picture, type Point, Rect } from '#engine';
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer, type Cancellable } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import type { SmeltCell } from '../cells/SmeltCell';

/** In the page, where every flight ends with its top left corner. */
const FURNACE = { x: 909, y: 248 };
const FIRE_EFFECT = 24002;
const FRAMES_PER_CELL = 2;
/** A flight gathers for this long, and then moves for as long. */
const HALF_FLIGHT_MS = 500;
const FIRE_MS = 1000;

/** The layer over a page in which the selected cells fly into the furnace, while no touch reaches the game. */
export class SmeltAnimation extends BaseContainer {
  private blocker: Backdrop;
  private waitingCells: SmeltCell[];
  private running: Cancellable[];
  private onFire: () => void;

  /** `onFire` is called when all have flown and the big fire begins. */
  play(cells: readonly SmeltCell[], onFire: () => void): void {
    this.stop();
    this.waitingCells = [...cells];
    this.onFire = onFire;
    LayerManager.topPopLayer.addChild(this.blocker);
    FrameTimer.add(FRAMES_PER_CELL, 0, this, this.flyNext);
  }

  stop(): void {
    FrameTimer.remove(this, this.flyNext);
    this.removeChildren();
    for (const part of this.running.splice(0)) part.cancel();
    this.blocker.removeFromParent();
  }

  protected override configUI(): void {
    this.set({ touchable: false, inLayout: false, mask: new Rect(7, 14, 1093, 430) });
    this.blocker = new Backdrop(0);
    this.running = [];
  }

  protected override deActive(): void {
    this.stop();
  }

  private flyNext(): void {
    const cell = this.waitingCells.shift();
    if (!cell) {
      FrameTimer.remove(this, this.flyNext);
      this.running.push(this.startTimeout(2 * HALF_FLIGHT_MS, this.lightFire));
      return;
    }
    // The list may have lost entries since the smelt began.
    if (!cell.onStage) return;
    const corner = cell.localToStage(cell.iconCorner.x, cell.iconCorner.y);
    const start = this.stageToLocal(corner.x, corner.y);
    if (cell.isSelAll) this.flyIcon(cell, start);
    this.flyDot(start);
    cell.playEffect();
  }

  private flyDot({ x, y }: Point): void {
    const dot = this.add(new Image('smeltSkin_json.light_png'), { x, y, alpha: 0 });
    const flight = this.startTween(dot).to({ alpha: 1 }, HALF_FLIGHT_MS).to(FURNACE, HALF_FLIGHT_MS);
    this.running.push(flight.call(() => dot.removeFromParent()));
  }

  private flyIcon(cell: SmeltCell, start: Point): void {
    const bitmap = cell.imageSnapshot;
    const [anchorOffsetX, anchorOffsetY] = [bitmap.width / 2, bitmap.height / 2];
    const centreAt = ({ x, y }: Point) => ({ x: x + anchorOffsetX, y: y + anchorOffsetY });
    const icon = this.add(new Picture(), { bitmap, anchorOffsetX, anchorOffsetY, ...centreAt(start), visible: false });
    const flight = this.startTween(icon)
      .wait(HALF_FLIGHT_MS)
      .call(() => icon.set({ visible: true }))
      .to({ ...centreAt(FURNACE), scaleX: 0.3, scaleY: 0.3 }, HALF_FLIGHT_MS)
      .call(() => icon.removeFromParent());
    this.running.push(flight, { cancel: () => bitmap.dispose() });
  }

  /** The fire lasts its time whether or not its clip has loaded. */
  private lightFire(): void {
    const fire = Effect.createEffect(FIRE_EFFECT).set({ needPlay: true });
    this.running.push(this.startEffect(fire, 951, 210), this.startTimeout(FIRE_MS, this.stop));
    this.onFire();
  }
}
