/*
 * Plays the battle's opening displays step by step and compares the events raised with what is on
 * the stage. The talk and the skill names are stepped in ticks, the adviser's banner in
 * milliseconds. The event lists keep growing through a test, so a later check also proves that
 * nothing more was raised in between.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { clock, resources, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { SkillTips } from '#items/shared/SkillTips';
import { bodyOf, loadFight, prepareBattle, stillField, tick, tickUntil } from '#testing/battle';
import { shownIn } from '#testing/find';
import { doubleTap, screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { FightController } from '../../FightController';
import { SkillName } from '../SkillName';
import { CounsellorSkillItem } from './CounsellorSkillItem';
import { FightTalk } from './FightTalk';

const { FIGHT_SCENE_LEFT_TALK_END: LEFT_END, FIGHT_SCENE_TALK_END: END } = EventName;
const ANYWHERE = { x: 640, y: 300 };

test('the generals speak one after the other, a character every second tick', async () => {
  await loadFight();
  const ends = recordEvents([LEFT_END, END]);
  for (const [index, id] of [1, 2].entries()) {
    const speech = MasterManager.getInstance().getMasterSpeakStr(bodyOf(id).vo.tid, id === 1);
    const ticks = tickUntil(() => textsOf(singleton(FightTalk)).includes(speech));
    // The first character costs no wait, hence length - 1; one tick either way is allowed for
    // where the count begins.
    expect(Math.abs(ticks - 2 * (speech.length - 1))).toBeLessThanOrEqual(1);
    await resources.idle();
    await screenshot(`fight-talk-${id}`);
    // Counts from the full text to the end event: the first round waits for one event, the second
    // for two.
    const pause = tickUntil(() => ends.length > index);
    expect(pause >= 14 && pause <= 31).toBe(true);
  }
  expect([ends, singleton(FightTalk).onStage]).toEqual([[LEFT_END, END], false]);
});

test('one tap ends one speech, and a talk that was cut off says no more', async () => {
  await loadFight();
  const ends = recordEvents([LEFT_END, END]);
  tap(ANYWHERE);
  expect(ends).toEqual([LEFT_END]);
  FightController.getInstance().reset();
  tap(ANYWHERE);
  // Gives typing and timers left over from the second speech time to raise an event, if any
  // survived the reset.
  tick(150);
  expect([ends, singleton(FightTalk).onStage]).toEqual([[LEFT_END], false]);
});

test('two quick taps skip both speeches', async () => {
  await loadFight();
  const ends = recordEvents([LEFT_END, END]);
  // The first tap ends the left speech and puts the right one on the stage, where the second tap
  // ends it.
  doubleTap(ANYWHERE);
  expect([ends, stage.fastTaps]).toEqual([[LEFT_END, END], false]);
});

test("an adviser's banner takes taps only in its place, and falls silent with the battle", async () => {
  await prepareBattle();
  const banner = LayerManager.mainUILayer.add(new CounsellorSkillItem());
  const events = recordEvents([CounsellorSkillItem.SHOW, CounsellorSkillItem.PLAY_END], banner);
  banner.setData(2405, false);
  await resources.idle();
  banner.play();
  // Between the pop-up at 700 ms and the move at 900: SHOW has come, but the banner is not
  // touchable yet.
  clock.advance(750);
  tap(banner);
  expect([events, SkillTips.getInstance().onStage]).toEqual([['SHOW'], false]);
  // Now at 1100 ms, past the arrival at 1050.
  clock.advance(350);
  tap(banner);
  expect([events, SkillTips.getInstance().onStage]).toEqual([['SHOW', 'PLAY_END'], true]);
  expect([banner.x, banner.y]).toEqual([775, 66]);

  banner.play();
  GameDispatcher.getInstance().emit(EventName.FIGHT_END);
  // Well past the 1050 ms of a full run, so a surviving tween would have raised its events.
  clock.advance(2000);
  expect([events.length, banner.onStage]).toEqual([2, false]);
});

test("a skill's name slides in at the caster's side, and goes by itself or with the battle", async () => {
  await stillField();
  const places = () => shownIn(stage, SkillName).map(({ x, y }) => [x, y]);
  for (const id of [1, 2]) SkillName.show(bodyOf(id), 2121);
  tick(10);
  expect(places()).toEqual([
    [0, 195],
    [988, 195],
  ]);
  tick(72);
  expect(places()).toEqual([]);
  SkillName.show(bodyOf(1), 2121);
  FightController.getInstance().reset();
  expect(places()).toEqual([]);
});
