import { ActivityIconManager } from '#city/ActivityIconManager';
import { clock, resources, stage } from '#engine';
import { BareScene } from './city/BareScene';
import { enterCity } from './city/enterCity';
import { type BenchResult, median, timeOf } from './harness';

/** The browser compiles what runs often, and it has more of the game to compile than of the plain scene. */
const WARM_UP_FRAMES = 400;
const FRAMES = 200;
const ICONS = 30;

async function enterFullCity(): Promise<void> {
  await enterCity();
  const icons = ActivityIconManager.getInstance().getRightUpIconList();
  if (icons.length < ICONS) throw new Error(`Fewer than ${ICONS} activity icons are up.`);
  // The city's picture first, then the effects that it starts.
  await resources.idle();
  await resources.idle();
}

/** One picture of a 60 Hz screen. Tweens move in each, clips and walkers in every other. */
function gamePicture(): void {
  clock.advance(1000 / 60);
  stage.draw();
}

/** A frame of the game is two pictures. */
async function timeFrame(bare: BareScene): Promise<[game: number, plain: number]> {
  let [game, plain] = [0, 0];
  for (let picture = 0; picture < 2; picture++) {
    game += await timeOf(gamePicture);
    bare.observe();
    plain += await timeOf(() => bare.draw());
  }
  return [game, plain];
}

/** The two scenes take turns, so that a busy machine slows both alike. */
export default async function benchCity(): Promise<BenchResult[]> {
  await enterFullCity();
  const bare = await BareScene.create();
  const times: number[][] = [];
  for (let tick = 0; tick < WARM_UP_FRAMES + FRAMES; tick++) times.push(await timeFrame(bare));
  const [game, plain] = [0, 1].map((scene) => median(times.slice(WARM_UP_FRAMES).map((pair) => pair[scene])));
  return [
    { name: `city with ${ICONS} activity icons, a frame`, value: game, unit: 'ms' },
    { name: `the same ${bare.size} objects in plain PixiJS`, value: plain, unit: 'ms' },
    { name: 'city against plain PixiJS', value: game / plain, unit: 'x', limit: 1.3 },
  ];
}
