/*
 * Plays the shared alert and its relatives as a player would: a test shows a question, taps a
 * button or a point of the dialog, and then checks the texts on show, the callbacks run or the
 * layer used. Sample content is loaded before each test, and waiting requests live in the alert
 * itself, so the order of shows, closes and taps within a test matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { Box, clock, GameTouch, resources, stage } from '#engine';
import { buttonLabelled } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Alert } from './Alert';
import { AlertLoad } from './AlertLoad';
import { BuyByMoneyTipPanel } from './BuyByMoneyTipPanel';

beforeEach(loadSampleContent);

/**
 * Looked up at each call, because the singletons are dropped after every test and a stored alert
 * would be a stale one.
 */
const alert = () => Alert.getInstance();
const tapCorner = () => tap(alert().localToStage(564, 45));
const tapLabel = (label: string, dialog = alert()) => tap(buttonLabelled(dialog, label));

test('waiting requests come newest first, and a static close leaves them waiting', () => {
  for (const text of ['A', 'B', 'C']) Alert.show(text);
  // A is on show while B and C wait, so this drops A alone; D then opens at once, and each OK
  // brings the next, C before B.
  Alert.close();
  expect(alert().onStage).toBe(false);
  Alert.show('D');
  for (const text of ['D', 'C', 'B']) {
    expect(textsOf(alert())).toContain(text);
    tapLabel('確定');
  }
  expect(alert().onStage).toBe(false);
});

test.each([
  { noLabel: 'no', press: () => tapLabel('yes'), calls: ['ok 1 2', 'check'] },
  { noLabel: 'no', press: () => tapLabel('no'), calls: ['no'] },
  { noLabel: 'no', press: tapCorner, calls: ['no'] },
  { noLabel: '', press: tapCorner, calls: ['ok 1 2', 'check'] },
])('answer %# with a ticked box calls $calls', ({ noLabel, press, calls }) => {
  const log: string[] = [];
  // Needs its own `this`: the log passed after each callback becomes it, and the array after that
  // is spread, so ['ok', 1, 2] is noted as "ok 1 2".
  function note(this: string[], ...words: unknown[]) {
    this.push(words.join(' '));
  }
  Alert.show('?', 'yes', note, log, ['ok', 1, 2], noLabel, note, log, ['no'], 'tick', note, log, ['check']);
  tap(alert().localToStage(304, 240));
  press();
  expect(log).toEqual(calls);
});

test('a follow-up question asked by OK neither takes the tick nor inherits it', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  const onOk = () => Alert.ask({ text: 'next', checkLabel: 'tick', onCheck: second });
  Alert.ask({ text: '?', checkLabel: 'tick', onCheck: first, onOk });
  tap(alert().localToStage(304, 240));
  tapLabel('確定');
  // Answers "next", whose box nobody ticked; a tick kept from the first question would call
  // `second`.
  tapLabel('確定');
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 0]);
});

test('the countdown holds OK back until its last second', () => {
  // Freezes the clock, so the countdown moves only by the advances below.
  clock.advance(0);
  const onOk = vi.fn();
  Alert.ask({ text: '?', onOk }).setOkTime(5);
  // Three whole seconds of five are gone, so the label says 2 and the tap does nothing; at 4000 ms
  // it says 1 and OK answers.
  clock.advance(3900);
  tapLabel('確定(2s)');
  expect(onOk).not.toHaveBeenCalled();
  clock.advance(100);
  tapLabel('確定(1s)');
  expect(onOk).toHaveBeenCalledOnce();
  expect(buttonLabelled(Alert.show('again'), '確定').gray).toBe(false);
});

test('a fatal alert lies on top and survives being taken off by others', () => {
  const seen: boolean[] = [];
  alert().addEventListener(Alert.VISIBLE_CHANGE, ({ data }) => seen.push(data));
  Alert.ask({ text: 'fatal', noReShow: true });
  expect(alert().parent).toBe(LayerManager.socketCloseLayer);
  // Removal is no answer, so the next show brings the fatal text back instead of "other".
  alert().removeFromParent();
  expect(textsOf(Alert.show('other'))).toContain('fatal');
  expect(seen).toEqual([true, false, true]);
});

test('it stays centred and keeps taps from the whole of a grown stage', () => {
  const onTap = vi.fn();
  LayerManager.popLayer.add(new Box(), { width: 1560, height: 720 }).addEventListener(GameTouch.TAP, onTap);
  Alert.show('?');
  stage.fit(1560, 720);
  tap({ x: 1550, y: 10 });
  expect(onTap).not.toHaveBeenCalled();
  // Centred means (1560 - 608) / 2 = 476 and (720 - 380) / 2 = 170.
  expect(alert().getStageRect()).toMatchObject({ x: 476, y: 170, width: 608, height: 380 });
});

test('the loader has an alert of its own, on the bare stage', async () => {
  const dialog = AlertLoad.show('?');
  await resources.idle();
  expect([dialog.parent, alert().parent]).toEqual([stage, null]);
  expect(buttonLabelled(dialog, '確定').source).toBe('gameloader_json.btn_2_png');
});

test('a second shortfall offer replaces the first, and its answer lets a waiting alert come', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  const offer = BuyByMoneyTipPanel.getInstance();
  for (const text of ['closed', 'waiting']) Alert.show(text);
  // Leaves "waiting" queued with nothing on show, so that the offer's answer has to bring it up.
  Alert.close();
  offer.show(1, 40, 100001, 2, 'buy', first);
  offer.show(1, 20, 100001, 1, 'buy', second);
  expect(textsOf(offer)).toEqual(expect.arrayContaining(['是否花費20', '購買1']));
  tapLabel('buy', offer);
  expect([first.mock.calls.length, second.mock.calls.length, offer.onStage]).toEqual([0, 1, false]);
  expect(alert().onStage && textsOf(alert())).toContain('waiting');
});

test('it leaves nothing running', () =>
  expectNoLeftovers(() => {
    // The countdown is still under way when the alert is handed over for the check.
    Alert.show('?').setOkTime(30);
    return alert();
  }));
