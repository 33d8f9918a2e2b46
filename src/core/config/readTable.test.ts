/*
 * Reads small tables through one shape, to pin how loose cells come out and which place a misfit
 * is reported at.
 */
import { expect, it } from 'vitest';
import { raw } from './raw';
import { readTable } from './readTable';

const shape = { name: raw.text, lvl: raw.number, awards: raw.list(raw.record({ tid: raw.number })) };

it('reads what a spreadsheet makes: numbers as text, empty cells, lists as records', () => {
  const rows = readTable({ 7: { name: 5, lvl: '12', awards: { a: { tid: '3' } } }, 8: { awards: '' } }, shape);
  expect([...rows]).toEqual([
    [7, { name: '5', lvl: 12, awards: [{ tid: 3 }] }],
    [8, { name: '', lvl: 0, awards: [] }],
  ]);
});

// `toThrow` looks for the string anywhere in the message, so the ending, such as "but string" for
// `sword`, is not compared.
it.each([
  [{ 7: { awards: [{ tid: 'sword' }] } }, '7.awards.0.tid is not a number'],
  [{ 7: { name: {} } }, '7.name is not a text'],
  [{ 7: 3 }, '7 is not a record'],
])('names the place of a cell that does not fit', (table, message) => {
  expect(() => readTable(table, shape)).toThrow(message);
});
