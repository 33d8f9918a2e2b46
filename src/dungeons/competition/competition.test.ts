/*
 * Plays the competition through the real windows and checks the choice of the next task, the
 * sweep, the refresh and the order of refusals. Each test enters the game first, as the manager,
 * the role and the stage are shared singletons. `offer` feeds a message straight to the manager
 * where a test needs exact tasks; otherwise the offers are those the game starts with. Notices are
 * collected from `watchNotices` on, so it has to run before the taps whose texts are compared.
 */
import { expect, test } from 'vitest';
import { RoleManager } from '#core/role/RoleManager';
import { clock, stage } from '#engine';
import { DupConst, M_COMPETITION_INFO } from '#protocol';
import { openCard, press } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { takeRewards } from '#testing/rewards';
import { tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { DupChallengeMainManager } from '../challenge/DupChallengeMainManager';
import { word } from './competitionTexts';
import { DupCompetitionInfoPanel } from './DupCompetitionInfoPanel';
import { DupCompetitionManager } from './DupCompetitionManager';
import { DupCompetitionPartItem } from './DupCompetitionPartItem';
import { DupCompetitionView } from './DupCompetitionView';
import { DupCompetitonItem } from './DupCompetitonItem';

const manager = () => DupCompetitionManager.getInstance();
const role = () => RoleManager.getInstance().roleInfo;
const cards = () => shownIn(stage, DupCompetitonItem);
/**
 * Finds a cell by its task's `sort`, which is one above the `place` used in `offer`: place 1 is
 * the cell of sort 2.
 */
const taskCell = (sort: number) => shownIn(stage, DupCompetitionPartItem).filter(({ data }) => data?.sort === sort)[0];

/** General 1001's tasks ask the levels 40, 45, 50, 60, 80 and 150. */
const FIRST_TASK = 17_001;
type Task = [place: number, state: number, power: number];

/**
 * Replaces the whole offer with general 1001 alone. A place is the offset from `FIRST_TASK`, so
 * place 2 becomes competition 17003, which asks level 50.
 */
function offer(tasks: Task[], roundFlag = 0): void {
  const competitionTask = tasks.map(([place, state, power]) => ({ competitionId: FIRST_TASK + place, state, power }));
  const competitionList = [{ generalId: 1001, roundFlag, competitionTask }];
  manager().parseMsgInfo(M_COMPETITION_INFO.of({ todayLeft: 1, refreshCost: 30, competitionList }));
}

test('the next task, and the red dot', async () => {
  await enterHud();
  // At level 50 places 0 to 2 are within the level, while place 3 asks 60 and place 5 asks 150.
  role().playerLvl = 50;
  // biome-ignore format: one case a line
  const cases: [string, Task[], number | undefined][] = [
    ['the weakest not passed', [[0, 1, 10], [1, 0, 20], [2, 0, 30]], 1],
    ['a later, weaker one needs no level', [[1, 0, 20], [5, 0, 15]], 5],
    ['beyond the level: the strongest passed', [[0, 1, 10], [1, 1, 30], [2, 1, 20], [3, 0, 40]], 1],
    ['of two equally strong, the later', [[0, 1, 10], [1, 1, 10]], 1],
    ['none passed and none within the level', [[3, 0, 40]], undefined],
  ];
  for (const [name, tasks, place] of cases) {
    offer(tasks);
    // An undefined place passes through `&&` as undefined. A place of 0 would pass through as 0 as
    // well, so the cases expect places from 1 up.
    expect(manager().getMasterFightById(1001)?.competitionId, name).toBe(place && FIRST_TASK + place);
  }
  const dot = () => DupChallengeMainManager.getInstance().getFlagValue(DupConst.TYPE_COMPETITION);
  // The last case is still in force: it has no task to fight, yet the dot is expected to be on
  // while the round flag is 0.
  expect(dot()).toBe(1);
  // The flag alone puts the dot out here, since the one task offered is not passed and asks only
  // level 40.
  offer([[0, 0, 10]], 1);
  expect(dot()).toBe(0);
});

test('a passed task is swept once, and a refresh flips to other generals', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  await openCard(DupConst.TYPE_COMPETITION);
  expect(cards().map(({ fightButton }) => fightButton.visible)).toEqual([true, true, true, false]);
  await press(cards()[0].fightButton);
  const panel = firstShown(DupCompetitionInfoPanel);
  const buttons = () => [panel.fightButton.visible, panel.sweepButton.visible];
  // The panel opens on the second task, still unpassed, so fighting is offered and sweeping isn't.
  expect([manager().currentDupId, panel.strip.list.scrollH, buttons()]).toEqual([FIRST_TASK + 1, 102, [true, false]]);

  const { leftArrow, rightArrow } = panel.strip;
  await press(taskCell(3));
  // The refused cell gives the first notice. The five arrow presses are expected to add just two
  // more, one for each end of the ladder.
  for (const arrow of [rightArrow, rightArrow, leftArrow, leftArrow, leftArrow]) await press(arrow);
  expect(notices()).toEqual([word('earlierFirst'), word('atLastTask'), word('atFirstTask')]);

  // The first task is already passed, so the two buttons change places.
  await press(taskCell(1));
  expect(buttons()).toEqual([false, true]);
  // Read before the sweep, so that the gold compared at the end covers both the sweep and the
  // refresh.
  const { foodGrass, goldCoin } = role();
  await press(panel.sweepButton);
  await takeRewards();
  expect([role().foodGrass, panel.isPop]).toEqual([foodGrass - 200, true]);
  panel.close();
  // The sweep used up this general's round, so its card no longer offers a fight.
  expect(cards()[0].fightButton.visible).toBe(false);

  // Both taps fall before any reply is awaited. The gold check below expects one price of 30 to be
  // paid, not two.
  for (let taps = 0; taps < 2; taps++) tap(firstShown(DupCompetitionView).refreshButton);
  await until(() => manager().reFreshCount === 2);
  // Stops the clock in the middle of the flip, where a negative `scaleX` shows the card mirrored;
  // `settle` then lets it finish.
  clock.advance(200);
  expect(cards()[0].scaleX).toBeLessThan(0);
  await settle();
  // The flip must end with each card at full scale and back at its own x, not only with the new
  // generals.
  expect(cards().map(({ generalId, x, scaleX }) => [generalId, x, scaleX])).toEqual([
    [1006, 129, 1],
    [1007, 389, 1],
    [1010, 649, 1],
    [1013, 909, 1],
  ]);
  expect(role().goldCoin).toBe(goldCoin - 30);
  await expectServerAgrees(player, () => manager().allInfoList);
});

