/*
 * Tests the bosses of the first seven days from the outside in. One test plays the whole path from
 * the city icon to the claimed award, and one follows the icon and the hub as the activity ends
 * and returns. The others feed the manager made-up lists to check order, opening times and the
 * layout of the boss window. Times are in seconds, except for the test clock, which advances in
 * milliseconds.
 */
import { expect, onTestFinished, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { Debug } from '#core/app/Debug';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import type { PlainFields } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { type Box, clock, stage } from '#engine';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { M_SEVEN_BOSS_PANEL, ReceiveState, type SevenBossInfoSocketVo } from '#protocol';
import { isShown, leaveResult, playToResult, press } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ActivityHubPanel } from '../ActivityHubPanel';
import { SevenBossInfoPanel } from './boss/SevenBossInfoPanel';
import { SevenBossItem } from './boss/SevenBossItem';
import { SevenBossManager } from './boss/SevenBossManager';
import { SevenBossVo } from './boss/SevenBossVo';
import { SevenBossWinPanel } from './boss/SevenBossWinPanel';

const { UnReceive, CanReceive, HasReceive } = ReceiveState;
const ICON = ActivityIconConst.SORT_ID_KAIFU_SEVEN_TARGET;
const DAY = 86_400;
const OPENED = 1_000_000;

const manager = () => SevenBossManager.getInstance();
/**
 * Found by a part of the picture's name; undefined when no such button is shown.
 */
const claimButton = () => shownIn(stage, SimpleButton).filter(({ source }) => source.includes('btn_rec_'))[0];
/**
 * Builds the server's list from only the fields that a test cares about.
 */
const listOf = (endTime: number, ...infoList: Partial<PlainFields<SevenBossInfoSocketVo>>[]) =>
  M_SEVEN_BOSS_PANEL.of({ endTime, infoList });

test('from the city to the boss: his window, the army, the fight, the result and the award', {
  timeout: 300_000,
}, async () => {
  const player = await enterHud();
  // The rest of the test relies on a victory, so the seed is fixed before the fight.
  await player.control({ do: 'setSeed', seed: 1 });
  await press(activityIcon(ICON));
  await screenshot('seven-hub');
  expect(manager().curChallengeId).toBe(1);
  await press(buttonLabelled(firstShown(ActivityHubPanel), '挑戰'));
  await screenshot('seven-info');
  await press(buttonLabelled(firstShown(SevenBossInfoPanel), '挑戰'));
  expect([isShown(SevenBossInfoPanel), selection.isOpen]).toEqual([false, true]);
  // Picks an army only if none is chosen yet.
  if (selection.chosen.length === 0) selection.pick(...FIVE);
  await settle();
  selection.confirm();
  await playToResult();
  expect(isShown(SevenBossWinPanel)).toBe(true);
  await screenshot('seven-win');
  await leaveResult();

  // The icon's flag is 1 while the award waits and 0 once it has been taken.
  expect(ThingTipManager.getInstance().getFlagValue(ICON)).toBe(1);
  await press(activityIcon(ICON));
  await screenshot('seven-claim');
  await press(claimButton());
  await takeRewards();
  await screenshot('seven-claimed');
  const states = () => manager().sevenBossList.map(({ state }) => state);
  // With the first boss claimed, the second becomes the one to challenge.
  expect([states().slice(0, 2), manager().curChallengeId]).toEqual([[HasReceive, UnReceive], 2]);
  expect(ThingTipManager.getInstance().getFlagValue(ICON)).toBe(0);
  await expectServerAgrees(player, states);
});

test('the hub runs while its bosses do: the icon goes with their end and comes back with a later one', async () => {
  await enterHud();
  const now = GameManager.getInstance().clientTime;
  const receive = (message: M_SEVEN_BOSS_PANEL) => SocketProxy.getInstance().receiveMsg(message.MSG, message);
  const icon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(ICON)?.lastSeconds;
  const open = (tab?: number) => {
    GameDispatcher.getInstance().emit(EventName.OPEN_KAIFU_SEVEN_TARGET_PANEL, tab);
    // This has to be read before the windows are closed, which leaves each call with a clean stage
    // for the next.
    const isOpen = isShown(ActivityHubPanel) && isShown(SevenBossItem);
    PopPanelManager.getInstance().closeAll();
    return isOpen;
  };
  receive(listOf(now + 30, { id: 1, day: 1 }));
  // The hub opens without a tab, with the first one, and also with a number that no tab has.
  expect([icon(), open(), open(0), open(99)]).toEqual([now + 30, true, true, true]);
  // 31 seconds pass, one more than the 30 that the list gave.
  clock.advance(31_000);
  expect([icon(), open()]).toEqual([undefined, false]);
  receive(listOf(now + 90, { id: 1, day: 1 }));
  expect([icon(), open()]).toEqual([now + 90, true]);
});

