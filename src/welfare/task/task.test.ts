/*
 * Exercises the task feature from both ends. One test hands messages straight to the `TaskManager`
 * singleton and reads back its lists, flags and events. The others enter the HUD or the world, act
 * through taps, bus events and sent messages, and read the outcome off the stage or the
 * singletons. What the server or an animation brings is awaited with `until`, `settle` or
 * `takeRewards` before it is checked.
 */
import { expect, test, vi } from 'vitest';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { stage } from '#engine';
import { GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { C_GAIN_CITY_TAX, M_TASK_INFO_UPDATE, M_TASK_LIST, M_TASK_STATE_UPDATE } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { enterWorld, until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { dueStep, Pupil } from '#testing/tutorial';
import { recordData, textsOf } from '#testing/watch';
import { TaskItem } from './TaskItem';
import { TaskMainPanel } from './TaskMainPanel';
import { TaskManager } from './TaskManager';
import { TaskPanel } from './TaskPanel';
import { TaskVo } from './TaskVo';

/**
 * These helpers are functions so that a use looks its object up at that moment. `tracker` gives
 * undefined while no tracker is on the stage.
 */
const manager = () => TaskManager.getInstance();
const panel = () => singleton(TaskPanel);
const tracker = () => shownIn(stage, TaskMainPanel)[0];
const bus = () => GameDispatcher.getInstance();
const idsOf = (type: number) =>
  manager()
    .getTaskListByType(type)
    .map(({ id }) => id);
/**
 * Takes pairs of id and state: `listOf([5, 0], [7, 1])` is a list with task 5 in progress and task
 * 7 claimable.
 */
const listOf = (...tasks: [id: number, state: number][]) =>
  M_TASK_LIST.of({ taskList: tasks.map(([id, state]) => ({ id, state })) });

test('the messages keep order, flags and progress, each in its own sequence', () => {
  // Silences the warning and counts it: the list below names task 404, which has no row, and one
  // warning is expected in all.
  const warn = vi.spyOn(log, 'warn').mockImplementation(() => {});
  const row = { amount: 5, type: 0 };
  manager().parseConfigData({ 3: row, 5: row, 7: row, 9: { ...row, type: 2 } });
  manager().parseTaskListMsg(listOf([5, 0], [7, 1], [3, 1], [9, 0], [404, 1]));
  // Claimable tasks come first and lower ids lead, so 5, 7, 3 with the states 0, 1, 1 become 3, 7,
  // 5. The flag tells whether a type has something to claim and is no count: type 0 has two
  // claimable tasks and still shows 1.
  expect([idsOf(0), manager().taskFlagDic, warn.mock.calls.length]).toEqual([[3, 7, 5], { 0: 1, 2: 0 }, 1]);

  const seen: number[][] = [];
  for (const task of [5, 9].map((id) => manager().getTaskVoById(id))) {
    // Notes count and state as they are while the event runs, which reveals the one that was
    // written first.
    task?.addEventListener(TaskVo.COUNT_UPDATE, () => seen.push([task.currCount, task.state]), null);
  }
  const taskList = [9, 8].map((id) => ({ id, count: 4, state: 1 }));
  manager().parseTaskInfoUpdateMsg(M_TASK_INFO_UPDATE.of({ taskList }));
  manager().parseTaskStateUpdateMsg(M_TASK_STATE_UPDATE.of({ id: 5, state: 1 }));
  // An info update sets the count before the state, so task 9 is seen as 4 with state 0. A state
  // update works the other way round: task 5 is already at state 1 when its count is filled up to
  // the amount of 5. Task 8, which was not in the list, adds no entry.
  expect([...seen, manager().taskFlagDic]).toEqual([[4, 0], [5, 1], { 0: 1, 2: 1 }]);

  manager().parseTaskStateUpdateMsg(M_TASK_STATE_UPDATE.of({ id: 9, state: 2 }));
  // Task 9 was the only one of type 2, so its flag must go away altogether. `toStrictEqual` is
  // needed for that, as `toEqual` would also accept a key that holds undefined.
  expect(manager().taskFlagDic).toStrictEqual({ 0: 1 });
  // A new list replaces the old one: 3 and 5 are gone, not merged.
  manager().parseTaskListMsg(listOf([7, 0]));
  expect(idsOf(0)).toEqual([7]);
});

test('a reused cell forgets the count and the record of its last task', async () => {
  await enterHud();
  // Relies on the order of the list, where the claimable task stands before the one in progress.
  const [done, running] = manager().getTaskListByType(1);
  const cell = TaskItem.getTaskItem();
  cell.data = running;
  expect(textsOf(cell)).toContain('(0/10)');
  cell.data = done;
  const drawn = textsOf(cell);
  expect(drawn).not.toContain('(0/10)');
  // Setting a state raises nothing, so the cell keeps its drawing. If it still listened to
  // `running`, the next line would make it redraw `done` with the changed state, and the texts
  // would differ.
  done.state = 0;
  running.currCount = 3;
  expect(textsOf(cell)).toEqual(drawn);
});

test('a task of each kind is claimed, and the daily one is back the next day', async () => {
  const player = await enterHud();
  await screenshot('tasks-tracker');
  tap(tracker().strip);
  await takeRewards();
  await until(() => manager().firstMainTask?.isInProgress);
  // The last number is the id of the task that remains once the claimable one of that type is
  // claimed.
  for (const [kind, type, left] of [
    ['支線', 1, 102],
    ['每日', 2, 202],
  ] as const) {
    expect(buttonLabelled(tracker(), kind).hasBubble).toBe(true);
    tap(buttonLabelled(tracker(), kind));
    await settle();
    await screenshot(`tasks-page${type}`);
    expect(panel().currPage).toBeUndefined();
    // No cell is tapped first: the claim works on the task that the window has selected by itself.
    // Afterwards the selection must have moved on to the remaining task.
    tap(buttonLabelled(panel(), '領取'));
    await takeRewards();
    await until(() => idsOf(type).length === 1);
    expect(shownIn(panel(), TaskItem).map(({ data, selected }) => [data.id, selected])).toEqual([[left, true]]);
    panel().close();
    await settle();
    expect(buttonLabelled(tracker(), kind).hasBubble).toBe(false);
  }
  await expectServerAgrees(player, () => [0, 1, 2].map(idsOf));
  // The new day returns the claimed daily task 201 next to 202, while the claimed side task stays
  // away and leaves 102 alone.
  sendGm('next day');
  await until(() => manager().taskFlagDic[2] === 1);
  expect([1, 2].map(idsOf)).toEqual([[102], [201, 202]]);
});

test('the window opens on the main page, follows progress, and makes way for a go', async () => {
  await enterHud();
  bus().emit(EventName.OPEN_TASK_PANEL, { page: 1 });
  await settle();
  await screenshot('tasks-page0');
  // Page 1 was asked for, yet the window stands on page 0.
  expect(panel().currPage).toBe(0);
  bus().emit(EventName.OPEN_TASK_PANEL, { page: 1 });
  bus().emit(EventName.OPEN_TASK_PANEL, { page: 0 });
  const [, taxCell] = shownIn(panel(), TaskItem);
  tap(taxCell);
  // Gains a tax while the window is open, so the shown cell has to follow the count from the
  // server without being opened anew.
  SocketProxy.getInstance().send(C_GAIN_CITY_TAX.of({ taxType: 1 }));
  await until(() => textsOf(taxCell).includes('(1/10)'));
  await settle(35_000);
  // Recording starts right before the tap, so the one jump counted below comes from the button.
  const jumps = recordData(EventName.OPEN_CITY_TAX_PANEL);
  tap(buttonLabelled(panel(), '前往'));
  expect([panel().isPop, jumps.length]).toEqual([false, 1]);
});

test('after the tutorial a light pointer leads from the tracker to the campaign', async () => {
  await enterHud('new~steps0-20');
  bus().emit(EventName.SHOW_MAIN_UI);
  await settle();
  await screenshot('tasks-pointer');
  // The pointer does not lock the view, which sets its guide type apart from `NoGuide` and from a
  // mask.
  expect(GuideManager.getInstance().guideType).toBe(GuideType.UnLockGuide);
  tap(tracker().strip);
  expect(CityMapManager.getInstance().mapIsPop).toBe(true);
});

test('step 14 shows no mask without a task or a tracker, and passes a claim that was made unseen', async () => {
  const pupil = new Pupil();
  await enterWorld('new~steps0-13');
  await pupil.follow(() => pupil.hole);
  await settle(3000);
  await screenshot('tasks-step14');
  const receive = (list: M_TASK_LIST) => SocketProxy.getInstance().receiveMsgNow(list.MSG, list);
  // With an empty list there is no first main task, so the claim that is due closes the guide and
  // points at nothing.
  receive(listOf());
  bus().emit(EventName.SOCKET_RECONNECT);
  await settle(3000);
  expect(pupil.hole).toBeUndefined();

  bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.SAND_TABLE });
  // The claimable task arrives while the tracker is off the HUD. The check only remembers that it
  // has to wait, and the return to the city map makes up for it with the mask of step 14.
  receive(listOf([1, 1]));
  expect(GuideManager.getInstance().guideType).toBe(GuideType.NoGuide);
  bus().emit(EventName.OPEN_CITY_MAP);
  expect(pupil.stop?.name).toBe('hole 14.1');

  // Task 2 in progress means that the claim of step 14 has been made. The guide finishes that step
  // and checks again at once, which brings the mask of step 15 without a tap.
  receive(listOf([2, 0]));
  expect([dueStep(), pupil.stop?.name]).toEqual([15, 'hole 15.1']);
});
