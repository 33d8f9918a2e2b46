/*
 * Plays the fight scene from the outside: server messages are fed through SocketProxy, buttons are
 * tapped, and a controlled clock moves the fight on. Requests and player messages are recorded
 * instead of sent or shown. The tests cover leaving in each phase, the conditions for striking the
 * drum, and the ways back to the contest when a start fails. openScene must come first in each
 * test, since it installs the spies and opens the scene with a first line-up.
 */
import { expect, test, vi } from 'vitest';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import type { ReplyMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, stage } from '#engine';
import { C_SYS_PING, C_WUDAO_CHALLENGE_START, M_WUDAO_CHALLENGE_PRE, M_WUDAO_CHALLENGE_START } from '#protocol';
import { isShown } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown, general } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { recordEvents, textsOf } from '#testing/watch';
import { Message } from '#ui/base/Message';
import { BiWuManager } from '../BiWuManager';
import { BiWuPanel } from '../BiWuPanel';
import { word } from '../biWuTexts';
import { BiWuArmy } from './BiWuArmy';
import { BiWuFailPanel } from './BiWuFailPanel';
import { BiWuFightScene } from './BiWuFightScene';
import { BiWuFightSceneUI } from './BiWuFightSceneUI';
import { BiWuFightState } from './BiWuFightState';
import { BiWuHeadItem } from './BiWuHeadItem';
import { RowHeadBase } from './RowHeadBase';

/**
 * This id is odd and lies above 2 ** 53, so a plain number can't hold it exactly. Comparing it as
 * text later proves that no digit was lost on the way.
 */
const RIVAL = '9007199254750019';
const { START, MOVE, FIGHT, END } = BiWuFightState;

const manager = () => BiWuManager.getInstance();
const ui = () => firstShown(BiWuFightSceneUI);
const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);
const record = (tid: number) => ({ generalId: tid, tid, level: 10, upgrade: 0, awake: 0 });
const defGeneralList = [1008, 1039, 1015, 1002, 1011].map(record);

/**
 * Stands for the server's answer that opens the scene, or that replaces the line-up in a scene
 * already open.
 */
const lineUp = (attGeneralList = FIVE) =>
  receive(M_WUDAO_CHALLENGE_PRE.of({ playerId: RIVAL, attGeneralList, defGeneralList, defRank: 40_000 }));

/**
 * One winner per row, from the first row on; without arguments the list is empty, which the scene
 * takes as a refused start.
 */
const verdict = (...winners: number[]) =>
  receive(
    M_WUDAO_CHALLENGE_START.of({
      oldScore: 1010,
      newScore: 1000,
      resultList: winners,
      attGeneralList: FIVE.map(record),
      defGeneralList,
    }),
  );
const lose = () => verdict(...[1, 2, 2, 1, 2]);

/** A fight scene that the test alone feeds. */
async function openScene() {
  await enterHud();
  const sent: object[] = [];
  // Pings are left out, so that sent holds only what the fight itself has caused.
  vi.spyOn(SocketProxy.getInstance(), 'send').mockImplementation((message) => {
    if (!(message instanceof C_SYS_PING)) sent.push(message);
    return true;
  });
  const told = vi.spyOn(Message, 'show').mockReturnValue(undefined);
  const states: number[] = [];
  manager().addEventListener(BiWuManager.UPDATE_FIGHT_STATE, () => states.push(manager().fightState), states);
  lineUp();
  await settle();
  return { sent, told, states, starts: () => sent.filter((it) => it instanceof C_WUDAO_CHALLENGE_START) };
}

test('whenever the scene is left, nothing of its fight goes on, and the next one runs clean', async () => {
  const { states, starts } = await openScene();
  const isLocked = () => !LayerManager.popLayer.touchChildren;
  // Each step leads from the state before it to the named one. The drum alone doesn't change the
  // state: it stays START until the clock moves on, and only the pop layer is locked meanwhile.
  const steps: [state: number, go: () => void][] = [
    [START, () => {}],
    [START, () => tap(ui().drumButton)],
    [MOVE, () => clock.advance(3000)],
    [
      FIGHT,
      () => {
        // The verdict comes while the armies are already on the move, 1.8 seconds after the MOVE
        // step was checked.
        clock.advance(1800);
        lose();
      },
    ],
    [END, () => clock.advance(3500)],
  ];
  // Round n plays steps 0 to n and then leaves, so the scene is quit once in each phase, including
  // the locked wait after the drum.
  for (const last of steps.keys()) {
    for (const [, go] of steps.slice(0, last + 1)) go();
    expect([last, manager().fightState, isLocked()]).toEqual([last, steps[last][0], last === 1]);
    manager().emit(BiWuManager.FIGHT_OVER);
    const left = [isShown(BiWuFightScene), isShown(BiWuPanel), MainUIManager.getInstance().hasMainUIShow, isLocked()];
    expect([last, manager().fightState, ...left]).toEqual([last, START, false, true, true, false]);
    // Emptied here so that only changes after leaving count. A late verdict and 15 seconds, more
    // than the 8.3 seconds all steps take, must then bring none.
    states.length = 0;
    lose();
    clock.advance(15_000);
    expect([last, states]).toEqual([last, []]);
    for (const panel of shownIn(stage, BiWuFailPanel)) panel.close();
    lineUp();
    await settle();
  }
  // After five aborted fights a full one must still send a single start and pass through each
  // state once; leftover listeners or timers would show up as extra entries.
  const before = starts().length;
  for (const [, go] of steps) go();
  expect([starts().length - before, states.slice(-3)]).toEqual([1, [MOVE, FIGHT, END]]);
  await settle(3000);
  await screenshot('contest-defeat');
});

