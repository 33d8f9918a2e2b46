/*
 * Tests the moving life of the city on a clock that the test drives itself. The first case steps a
 * single figure by hand; the second runs the whole layer through loading, the gatehouse, a flock
 * of birds and a panel that opens and closes; the last looks for leftovers.
 */
import { beforeEach, expect, it } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { Box, clock, resources, stage, tweens } from '#engine';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { Effect } from '#ui/effect/Effect';
import { MainCityEffectConst as Id } from './MainCityEffectConst';
import { MainCityEffectLayer } from './MainCityEffectLayer';
import { MoveEffectItem } from './MoveEffectItem';
import { FIXED_EFFECTS, WALKS } from './placements';

/**
 * Looks at what is on the stage, so an effect that was reset or hidden should not count.
 */
const effects = (id?: number) =>
  shownIn(stage, Box)
    .filter((it) => it instanceof Effect)
    .filter((it) => id === undefined || it.effectId === id);
const showLayer = () => LayerManager.sceneLayer.addChild(new MainCityEffectLayer());

beforeEach(loadSampleContent);

it('walks a figure there, turns it mirrored, and walks it back', () => {
  const walk = {
    ids: [Id.HORSE_1, Id.HORSE_2],
    start: { x: 100, y: 100 },
    end: { x: 300, y: 200 },
    steps: 100,
  } as const;
  const figure = MoveEffectItem.getItem().setData(LayerManager.sceneLayer, walk);
  const after = (frames: number) => {
    for (let i = 0; i < frames; i++) figure.step();
    return effects().map(({ effectId, x, y, scaleX }) => [effectId, x, y, scaleX]);
  };
  // The calls run from left to right on the same figure, so the rows show it after 1, 100 and 200
  // steps.
  expect([after(1), after(99), after(100)]).toEqual([
    [[Id.HORSE_1, 102, 101, 1]],
    [[Id.HORSE_2, 300, 200, -1]],
    [[Id.HORSE_1, 100, 100, 1]],
  ]);
});

it('plays every placed effect once, hides the rider in the gatehouse, and rests under a full panel', async () => {
  clock.advance(0);
  showLayer().playEffect();
  await resources.idle();
  expect(effects().filter((it) => it.hasAsset)).toHaveLength(FIXED_EFFECTS.length + WALKS.length);
  // The frames add up to 100, 180 and 280. The rider is then at about x 1470, 1655 and 1885, and
  // only the middle one lies between 1538 and 1749.
  const riders = [100, 80, 100].map((frames) => {
    clock.advanceFrames(frames);
    return effects(Id.HORSE_2).length;
  });
  expect(riders).toEqual([1, 0, 1]);
  clock.advance(7000);
  // A flock is filled up to a size between 7 and 11.
  expect(effects(Id.BIRD).length).toBeGreaterThanOrEqual(7);

  GameDispatcher.getInstance().emit(EventName.CHANGE_PANEL_STATE, false);
  // Longer than the 15 seconds that a flock can be waited for, so a timer left behind would show
  // itself.
  clock.advance(20_000);
  expect([effects(), tweens.running]).toEqual([[], []]);
  GameDispatcher.getInstance().emit(EventName.CHANGE_PANEL_STATE, true);
  expect(effects(Id.HORSE_2)).toMatchObject([WALKS[3].start]);
}, 60_000);

it('leaves nothing running', () => expectNoLeftovers(showLayer), 60_000);
