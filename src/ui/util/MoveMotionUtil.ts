import { LayerManager } from '#core/app/LayerManager';
import { type Box, Ease, type Point, stopTweens, tween } from '#engine';
import { BerZerUtils } from './BerZerUtils';

const ROW_MOVE_MS = 500;
const ROW_DELAY_MS = 60;
const SLIDE_DELAY_MS = 40;

type Callback<A> = ((argument: A) => void) | null;

/** Small stock movements. Each callback runs at the end, on its owner and with its argument. */
export class MoveMotionUtil {
  /** Moves in a straight line, in place of whatever the target was doing. */
  static moveTo<A = void>(point: Point, target: Box, callback?: Callback<A>, argument?: A, ms = 400): void {
    stopTweens(target);
    tween(target)
      .to({ x: point.x, y: point.y }, ms)
      .call(bound(callback, undefined, argument));
  }

  /** Flies along a curve, over everything else if it has no parent, and is taken off at the end. */
  static moveToBezier<A = void>(
    target: Box,
    end: Point,
    control: Point,
    callback?: Callback<A>,
    argument?: A,
    owner?: unknown,
    ms = 1000,
  ): void {
    if (!target.parent) LayerManager.msgLayer.addChild(target);
    const start = { x: target.x, y: target.y };
    const onCurve = (progress: number) => {
      const { x, y } = BerZerUtils.pointAt(progress, start, end, [control]);
      target.move(x, y);
    };
    tween(target)
      .run(onCurve, ms)
      .call(() => target.removeFromParent())
      .call(bound(callback, owner, argument));
  }

  /** Moves a row of a column of equal rows to another place; the rows between make way. `rows` is reordered at once. */
  static doUpDownMovie<A = void>(
    rows: Box[],
    from: number,
    to: number,
    rowHeight: number,
    callback?: Callback<A>,
    owner?: unknown,
    argument?: A,
  ): void {
    const row = rows[from];
    stopTweens(row);
    if (to < 0) return;
    tween(row).to({ y: to * rowHeight }, ROW_MOVE_MS, Ease.backIn);
    const [first, shift] = to > from ? [from + 1, -1] : [to, 1];
    const moves = rows.slice(first, first + Math.abs(to - from)).map((other, k) =>
      tween(other)
        .wait(ROW_DELAY_MS * (k + 1))
        .to({ y: (first + k + shift) * rowHeight }, ROW_MOVE_MS, Ease.backIn),
    );
    moves.at(-1)?.call(bound(callback, owner, argument));
    rows.splice(to, 0, ...rows.splice(from, 1));
  }

  /** Slides a row in from `startX` while it fades in; rows with rising indexes arrive one after another. */
  static moveOutInItem<A = void>(
    item: Box,
    x: number,
    index = 0,
    ms = 300,
    startX = 650,
    callback?: Callback<A>,
    owner?: unknown,
    argument?: A,
  ): void {
    tween(item)
      .set({ x: startX, alpha: 0 })
      .wait(SLIDE_DELAY_MS * index)
      .to({ x, alpha: 1 }, ms, Ease.circOut)
      .call(bound(callback, owner, argument));
  }
}

function bound<A>(callback: Callback<A> | undefined, owner: unknown, argument: A | undefined): () => void {
  return () => callback?.call(owner, argument as A);
}
