/*
 * Runs packs built in memory through the controller on a clock that the tests move by hand, so
 * slices and pauses can be checked to the millisecond. Good packs are judged by the decoded flag,
 * broken ones by the place that is logged. One test drives `ConfigPack` directly, to reach the
 * edges between its inflating steps.
 */
import { expect, it, vi } from 'vitest';
import { clock } from '#engine';
import { watchComplaints } from '#testing/complaints';
import { loadSampleContent } from '#testing/content';
import { littleEndian, makePack, withLength } from '#testing/pack';
import { FeatureRegistry } from '../app/FeatureRegistry';
import { GameManager } from '../app/GameManager';
import { ConfigPack } from './ConfigPack';
import { GameConfigController } from './GameConfigController';
import { raw } from './raw';
import { readTable } from './readTable';

const isDecoded = () => GameManager.getInstance().isDecodedConfig;

it('hands every table over once, in order, in slices of 10 ms that lie 34 ms apart', () => {
  const controller = GameConfigController.getInstance();
  const names = ['a', 'b', 'c', '武將', 'e'];
  const seen: unknown[] = [];
  vi.spyOn(controller, 'decode').mockImplementation((name, table) => {
    seen.push([name, table]);
    // Each table costs 4 ms, so the first slice stops after three: the clock then stands at 12,
    // past the limit of 10. The next slice is due 34 ms later, which is why 33 ms bring nothing
    // and one more brings the last two tables.
    clock.advance(4);
  });
  clock.advance(0);
  controller.decodePack(makePack(names.map((name) => [name, JSON.stringify({ 1: name })])));
  clock.advance(33);
  expect([seen.length, isDecoded()]).toEqual([3, false]);
  clock.advance(1);
  expect([seen, isDecoded()]).toEqual([names.map((name) => [name, { 1: name }]), true]);
});

it('is done at once with a pack that holds only its count', () => {
  clock.advance(0);
  GameConfigController.getInstance().decodePack(makePack([]));
  expect(isDecoded()).toBe(true);
});

it('reads a pack wherever its end falls among the steps of the inflating', () => {
  let seed = 7;
  // A fixed seed gives the same text on every run, and text this random hardly shrinks, so the
  // packed size grows steadily with the length.
  const noise = Array.from({ length: 2800 }, () => {
    seed = (seed * 48_271) % 2_147_483_647;
    return String.fromCharCode(0x4e00 + (seed % 20_000));
  }).join('');
  const packOf = (length: number) => makePack([['t', `"${noise.slice(0, length)}"`]]);
  let length = 0;
  // A character packs into less than four bytes, so this stops just short of the first step's end.
  for (let gap = 4096; gap > 8; gap = 4096 - packOf(length).length) length += Math.floor(gap / 4);
  // `length` outlives the loop, so the check below sees the size just after the last pack tried.
  // Above 4100 it proves that the ends moved across the 4096 byte step, zlib's four checksum bytes
  // included.
  for (const end = length + 10; length < end; length++) {
    const tables: unknown[] = [];
    Array.from(new ConfigPack(packOf(length)).read((_name, table) => tables.push(table)));
    expect(tables).toEqual([noise.slice(0, length)]);
  }
  expect(packOf(length).length).toBeGreaterThan(4100);
});

/**
 * Stands first in several packs, so that the fault is met at the second table and the count in its
 * place is tested too.
 */
const good: [string, string] = ['good', '{}'];

it.each([
  ['is no zlib stream', Uint8Array.of(1, 2, 3, 4, 5, 6, 7, 8), 'its head'],
  ['is empty', new Uint8Array(), 'its head'],
  ['holds bad JSON', makePack([good, ['bad', '{']]), 'table bad'],
  ['holds a row that does not fit', makePack([['typed', '{"7":{"lvl":"high"}}']]), 'table typed'],
  ['runs past its end', makePack([good], ...withLength('long.json', 2), littleEndian(99, 4)), 'table long'],
  ['has a negative length', makePack([good], ...withLength('back.json', 2), littleEndian(-20, 4)), 'table back'],
  ['ends inside a length', makePack([good], Uint8Array.of(1)), 'table 2'],
])('ends the run, naming the place, when the pack %s', (_fault, packed, place) => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  // A parser that throws does so inside the reading, so its error also gets the name of the table.
  FeatureRegistry.getInstance().add({ tables: { typed: (table) => readTable(table, { lvl: raw.number }) } });
  clock.advance(0);
  GameConfigController.getInstance().decodePack(packed);
  expect([isDecoded(), GameManager.getInstance().hasEnded]).toEqual([false, true]);
  expect(logged).toHaveBeenCalledWith(expect.stringContaining(place));
});

it('reads a table also when those that it names come after it', async () => {
  const complaints = watchComplaints('warn', 'error');
  await loadSampleContent();
  expect(complaints()).toEqual([]);
});
