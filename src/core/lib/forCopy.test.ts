/*
 * Checks that `forCopy` binds a row to a body before its constructor runs, and that classes and
 * singletons stay apart.
 */
import { expect, test } from 'vitest';
import { forCopy } from './forCopy';

interface Row {
  name: string;
}

/** Reads its row while it is constructed, as views do in `configUI`. */
abstract class Body {
  /**
   * `declare` creates no field; a real one could hide the row on the prototype.
   */
  declare readonly copy: Row;
  readonly greeting: string;

  constructor(mark = '.') {
    this.greeting = this.copy.name + mark;
  }
}

const FIRST: Row = { name: 'first' };

class Activity extends forCopy(Body, FIRST) {}
class Activity_2 extends forCopy(Body, { ...FIRST, name: 'second' }) {
  count = 0;
}

test('a copy is a class of its own, with its row and its singleton', () => {
  const second = Activity_2.getInstance();
  second.count++;
  expect([Activity.getInstance().greeting, second.greeting, Activity_2.getInstance().count]).toEqual([
    'first.',
    'second.',
    1,
  ]);
  expect([Activity.getInstance() instanceof Body, second instanceof Activity]).toEqual([true, false]);
  expect(forCopy(Body, FIRST)).toBe(forCopy(Body, FIRST));
  // Binding a finished copy again makes a subclass of it, with a singleton of its own.
  expect(forCopy(Activity, FIRST).getInstance()).not.toBe(Activity.getInstance());
});