test('the drum wants a full team and is struck once; a second line-up counts until then', async () => {
  const { told, starts } = await openScene();
  // The first text of a head is its name; a row without a general has none, which Boolean turns
  // into false below.
  const heads = () => shownIn(stage, BiWuHeadItem).map((head) => textsOf(head)[0]);
  const names = FIVE.map((id) => general(id).name);
  expect(heads()).toEqual(names.map((name) => expect.stringContaining(name)));
  lineUp(FIVE.slice(0, 2));
  await settle();
  await screenshot('contest-two');
  expect(heads().map(Boolean)).toEqual([true, true, false, false, false]);
  tap(ui().drumButton);
  // Two generals for five open rows: the player is told that five are needed, and no start is
  // sent.
  expect([told.mock.lastCall, starts()]).toEqual([[word('tooFewGenerals', 5)], []]);

  // With no city passed, all rows but the first are locked, so a single general now makes a full
  // team.
  vi.spyOn(CityMapManager.getInstance(), 'getCityIdIsPass').mockReturnValue(false);
  lineUp(FIVE.slice(0, 1));
  await settle();
  await screenshot('contest-locked');
  const opened = recordEvents([EventName.OPEN_PREP_FIGHT_SELECT_PANEL, EventName.SEND_OTHER_MASTER_INFO]);
  // From the bottom up: only the first row is open, on either side.
  for (const head of shownIn(stage, RowHeadBase).toReversed()) tap(head);
  selection.close();
  // Ten heads are tapped, but only the two in the open row answer: first the defender's, then the
  // player's own.
  expect(opened).toEqual(['SEND_OTHER_MASTER_INFO', 'OPEN_PREP_FIGHT_SELECT_PANEL']);
  // The second tap must send nothing, and the line-up of five that follows must not reach the
  // armies: row two keeps the masterId 0.
  tap(ui().drumButton);
  tap(ui().drumButton);
  lineUp();
  expect([starts(), manager().fightVo.attArmyList[1].masterId]).toEqual([
    [expect.objectContaining({ attGeneralList: FIVE.slice(0, 1) })],
    0,
  ]);
  expect(`${Reflect.get(starts()[0], 'playerId')}`).toBe(RIVAL);
});

test('a player whose start is refused or lost gets back to the contest', async () => {
  const { told } = await openScene();
  const { rank, playerSerName, playerId } = manager().fightVo.defChallengeVo;
  // The line-up message carries only an id and a rank, so the name falls back to the word for an
  // unknown rival.
  expect([rank, playerSerName, playerId]).toEqual([40_000, word('unknownRival'), RIVAL]);
  tap(ui().closeButton);
  expect([isShown(BiWuFightScene), isShown(BiWuPanel)]).toEqual([false, true]);
  lineUp();
  await settle();
  tap(ui().drumButton);
  // An empty verdict closes the scene and tells the player that the contest could not start.
  verdict();
  expect([isShown(BiWuFightScene), told.mock.lastCall]).toEqual([false, ['比武未能開始，請稍後再試']]);
  lineUp();
  await settle();
  tap(ui().drumButton);
  // No verdict comes at all. After 9 seconds the close button is still hidden with all ten armies
  // in place; at 10.5 seconds it can be tapped.
  clock.advance(9000);
  expect([ui().closeButton.visible, shownIn(stage, BiWuArmy).length]).toEqual([false, 10]);
  clock.advance(1500);
  tap(ui().closeButton);
  expect([isShown(BiWuFightScene), isShown(BiWuPanel)]).toEqual([false, true]);
  lineUp();
  await settle();
  const comeBack = () => GameDispatcher.getInstance().emit(EventName.SOCKET_RECONNECT);
  // A reconnect before the drum leaves the scene usable, as the next tap shows. After the drum it
  // ends the scene, for the answer to the start may be lost.
  comeBack();
  tap(ui().drumButton);
  comeBack();
  expect([isShown(BiWuFightScene), isShown(BiWuPanel)]).toEqual([false, true]);
  // Four defenders are too few, so the scene doesn't open and the player gets a message instead.
  receive(M_WUDAO_CHALLENGE_PRE.of({ playerId: RIVAL, defGeneralList: defGeneralList.slice(1) }));
  expect([isShown(BiWuFightScene), told.mock.lastCall]).toEqual([false, [word('tooFewRivals')]]);
});
