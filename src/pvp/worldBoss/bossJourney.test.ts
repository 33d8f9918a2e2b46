/*
 * Plays one whole visit to the boss against the test server, from the city building to the kill.
 * The steps build on each other: the army chosen for the first fight is used again in the second,
 * and the cool-down after the first must be bought off before the second can start. After each
 * stage the manager's data is compared with what the screen shows.
 */
import { expect, test } from 'vitest';
import { MainCityManager } from '#city/mainCity/MainCityManager';
import { EventName } from '#core/app/EventName';
import { allAnswered } from '#core/app/openScreen';
import { RoleManager } from '#core/role/RoleManager';
import { clock, resources, stage } from '#engine';
import { isShown, playToResult, playUntil, press, pressBuilding } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { recordEvents, textsOf } from '#testing/watch';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { MasterHarmGrid } from './MasterHarmGrid';
import { WorldBossManager } from './WorldBossManager';
import { WorldBossPanel } from './WorldBossPanel';
import { WorldBossWinPanel } from './WorldBossWinPanel';

/**
 * A point outside the result's content; pressing there closes the result.
 */
const BESIDE_THE_RESULT = { x: 60, y: 680 };

const manager = () => WorldBossManager.getInstance();
const gold = () => RoleManager.getInstance().roleInfo.goldCoin;
const pressButton = (label: string) => press(buttonLabelled(stage, label));

async function openFromCity(): Promise<void> {
  const buildings = [...MainCityManager.getInstance().getBuildConfigDic().values()];
  const door = buildings.find(({ uiCode }) => uiCode === OpenLinkUtil.CODE_WORLD_BOSS);
  await pressBuilding(door?.id ?? 0);
}

test('from the city to the boss: an army, a fight, its result, the cool-down bought off, and the kill', {
  timeout: 400_000,
}, async () => {
  const player = await enterHud();
  // Set before the fight, so that its random numbers are the same in each run.
  await player.control({ do: 'setSeed', seed: 1 });
  await openFromCity();
  await screenshot('boss-start');
  await pressButton('挑戰首領');
  selection.pick(...FIVE);
  await settle();
  // Ticked before confirming; the second challenge below is expected to start without opening the
  // selection.
  await press(shownIn(selection.panel, CheckBox)[0]);
  selection.confirm();
  await playToResult();
  const { challengeAttackNum, masterHarmList } = manager();
  expect(masterHarmList.map(({ tid }) => tid)).toEqual(FIVE);
  expect(textsOf(firstShown(WorldBossWinPanel))).toContain(`總傷害：${challengeAttackNum}`);
  // The ranking comes every three seconds.
  await player.control({ do: 'advanceClock', seconds: 3 });
  await allAnswered();
  expect([manager().myRank, manager().myRankAttackNum]).toEqual([1, challengeAttackNum]);
  await screenshot('boss-result');

  // Recording starts before the result is closed, to show that closing leads back to the boss
  // panel without announcing the end of a fight.
  const ends = recordEvents([EventName.FIGHT_RESULT_OVER]);
  await press(BESIDE_THE_RESULT);
  expect([isShown(WorldBossWinPanel), isShown(WorldBossPanel), ends]).toEqual([false, true, []]);
  await screenshot('boss-revive');
  // Read before the purchase, because the check below compares the difference of 20 and not a
  // fixed balance.
  const before = gold();
  await pressButton('立即再戰');
  await pressButton('確定');
  // The purchase has to be answered first; until then the gold would still be the old amount.
  await playUntil(() => manager().getBossPanelData()?.isCanChallenge);
  expect(gold()).toBe(before - 20);

  // Leaves the boss so little that the next fight kills him. The damage counted is then exactly
  // the remaining 1000, and a single general has a cell in the result.
  sendGm('set boss hp 1000');
  await pressButton('挑戰首領');
  expect(selection.isOpen).toBe(false);
  await playToResult();
  expect([manager().challengeAttackNum, shownIn(stage, MasterHarmGrid).length]).toEqual([1000, 1]);
  await press(BESIDE_THE_RESULT);
  await screenshot('boss-killed');
  expect(textsOf(firstShown(WorldBossPanel))).toContain(`最後一擊：${RoleManager.getInstance().roleInfo.playerName}`);
  // Lets the timers of the panel run on for 31 seconds, so that pictures and texts needed only
  // then are also covered by the check for missing ones.
  clock.advance(31_000);
  await settle();
  expect([...resources.missingPictures, ...LanguageUtil.missingTexts]).toEqual([]);
  await expectServerAgrees(player, () => manager().getFightMasterList());
});
