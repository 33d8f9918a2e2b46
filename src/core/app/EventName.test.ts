/*
 * Compares the keys of the event files with EventName's values; a name used twice shows, because
 * the spread there merges it.
 */
import { expect, it } from 'vitest';
import { EventName } from './EventName';

it('holds the events of every feature, and no name twice', () => {
  const files = import.meta.glob<Record<string, object>>(['./events/*.ts', '!**/defineEvents.ts'], { eager: true });
  const names = Object.values(files).flatMap((file) => Object.values(file).flatMap(Object.keys));
  expect(names.toSorted()).toEqual(Object.values(EventName).toSorted());
});
