/*
 * Plays the guides of the general, hero and step dungeons from their start to their end. A pupil
 * follows the arrows until a condition holds, and its `trail` records the stops it made, which the
 * tests compare with the expected ones. The last two tests break a guide off, by closing a panel
 * and by a refused challenge, and check that it ends.
 */
import { expect, test } from 'vitest';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterPanel } from '#generals/panel/MasterPanel';
import { GuideConst } from '#guide/GuideConst';
import { PrepFightBattleConst as Battle, DupConst } from '#protocol';
import { beginGuideAt, expectGuidedTeamWins, isGuideOver, isShown, recordOf } from '#testing/dungeons';
import { firstShown } from '#testing/generals';
import { settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { dupGuides } from './guides/dupGuides';
import { DupHeroView } from './hero/DupHeroView';

/**
 * Four minutes for a test, since whole fights are played and several waits last three seconds.
 */
const LONG = { timeout: 240_000 };
/**
 * The level at which `beginGuideAt` starts the guide of each kind.
 */
const LEVELS = { general: 35, step: 36, hero: 37 };

/**
 * Looks again after three seconds, to catch a guide that starts late.
 */
async function expectGuideStaysOver(): Promise<void> {
  await settle(3000);
  expect(isGuideOver()).toBe(true);
}

test.each([
  ['general', ['hole .2', 'hole .3', 'hole .4', 'hole .5', 'hole .6', 'won 9001'], Battle.BATTLE_TYPE_GENERAL, 9002],
  ['hero', ['hole .2', 'hole .3', 'hole .4', 'hole .5', 'won 101'], Battle.BATTLE_TYPE_HERO, 102],
] as const)(
  'the %s guide leads to its end by its arrows; the second stage is won too',
  LONG,
  async (kind, stops, battleType, secondStage) => {
    const { pupil } = await beginGuideAt(LEVELS[kind]);
    await pupil.follow(isGuideOver);
    // Compares just the beginning of the trail, so stops after the first victory do not matter
    // here.
    expect([...pupil.trail].slice(0, stops.length)).toEqual(stops);
    await settle(3000);
    // The general's is followed by a first training.
    await pupil.follow(isGuideOver);
    await expectGuideStaysOver();
    // The guide won the first stage; this fights the next one, 9002 or 102, with the team it left
    // behind.
    await expectGuidedTeamWins(pupil, battleType, secondStage);
  },
);

test('the step guide leads to a fight, a break-through and a second fight', LONG, async () => {
  const { pupil } = await beginGuideAt(LEVELS.step);
  await pupil.follow(isGuideOver);
  const stops = ['hole .4', 'won 1401', 'hole .6', 'hole .8', 'success', 'hole .9'];
  // `arrayContaining` ignores the order and allows further stops; the order is checked only for
  // the last five below.
  expect([...pupil.trail]).toEqual(expect.arrayContaining(stops));
  // The break-through must have reached the general's data, not just the screen.
  expect(MasterManager.getInstance().getOwnedByTid(GuideConst.MASTER_TID_2)?.tuPoLv).toBe(1);
  expect([...pupil.trail].slice(-5)).toEqual(['hole .11', 'hole .12', 'hole .13', 'hole .14', 'won 1402']);
  expect(recordOf(DupConst.TYPE_STEP).hasPassList).toHaveLength(2);
  await expectGuideStaysOver();
});

test('leaving the general panel before the break-through ends the step guide', LONG, async () => {
  const { pupil } = await beginGuideAt(LEVELS.step);
  // Also stops when the guide ends early, so that a failure does not leave the pupil waiting for
  // the panel.
  await pupil.follow(() => isGuideOver() || isShown(MasterPanel));
  firstShown(MasterPanel).onClickCloseHandler();
  await settle(3000);
  // The task tracker's light pointer may come back; it locks nothing.
  expect([dupGuides.step.runs(), pupil.hole]).toEqual([false, undefined]);
});

test('a refusal under the hole of the hero guide ends it', LONG, async () => {
  const { pupil } = await beginGuideAt(LEVELS.hero);
  await pupil.follow(() => isShown(DupHeroView));
  const notices = watchNotices();
  // Uses up the attempts once the view is open, so the guide still points at the challenge and the
  // tap is refused.
  recordOf(DupConst.TYPE_HERO).passTimes = 0;
  await pupil.follow(isGuideOver);
  expect(notices()).toEqual(['今日挑戰次數已用完']);
  await expectGuideStaysOver();
});
