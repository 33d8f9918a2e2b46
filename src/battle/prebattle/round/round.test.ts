/*
 * Plays the round panel against a test server and checks the choice of general, the troop chooser,
 * the countdown, the retreat and the enemy's name. openRound() starts a battle and keeps the
 * server's line-up message; a test edits that message and sends it in again to get a new state.
 * holdRequests() replaces the socket's send, so requests can be counted without reaching the
 * server. Time is moved through the clock or settle().
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { openScreen } from '#core/app/openScreen';
import { Int8 } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, stage } from '#engine';
import { C_BATTLE_RETREAT, C_BATTLE_ROUND_START, M_BATTLE_READY } from '#protocol';
import { ArenaEnemyVo } from '#pvp/arena/ArenaEnemyVo';
import { ArenaManager } from '#pvp/arena/ArenaManager';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown, general } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { loseAnswers } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { FightManager } from '../../FightManager';
import { PrepFightBattleConst as Kind } from '../PrepFightBattleConst';
import { enemyName } from './enemyName';
import { MasterTroopGrid } from './MasterTroopGrid';
import { PrepFightSelectItem } from './PrepFightSelectItem';
import { PrepFightSelectManager } from './PrepFightSelectManager';
import { PrepFightSelectPanel } from './PrepFightSelectPanel';
import { PrepFightSelectShowItem } from './PrepFightSelectShowItem';
import { PrepFightTroopView } from './PrepFightTroopView';

const round = () => PrepFightSelectManager.getInstance();
/**
 * The attacker's card is index 0 and the defender's is index 1.
 */
const cards = () => shownIn(stage, PrepFightSelectShowItem);
const isOpen = () => shownIn(stage, PrepFightSelectPanel).length > 0;
/**
 * A point on the panel's retreat button, which starts at 557, 601.
 */
const RETREAT_BUTTON = { x: 640, y: 630 };

/** Starts a real battle. `again` repeats the server's line-up, with whatever the test has changed in it. */
async function openRound(who = 'rich') {
  const player = await enterHud(who);
  const socket = SocketProxy.getInstance();
  const lineUps: M_BATTLE_READY[] = [];
  // Listening starts before the screen opens, so the first line-up is not missed.
  socket.addMsgListener(M_BATTLE_READY, (message) => lineUps.push(message), null);
  await openScreen('round');
  await until(isOpen);
  const [lineUp] = lineUps;
  // The same message object is delivered again, so changes made to lineUp are part of it.
  return { player, lineUp, again: () => socket.receiveMsg(lineUp.MSG, lineUp) };
}

/** From now on the server hears nothing. */
function holdRequests() {
  // Returns true like a send that worked. The returned function picks the held requests of one
  // type.
  const send = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  return <T>(type: new () => T) => send.mock.calls.flat().filter((request) => request instanceof type);
}

// The second general is chosen and outlives the first one's fall. When he falls too, the choice
// goes to the third, the first who can still fight.
test('the choice lasts while its general can fight; the fallen and the defenders cannot be chosen', async () => {
  const { lineUp, again } = await openRound();
  const [first, second, third] = lineUp.attList;
  const cell = (index: number) => shownIn(stage, PrepFightSelectItem)[index];
  tap(cell(1));
  first.isAlive = new Int8(0);
  again();
  // Index 0 is the general who has just fallen. None of these taps may move the choice.
  for (const index of [0, 4, 6]) tap(cell(index));
  expect([round().selectId, ...cards().map((card) => card.data?.id)]).toEqual([
    second.generalId,
    second.generalId,
    lineUp.defMasterTid,
  ]);
  second.isAlive = new Int8(0);
  again();
  expect(round().selectId).toBe(third.generalId);

  lineUp.cityType = new Int8(Kind.BATTLE_TYPE_ARENA);
  again();
  await settle();
  await screenshot('round-hidden');
  // One name, three attributes and three bars make seven unknown texts. Empty texts are filtered
  // out first.
  expect(textsOf(cards()[1]).filter(Boolean)).toEqual(Array(7).fill('???'));
});

test.each(['rich', 'rich~light'])('%s changes the formation on the card, and the round starts with it', async (who) => {
  const { player } = await openRound(who);
  // The card does not take over the roster's choice while isPreData is set.
  await until(() => !general(round().selectId).isPreData);
  await settle();
  const cellsOf = (side: number) => shownIn(cards()[side], MasterTroopGrid);
  // Cell 1 of a card is the formation. On the defender's card it must open nothing.
  tap(cellsOf(1)[1]);
  expect(shownIn(stage, PrepFightTroopView)).toEqual([]);
  const before = cellsOf(0)[1].data?.id;
  tap(cellsOf(0)[1]);
  await settle();
  await screenshot('round-chooser');
  const choices = () => shownIn(firstShown(PrepFightTroopView), MasterTroopGrid);
  const [other] = choices().filter(({ data }) => data?.id !== before);
  tap(other);
  // Right after the tap the chooser is gone but the card still shows the old formation; it changes
  // once the server has answered.
  expect([shownIn(stage, PrepFightTroopView), cellsOf(0)[1].data?.id]).toEqual([[], before]);
  await until(() => cellsOf(0)[1].data?.id === other.data?.id);

  tap(cellsOf(0)[1]);
  tap(choices().filter(({ data }) => data?.id === before)[0]);
  // The change back has to arrive although the answers are lost.
  await loseAnswers(player);
  await until(() => cellsOf(0)[1].data?.id === before);

  // The request is lost with the connection, and the panel comes again.
  await player.control({ do: 'cutAt', at: C_BATTLE_ROUND_START.CMD });
  tap(firstShown(PrepFightSelectPanel).beginButton);
  expect(isOpen()).toBe(false);
  // The clock is pushed on by hand in steps of 100 ms until the panel is open again.
  await until(() => {
    clock.advance(100);
    return isOpen();
  });
  const chosen = () => general(round().selectId);
  await until(() => !chosen().isPreData);
  // Read before the next step may put 99 in its place: the request must carry the troop known
  // before that.
  const soldier = chosen().curTroopId;
  // The round does not wait for a record that is still on its way.
  if (who === 'rich~light') Object.assign(chosen(), { isPreData: true, curTroopId: 99, curFormationId: 99 });
  const sent = holdRequests();
  tap(firstShown(PrepFightSelectPanel).beginButton);
  // The values 99 must not appear here. A general without a formation sends 0.
  expect(sent(C_BATTLE_ROUND_START)).toEqual([
    C_BATTLE_ROUND_START.of({ generalId: round().selectId, formation: before ?? 0, soldier }),
  ]);
});

