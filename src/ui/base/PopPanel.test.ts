/*
 * Opens panels on a hand-stepped clock and taps the stage to check how they are placed, closed and
 * announced. `dialog`, `fullScreen` and `success` build the three kinds under test. `opened` sizes
 * a panel, opens it and lets enough time pass for its backdrop to accept a closing tap, so a test
 * about the moments right after opening calls `open` itself or counts those 400 ms in.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { clock, resources, stage } from '#engine';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { pixelAt, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { PopPanel } from './PopPanel';
import { PopPanelManager } from './PopPanelManager';
import { SucBasePanel } from './SucBasePanel';

beforeEach(loadSampleContent);

function opened<P extends PopPanel>(panel: P, width = 600, height = 400): P {
  panel.setSize(width, height);
  panel.open();
  // Past a double tap on what opened it.
  clock.advance(400);
  return panel;
}

const dialog = () => new PopPanel('', true, 2, 1);
const fullScreen = () => new PopPanel('', false, 0, 1);
const success = () => new SucBasePanel('', true, -1, -1);
/**
 * On a 1280 × 720 stage a 600 × 400 dialog spans x 340 to 940 and y 160 to 560, so this point
 * misses it and the next one hits it.
 */
const OUTSIDE = { x: 5, y: 5 };
const MIDDLE = { x: 640, y: 360 };

// Frame 0 has no picture but still takes the tap, while with -1 the tap falls through to the
// backdrop. The last case hits the close button, whose corner is at 340 + 600 - 68 = 872 and 160 +
// 18 = 178.
test.each([
  { frame: 2, closeArea: true, at: OUTSIDE, isOpen: false },
  { frame: 2, closeArea: true, at: MIDDLE, isOpen: true },
  { frame: 0, closeArea: true, at: MIDDLE, isOpen: true },
  { frame: -1, closeArea: true, at: MIDDLE, isOpen: false },
  { frame: 2, closeArea: false, at: OUTSIDE, isOpen: true },
  { frame: 2, closeArea: false, at: { x: 897, y: 205 }, isOpen: false },
])('frame $frame, close area $closeArea, a tap at $at: open $isOpen', ({ frame, closeArea, at, isOpen }) => {
  // A second open dialog underneath shows that one tap closes the top panel alone.
  const below = opened(dialog(), 100, 100);
  const panel = opened(new PopPanel('', true, frame, 1, closeArea));
  tap(at);
  expect([panel.isPop, panel.onStage, below.isPop]).toEqual([isOpen, isOpen, true]);
});

test('a double tap on the button that opens a panel does not close it again', () => {
  const panel = dialog();
  panel.open();
  // No time has passed since the opening, so the panel is not settled and its backdrop ignores the
  // tap.
  tap(OUTSIDE);
  expect(panel.isPop).toBe(true);
});

test('the close hint shows only while there is room for it', () => {
  // The hint sits 15 below the panel: 635 gives 650, the lowest place allowed, and 640 gives 655.
  expect([635, 640].map((height) => opened(dialog(), 600, height).gImgCloseTxt.visible)).toEqual([true, false]);
});

// At a height of 685, centring below the strip would give y = 49 and overrun the bottom, so the
// panel moves up to 720 - 685 = 35. The button keeps to the design's width: on a stage of 1560 it
// shifts by (1560 - 1280) / 2 = 140.
test.each([
  { stageSize: [1280, 720], size: [1280, 656], place: [0, 64], buttonX: 1211.5 },
  { stageSize: [1280, 720], size: [1156, 630], place: [62, 77], buttonX: 1211.5 },
  { stageSize: [1280, 720], size: [1280, 685], place: [0, 35], buttonX: 1211.5 },
  { stageSize: [1560, 720], size: [1280, 656], place: [140, 64], buttonX: 1351.5 },
  { stageSize: [1280, 960], size: [1280, 656], place: [0, 184], buttonX: 1211.5 },
])('a full-screen panel of $size on $stageSize stands at $place', async ({ stageSize, size, place, buttonX }) => {
  const panel = opened(fullScreen(), size[0], size[1]);
  // The stage changes after the opening, so the place must come from the panel's own resize
  // listener.
  stage.fit(stageSize[0], stageSize[1]);
  await resources.idle();
  expect([panel.parent, panel.x, panel.y]).toEqual([LayerManager.popLayer, ...place]);
  expect(panel.gBtnClose?.getStageRect().center).toEqual({ x: buttonX, y: 31.5 });
  // The backdrop under the ground is pure black.
  for (const x of [1, stage.width - 2])
    for (const y of [70, stage.height - 2]) expect(pixelAt(x, y)).not.toEqual([0, 0, 0]);
  tap({ x: buttonX, y: 31 });
  expect(panel.isPop).toBe(false);
});

