// npm run monkey: one run from each named screen. Vitest takes this file only when tools/play.mjs gives an order.
import { it } from 'vitest';
import { screenshot } from '../screen';
import { chooseScreens } from '../screenList';
import { Monkey } from './Monkey';
import { WAYS } from './ways';

interface Order {
  names: string[];
  taps: number;
  seed: number;
  way?: string;
  player?: string;
}

/** `light` logs in with summaries of its generals, as most servers do. Two players and three ways meet in all pairs. */
const SAMPLES = ['rich', 'rich~light'];
/** Real time; only a run that hangs comes near it. */
const LIMIT_MS = { start: 90_000, eachTap: 3000 };

const { names, taps, seed, way: onlyWay, player: onlySample }: Order = JSON.parse(import.meta.env.MONKEY);
if (onlyWay && !Object.hasOwn(WAYS, onlyWay)) throw new Error(`The ways are ${Object.keys(WAYS).join(', ')}`);
const screens = chooseScreens(names);
const ways = onlyWay ? [onlyWay] : Object.keys(WAYS);
const samples = onlySample ? [onlySample] : SAMPLES;

// The ways take turns, and each gets one also where only one screen is named.
for (let turn = 0; turn < Math.max(screens.length, ways.length); turn++) {
  const { name, screen } = screens[turn % screens.length];
  const [way, sample] = [ways, samples].map((list) => list[(seed + turn) % list.length]);
  const again = `npm run monkey -- ${name} --taps ${taps} --seed ${seed} --way ${way} --player ${sample}`;
  it(again, { timeout: LIMIT_MS.start + taps * LIMIT_MS.eachTap }, async () => {
    try {
      await new Monkey({ screen, way: WAYS[way], sample, taps, seed }).play();
    } catch (error) {
      await screenshot(`monkey-${name}-${way}`);
      throw error;
    }
  });
}
