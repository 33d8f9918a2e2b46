/*
 * Plays random fights again from their recordings and expects the same course each time. A
 * recording holds two random sides, the fight's seed and player inputs keyed by tick; playing it
 * yields the tick count, the random numbers drawn and a hash of the units. The managers are
 * singletons shared by all runs, so anything a run leaves behind would show as a difference.
 */
import { expect, it } from 'vitest';
import { stage } from '#engine';
import { prepareBattle, type SampleFight, startFight, tick } from '#testing/battle';
import { Dice, randomInput, randomSide } from '#testing/randomFights';
import { FightLogManager } from './control/log/FightLogManager';
import { FightManager } from './FightManager';
import { SceneItemManager } from './field/SceneItemManager';
import { RATE } from './RATE';
import { SceneManager } from './SceneManager';
import { SeedRandom } from './SeedRandom';

interface Recording {
  start: SampleFight;
  rate: number;
  /** By tick. */
  inputs: Map<number, () => void>;
}

const SEEDS = Array.from({ length: 20 }, (_, index) => index + 1);
const INPUT_TICKS = 300;
/** What is left on the clock at the start: most fights are decided before. */
const SECONDS = 20;

function record(seed: number, rate: number): Recording {
  const dice = new Dice(seed);
  const start = { seed, attack: randomSide(dice, 16), defense: randomSide(dice, 16) };
  const inputs = new Map<number, () => void>();
  // Two inputs that land on the same tick leave only the later one, so a recording may hold fewer
  // than 20.
  for (let count = 0; count < 20; count++) inputs.set(dice.below(INPUT_TICKS / rate), randomInput(dice));
  inputs.set(INPUT_TICKS / rate, () => Object.assign(FightManager.getInstance(), { isAutoFight: true }));
  return { start, rate, inputs };
}

/** A hash of all units: side, life, mana, shield, buffs and place. */
function hashOfUnits(): number {
  const units = SceneManager.getInstance().thingList.map((vo) => {
    const body = SceneItemManager.getInstance().getLivethingById(vo.id);
    return [vo.id, vo.isAttacker, vo.isDead, vo.hp, vo.mp, vo.shield, [...vo.buffDic.keys()], body?.x, body?.y];
  });
  // A signed 32-bit hash, since `imul` and `| 0` wrap: "AB" gives 65, then 65 * 31 + 66 = 2081.
  return [...JSON.stringify(units)].reduce((hash, letter) => (Math.imul(hash, 31) + letter.charCodeAt(0)) | 0, 0);
}

async function play({ start, rate, inputs }: Recording, { drawEvery = 0, mostTicks = Infinity } = {}) {
  const fight = FightManager.getInstance();
  // An earlier recording may have switched this on in the shared manager.
  fight.isAutoFight = false;
  SceneManager.getInstance().takeSavedRate(rate);
  await startFight(start);
  fight.fightTime = SECONDS;
  let ticks = 0;
  for (; fight.isFighting && ticks < mostTicks; ticks++) {
    inputs.get(ticks)?.();
    tick();
    // With `drawEvery` 0 the remainder is NaN, so nothing is drawn.
    if (ticks % drawEvery === 0) stage.draw();
  }
  return { ticks, draws: SeedRandom.drawCount, units: hashOfUnits() };
}

it.each(SEEDS)(
  'the recorded fight %i takes the same course again, drawn or not, and after one cut off',
  async (seed) => {
    await prepareBattle();
    FightLogManager.getInstance().isOpen = false;
    // The same stage on few pixels: the software renderer would take most of the time.
    stage.fit(160, 90);
    for (const rate of [RATE.X1, RATE.X3]) {
      const recording = record(seed, rate);
      const first = await play(recording);
      expect(first.draws).toBeGreaterThan(30);
      expect(await play(recording), 'again').toEqual(first);
      expect(await play(recording, { drawEvery: 10 }), 'drawn').toEqual(first);
      // The negated seed is outside SEEDS; stopping after at most 61 to 80 ticks can leave a fight
      // undecided.
      await play(record(-seed, RATE.X3), { mostTicks: 60 + seed });
      expect(await play(recording), 'after one cut off').toEqual(first);
    }
  },
);