test('only a closing through the close handler counts as the player’s, as `deActive` already sees', () => {
  const seen: boolean[] = [];
  class Panel extends PopPanel {
    protected override deActive(): void {
      seen.push(this.isPlayerClose);
    }
  }
  const panel = new Panel('', true);
  // The same panel is reopened each time, so the last `false` also proves that the player's
  // closing in between leaves no mark.
  const closings = [() => panel.close(), () => tap(OUTSIDE), () => PopPanelManager.getInstance().closeAll()];
  for (const close of closings) {
    opened(panel);
    close();
  }
  expect(seen).toEqual([false, true, false]);
});

test('the main screen hears of the first covering panel and of the last', () => {
  const log: string[] = [];
  const bus = GameDispatcher.getInstance();
  bus.addEventListener(EventName.HIDE_MAIN_UI, () => log.push('hide'));
  bus.addEventListener(EventName.SHOW_MAIN_UI, () => log.push('show'));
  bus.addEventListener(EventName.CHANGE_PANEL_STATE, ({ data }) => log.push(`scene ${data}`));
  opened(dialog().set({ isShowMainUI: true }));
  expect(log).toEqual([]);
  const [sub, main] = [opened(dialog()), opened(fullScreen())];
  // Opening it again only brings it to the front, so nothing more is logged.
  main.open();
  main.close();
  expect(log.splice(0)).toEqual(['hide', 'scene false', 'scene true']);
  // Taking the panel off its layer directly still closes it, through its handler for leaving the
  // stage; otherwise the HUD would stay hidden.
  sub.removeFromParent();
  expect([log, sub.isPop]).toEqual([['show'], false]);
});

test('closeAll spares the kept and the success panels, and each closing is told once', () => {
  const manager = PopPanelManager.getInstance();
  const [first, kept, last, award] = [dialog(), dialog(), fullScreen(), success()].map((panel) => opened(panel));
  const onClosed = vi.fn();
  manager.addEventListener(PopPanelManager.PANEL_CLOSE_EVENT, onClosed);
  // Closes another panel from within `closeAll`. Together with the call below, `first` is asked to
  // close more than once, but `close` ignores a panel that is no longer open.
  last.addEventListener(PopPanel.CLOSE, () => first.close());
  manager.closeAll([kept]);
  first.close();
  expect([first, kept, last, award].map((panel) => panel.onStage)).toEqual([false, true, false, true]);
  expect(onClosed).toHaveBeenCalledTimes(2);
});

test('a success panel ignores taps for half a second', () => {
  clock.advance(0);
  const panel = opened(success(), 1064, 330);
  // With the 400 ms in `opened` this tap comes at 450 ms, and the next at 750.
  clock.advance(50);
  tap(MIDDLE);
  expect(panel.isShowPop).toBe(true);
  clock.advance(300);
  tap(MIDDLE);
  expect(panel.isShowPop).toBe(false);
});

test('its countdown closes it even while the player may not', async () => {
  clock.advance(0);
  const panel = opened(success(), 1064, 330);
  const onClose = vi.fn();
  panel.addEventListener(PopPanel.CLOSE, onClose);
  await resources.idle();
  // This blocks only `onClickCloseHandler`; `close` itself does not look at the block.
  panel.setCloseTime(60_000);
  panel.setTime(0);
  clock.advance(19_900);
  expect(textsOf(panel)).toContain('1s後自動關閉');
  clock.advance(3000);
  expect([panel.isShowPop, onClose.mock.calls.length]).toEqual([false, 1]);
});

test.each([dialog, fullScreen, success])('panel %# leaves nothing running', async (create) => {
  const panel = create();
  await expectNoLeftovers(() => {
    // Gives the success panel a running countdown, so that there is a timer it could leave behind.
    if (panel instanceof SucBasePanel) panel.setTime();
    return opened(panel);
  });
});
