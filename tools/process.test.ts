/*
 * Checks `run` from outside: a second Node calls it, because `run` writes to the terminal of its
 * own process, and the test reads what that Node leaves on stderr.
 */
import { spawnSync } from 'node:child_process';
import { expect, test } from 'vitest';

/** What the terminal shows when a command's program ends like this. */
function wordsOf(program: string, ...args: string[]): string {
  const call = `import('./tools/process.mjs').then(({ run }) => run(...${JSON.stringify([program, args])}))`;
  return spawnSync(process.execPath, ['--eval', call], { encoding: 'utf8' }).stderr;
}

test('a program that is killed, or never starts, is not silent about it', () => {
  expect(wordsOf(process.execPath, '--eval', 'process.kill(process.pid, "SIGKILL")')).toMatch('was ended by SIGKILL');
  expect(wordsOf('no-such-program')).toMatch('no-such-program ENOENT');
});
