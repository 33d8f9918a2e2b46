/*
 * Drives the debug log from both ends: real finger presses on the stage on one side, the page's
 * text area and buttons on the other. `start` brings the controller up as the game would, after
 * which logged lines travel through the manager's lists into the panel. Time is the engine's
 * clock, moved by hand, so the pauses between taps are exact. The holder element is put on the
 * page before each test and taken off after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Box, clock, GameTouch, stage } from '#engine';
import { hideDebug } from '#host/debugPanel';
import { Debug } from '../app/Debug';
import { log } from '../lib/log';
import { RoleManager } from '../role/RoleManager';
import { DebugConst } from './DebugConst';
import { DebugController } from './DebugController';
import { DebugManager } from './DebugManager';

const holder = Object.assign(document.createElement('div'), { id: 'divLoad' });
const shownText = () => holder.querySelector('textarea')?.value;
const button = (label: string) => [...holder.querySelectorAll('button')].filter((it) => it.textContent === label)[0];

function start({ isGm = true } = {}): DebugController {
  const controller = DebugController.getInstance();
  // Has to come before `gameStartCallBack`, which reads the flag once to decide whether taps are
  // heard.
  RoleManager.getInstance().roleInfo.isOpenGM = isGm;
  controller.init();
  controller.gameStartCallBack();
  return controller;
}

beforeEach(() => {
  document.body.append(holder);
});

afterEach(() => {
  hideDebug();
  holder.remove();
});

test.each([
  { opens: true, taps: [100, 1100, 1200, 50, 150, 199] },
  { opens: true, taps: [0, 1000, 1279, 200, 200, 0] },
  { opens: true, taps: [100, 1100, 1100, 100, 100, 100], gapMs: 150 },
  { opens: true, taps: [100, 'pause', 100, 1100, 1200, 50, 150, 199] },
  { opens: false, taps: [100, 1100, 1200, 'pause', 50, 150, 199] },
  { opens: false, taps: [100, 1100, 500, 1200, 50, 150, 199] },
  { opens: false, taps: [100, 100, 1100, 1200, 50, 150, 199] },
  { opens: false, taps: [100, 1100, 1200, 50, 150, 199], isGm: false },
])('the taps $taps open the panel: $opens', ({ opens, taps, isGm, gapMs = 900 }) => {
  start({ isGm });
  // As a map or a backdrop would.
  stage
    .add(new Box(), { width: 1280, height: 720 })
    .addEventListener(GameTouch.TAP, (touch) => touch.stopPropagation());
  for (const x of taps) {
    clock.advance(gapMs);
    // A pause moves the clock without a press, so the next tap comes 1800 ms after the last one.
    // That is over the limit of 1000 and sets the count back to 0.
    if (typeof x !== 'number') continue;
    stage.fingers.press(x, 300);
    stage.fingers.release(x, 300);
  }
  expect(shownText() !== undefined).toBe(opens);
});

test('the lists keep their latest lines', () => {
  const manager = DebugManager.getInstance();
  manager.addLog(1);
  expect(manager.getLogContent(DebugConst.TYPE_ALL)).toBe('');
  for (let line = 1; line <= 1200; line++) manager.addLog(1, 'line', line);
  expect([manager.getLogVoList(1).length, manager.getLogVoList(DebugConst.TYPE_ALL).length]).toEqual([501, 1001]);
  expect(manager.getLogContent(1)).toMatch(/^line\t700\t\nline\t701\t\n/);
});

test('the panel shows lines as text, follows the log of all types, and stays closed', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const controller = start();
  log.info('<img src=x>');
  controller.open();
  // The panel is open on all types, so this line redraws it at once.
  log.warn('late');
  expect(shownText()).toBe('<img src=x>\t\nlate\t\n');
  expect(holder.querySelector('img')).toBeNull();

  await userEvent.selectOptions(holder.getElementsByTagName('select')[0], String(DebugConst.TYPE_WARN));
  expect(shownText()).toBe('late\t\n');
  button('Clear').click();
  expect(DebugManager.getInstance().getLogContent(DebugConst.TYPE_WARN)).toBe('');
  button('X').click();

  // Opening goes back to all types, where the copy of `late` outlived the clearing of the
  // warnings.
  controller.open();
  expect([holder.querySelector('select')?.selectedIndex, shownText()]).toEqual([0, '<img src=x>\t\nlate\t\n']);
  button('X').click();
  log.info('unseen');
  expect(shownText()).toBeUndefined();
});

test('uncaught errors are logged', () => {
  start();
  window.onerror?.('Uncaught', '', 0, 0, new Error('thrown'));
  expect(DebugManager.getInstance().getLogContent(DebugConst.TYPE_ERROR)).toContain('thrown');
});

test('a release build keeps no log and puts nothing on the page', () => {
  vi.spyOn(Debug, 'IS_DEBUG', 'get').mockReturnValue(false);
  // The window outlives a test, and `init` in the tests above has set both.
  window.zorLibs = window.EventName = undefined;
  start();
  log.info('line');
  expect([DebugManager.getInstance().getLogContent(0), window.zorLibs, window.EventName]).toEqual([
    '',
    undefined,
    undefined,
  ]);
});
