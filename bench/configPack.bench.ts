/*
 * Measures how long decoding a large config pack blocks the page at a time. It makes 200 tables of
 * JSON, packs them once and decodes the pack in three rounds, with the clock's timeouts wrapped so
 * that each piece of work is timed. The reported figures are medians over the rounds, and only the
 * longest slice has a limit.
 */
import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { GameManager } from '#core/app/GameManager';
import { GameConfigController } from '#core/config/GameConfigController';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { dropSingletons } from '#core/lib/singleton';
import { clock } from '#engine';
import { makePack } from '#testing/pack';
import { type BenchResult, median } from './harness';

const TABLES = 200;
const TABLE_BYTES = 100_000;
const ROUNDS = 3;
const ALLOWED_OVERRUN_MS = 16;

const SHAPE = {
  name: raw.text,
  lvl: raw.number,
  awardList: raw.list(raw.record({ tid: raw.number, num: raw.number })),
};

function madeUpTable(seed: number): string {
  const rows: string[] = [];
  // The length is checked before each row, so the last row may pass the target. Ids start at 1,
  // which makes `rows[id - 1]` the row just added.
  for (let id = 1, length = 0; length < TABLE_BYTES; id++) {
    // `Math.imul` keeps 32 bits and the unsigned shift leaves 24 of them, so the result is never
    // negative and the remainders below are valid. The same seed gives the same table.
    const mixed = Math.imul(id + seed * 7919, 2_654_435_761) >>> 8;
    const awardList = [1, 2, 3].map((index) => ({
      tid: 100_000 + ((mixed * index) % 9973),
      num: mixed % (index * 50),
    }));
    rows.push(`"${id}":${JSON.stringify({ name: `武將${mixed.toString(36)}`, lvl: mixed % 120, awardList })}`);
    length += rows[id - 1].length;
  }
  return `{${rows.join(',')}}`;
}

/** Decodes into rows that stay, as the managers' do, and gives the milliseconds of every slice. */
async function timeSlices(packed: Uint8Array, names: string[]): Promise<number[]> {
  dropSingletons();
  const kept: unknown[] = [];
  const keep = (table: unknown) => kept.push(readTable(table, SHAPE));
  FeatureRegistry.getInstance().add({ tables: Object.fromEntries(names.map((name) => [name, keep])) });

  // Never empty on return, because the direct call of `decodePack` adds the first entry. The
  // `reduce` without a start value in `run` needs that.
  const slices: number[] = [];
  const timed = (slice: () => void) => {
    const start = performance.now();
    slice();
    slices.push(performance.now() - start);
  };
  const { setTimeout } = clock;
  // Work that the decoder puts off through the clock is timed when it runs, not when it is
  // scheduled.
  clock.setTimeout = (callback, ms) => setTimeout.call(clock, () => timed(callback), ms);
  timed(() => GameConfigController.getInstance().decodePack(packed));
  const game = GameManager.getInstance();
  // Polls with the window's own timeout, as one through the clock would be recorded as a slice.
  while (!game.isDecodedConfig && !game.hasEnded) await new Promise((resolve) => window.setTimeout(resolve, 50));
  clock.setTimeout = setTimeout;
  // The wait also stops when the game has ended, so a decode that broke off shows up here.
  if (kept.length !== TABLES) throw new Error(`Only ${kept.length} tables arrived`);
  return slices;
}

export default async function run(): Promise<BenchResult[]> {
  const names = Array.from({ length: TABLES }, (_, index) => `table_${index}`);
  const packed = makePack(names.map((name, index) => [name, madeUpTable(index)]));
  const rounds: number[][] = [];
  for (let round = 0; round < ROUNDS; round++) rounds.push(await timeSlices(packed, names));
  const overRounds = (figure: (slices: number[]) => number) => median(rounds.map(figure));
  return [
    {
      name: 'pack of 200 tables, 20 MB: longest slice',
      value: overRounds((slices) => Math.max(...slices)),
      unit: 'ms',
      limit: GameConfigController.SLICE_MS + ALLOWED_OVERRUN_MS,
    },
    { name: 'pack: usual slice', value: overRounds(median), unit: 'ms' },
    { name: 'pack: all slices', value: overRounds((slices) => slices.reduce((sum, ms) => sum + ms)), unit: 'ms' },
  ];
}
