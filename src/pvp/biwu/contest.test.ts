/*
 * Plays the contest from end to end through its screens. One long test walks from the city to the
 * contest panel, refreshes the challengers, pays off the cooldown, fights with a changed line-up
 * and replays that fight from the log. Each stage builds on the state the one before has left, so
 * the steps cannot change places. At the end the client's numbers are compared with the server's,
 * and a purchase is made whose answers get lost.
 */
import { expect, test } from 'vitest';
import { MainCity } from '#city/mainCity/MainCity';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { RoleManager } from '#core/role/RoleManager';
import { clock, resources, stage } from '#engine';
import { isShown, playUntil, press, pressBuilding, watchReplay } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, loseAnswers } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { selection } from '#testing/selection';
import { textsOf } from '#testing/watch';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { PveItem } from '../pve/PveItem';
import { BiWuChallengeItem } from './BiWuChallengeItem';
import { BiWuManager } from './BiWuManager';
import { BiWuPanel } from './BiWuPanel';
import { BiWuFightScene } from './fight/BiWuFightScene';
import { BiWuFightSceneUI } from './fight/BiWuFightSceneUI';
import { BiWuFightState } from './fight/BiWuFightState';
import { BiWuHeadItem } from './fight/BiWuHeadItem';
import { BiWuWinPanel } from './fight/BiWuWinPanel';
import { BiWuLogItem } from './log/BiWuLogItem';
import { BiWuLogPanel } from './log/BiWuLogPanel';
import { BiWuPlayBackPane } from './log/BiWuPlayBackPane';

/**
 * A press on this spot of the stage closes the result and leaves the fight.
 */
const BESIDE_THE_RESULT = { x: 60, y: 680 };

/**
 * These helpers are functions because their values change during the test and must be read anew.
 */
const manager = () => BiWuManager.getInstance();
const gold = () => RoleManager.getInstance().roleInfo.goldCoin;
const buttonWith = (name: string) => buttonPictured(stage, `biWu_json.${name}_png`);

test('from the city: other challengers, a fight with a changed line-up, its result, and a row replayed', {
  timeout: 400_000,
}, async () => {
  const player = await enterHud();
  // With a set seed the challengers and the fight come out alike on each run, which the exact
  // score below relies on.
  await player.control({ do: 'setSeed', seed: 2 });
  await pressBuilding(MainCityBuildId.Arena);
  await press(shownIn(stage, PveItem)[1]);
  const panel = firstShown(BiWuPanel);
  await settle();
  await screenshot('contest-panel');
  const ids = () => manager().challengeList.map(({ playerId }) => playerId);
  // Keeps the players from before the refresh, while `ids` reads the current ones at each call.
  const first = ids();
  await press(panel.refreshButton);
  expect([first.length, panel.refreshButton.label]).toEqual([4, '4s']);
  // The result of a refresh has the contest ask for its news.
  await playUntil(() => !ids().some((id) => first.includes(id)));
  // Outlasts the four seconds shown on the button, so the second refresh goes through. That one
  // brings on the cooldown.
  clock.advance(5000);
  await press(panel.refreshButton);
  await playUntil(() => manager().cdEndTime > 0);
  await screenshot('contest-cooldown');
  expect(panel.refreshButton.visible).toBe(false);
  // Only the difference is checked, so the test does not depend on how much gold the player starts
  // with.
  const before = gold();
  await press(panel.clearButton);
  await screenshot('contest-clear');
  await press(buttonLabelled(stage, '確定'));
  await playUntil(() => manager().cdEndTime === 0);
  expect([before - gold(), panel.refreshButton.visible]).toEqual([20, true]);

  await press(shownIn(stage, BiWuChallengeItem)[0].challengeButton);
  await screenshot('contest-ask');
  await press(buttonWith('okBtn'));
  await settle();
  await screenshot('contest-start');
  const heads = () => manager().fightVo.attArmyList.map(({ masterId }) => masterId);
  // For a line-up of A, B, C the leader is A and the others are B and C. Taking A out and picking
  // him again puts him last: B, C, A.
  const [leader, ...others] = heads();
  await press(shownIn(stage, BiWuHeadItem)[0]);
  expect(selection.chosen).toEqual([leader, ...others]);
  await press(selection.slots[0]);
  selection.pick(leader);
  selection.confirm();
  expect(heads()).toEqual([...others, leader]);

  const drum = firstShown(BiWuFightSceneUI).drumButton;
  // The drum sets off the countdown. From there the fight passes through MOVE and FIGHT to END,
  // and each `playUntil` below waits for the next state.
  await press(drum);
  await screenshot('contest-countdown');
  await playUntil(() => manager().fightState === BiWuFightState.MOVE);
  // Part of the way into the walk, so that the picture catches the armies between their start and
  // the centre.
  clock.advance(900);
  await settle(100);
  await screenshot('contest-walk');
  await playUntil(() => manager().fightState === BiWuFightState.FIGHT);
  clock.advance(500);
  await screenshot('contest-fight');
  clock.advance(1100);
  await screenshot('contest-fall');
  await playUntil(() => manager().fightState === BiWuFightState.END);
  await settle(3000);
  await screenshot('contest-result');
  // The changed order must still stand after the fight, not only in the line-up before it.
  expect(heads()).toEqual([...others, leader]);
  // The new score and the change: 1500 after a gain of 20, so the player came in with 1480.
  expect(textsOf(firstShown(BiWuWinPanel))).toContain('1500 20↑');
  await press(BESIDE_THE_RESULT);
  expect([isShown(BiWuWinPanel), isShown(BiWuFightScene), isShown(MainCity), isShown(BiWuPanel)]).toEqual([
    false,
    false,
    true,
    true,
  ]);
  expect([manager().challengeFreeCount, manager().myScore]).toEqual([4, 1500]);

  await press(buttonWith('log'));
  await screenshot('contest-log');
  await press(buttonLabelled(firstShown(BiWuLogItem), '回放'));
  await screenshot('contest-playback');
  // Noted before the replay, to show that the same playback comes back once it is over.
  const shown = textsOf(firstShown(BiWuPlayBackPane));
  await press(buttonLabelled(firstShown(BiWuPlayBackPane), '觀看'));
  await watchReplay('contest-replay');
  await playUntil(() => isShown(BiWuPlayBackPane));
  await screenshot('contest-back');
  expect([textsOf(firstShown(BiWuPlayBackPane)), isShown(BiWuLogPanel), isShown(BiWuPanel)]).toEqual([
    shown,
    true,
    true,
  ]);
  // Checked this late so that it covers the pictures and texts of the screens visited so far.
  expect([...resources.missingPictures, ...LanguageUtil.missingTexts]).toEqual([]);
  await expectServerAgrees(player, () => [manager().myScore, manager().challengeFreeCount]);

  firstShown(BiWuPlayBackPane).close();
  firstShown(BiWuLogPanel).close();
  // The purchase must count exactly once although its answers are lost, and the panel must still
  // be open afterwards.
  const offered = manager().challengeAddCount;
  await press(panel.addButton);
  tap(buttonLabelled(stage, '確定'));
  await loseAnswers(player);
  expect([manager().challengeAddCount, isShown(BiWuPanel)]).toEqual([offered - 1, true]);
});
