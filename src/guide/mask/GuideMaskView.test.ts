/*
 * Drives the mask through GuideUtil with real taps, rendered pixels and a clock advanced by hand.
 * A grey scene fills the stage with a control above it, and both write their names into one list,
 * so the list tells who received a tap and in what order. Around the mask, the speech bubble, the
 * flash frame and the clean-up after both kinds of view are tested too.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { Box, clock, GameTouch, resources, Shape } from '#engine';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { pixelAt, screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { GuideType } from '../GuideConst';
import { GuideController } from '../GuideController';
import { GuideManager } from '../GuideManager';
import { ArrowDir } from '../GuideShowVo';
import { GuideUtil } from '../GuideUtil';
import { FlashRect } from '../shared/FlashRect';
import { GuideMaskView } from './GuideMaskView';
import { GuideTipsArrow } from './GuideTipsArrow';

/**
 * A point on the bare scene, far from the control and so always a stray tap for a locking mask.
 */
const ELSEWHERE = { x: 40, y: 40 };
const bus = () => GameDispatcher.getInstance();
const guides = () => GuideManager.getInstance();
const mask = () => GuideMaskView.getInstance();
let control: Box;
let taps: string[];

beforeEach(async () => {
  await loadSampleContent();
  GuideController.getInstance().init();
  clock.advance(0);
  taps = [];
  // Grey 0xc8 is 200 per channel: an undimmed pixel stays above 190, and one under the half-dark
  // shade comes to about 100, below the limit of 110.
  const scene = LayerManager.sceneLayer.add(new Shape().rect(0, 0, 1280, 720, { fill: 0xc8c8c8 }));
  control = LayerManager.popLayer.add(new Box(), { x: 560, y: 320, width: 160, height: 80 });
  scene.addEventListener(GameTouch.TAP, () => taps.push('scene'));
  control.addEventListener(GameTouch.TAP, () => taps.push('control'));
});

describe('touches', () => {
  it('a locking mask lets only its hole through, to the pixel, and stays', () => {
    GuideUtil.pointAt(control);
    // The control covers x 560 to 719 and y 320 to 399. The first four taps miss it by one pixel
    // on each side, the last two hit opposite corners, hence two entries and none from the scene.
    for (const [x, y] of [
      [559, 360],
      [720, 360],
      [640, 319],
      [640, 400],
      [560, 320],
      [719, 399],
    ])
      tap({ x, y });
    expect(taps).toEqual(['control', 'control']);
    expect(guides().guideType).toBe(GuideType.LockGuide);
    bus().emit(EventName.CLOSE_GUIDE);
    expect(guides().guideType).toBe(GuideType.NoGuide);
    expect(LayerManager.guideLayer.children).toEqual([]);
  });

  it('with a callback the hole ends the mask, and the control gets nothing', () => {
    // Reports whether the mask is still up when the callback runs. The expected false proves that
    // the mask leaves first, which lets a callback show the next step.
    const touchCB = vi.fn(() => mask().onStage);
    GuideUtil.pointAt(control, { touchCB, touchCBThisObj: taps, touchCBParme: [1, 'a'] });
    tap(ELSEWHERE);
    tap(control);
    expect([touchCB.mock.calls, touchCB.mock.contexts, taps]).toEqual([[[1, 'a']], [taps], []]);
    expect(touchCB).toHaveReturnedWith(false);
  });

  it('without a lock everything passes', () => {
    GuideUtil.pointAt(control, { lockView: false });
    // The third point is 40 pixels above the control, in the space an arrow pointing down at it
    // takes up, so marks must not catch touches either.
    for (const where of [ELSEWHERE, control, { x: 640, y: 280 }]) tap(where);
    expect(taps).toEqual(['scene', 'control', 'scene']);
    expect(guides().guideType).toBe(GuideType.UnLockGuide);
  });

  it('the hole follows a control that moves and is scaled, also inside a parent', () => {
    const thisParent = LayerManager.subPopLayer.add(new Box(), { x: 100, y: 50 });
    GuideUtil.pointAt(control, { thisParent });
    control.set({ x: 900, y: 500, scaleX: 0.5 });
    // The hole is measured once a frame, so one frame has to pass. Then the control spans x 900 to
    // 980: its old place and 985 are blocked, and 975 gets through.
    clock.advanceFrames(1);
    for (const [x, y] of [
      [640, 360],
      [985, 540],
      [975, 540],
    ])
      tap({ x, y });
    expect(taps).toEqual(['control']);
    thisParent.removeFromParent();
    expect([mask().parent, guides().guideType]).toEqual([null, GuideType.NoGuide]);
  });
});

