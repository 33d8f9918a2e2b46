import { openPage, type Site } from '../tools/browser';
import type * as Race from './engine/race';
import { type BenchResult, median } from './harness';

/** Two pages with the same code differ by a tenth. */
const PAGES = 7;

/**
 * Where the browser puts a field's objects in its memory can double the time of a frame. That hangs on how full the
 * memory for new objects was, so it is emptied before the fields are built and after.
 */
async function raceFields(site: Site): Promise<[engine: number, sprites: number]> {
  const { page } = await openPage(site, '/bench/page.html', { fullRate: true });
  const session = await page.context().newCDPSession(page);
  const emptyMemory = async () => {
    for (let round = 0; round < 2; round++) await session.send('HeapProfiler.collectGarbage');
  };
  const call = <Name extends keyof typeof Race>(name: Name): ReturnType<(typeof Race)[Name]> =>
    page.evaluate(`import('/bench/engine/race.ts').then((race) => race.${name}())`) as ReturnType<(typeof Race)[Name]>;
  try {
    await call('startStage');
    await emptyMemory();
    await call('buildFields');
    await emptyMemory();
    return await call('timeFields');
  } finally {
    await page.close();
  }
}

export default async function benchField(site: Site): Promise<BenchResult[]> {
  const races: [engine: number, sprites: number][] = [];
  for (let page = 0; page < PAGES; page++) races.push(await raceFields(site));
  return [
    { name: 'field of 400 bodies, a frame', value: median(races.map(([engine]) => engine)), unit: 'ms' },
    { name: 'the same as plain sprites', value: median(races.map(([, sprites]) => sprites)), unit: 'ms' },
    {
      name: 'field against plain sprites',
      value: median(races.map(([engine, sprites]) => engine / sprites)),
      unit: 'x',
      limit: 1.3,
    },
  ];
}
