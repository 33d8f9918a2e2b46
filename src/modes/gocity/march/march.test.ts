/*
 * Plays a march on the engine's clock with fixed chance, and follows the lanes through meeting,
 * fight, recovery and the next band. It then ends the march and sets out afresh to check the
 * fade-in.
 */
import { expect, test, vi } from 'vitest';
import { PreFightTravelManager } from '#battle/prebattle/kinds/outings/PreFightTravelManager';
import { clock, stage } from '#engine';
import { shownIn } from '#testing/find';
import { enterHud } from '#testing/hud';
import type { MarcherBase } from './MarcherBase';
import { TravelArmy } from './TravelArmy';
import { TravelModelView } from './TravelModelView';
import { TravelSelf } from './TravelSelf';

const UNKNOWN = 999_999;

test('a general beats the enemies of his own lane, again and again', async () => {
  await enterHud();
  // Whoever walks keeps the same pace: they meet after 2.4 s.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  // The id in the middle has no record, so lane 2 gets enemies but no general.
  PreFightTravelManager.getInstance().setSeletedList([1001, UNKNOWN, 1010]);
  const march = stage.add(new TravelModelView());
  march.start();
  const look = (type: abstract new (...args: never[]) => MarcherBase) =>
    shownIn(march, type).map(({ row, isMove, posX }) => [row, isMove, posX > 1300 && 'right']);
  // The figures' box lies at 410 - 30 * 3 = 320 for three lanes on a stage of the design's height.
  expect([shownIn(march, TravelSelf)[0].parent?.y, look(TravelSelf).map(([row]) => row)]).toEqual([320, [1, 3]]);
  clock.advance(2600);
  expect(look(TravelSelf)).toEqual([1, 3].map((row) => [row, false, false]));
  expect(look(TravelArmy)).toEqual([
    [1, false, false],
    [2, true, false],
    [3, false, false],
  ]);
  // At 4.2 s the generals, free again 1.3 s after meeting, are walking, while the beaten bands
  // have faded and been put back at the right.
  clock.advance(1600);
  expect(look(TravelSelf)).toEqual([1, 3].map((row) => [row, true, false]));
  // The next enemies wait for three seconds.
  expect(look(TravelArmy)[0]).toEqual([1, false, 'right']);
  clock.advance(3000);
  expect(look(TravelArmy)[0][1]).toBe(true);
  march.end();
  expect([shownIn(march, TravelSelf), shownIn(march, TravelArmy)]).toEqual([[], []]);
  // Those who set out at once are seen all the same.
  march.ready();
  march.start();
  // Just past the fade of one second, which the walk begun by start must not cut short.
  clock.advance(1100);
  expect(shownIn(march, TravelSelf).map(({ alpha }) => alpha)).toEqual([1, 1]);
  march.removeFromParent();
});