describe('ways out', () => {
  it('a stray tap draws a frame in on the hole, once at a time', () => {
    GuideUtil.pointAt(control, { arrowDir: ArrowDir.NONE });
    tap(ELSEWHERE);
    // The frame starts at five times its size, its hole reaching from x 240 to 1040, so x 400 is
    // still bright. After 600 ms it has shrunk to 560 to 720 and x 400 is dark.
    expect(pixelAt(400, 360)[0]).toBeGreaterThan(190);
    clock.advance(600);
    tap(ELSEWHERE);
    expect(pixelAt(400, 360)[0]).toBeLessThan(110);
    // At 900 ms the frame, which lasts 800, is gone. Had the second tap restarted it, this corner
    // would still be dark.
    clock.advance(300);
    expect(pixelAt(40, 40)[0]).toBeGreaterThan(190);
  });

  it.each([
    ['in the opening tutorial', () => {}],
    ['in a scripted tutorial', () => [guides().finishGuide(18), guides().scriptedTutorials.push(() => true)]],
  ])('no countdown is offered %s', (_, prepare) => {
    prepare();
    GuideUtil.pointAt(control);
    tap(ELSEWHERE);
    // Longer than the 10 seconds of a countdown, so a mask still up without any text means that
    // none was started.
    clock.advance(15_000);
    expect([mask().onStage, textsOf(mask())]).toEqual([true, []]);
  });

  it('the countdown abandons the guides and frees the layers for good', async () => {
    guides().finishGuide(18);
    guides().setSpecialGuide(10003);
    // Progress other than zero, so that the zeros expected later can only come from abandoning the
    // guides.
    Object.assign(guides(), { nomalGuideId: 3, guideIndex: 2, finishNomalGuideId: 1 });
    bus().emit(EventName.LOCK_VIEW, 'stuck');
    GuideUtil.pointAt(control);
    await resources.idle();
    tap(ELSEWHERE);
    expect(textsOf(mask())).toEqual(['10秒後自動關閉引導']);
    clock.advance(600);
    await screenshot('guide-countdown');
    // This makes 9.2 seconds since the first tap. The second tap must not start again from 10, so
    // the label reads 1 and the mask goes a second later.
    clock.advance(8600);
    tap(ELSEWHERE);
    expect(textsOf(mask())).toEqual(['1秒後自動關閉引導']);
    clock.advance(1000);
    expect(guides()).toMatchObject({ nomalGuideId: 0, guideIndex: 0, finishNomalGuideId: 0, specialGuideId: 0 });
    // The new lock swallows the first tap and its release lets the second through. A single
    // 'scene' shows that locking still works and that 'stuck' no longer holds anything.
    bus().emit(EventName.LOCK_VIEW, 'next');
    tap(ELSEWHERE);
    bus().emit(EventName.UNLOCK_VIEW, 'next');
    tap(ELSEWHERE);
    expect(taps).toEqual(['scene']);
  });

  it.each([
    ['has gone', () => control.removeFromParent()],
    ['is hidden', () => LayerManager.popLayer.set({ visible: false })],
    ['has left the screen', () => control.move(1400, 0)],
  ])('a mask gives way when its control %s, but not under a story', (_, lose) => {
    GuideUtil.pointAt(control);
    const gaveWay = recordEvents([GuideManager.MASK_GAVE_WAY], guides());
    lose();
    // Five seconds under a hidden layer exceed the limit of 3 but must not count. Once the layer
    // is back the wait starts afresh: still up at 2.5 seconds, gone at 3.1.
    LayerManager.guideLayer.visible = false;
    clock.advance(5000);
    LayerManager.guideLayer.visible = true;
    clock.advance(2500);
    expect(mask().onStage).toBe(true);
    clock.advance(600);
    expect([mask().onStage, gaveWay.length]).toEqual([false, 1]);
  });
});

it('keeps the text of a bubble in its body, in every corner and at every length', async () => {
  LayerManager.sceneLayer.alpha = 0.4;
  const corners = [ArrowDir.LEFT_UP, ArrowDir.RIGHT_UP, ArrowDir.LEFT_DOWN, ArrowDir.RIGHT_DOWN] as const;
  // 7 and 8 lie on either side of the limit between the short and the long layout; 25 characters
  // need several lines.
  for (const length of [7, 8, 25]) {
    LayerManager.guideLayer.removeChildren();
    for (const corner of corners) {
      const view = LayerManager.guideLayer.add(new GuideTipsArrow(), { x: 640, y: 360 });
      view.setData('主公請點這裡吧，這裡可以招募到天下聞名的武將呢！快'.slice(0, length), corner);
      await resources.idle();
      const [bubble, , label] = view.children.map((part) => part.getStageRect());
      // The union equals the bubble only if the label sticks out on no side.
      expect(bubble.union(label)).toEqual(bubble);
    }
    await screenshot(`guide-bubbles-${length}`);
  }
});

it('a flash frame blinks as often as asked and returns to its pool', () => {
  const frame = FlashRect.show(100, 100, 201, 50, LayerManager.guideLayer, 0xff0000, 4, 2);
  clock.advance(1200);
  expect(pixelAt(100, 120)).toEqual([255, 0, 0]);
  // Still up after 4.4 seconds in all, gone after 4.6 and then the one entry in the pool.
  clock.advance(3200);
  expect(frame.onStage).toBe(true);
  clock.advance(200);
  expect([frame.onStage, FlashRect.POOL.length]).toEqual([false, 1]);
});

it('leaves nothing behind', async () => {
  // With this guide finished a stray tap also starts the countdown, so the mask is checked with
  // its timer and its frame tween under way.
  guides().finishGuide(18);
  await expectNoLeftovers(() => {
    GuideUtil.pointAt(control);
    tap(ELSEWHERE);
    return mask();
  });
  await expectNoLeftovers(() => FlashRect.show(0, 0, 50, 50, LayerManager.guideLayer, 0, 3, 9));
});
