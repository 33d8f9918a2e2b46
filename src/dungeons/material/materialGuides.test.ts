/*
 * Plays the guides that lead a player from the city to a material page and into a battle. A Pupil
 * follows the guide and keeps a trail of holes and won battles, which the tests compare. Guides
 * are started by level or by sending their id on the dispatcher. Besides the full course, the
 * tests cover a start on another map, a refused fight and the arrow that follows a finished guide.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { DupConst, PrepFightBattleConst } from '#protocol';
import {
  beginGuideAt,
  expectGuidedTeamWins,
  giveRecord,
  isGuideOver,
  isShown,
  playUntil,
  press,
  recordOf,
} from '#testing/dungeons';
import { firstShown } from '#testing/generals';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { Pupil } from '#testing/tutorial';
import { recordData } from '#testing/watch';
import { DupDanView } from './DupDanView';

const guides = () => GuideManager.getInstance();
const bus = () => GameDispatcher.getInstance();
/**
 * Gives 0 if no guide belongs to the function.
 */
const guideIdOf = (funId: number) => guides().getGuideNoamlVoByFunId(funId)?.id ?? 0;
/**
 * Battles and walks between maps take time, so these tests get four minutes.
 */
const LONG = { timeout: 240_000 };

test.each([
  { level: 32, type: DupConst.TYPE_EXP },
  { level: 33, type: DupConst.TYPE_MONEY },
  { level: 34, type: DupConst.TYPE_DAN },
])('the guide of level $level leads through a won battle of its kind', LONG, async ({ level, type }) => {
  const { pupil } = await beginGuideAt(level);
  await pupil.follow(isGuideOver);
  // Other entries may stand between these. For TYPE_EXP, which is 6, the last one reads "won 601",
  // the first stage of that kind.
  expect([...pupil.trail]).toEqual(expect.arrayContaining(['hole .2', 'hole .3', 'hole .4', `won ${type}01`]));
  expect(recordOf(type).hasPassList).toHaveLength(1);
  await settle();
  // Checked again after a pause, so that a guide starting anew would be noticed.
  expect(isGuideOver()).toBe(true);
  await expectGuidedTeamWins(pupil, PrepFightBattleConst.BATTLE_TYPE_DUP, recordOf(type).currentId);
});

test('from the campaign map a guide leads home first; a refusal under its hole ends it', LONG, async () => {
  await enterHud();
  const pupil = new Pupil();
  bus().emit(EventName.OPEN_CITY_MAP);
  await settle(3000);
  // Without fights left, the tap on the fight button is refused, and the page ends the guide
  // there.
  giveRecord({ type: DupConst.TYPE_MONEY, curlDup: 701, passTimes: 0 });
  bus().emit(EventName.SEND_NOMAL_GUIDE_ID, { id: guideIdOf(FunctionOpenConst.FUNOPEN_DUP_MONEY) });
  await pupil.follow(isGuideOver);
  // The trail stops at the third hole, with no battle won.
  expect([...pupil.trail]).toEqual(['hole .1', 'hole .2', 'hole .3']);
  expect([firstShown(DupDanView).type, guides().finishNomalGuideId]).toEqual([DupConst.TYPE_MONEY, 0]);
});

test('on a map without the building a guide waits for the return', LONG, async () => {
  await enterHud();
  const arrows = recordData(EventName.NOMAL_GUIDE_TO_BUILD);
  await press(hudIcon(ActivityIconConst.ICON_INTERIOR));
  await playUntil(() => MainUIManager.getInstance().curMapType === MAP_TYPE.INTERIOR);
  await settle(3000);
  bus().emit(EventName.SEND_NOMAL_GUIDE_ID, { id: guideIdOf(FunctionOpenConst.FUNOPEN_DUP_DAN) });
  // No arrow has been sent and the guide still stands at index 1, since this map lacks the
  // building.
  expect([arrows, guides().guideIndex]).toEqual([[], 1]);
  // The return to the main city is announced by the event alone; the waiting guide then sends its
  // arrow and moves on to index 2.
  bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY, oldType: MAP_TYPE.INTERIOR });
  await playUntil(() => arrows.length > 0);
  expect(guides().guideIndex).toBe(2);
});

test('after the step-up guide an arrow leads to its materials, once', LONG, async () => {
  await enterHud();
  const pupil = new Pupil();
  const arrows = recordData(EventName.NOMAL_GUIDE_TO_BUILD);
  // Here finishId reports a guide as finished instead of starting one with id.
  bus().emit(EventName.SEND_NOMAL_GUIDE_ID, { finishId: guideIdOf(FunctionOpenConst.FUNOPEN_JINJIE) });
  await pupil.follow(() => isShown(DupDanView));
  expect([firstShown(DupDanView).type, isGuideOver()]).toEqual([DupConst.TYPE_BAO_CAILIAO, true]);
  // Entering the city once more must not send the arrow again, so the count stays at 1.
  bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY });
  await settle();
  expect(arrows).toHaveLength(1);
});
