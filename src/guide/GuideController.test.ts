/*
 * Covers the tutorial from the events that features emit to the state left in the guide manager,
 * the mask and the layers. Most tests start the controller alone on sample content and drive it
 * over the dispatcher, so no server takes part. The last one enters a world with a real player and
 * cuts the connection, to see that a finished step survives. Guide state sits in singletons, which
 * the controller changes and the helpers here read back.
 */
import { describe, expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { LayerManager } from '#core/app/LayerManager';
import { LoadingManager } from '#core/login/LoadingManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { Box, resources } from '#engine';
import { C_FUNCTION_AWARD, type M_BATTLE_ROUND_START, M_GUIDE_STEP_LIST } from '#protocol';
import { enterWorld, loadSampleContent, until, untilInWorld } from '#testing/game';
import { recordEvents } from '#testing/watch';
import { PopPanel } from '#ui/base/PopPanel';
import { FunctionOpenConst } from './FunctionOpenConst';
import { GuideType, INDEX_17 } from './GuideConst';
import { GuideController } from './GuideController';
import { GuideManager } from './GuideManager';
import { GuideUtil } from './GuideUtil';

const { FUNOPEN_SMELT, FUNOPEN_GUILD } = FunctionOpenConst;
const bus = () => GameDispatcher.getInstance();
const guides = () => GuideManager.getInstance();
/**
 * Pointing at a box puts up the locking mask, so that a test can see whether it is taken down.
 */
const lockScreen = () => GuideUtil.pointAt(LayerManager.mainUILayer.add(new Box(), { width: 50, height: 50 }));
/**
 * Asks for the main steps 0 to 20, the whole range that `GuideConst` numbers.
 */
const dueSteps = () => [...Array(21).keys()].filter((step) => guides().checkNeedGuide(step));

async function startAlone(): Promise<void> {
  await loadSampleContent();
  GuideController.getInstance().init();
}

// A step is due when it is unfinished and the one before it is finished. With 0 and 2 done, both 1
// and 3 are due, so a gap in the list is not skipped.
it.each([
  [[], [0]],
  [[0, 1, 2], [3]],
  [
    [0, 2],
    [1, 3],
  ],
])('with the steps %j finished, %j are due', (stepList, due) => {
  guides().parseGuideStepListMsg(M_GUIDE_STEP_LIST.of({ stepList }));
  expect(dueSteps()).toEqual(due);
});

// Values come from the position in the list, not from the name: `1_1` takes 2 and moves `index_2`
// on to 3.
it('counts a sub-step between two others', () => {
  expect([INDEX_17.index_1, INDEX_17.index_1_1, INDEX_17.index_2]).toEqual([1, 2, 3]);
});

describe('a normal guide', () => {
  // Without data the running guide is recorded as finished. An explicit `finishId` of 0 overrides
  // that default, so the guide stops without counting as ended. A next `id` keeps the mask up and
  // records no end, because the guide goes straight on.
  it.each([
    ['ends as finished', undefined, { running: false, ended: true, mask: GuideType.NoGuide }],
    ['is abandoned', { finishId: 0 }, { running: false, ended: false, mask: GuideType.NoGuide }],
    ['hands over', { id: 1 }, { running: true, ended: false, mask: GuideType.LockGuide }],
  ])('starts with its icon and %s', async (_, data, expected) => {
    await startAlone();
    // A leftover count from an earlier guide; the start must reset it, or the new guide would
    // begin at its fifth sub-step.
    guides().guideIndex = 4;
    bus().emit(EventName.FUNCTION_ADD_ICON, { id: FUNOPEN_GUILD, isTween: true });
    // The increment reads 0 and leaves 1, so the 0 expected at the end proves that ending or
    // handing over resets the count again.
    expect([guides().checkGuideByFunId(FUNOPEN_GUILD), guides().guideIndex++]).toEqual([true, 0]);
    lockScreen();
    bus().emit(EventName.SEND_NOMAL_GUIDE_ID, data);
    const { nomalGuideId, guideType: mask, guideIndex } = guides();
    expect({ running: nomalGuideId !== 0, ended: guides().checkGuideEndByFunId(FUNOPEN_GUILD), mask }).toEqual(
      expected,
    );
    expect(guideIndex).toBe(0);
  });

  it('has not just ended while another one runs', async () => {
    await startAlone();
    bus().emit(EventName.FUNCTION_ADD_ICON, { id: FUNOPEN_GUILD, isTween: true });
    bus().emit(EventName.SEND_NOMAL_GUIDE_ID);
    expect(guides().checkGuideEndByFunId(FUNOPEN_GUILD)).toBe(true);
    // The guild guide is still the last one finished, but its end no longer counts once the smelt
    // guide runs.
    bus().emit(EventName.FUNCTION_ADD_ICON, { id: FUNOPEN_SMELT, isTween: true });
    expect(guides().checkGuideEndByFunId(FUNOPEN_GUILD)).toBe(false);
  });

  it('asks for its award at every query, and ends with a main step', async () => {
    await startAlone();
    // The stub keeps requests off the wire and records them.
    const send = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
    bus().emit(EventName.FUNCTION_ADD_ICON, { id: FUNOPEN_SMELT, isTween: true });
    const request = C_FUNCTION_AWARD.of({ id: guides().nomalGuideId });
    for (const funId of [FUNOPEN_SMELT, FUNOPEN_GUILD, FUNOPEN_SMELT]) guides().checkGuideByFunId(funId);
    // The query for the guild does not match the running guide and sends nothing, hence two
    // requests for three queries.
    expect(send.mock.calls).toEqual([[request], [request]]);
    // A main step clears the running guide without recording it as finished, so both ids are 0.
    bus().emit(EventName.FINISH_GUIDE, 5);
    expect(guides()).toMatchObject({ nomalGuideId: 0, finishNomalGuideId: 0 });
  });
});

it('keeps the view locked while any key is held, and hides the mask under a story', async () => {
  await startAlone();
  // The key `b` locks twice but is released by one unlock: keys are held as a set, not counted.
  for (const key of ['a', 'b', 'b']) bus().emit(EventName.LOCK_VIEW, key);
  bus().emit(EventName.UNLOCK_VIEW, 'a');
  expect([LayerManager.popLayer.touchChildren, LayerManager.topPopLayer.touchChildren]).toEqual([false, true]);
  bus().emit(EventName.UNLOCK_VIEW, 'b');
  // A layer that took touches itself would cover all below it.
  expect(LayerManager.popLayer).toMatchObject({ touchChildren: true, touchEnabled: false });
  // The guide layer is hidden rather than emptied, so a mask that was up returns when the story
  // ends.
  bus().emit(EventName.SHOW_STORY);
  expect(LayerManager.guideLayer.visible).toBe(false);
  bus().emit(EventName.SHOW_STORY_END);
  expect(LayerManager.guideLayer.visible).toBe(true);
});

it('lets a new player in although all six pictures fail', async () => {
  await startAlone();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(resources, 'has').mockReturnValue(true);
  const load = vi.spyOn(resources, 'load').mockRejectedValue(new Error('offline'));
  const progress = vi.spyOn(LoadingManager.prototype, 'guideProgress', 'set');
  // Loading starts when both the theme and the player data are in. No finished step has been
  // reported, so the player is in the opening tutorial and the pictures are requested.
  const game = Object.assign(GameManager.getInstance(), { isLoadedThemeConfig: true, isGotPlayerData: true });
  expect(game.isLoadedGuideRes).toBe(false);
  await until(() => game.isLoadedGuideRes);
  // Each failed picture still counts as done; otherwise progress would stop short of 1 and the
  // game would wait for good.
  expect(load).toHaveBeenCalledTimes(6);
  expect(progress).toHaveBeenLastCalledWith(1);
});

it('scripts the first battle', () => {
  let battle: M_BATTLE_ROUND_START | undefined;
  // The listener must be in place first, since the battle is handed over as an event during the
  // next call.
  bus().once(EventName.START_DEBUG_FIGHT, ({ data }) => (battle = data));
  guides().setImitationFightData();
  const sides = [battle?.attack, battle?.defense];
  expect(sides.map((it) => [it?.tid, it?.attrList.length, it?.soldierAttrList.length, it?.attrList[17].value])).toEqual(
    [
      [9000, 27, 21, 1214],
      [9001, 27, 21, 250],
    ],
  );
});

it('after a lost connection frees the screen, and reports the step that was finished meanwhile', async () => {
  const player = await enterWorld('new~steps0-11');
  expect(dueSteps()).toEqual([12]);
  const panel = new PopPanel('');
  panel.open();
  lockScreen();
  // Step 12 is finished while the socket is down, so its report is lost and the step stays among
  // the unconfirmed ones until the player data arrives again.
  bus().once(EventName.SOCKET_CLOSE, () => bus().emit(EventName.FINISH_GUIDE, 12));
  const resumed = recordEvents([EventName.RESUME_GUIDE]);
  // The map closes and shows masks of its own, before and after.
  const seen: unknown[] = [];
  // Notes the state at each close. Panels are closed before `CLOSE_GUIDE` is emitted, because a
  // closing panel may show its next sub-step; the pair looked for has both panel and mask gone.
  bus().addEventListener(EventName.CLOSE_GUIDE, () => seen.push([panel.isPop, guides().guideType]));

  await player.control({ do: 'cut' });
  await until(() => resumed.length === 1);
  expect(seen).toContainEqual([false, GuideType.NoGuide]);
  // The step list that comes with the new connection must not undo step 12, or 12 would be due
  // again.
  expect(dueSteps()).toEqual([13]);

  await untilInWorld(player);
  await player.control({ do: 'cut' });
  await until(() => resumed.length === 2);
  // The second reconnect shows that the server took the repeated report: nothing is left
  // unconfirmed, and 13 is still the step due.
  expect([guides().unconfirmedSteps.size, dueSteps()]).toEqual([0, [13]]);
});
