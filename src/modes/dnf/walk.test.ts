/*
 * Checks how a walk through the dungeon paces its messages to the server, and what brings it to an
 * end. The tests steer `DnfManager` by events instead of taps and watch the messages sent, the
 * current tile and the road still ahead. Both start in the corridor that `enterCorridor` reaches,
 * three steps away from the tile they walk back to.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { allAnswered } from '#core/app/openScreen';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock } from '#engine';
import { C_DUP_UNDERGROUND_MOVE, C_DUP_UNDERGROUND_SET } from '#protocol';
import { isShown, playUntil } from '#testing/dungeons';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { reconnect, sendGm } from '#testing/property';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { DnfManager } from './DnfManager';
import { DnfFightPanel } from './panels/DnfFightPanel';
import { DnfSceneUIPanel } from './panels/DnfSceneUIPanel';

/**
 * A tile id is row * 20 + column: row 11, column 7 gives 227.
 */
const ROW = 20;
const dungeon = () => DnfManager.getInstance();
const open = () => GameDispatcher.getInstance().emit(EventName.OPEN_DNF_PANEL);
const walkTo = (row: number, column: number) => dungeon().emit(DnfManager.REQ_START, row * ROW + column);
/**
 * A walk that is over reads `[false, 0]`: not under way, and no road left.
 */
const walkEnd = () => [dungeon().isDnfIng, dungeon().gRoadList.length];

/** Four tiles up the second floor, with a way back of several steps. */
async function enterCorridor() {
  const player = await enterHud();
  SocketProxy.getInstance().send(C_DUP_UNDERGROUND_SET.of({ generalId: 0, generalList: [1001] }));
  open();
  await playUntil(() => dungeon().floor > 0);
  for (const column of [9, 8, 7]) {
    // Row 12 is entered once, before column 9 of row 11. Each leg is awaited, because a new target
    // is ignored while a walk is under way.
    if (column === 9) walkTo(12, 9);
    await playUntil(() => !dungeon().isDnfIng);
    walkTo(11, column);
    await playUntil(() => !dungeon().isDnfIng);
  }
  expect(dungeon().curTileId).toBe(11 * ROW + 7);
  return player;
}

test('a walk has one step in flight, and the next only when the figure has arrived', async () => {
  await enterCorridor();
  const send = vi.spyOn(SocketProxy.getInstance(), 'send');
  const steps = () => send.mock.calls.filter(([message]) => message instanceof C_DUP_UNDERGROUND_MOVE).length;
  walkTo(12, 9);
  // Neither a second target nor a direct request to move may send anything while the first step is
  // unanswered.
  walkTo(11, 8);
  dungeon().emit(DnfManager.REQ_MOVE);
  expect(steps()).toBe(1);
  await allAnswered();
  // The answer has already put the team on 228, yet the second step waits until the clock has
  // moved the figure there.
  expect([steps(), dungeon().curTileId]).toEqual([1, 11 * ROW + 8]);
  clock.advance(250);
  expect(steps()).toBe(2);
  await playUntil(() => !dungeon().isDnfIng);
  // The steps are 228, 229 and 249; ending on 249 also shows that the target 228, given in
  // mid-walk, was dropped.
  expect([steps(), dungeon().curTileId]).toEqual([3, 12 * ROW + 9]);
});

test('a walk ends at a refusal, at a cut, and when the screen closes in mid-step', async () => {
  const player = await enterCorridor();
  const notices = watchNotices();
  // With no grass left the server refuses the step, so the team stays on 227.
  sendGm('set grass 0');
  walkTo(11, 6);
  await playUntil(() => !dungeon().isDnfIng);
  expect([walkEnd(), notices().at(-1), dungeon().curTileId]).toEqual([
    [false, 0],
    '前路不通，或糧草不足',
    11 * ROW + 7,
  ]);

  walkTo(12, 9);
  // The fight panel is opened so that the cut has something to close besides the walk.
  GameDispatcher.getInstance().emit(EventName.OPEN_DNF_FIGHT_PANEL, { attackId: 1001, defTid: 1002 });
  await reconnect(player);
  expect([...walkEnd(), isShown(DnfFightPanel)]).toEqual([false, 0, false]);
  await allAnswered();
  walkTo(12, 9);
  // Closing the screen ends the walk at once, although the answer to its step is still to come.
  PopPanelManager.getInstance().closeAll();
  expect(walkEnd()).toEqual([false, 0]);
  const before = dungeon().curTileId;
  await allAnswered();
  await settle();
  // The step that was under way has moved the team, and nothing has followed it.
  expect([dungeon().curTileId === before, walkEnd()]).toEqual([false, [false, 0]]);
  // A fresh walk must reach its goal, which shows that the broken one has left nothing behind that
  // blocks it.
  open();
  await allAnswered();
  walkTo(12, 9);
  await playUntil(() => !dungeon().isDnfIng);
  expect([isShown(DnfSceneUIPanel), dungeon().curTileId]).toEqual([true, 12 * ROW + 9]);
});
