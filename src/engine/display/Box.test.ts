/*
 * Checks boxes in four groups: stage events, layout, touch and listeners. Layout tests read sizes
 * and positions right after a write, which works because reading them settles the pending layout.
 * Touch tests send fingers through the screen helpers, `stage.fingers` or real pointer events to
 * the one imported `stage`. Handlers write what they hear to a log, and comparing the whole log
 * also catches surplus calls and a wrong order; `splice(0)` reads and empties it between steps.
 */
import { describe, expect, it } from 'vitest';
import { Box, Column, captured, clock, eventType, GameTouch, Picture, Row, stage, TextBox } from '#engine';
import { doubleTap, drag, tap, testBitmap } from '#testing/screen';

const sized = (width: number, height: number, name = '') => new Box().set({ width, height, name });

function logStageEvents(log: string[], ...boxes: Box[]): void {
  for (const box of boxes) {
    box.addEventListener(Box.ADDED_TO_STAGE, () => log.push(`+${box.name}`));
    box.addEventListener(Box.REMOVED_FROM_STAGE, () => log.push(`-${box.name}`));
  }
}

describe('stage events', () => {
  it('reach the whole part on every move between parents, and nobody on a reorder', () => {
    const log: string[] = [];
    const [first, second] = [stage.add(new Box()), stage.add(new Box())];
    const view = sized(1, 1, 'view');
    logStageEvents(log, view, view.add(sized(1, 1, 'child')));
    first.addChild(view);
    first.addChild(new Box());
    // Adding a box to the parent it already has only moves it to the end, index 1 of two children,
    // and must log nothing.
    first.addChild(view);
    expect(first.getChildIndex(view)).toBe(1);
    second.addChild(view);
    second.removeFromParent();
    expect(log.join(' ')).toBe('+view +child -view -child +view +child -view -child');
  });

  it('alternate even when listeners add and remove boxes', () => {
    const log: string[] = [];
    const [view, early, late] = ['view', 'early', 'late'].map((name) => sized(1, 1, name));
    logStageEvents(log, view, view.add(early), late);
    // Changes the part while it is still being told that it came onto the stage. `early` leaves
    // before its turn and so hears neither event; `late` joins, hears that it was added, and then
    // takes the whole part away.
    view.addEventListener(Box.ADDED_TO_STAGE, () => {
      view.removeChild(early);
      view.addChild(late);
    });
    late.addEventListener(Box.ADDED_TO_STAGE, () => view.removeFromParent());
    stage.addChild(view);
    expect(log.join(' ')).toBe('+view +late -view -late');
  });
});

describe('layout', () => {
  it('follows edges, centres and per cents, and lets go of them again', () => {
    const parent = sized(200, 100);
    const bar = parent.add(sized(5, 10), { left: 10, right: 30, bottom: 0 });
    const half = parent.add(new Box(), { percentWidth: 50, height: 20, horizontalCenter: 5, verticalCenter: 0 });
    // The bar gets 200 - 10 - 30 = 160 in width and 100 - 10 = 90 as `y`. The half is 100 wide, so
    // its `x` is (200 - 100) / 2 + 5 = 55.
    expect([bar.x, bar.y, bar.width, half.x, half.y, half.width]).toEqual([10, 90, 160, 55, 40, 100]);
    parent.width = 400;
    expect([bar.width, half.x, bar.scaleX]).toEqual([360, 105, 1]);
    // With only `right` left, the bar falls back to its own width of 5 and ends 30 before the
    // edge: 400 - 30 - 5 = 365.
    bar.left = Number.NaN;
    expect([bar.x, bar.width]).toEqual([365, 5]);
  });

  it('places what a scaled, mirrored or anchored box covers', () => {
    const parent = sized(200, 100);
    const box = parent.add(sized(40, 40), { scaleX: -0.5, anchorOffsetY: 40, right: 0, top: 0 });
    // Edges go by the covered area, not by `x` and `y`: half of 40 is 20, so it spans 180 to 200,
    // while the mirrored box's own `x` is 200 and its `y` is 40.
    expect(box.getStageRect()).toMatchObject({ x: 180, y: 0, width: 20, height: 40 });
  });

  it('measures through nested containers as soon as something inside changes', () => {
    const outer = new Box();
    const column = outer.add(new Column({ gap: 4, padding: 2, align: 'center' }), { y: 10 });
    const row = column.add(new Row({ gap: 10 }));
    const [, second] = [row.add(sized(30, 20)), row.add(sized(30, 25))];
    const footer = column.add(sized(10, 10));
    const frame = outer.add(new Box(), { percentWidth: 100, percentHeight: 100 });
    // Far larger than the rest, it would show in the frame's size at once if `inLayout` were
    // ignored.
    outer.add(sized(1280, 720), { inLayout: false });
    // The row is 30 + 10 + 30 = 70 wide and 25 high. Padding makes the column 74 wide, and 2 + 25
    // + 4 + 10 + 2 = 43 high; its `y` of 10 brings the outer box to 53. The footer is centred at 2
    // + (70 - 10) / 2 = 32.
    expect([frame.width, frame.height, second.x, footer.x, footer.y]).toEqual([74, 53, 40, 32, 31]);
    second.width = 10;
    expect([frame.width, footer.x]).toEqual([54, 22]);
  });

  it('converts points through scale, rotation and anchor, both ways', () => {
    const box = stage.add(new Box(), { x: 100, scale: 2 }).add(new Box(), { y: 10, rotation: 90, anchorOffsetX: 5 });
    // From the anchor the point is 10 to the right, which the turn makes 10 down. Adding `y` gives
    // 20, the parent's scale 40, and its `x` puts the point at 100.
    const point = box.localToStage(15, 0);
    expect([point.x, point.y]).toEqual([100, 40]);
    expect(box.stageToLocal(100, 40).x).toBeCloseTo(15);
  });
});

