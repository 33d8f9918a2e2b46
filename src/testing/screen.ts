import { page } from 'vitest/browser';
import { Bitmap, type Box, clock, type Point, stage } from '#engine';

/** Draws the stage and reads the red, green and blue of one stage point. */
export function pixelAt(x: number, y: number): [red: number, green: number, blue: number] {
  stage.draw();
  const context = new OffscreenCanvas(1, 1).getContext('2d');
  if (!context) throw new Error('No 2D canvas');
  context.drawImage(stage.canvas, x * stage.resolution, y * stage.resolution, 1, 1, 0, 0, 1, 1);
  const [red, green, blue] = context.getImageData(0, 0, 1, 1).data;
  return [red, green, blue];
}

/** Draws the stage. With `SHOTS=1` it also writes it to `.cache/shots/<name>.png`, for a person to look at. */
export async function screenshot(name: string): Promise<void> {
  if (!import.meta.env.SHOTS_FOLDER) return stage.draw();
  // A stage larger than the page would be cut off.
  const { innerWidth, innerHeight } = window;
  const isLarger = stage.width > innerWidth || stage.height > innerHeight;
  if (isLarger) await page.viewport(Math.max(stage.width, innerWidth), Math.max(stage.height, innerHeight));
  stage.draw();
  await page.screenshot({ element: stage.canvas, path: `${import.meta.env.SHOTS_FOLDER}/${name}.png` });
  if (isLarger) await page.viewport(innerWidth, innerHeight);
}

/** A bitmap drawn by hand, or filled with one CSS colour. */
export function testBitmap(width: number, height: number, paint: string | ((pen: CanvasRenderingContext2D) => void)) {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('No 2D canvas');
  if (typeof paint === 'string') Object.assign(pen, { fillStyle: paint }).fillRect(0, 0, width, height);
  else paint(pen);
  return Bitmap.from(canvas);
}

function pointOf(where: Box | Point): Point {
  if (!('onStage' in where)) return where;
  if (!where.onStage) throw new Error('The box to touch is not on the stage');
  const { x, y } = where.getBounds().center;
  return where.localToStage(x, y);
}

/** A tap on the middle of the box would reach it: nothing lies over it there. */
export function isInReach(box: Box): boolean {
  const { x, y } = pointOf(box);
  return box.contains(stage.fingers.targetAt(x, y));
}

function touch({ x, y }: Point): void {
  stage.fingers.press(x, y);
  stage.fingers.release(x, y);
}

/**
 * Taps a stage point or the middle of a box as a finger would: whatever lies on top there gets the touch. Each is a tap
 * of its own, however soon it follows another.
 */
export function tap(where: Box | Point): void {
  stage.fingers.forgetTap();
  touch(pointOf(where));
}

/** Taps twice at one place, `gapMs` of clock time apart, which freezes the clock. `between` runs before the second. */
export function doubleTap(where: Box | Point, gapMs = 80, between?: () => void): void {
  const point = pointOf(where);
  tap(point);
  clock.advance(gapMs);
  between?.();
  touch(point);
}

/** Drags a finger by `dx`, `dy` in `ms` of clock time, which freezes the clock. `holdMs` of rest prevent a throw. */
export function drag(from: Box | Point, dx: number, dy: number, { ms = 160, holdMs = 0 } = {}): void {
  const { x, y } = pointOf(from);
  const steps = Math.ceil(ms / 16);
  clock.advance(0);
  stage.fingers.press(x, y);
  for (let step = 1; step <= steps; step++) {
    clock.advance(ms / steps);
    stage.fingers.move(x + (dx * step) / steps, y + (dy * step) / steps);
  }
  clock.advance(holdMs);
  stage.fingers.release(x + dx, y + dy);
}