test('the countdown stands offline, begins the round at 0, and is short only against the computer', async () => {
  const { lineUp, again } = await openRound();
  const sent = holdRequests();
  const bus = GameDispatcher.getInstance();
  const shows = (seconds: number) => expect(textsOf(firstShown(PrepFightSelectPanel))).toContain(String(seconds));
  // 60 shows at once, and 23 whole seconds later the label reads 37.
  clock.advance(23_600);
  shows(37);
  bus.emit(EventName.SOCKET_CLOSE);
  // Far longer than the time left, so a countdown that still ran would have begun the round.
  clock.advance(100_000);
  bus.emit(EventName.SOCKET_RECONNECT);
  // The reconnect ticks at once, hence 36 and not 37.
  shows(36);

  FightManager.getInstance().isAutoFight = true;
  again();
  tap(RETREAT_BUTTON);
  // After 4.3 seconds of the short countdown the round is still waiting, with the retreat question
  // open.
  await settle(4300);
  expect([isOpen(), Alert.getInstance().onStage]).toEqual([true, true]);
  // At 5.6 seconds the fifth tick has passed: the round has begun and the question is closed with
  // the panel.
  clock.advance(1300);
  expect([isOpen(), Alert.getInstance().onStage]).toEqual([false, false]);
  // One start and no retreat: the unanswered question had no effect.
  expect([sent(C_BATTLE_ROUND_START).length, sent(C_BATTLE_RETREAT).length]).toEqual([1, 0]);

  // Auto fight is still on, but an arena battle is not PVE and gets the full 60 seconds.
  lineUp.cityType = new Int8(Kind.BATTLE_TYPE_ARENA);
  again();
  shows(60);
});

test('a confirmed retreat tells the server and ends the battle', async () => {
  const { lineUp } = await openRound();
  await settle();
  const sent = holdRequests();
  tap(RETREAT_BUTTON);
  await settle();
  tap(buttonLabelled(Alert.getInstance(), '撤退'));
  expect(sent(C_BATTLE_RETREAT)).toEqual([C_BATTLE_RETREAT.of({ cityId: lineUp.cityId })]);
  // The choice, which otherwise lasts from round to round, is back at 0 after a retreat.
  expect([isOpen(), round().selectId, FightManager.getInstance().isAllFighting]).toEqual([false, 0, false]);
});

test('the enemy is named by the kind, and plainly where its feature knows nothing', async () => {
  await enterHud();
  // Only rank 8 is known to the arena, so id 9 below falls back to the plain word for an enemy.
  ArenaManager.getInstance().enemyList = [Object.assign(new ArenaEnemyVo(), { rank: 8, playerName: '對手' })];
  const names: [kind: number, id: number, name: string][] = [
    [Kind.BATTLE_TYPE_NOMAL, 101, '柳溪'],
    [Kind.BATTLE_TYPE_DUP, 101, '丹藥副本·簡單'],
    [Kind.BATTLE_TYPE_DUP_EXPEDITION, 8001, '遠征·西出陽關'],
    [Kind.BATTLE_TYPE_ARENA, 8, '對手'],
    [Kind.BATTLE_TYPE_ARENA, 9, '敵軍'],
    [Kind.BATTLE_TYPE_GENERAL, 9001, '名將·昭儀'],
    [Kind.BATTLE_TYPE_HERO, 101, '英雄副本·野豬林'],
    [Kind.BATTLE_TYPE_WORLD_BOSS, 1, '鐵面魔君'],
    [Kind.BATTLE_TYPE_DUP_STEP, 1401, '第1關·燕小七'],
    [Kind.BATTLE_TYPE_DUP_CRUSADE, 15001, '討伐·平定黃巾'],
    [Kind.BATTLE_TYPE_SUDDEN, 101, '軍情·山賊探子'],
    [Kind.BATTLE_TYPE_DUP_CUTAREA, 21032, '割據·益州2-2'],
    [Kind.BATTLE_TYPE_DUP_CUTAREA, 1, '敵軍'],
    [Kind.BATTLE_TYPE_DEFENSE, 1, '武關 '],
    [Kind.BATTLE_TYPE_DUP_TRIAL, 23001, '試煉·初試·礪鋒'],
  ];
  // Each row is rebuilt with the computed name, so a failure shows the kind and id it belongs to.
  expect(names.map(([kind, id]) => [kind, id, enemyName(kind, id)])).toEqual(names);
});
