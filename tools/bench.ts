// npm run bench [-- name ...]: runs the files of bench/ one after the other and prints one table.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { BenchResult, NodeBench } from '../bench/harness';
import { openPage, ROOT, type Site, startSite } from './browser';

/**
 * Runs a bench inside a browser page. Errors that the page reports make it fail even when it
 * returned results, and the page is closed either way.
 */
async function runInPage(site: Site, file: string): Promise<BenchResult[]> {
  const { page, errors } = await openPage(site, '/bench/page.html', { fullRate: true });
  try {
    // Passed as a string, so that the import happens in the page, against the site's own address,
    // and not in Node.
    const results = await page.evaluate<BenchResult[]>(`import('/bench/${file}').then((bench) => bench.default())`);
    if (errors.length > 0) throw new Error('The page reported errors.');
    return results;
  } finally {
    // The set prints an error that recurs in a loop only once.
    for (const error of new Set(errors)) console.error(error);
    await page.close();
  }
}

async function runInNode(site: Site, file: string): Promise<BenchResult[]> {
  const bench: { default: NodeBench } = await import(pathToFileURL(join(ROOT, 'bench', file)).href);
  return bench.default(site);
}

/** A bench that throws or measures nothing gives one row without a value. */
async function measure(site: Site, file: string): Promise<BenchResult[]> {
  console.log(`Running ${file} ...`);
  try {
    // The `await` inside the `try` matters: without it a rejected bench would escape the `catch`
    // and stop the whole run.
    const results = await (file.endsWith('.node.bench.ts') ? runInNode : runInPage)(site, file);
    if (results.length > 0) return results;
  } catch (error) {
    console.error(error);
  }
  // NaN fails `passes`, so a broken bench shows up in the table and in the exit code while the
  // remaining files still run.
  return [{ name: file, value: Number.NaN, unit: 'ms' }];
}

/**
 * Without a limit any finite value passes. With a limit of 5, a value of 5 passes and 5.01 fails.
 */
const passes = ({ value, limit = Infinity }: BenchResult) => Number.isFinite(value) && value <= limit;

function printTable(results: BenchResult[]): void {
  // There is at least one row, because `measure` never returns an empty list and a run without
  // files ends earlier.
  const nameWidth = Math.max(...results.map(({ name }) => name.length));
  const row = (name: string, value: string, limit: string, verdict = '') =>
    console.log(`${name.padEnd(nameWidth)}${value.padStart(14)}${limit.padStart(12)}  ${verdict}`.trimEnd());
  row('', 'measured', 'limit');
  for (const result of results) {
    const { name, value, unit, limit } = result;
    const measured = Number.isFinite(value) ? `${value.toFixed(2)} ${unit.padEnd(2)}` : 'no result';
    // Without a limit there is nothing to be ok about, so the verdict stays blank unless the
    // result is missing.
    const verdict = limit === undefined ? '' : 'ok';
    row(name, measured, limit === undefined ? '' : `${limit} ${unit.padEnd(2)}`, passes(result) ? verdict : 'FAILED');
  }
}

const names = process.argv.slice(2);
/**
 * A file is taken when its name contains any of the arguments, or always when there are none;
 * sorting fixes the order.
 */
const files = readdirSync(join(ROOT, 'bench'))
  .filter((file) => file.endsWith('.bench.ts') && (names.length === 0 || names.some((name) => file.includes(name))))
  .sort();
if (files.length === 0) {
  console.error(`No bench/*.bench.ts matches "${names.join(' ')}".`);
  process.exit(1);
}

const site = await startSite({ isolated: true });
const results: BenchResult[] = [];
// One at a time, so that benches do not compete for the machine and distort each other's times.
for (const file of files) results.push(...(await measure(site, file)));
await site.close();
printTable(results);
// Setting the code instead of calling `process.exit` lets pending output finish first.
process.exitCode = results.every(passes) ? 0 : 1;