describe('touch', () => {
  it.each([
    [true, true, 'child', 'panel'],
    [true, false, 'panel', 'panel'],
    [false, true, 'child', 'below'],
    [false, false, 'below', 'below'],
  ])('touchEnabled %s, touchChildren %s', (touchEnabled, touchChildren, onChild, beside) => {
    stage.add(sized(500, 500, 'below'));
    const panel = stage.add(sized(100, 100, 'panel'), { touchEnabled, touchChildren });
    // Lies outside the panel's rectangle, so a touch at 130 can reach the panel only through its
    // child.
    panel.add(sized(50, 50, 'child'), { x: 120 });
    // Lies on top of everything but has no size of its own, so it must not catch touches in the
    // empty space before its child.
    stage.add(new Box()).add(sized(10, 10), { x: 600, y: 600 });
    expect([stage.fingers.targetAt(130, 10).name, stage.fingers.targetAt(10, 10).name]).toEqual([onChild, beside]);
  });

  it('is captured, then bubbles until it is stopped', () => {
    const log: string[] = [];
    const parent = stage.add(new Box());
    const child = parent.add(sized(50, 50));
    const listeners = [
      stage.addEventListener(GameTouch.TAP, () => log.push('stage')),
      stage.addEventListener(captured(GameTouch.TAP), () => log.push('capture')),
    ];
    child.addEventListener(GameTouch.TAP, () => log.push('child'));
    // Stops the way up to the stage, yet the parent's own next listener still runs.
    parent.addEventListener(GameTouch.TAP, (event) => event.stopPropagation());
    parent.addEventListener(GameTouch.TAP, () => log.push('parent'));
    tap(child);
    // The stage is shared by the tests, so its listeners go before the assertion, which might
    // throw.
    for (const listener of listeners) listener.cancel();
    expect(log).toEqual(['capture', 'child', 'parent']);
  });

  it('taps only where the finger began and was not cancelled', () => {
    const log: string[] = [];
    const cell = stage.add(new Box());
    cell.add(sized(50, 50));
    cell.add(sized(50, 50), { x: 50 });
    for (const type of [GameTouch.TAP, GameTouch.RELEASE_OUTSIDE, GameTouch.CANCEL]) {
      cell.addEventListener(type, () => log.push(type));
    }
    drag({ x: 10, y: 10 }, 0, 200);
    expect(log.splice(0)).toEqual([GameTouch.RELEASE_OUTSIDE]);
    // Goes from 48 to 52, from one child to its neighbour. The tap still counts for `cell`, which
    // holds both.
    drag({ x: 48, y: 10 }, 4, 0);
    expect(log.splice(0)).toContain(GameTouch.TAP);
    stage.fingers.press(10, 10, 7);
    stage.fingers.cancelTap(7);
    stage.fingers.release(10, 10, 7);
    expect(log).toEqual([GameTouch.CANCEL]);
  });

  it('of a second quick tap counts only on a box for fast taps, or at another place', () => {
    const log: string[] = [];
    const button = stage.add(sized(100, 100));
    button.addEventListener(GameTouch.TAP, ({ stageX }) => log.push(`${stageX}`));
    doubleTap({ x: 10, y: 10 });
    expect(log.splice(0)).toEqual(['10']);
    doubleTap({ x: 10, y: 10 }, 300);
    expect(log.splice(0)).toEqual(['10', '10']);
    stage.fingers.press(50, 10);
    stage.fingers.release(50, 10);
    expect(log.splice(0)).toEqual(['50']);
    button.fastTaps = true;
    doubleTap({ x: 10, y: 10 });
    expect(log).toEqual(['10', '10']);
  });

  it('of a second quick tap never reaches what the first has brought', () => {
    const log: string[] = [];
    const link = stage.add(new TextBox(), { size: 100, htmlText: '<a href="event:go">go</a>' });
    link.addEventListener(TextBox.LINK, () => log.push('link'));
    for (const name of ['stepper', 'window']) {
      const cover = stage.add(sized(100, 100), { fastTaps: name === 'stepper' });
      // `push` returns the new length, which is never 0 here, so the cover is always removed after
      // logging.
      cover.addEventListener(GameTouch.TAP, () => log.push(name) && cover.removeFromParent());
    }
    // Each double tap must log one name: its second tap finds the next layer bare but is dropped,
    // even on the stepper with its `fastTaps`.
    for (let taps = 0; taps < 3; taps++) doubleTap({ x: 20, y: 50 });
    expect(log).toEqual(['window', 'stepper', 'link']);
  });

  it.each([
    [true, 10],
    [false, 0],
  ])('of a hammering finger reaches what the first has laid bare, if that takes fast taps: %s', (fastTaps, count) => {
    let heard = 0;
    stage.add(sized(100, 100), { fastTaps }).addEventListener(GameTouch.TAP, () => heard++);
    const cover = stage.add(sized(100, 100));
    cover.addEventListener(GameTouch.TAP, () => cover.removeFromParent());
    tap({ x: 10, y: 10 });
    // The first of these eleven taps is still the second quick one after the cover's, so ten are
    // left for a box with `fastTaps`. Without it none counts, although 2200 pass in all: a dropped
    // tap keeps the row going.
    for (let taps = 0; taps < 11; taps++) {
      clock.advance(200);
      stage.fingers.press(10, 10);
      stage.fingers.release(10, 10);
    }
    expect(heard).toBe(count);
  });

  it('comes from real pointers in stage pixels, on a stage that grew to fit', () => {
    stage.fit(780, 360);
    expect([stage.width, stage.height]).toEqual([1560, 720]);
    let at = {};
    stage.add(sized(2000, 720)).addEventListener(GameTouch.TAP, (touch) => {
      at = touch.local;
    });
    for (const type of ['pointerdown', 'pointerup']) {
      // The stage is twice the size it was fitted to, so 390, 90 on the page becomes 780, 180.
      stage.canvas.dispatchEvent(new PointerEvent(type, { clientX: 390, clientY: 90, bubbles: true }));
    }
    expect(at).toEqual({ x: 780, y: 180 });
  });

  it('tests by opaque pixel on request', () => {
    // Only the right half is painted. Stretched from 20 to 200 wide, the picture is transparent at
    // 50 and opaque at 150.
    const bitmap = testBitmap(20, 10, (pen) => pen.fillRect(10, 0, 10, 10));
    const picture = stage.add(new Picture(), { bitmap, width: 200 });
    expect([picture.hitTestPoint(50, 5), picture.hitTestPoint(50, 5, true)]).toEqual([true, false]);
    picture.pixelHitTest = true;
    expect([stage.fingers.targetAt(50, 5), stage.fingers.targetAt(150, 5)]).toEqual([stage, picture]);
  });
});

describe('listeners', () => {
  const PING = eventType<number>('ping');

  it('are kept once, and run over a snapshot', () => {
    const box = new Box();
    const log: string[] = [];
    const second = () => log.push('second');
    // Neither change touches the round under way: `second` is still called, and the late listener
    // is not.
    const first = () => {
      log.push('first');
      box.removeEventListener(PING, second);
      box.addEventListener(PING, () => log.push('late'));
    };
    // `first` is passed twice but must be kept, and called, once.
    for (const handler of [first, first, second]) box.addEventListener(PING, handler);
    box.emit(PING, 1);
    expect(log).toEqual(['first', 'second']);
  });

  it('run once even when the event is raised again from inside', () => {
    const box = new Box();
    const seen: number[] = [];
    // Registered before the `once` listener, so the inner event with 2 gets there first and uses
    // it up. The outer round must then skip it for 1.
    box.addEventListener(PING, ({ data }) => data === 1 && box.emit(PING, 2));
    box.once(PING, ({ data }) => seen.push(data));
    box.emit(PING, 1);
    // @ts-expect-error the payload is checked
    box.emit(PING, 'three');
    expect(seen).toEqual([2]);
  });
});