test('refusals in their order; a short ladder stays at its start', async () => {
  await enterHud();
  const notices = watchNotices();
  await openCard(DupConst.TYPE_COMPETITION);
  const { refreshButton } = firstShown(DupCompetitionView);
  // Level 44 is one short of place 1, which asks 45, and the empty purse and store bring out the
  // other refusals.
  Object.assign(role(), { goldCoin: 0, foodGrass: 0, playerLvl: 44 });
  await press(refreshButton);
  // The gold is still 0, so the second notice proves that the count of refreshes is asked before
  // the price.
  manager().reFreshCount = 0;
  await press(refreshButton);
  expect(notices()).toEqual([word('noGold'), word('noRefreshes')]);

  // Both tasks are passed, so their turn has come and only the level can refuse them.
  offer([
    [1, 1, 20],
    [2, 1, 30],
  ]);
  await press(cards()[0].fightButton);
  const panel = firstShown(DupCompetitionInfoPanel);
  // Two cells don't fill the strip, so it has nothing to scroll. The cell of sort 2 is place 1 and
  // shows its level instead of its name.
  expect([panel.strip.list.scrollH, textsOf(taskCell(2))]).toEqual([0, ['45級開啟']]);
  for (const control of [taskCell(2), panel.strip.rightArrow, panel.sweepButton]) await press(control);
  expect(notices()).toEqual([word('levelTooLow'), word('atLastTask'), word('noFood')]);
});
