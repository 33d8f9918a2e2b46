// The commands that play named screens. Vitest runs them, so they stand on all that the tests have.
import { randomInt } from 'node:crypto';
import { parseArgs } from 'node:util';
import { fail, runPackage } from './process.mjs';

const MONKEY_USAGE =
  'Usage: npm run monkey -- [screen names or a feature] [--taps 200] [--seed N] [--way sound|cuts|replies] [--player rich]';

function runVitest(file, variables) {
  const args = ['run', '--project=browser', '--reporter=verbose', file];
  return runPackage('vitest/vitest.mjs', args, { env: { ...process.env, ...variables } });
}

/** npm run screens: the test that every screen has, for these only. */
export function screens(names) {
  return runVitest('src/screens.test.ts', { SCREENS: JSON.stringify(names) });
}

/** npm run monkey: see src/testing/monkey. */
export function monkey(args) {
  return runVitest('src/testing/monkey/main.ts', { MONKEY: JSON.stringify(readMonkeyOrder(args)) });
}

function readMonkeyOrder(args) {
  const text = { type: 'string' };
  try {
    const options = { taps: text, seed: text, way: text, player: text };
    const { values, positionals } = parseArgs({ args, options, allowPositionals: true });
    const [taps, seed] = [values.taps ?? 200, values.seed ?? randomInt(1_000_000)].map(wholeNumber);
    return { ...values, names: positionals, taps, seed };
  } catch (error) {
    return fail(`${error.message}\n${MONKEY_USAGE}`);
  }
}

function wholeNumber(text) {
  if (!/^\d+$/.test(text)) throw new Error(`"${text}" is not a whole number.`);
  return Number(text);
}
