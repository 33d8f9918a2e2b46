/*
 * Drives real scrollers on the shared stage with simulated fingers and wheel, then checks
 * position, event log and listeners. A helper builds a scroller around one tall picture and logs
 * its taps, cancels and scroll ends in order. Time passes through the shared clock, so a throw
 * only plays out when a test advances it.
 */
import { describe, expect, test } from 'vitest';
import { type Box, Clock, captured, clock, GameTouch, Picture, type Props, Scroller, stage, tween } from '#engine';
import { drag, pixelAt, tap, testBitmap } from '#testing/screen';

const MIDDLE = { x: 150, y: 150 };

/**
 * The defaults put 2000 pixels of height into a 300 pixel window, so `scrollV` runs from 0 to
 * 1700, while the equal widths leave `scrollH` no range.
 */
function setUp(props: Props<Scroller> = {}, parent: Box = stage, [width, height] = [300, 2000]) {
  const scroller = parent.add(new Scroller(), { width: 300, height: 300, ...props });
  const page = scroller.content.add(new Picture(), { bitmap: testBitmap(2, 2, '#f00'), width, height });
  const log: string[] = [];
  for (const type of [GameTouch.TAP, GameTouch.CANCEL]) page.addEventListener(type, () => log.push(type));
  scroller.addEventListener(Scroller.CHANGE_END, () => log.push('end'));
  return { scroller, page, log };
}

test('a drag scrolls what is too long and cancels the tap; a slip does neither', () => {
  const { scroller, log } = setUp();
  drag(MIDDLE, 0, -6);
  expect([scroller.scrollV, log.splice(0)]).toEqual([0, [GameTouch.TAP]]);
  // Holding for 200 ms outlasts the 100 ms speed window, so the finger lifts without speed and the
  // position stays at exactly 100.
  drag(MIDDLE, -40, -100, { holdMs: 200 });
  expect([scroller.scrollH, scroller.scrollV, scroller.content.y]).toEqual([0, 100, -100]);
  expect(log).toEqual([GameTouch.CANCEL, 'end']);
});

test('it is seen and touched only inside its size', () => {
  const { log } = setUp();
  // The picture reaches down to 2000, so only the window's edge at 300 keeps this tap from it.
  tap({ x: 150, y: 310 });
  expect(log).toEqual([]);
  expect([pixelAt(150, 298)[0], pixelAt(150, 302)[0] < 50]).toEqual([255, true]);
});

describe('a throw', () => {
  test('goes as far as its speed factor says', () => {
    const glides = [1, 0.5, 0].map((throwSpeed) => {
      const { scroller, log } = setUp({ throwSpeed });
      drag(MIDDLE, 0, -100);
      clock.advance(4000);
      expect(log.at(-1)).toBe('end');
      return scroller.scrollV - 100;
    });
    expect(glides[0]).toBeGreaterThan(200);
    // Glide distance is proportional to the starting speed, but the cut-off at rest speed shortens
    // each glide slightly, hence the loose precision.
    expect(glides[1] / glides[0]).toBeCloseTo(0.5, 1);
    expect(glides[2]).toBe(0);
  });

  test.each<[string, (scroller: Scroller) => void]>([
    ['a touch, which is no tap', () => tap(MIDDLE)],
    ['stopAnimation', (scroller) => scroller.stopAnimation()],
    ['a set position', (scroller) => scroller.set({ scrollV: 7 })],
    ['leaving the stage', (scroller) => scroller.removeFromParent()],
  ])('is ended by %s', (_, stop) => {
    const { scroller, log } = setUp();
    // Counted before the throw, so that a step listener left behind by any way of stopping shows
    // up.
    const listening = clock._listeners?.get(Clock.STEP)?.length;
    drag(MIDDLE, 0, -100);
    clock.advance(50);
    stop(scroller);
    const position = scroller.scrollV;
    clock.advance(500);
    expect(scroller.scrollV).toBe(position);
    expect(log).not.toContain(GameTouch.TAP);
    expect(clock._listeners?.get(Clock.STEP)?.length).toBe(listening);
  });

  test.each([true, false])('ends at the edge; bounces: %s', (bounces) => {
    const { scroller } = setUp({ bounces });
    let least = 0;
    scroller.addEventListener(Scroller.CHANGE, () => {
      least = Math.min(least, scroller.scrollV);
    });
    scroller.scrollV = 150;
    drag(MIDDLE, 0, 100, { ms: 60 });
    clock.advance(2000);
    expect([scroller.scrollV, least < -10]).toEqual([0, bounces]);
    drag(MIDDLE, 0, 100, { holdMs: 200 });
    // Past the edge the content follows by half: 100 pixels of finger give 50.
    expect(scroller.scrollV).toBe(bounces ? -50 : 0);
    clock.advance(2000);
    expect(scroller.scrollV).toBe(0);
  });
});

test('positions can be tweened and set outside; shrinking content takes an inside position along', () => {
  const { scroller, page } = setUp();
  clock.freeze();
  tween(scroller).to({ scrollV: 1500 }, 100);
  clock.advance(100);
  // The limit drops from 1700 to 200, and 1500 lay inside the old one, so the position follows to
  // 200.
  page.height = 500;
  expect([scroller.scrollV, scroller.contentHeight]).toEqual([200, 500]);
  scroller.scrollH = -40;
  // A position set by code is not the player's scroll, so lifting this finger starts no spring
  // back.
  tap(MIDDLE);
  clock.advance(1000);
  expect(scroller.scrollH).toBe(-40);
});

test('nested scrollers each take their own direction, by finger and by wheel', () => {
  const outer = setUp().scroller;
  const inner = setUp({}, outer.content, [2000, 300]).scroller;
  const positions = () => [inner.scrollH, outer.scrollV];
  drag(MIDDLE, -100, -40, { holdMs: 200 });
  expect(positions()).toEqual([100, 0]);
  drag(MIDDLE, -40, -100, { holdMs: 200 });
  expect(positions()).toEqual([100, 100]);
  // The inner scroller has no vertical range and lets the wheel event pass up to the outer one,
  // which adds 30.
  stage.canvas.dispatchEvent(new WheelEvent('wheel', { clientX: 50, clientY: 50, deltaY: 30 }));
  expect(positions()).toEqual([100, 130]);
});

test('a second finger takes over without a jump, and leaving the stage lets go of it', () => {
  const { scroller } = setUp();
  const { fingers } = stage;
  clock.freeze();
  fingers.press(100, 200, 1);
  fingers.move(100, 150, 1);
  fingers.press(200, 280, 2);
  fingers.move(200, 100, 2);
  fingers.release(100, 150, 1);
  // The first finger gave 50. The second was ignored down to 100, so only its last 20 pixels
  // count.
  fingers.move(200, 80, 2);
  expect(scroller.scrollV).toBe(70);
  scroller.removeFromParent();
  expect(stage.hasEventListener(captured(GameTouch.MOVE))).toBe(false);
});