test('bosses stand by what can be done, and open each on its day', async () => {
  await loadSampleContent();
  const game = GameManager.getInstance();
  game.openTime = OPENED;
  const isOpenAt = (day: number, time: number) => {
    game.setServerTime(time);
    return Object.assign(new SevenBossVo(), { day }).isOpen;
  };
  // A boss opens only after the full days before his own, and not yet at the exact second. Day 1
  // is closed at 1,000,000 and open at 1,000,001; day 3 adds 172,800 seconds to both.
  expect([isOpenAt(1, OPENED), isOpenAt(1, OPENED + 1)]).toEqual([false, true]);
  expect([isOpenAt(3, OPENED + 2 * DAY), isOpenAt(3, OPENED + 2 * DAY + 1)]).toEqual([false, true]);

  // The 7 is no known state and is expected to sort among the unfinished ones.
  const states = [HasReceive, UnReceive, CanReceive, 7, UnReceive, CanReceive];
  const bosses = states.map((state, index) => ({ id: index + 1, state }));
  // The list goes in backwards, so that the expected order cannot come from the order of arrival.
  manager().updatePanelData(listOf(game.clientTime + 60, ...bosses.toReversed()));
  const order = () =>
    manager()
      .getList()
      .map(({ id }) => id);
  // Claimable bosses 3 and 6 lead, then 2, 4 and 5, and the claimed 1 is last; within a group the
  // id decides. The next to challenge is 2, the lowest unfinished one.
  expect([order(), manager().curChallengeId]).toEqual([[3, 6, 2, 4, 5, 1], 2]);
  // Boss 3 moves to the end once claimed, while the unknown 99 changes nothing. Boss 6 still keeps
  // the dot alight.
  manager().recBackAward(3);
  manager().recBackAward(99);
  expect([order(), manager().checkBubble()]).toEqual([[6, 2, 4, 5, 1, 3], true]);

  const gate = FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.FUNOPEN_KAIFU_SEVEN_BOSS);
  // The list runs for another 60 seconds, but no time remains until the function is opened for the
  // player.
  expect(manager().remainTime).toBe(0);
  if (gate) gate.isOpened = true;
  expect(manager().remainTime).toBe(60);
  // When each boss is claimed there is none to challenge, and the id becomes a number far above
  // the real ones.
  manager().updatePanelData(listOf(0, { id: 1, state: HasReceive }));
  expect([manager().curChallengeId, manager().checkBubble()]).toEqual([9_999_999_999, false]);
});

// Heads stand 130 apart around the same middle: one at 306, two at 241 and 371. The unknown
// general 77 is left out, so three ids give two heads. A second award moves the strip 62.5 to the
// left; with three or five it starts at 92.
test.for([
  { generals: [], heads: [], awards: 1, strip: 307.5 },
  { generals: [1001], heads: [306], awards: 2, strip: 245 },
  { generals: [1001, 77, 1002], heads: [241, 371], awards: 3, strip: 92 },
  { generals: [1001, 1002, 1003], heads: [176, 306, 436], awards: 5, strip: 92 },
])(
  'the window of a boss with the generals $generals and $awards awards',
  async ({ generals, heads, awards, strip }) => {
    await loadSampleContent();
    // In development an unknown general throws.
    Debug.IS_DEBUG = false;
    // Restored even if an expectation fails, so that later tests run in debug mode again.
    onTestFinished(() => {
      Debug.IS_DEBUG = true;
    });
    const awardList = Array.from({ length: awards }, () => ({ tid: 133007, count: 1 }));
    manager().updatePanelData(listOf(0, { id: 1, generalList: generals, awardList }));
    const panel = new SevenBossInfoPanel();
    panel.openPanelByParam(manager().sevenBossList[0]);
    // Measured from the window's left edge, so that its place on the stage does not matter.
    const leftOf = (type: new () => Box) => shownIn(panel, type).map((box) => box.localToStage(0, 0).x - panel.x);
    expect([leftOf(MasterHeadGrid), leftOf(PropsNameGrid)[0]]).toEqual([heads, strip]);
    panel.close();
  },
);
