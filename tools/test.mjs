import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT, runPackage, runTool } from './process.mjs';

/** Cheap ones first. Each fails by itself when it finds no file to read. */
const CHECKS = {
  'format and lint': () => runPackage('@biomejs/biome/bin/biome', ['check', '--error-on-warnings']),
  types: () => runPackage('ts7/bin/tsc', []),
  'import rules': () => runTool('tools/checks/main.ts', ['imports']),
  'view fields and engine internals': () => runTool('tools/checks/main.ts', ['source']),
};

/** Runs the checks and then the tests, up to the first step that fails. With filters, only the matching tests. */
export function test(filters) {
  const counts = { passed: 0, failed: 0, skipped: 0 };
  const steps = { ...(filters.length === 0 && CHECKS), tests: () => runVitest(filters, counts) };
  const summary = [];
  let ok = true;
  for (const [name, step] of Object.entries(steps)) {
    if (!ok) {
      summary.push(`  not run  ${name}`);
      continue;
    }
    console.log(`\n== ${name}`);
    const start = performance.now();
    ok = step();
    summary.push(`  ${ok ? 'ok     ' : 'FAILED '}  ${name} (${((performance.now() - start) / 1000).toFixed(1)} s)`);
  }
  // A failed check, or a test file that does not load, is a failure although no test counted it.
  const failed = ok ? 0 : Math.max(counts.failed, 1);
  console.log(`\n== summary\n${summary.join('\n')}\n`);
  console.log(`${counts.passed} passed, ${failed} failed${counts.skipped ? `, ${counts.skipped} skipped` : ''}`);
  return ok;
}

function runVitest(filters, counts) {
  mkdirSync(join(ROOT, '.cache'), { recursive: true });
  const file = join(ROOT, '.cache', `vitest-${process.pid}.json`);
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${file}`];
  // Each worker starts a game of its own, which a few files do not pay back.
  const env = { ...(filters.length > 0 && { VITEST_MAX_WORKERS: '1' }), ...process.env };
  // Among thousands of tests in real time, a busy machine may stall one for longer than it waits. A fault fails twice.
  const scope = filters.length > 0 ? filters : ['--retry=1'];
  const ok = runPackage('vitest/vitest.mjs', ['run', ...reporters, ...scope], { env });
  if (!existsSync(file)) {
    console.error('Vitest has left no report: it ended before the tests did.');
    return false;
  }
  const report = JSON.parse(readFileSync(file, 'utf8'));
  rmSync(file);
  counts.passed = report.numPassedTests;
  counts.failed = report.numFailedTests;
  counts.skipped = report.numPendingTests + report.numTodoTests;
  return ok && counts.passed > 0;
}
