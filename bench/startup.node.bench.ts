import { openPage, type Site } from '../tools/browser';
import { type BenchResult, median } from './harness';

const ROUNDS = 3;
/** With `open` the loader starts the preselected server by itself, so no tap is timed. */
const ADDRESS = '?player=rich&open=widgets';

/** Each step ends at a mark of `MainController`. The login runs beside them and counts only where it is waited for. */
const STEPS = [
  ['page, loader, server list, main script', 'MAIN'],
  ['controllers and manifest', 'LOAD_RES_CONFIG'],
  ['group preload', 'LOAD_LOGIN_RES'],
  ['user data and group must', 'LOAD_MUST_RES'],
  ['configuration pack', 'DECODE_CONFIG'],
  ['player data and gate', 'GAME_START'],
];

/** When each step ended, in milliseconds after the page's first byte. */
async function timeStart(site: Site): Promise<number[]> {
  const { page, errors } = await openPage(site, ADDRESS, { fullRate: true });
  try {
    await page.waitForFunction('performance.getEntriesByName("start:GAME_START").length > 0', null, {
      timeout: 120_000,
    });
    if (errors.length > 0) throw new Error(errors.join('\n'));
    return await page.evaluate<number[]>(`${JSON.stringify(STEPS)}.map(([, mark]) =>
      performance.getEntriesByName('start:' + mark)[0].startTime - performance.getEntriesByType('navigation')[0].responseStart)`);
  } finally {
    await page.close();
  }
}

export default async function run(site: Site): Promise<BenchResult[]> {
  // The first visit makes the server compile the modules and draw the content.
  await timeStart(site);
  const rounds: number[][] = [];
  for (let round = 0; round < ROUNDS; round++) rounds.push(await timeStart(site));
  const result = (name: string, figure: (ends: number[]) => number): BenchResult => ({
    name: `start: ${name}`,
    value: median(rounds.map(figure)),
    unit: 'ms',
  });
  return [
    ...STEPS.map(([name], index) => result(name, (ends) => ends[index] - (ends[index - 1] ?? 0))),
    result('first byte to the entered world', (ends) => ends[STEPS.length - 1]),
  ];
}
