/*
 * Plays the same tour of the game several times in one page and reports four figures for the last
 * tour, each also as a ratio to the tour before it. The page itself counts textures and timers,
 * while live listeners and heap use are read through the browser's debugging protocol. The steps
 * of a round must keep their order: tour, listener count, garbage collection, heap reading.
 */
import type { CDPSession } from 'playwright';
import { openPage, type Site } from '../tools/browser';
import type { BenchResult } from './harness';

/**
 * At least two are needed, since the last two are compared.
 */
const TOURS = 3;
/** The third tour may end with so much more than the second. */
const LIMIT = 1.05;

/**
 * The order must match the array pushed for each tour, because only the index joins a figure to
 * its name.
 */
const FIGURES = [
  ['script heap', 'MB'],
  ['textures', 'MB'],
  ['listeners', ''],
  ['timers', ''],
] as const;

/** How many live listeners anything still holds. */
async function countListeners(devTools: CDPSession): Promise<number> {
  // Without `returnByValue` the answer is a handle to the prototype, which the object query below
  // needs.
  const { result } = await devTools.send('Runtime.evaluate', { expression: 'day.listenerType' });
  const prototypeObjectId = result.objectId ?? '';
  const { objects } = await devTools.send('Runtime.queryObjects', { prototypeObjectId, objectGroup: 'listeners' });
  const count = await devTools.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: 'function () { return this.filter((it) => it.live).length; }',
    returnByValue: true,
  });
  // The queried array holds the listeners it found, so it must go before `run` collects garbage
  // and reads the heap.
  await devTools.send('Runtime.releaseObjectGroup', { objectGroup: 'listeners' });
  return count.result.value;
}

/** A whole day in one page: what stays behind after each tour of the game, once all garbage is collected. */
export default async function run(site: Site): Promise<BenchResult[]> {
  const { page, errors } = await openPage(site, '/bench/page.html', { fullRate: true });
  try {
    const devTools = await page.context().newCDPSession(page);
    // The module is kept on `window` so that the later expressions, `day.tour()` and
    // `day.listenerType`, reach the same instance.
    await page.evaluate(`import('/bench/tour/dayInPage.ts').then((day) => (window.day = day).enter())`);
    const tours: number[][] = [];
    for (let tour = 0; tour < TOURS; tour++) {
      const { textures, timers } = await page.evaluate<{ textures: number; timers: number }>('day.tour()');
      const listeners = await countListeners(devTools);
      await devTools.send('HeapProfiler.collectGarbage');
      const { usedSize } = await devTools.send('Runtime.getHeapUsage');
      tours.push([usedSize / 1e6, textures / 1e6, listeners, timers]);
    }
    if (errors.length > 0) throw new Error('The page reported errors.');
    const [second, third] = tours.slice(-2);
    // 210 MB after 200 MB gives 1.05, just the limit.
    return FIGURES.flatMap(([name, unit], index): BenchResult[] => [
      { name: `third tour of the game: ${name}`, value: third[index], unit },
      { name: `${name} against the second tour`, value: third[index] / second[index], unit: 'x', limit: LIMIT },
    ]);
  } finally {
    // Printed here because the error thrown above carries no details; the set shows a repeated
    // message once.
    for (const error of new Set(errors)) console.error(error);
    await page.close();
  }
}
