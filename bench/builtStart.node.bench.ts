/*
 * Measures the start of the built site in a browser: the gzipped size of its main program, the
 * script time spent on evaluating modules, and the longest other task of the page's main thread.
 * One visit goes ahead without being counted, then three are traced, each in a page of its own
 * that is closed even on failure. Each trace is boiled down to two figures, whose medians are
 * reported.
 */
import { randomUUID } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Page } from 'playwright';
import { openPage, type Site } from '../tools/browser';
import { startBuiltSite } from '../tools/builtSite';
import { BESIDE_THE_BULLETIN, placeOf, START_BUTTON } from '../tools/stageProbe';
import { type BenchResult, median } from './harness';

const ROUNDS = 3;
const PATIENCE_MS = 120_000;
const POLL_MS = 250;
const LIMIT_MS = 200;
const TRACED = ['toplevel', 'devtools.timeline', 'v8'];

/** In microseconds. `tdur` is the processor time that the thread got, where the system tells it. */
interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  dur?: number;
  tdur?: number;
  args: { name?: string };
}

/** Milliseconds of script: of the longest task without the evaluation of programs, and of that evaluation. */
interface Start {
  longestTask: number;
  evaluation: number;
}

/**
 * Polls until the named object can be found and the splash is gone, and gives its place for a
 * click. Only the pauses count towards the limit, so it makes up to 480 tries (120,000 / 250) and
 * the probes' own time comes on top.
 */
async function untilPlaced(page: Page, name: string): Promise<{ x: number; y: number }> {
  for (let waited = 0; waited < PATIENCE_MS; waited += POLL_MS) {
    const place = (await page.isVisible('#splash')) ? null : await placeOf(page, name);
    if (place) return place;
    await page.waitForTimeout(POLL_MS);
  }
  throw new Error(`"${name}" did not come within reach.`);
}

/**
 * Turns microseconds into milliseconds, so 1500 becomes 1.5. Processor time is preferred, even
 * when it is 0; without it the elapsed time serves.
 */
const timeOf = ({ tdur, dur = 0 }: TraceEvent) => (tdur ?? dur) / 1000;
const sum = (numbers: readonly number[]) => numbers.reduce((total, it) => total + it, 0);

function readTrace(trace: Buffer): Start {
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(trace.toString());
  // A thread is told by process and thread id together. If this name is missing, no event matches
  // below and the check for empty lists throws.
  const main = traceEvents.find(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain');
  const events = traceEvents.filter(({ pid, tid, dur }) => pid === main?.pid && tid === main.tid && dur);
  // Tells whether an event starts within the span of the outer one; the end of the span is
  // excluded.
  const inside = (outer: TraceEvent) => (it: TraceEvent) =>
    it !== outer && it.ts >= outer.ts && it.ts < outer.ts + (outer.dur ?? 0);
  const evaluations = events.filter(({ name }) => name === 'v8.evaluateModule');
  // An evaluation can contain another one, whose time is already part of the outer one. Summing
  // only the outermost counts it once.
  const outermost = evaluations.filter((it) => !evaluations.some((other) => inside(other)(it)));
  const tasks = events.filter(({ name }) => name === 'ThreadControllerImpl::RunTask');
  // Without tasks, the maximum below would be -Infinity and pass for a result.
  if (tasks.length === 0 || outermost.length === 0) throw new Error('The trace shows no task of the start.');
  // A task of 300 ms that holds 180 ms of evaluation counts as 120 ms.
  const timeWithoutEvaluation = (task: TraceEvent) => timeOf(task) - sum(outermost.filter(inside(task)).map(timeOf));
  return { longestTask: Math.max(...tasks.map(timeWithoutEvaluation)), evaluation: sum(outermost.map(timeOf)) };
}

/** From the start button to the mall, which the first tap on the main screen opens. */
async function traceStart(site: Site): Promise<Start> {
  // The random part gives each visit a user name of its own.
  const { page, errors } = await openPage(site, `?user_name=rich~${randomUUID().slice(0, 8)}`, { fullRate: true });
  try {
    await untilPlaced(page, '開發服公告');
    await page.mouse.click(BESIDE_THE_BULLETIN.x, BESIDE_THE_BULLETIN.y);
    // Lets the work set off by that click run before the tracing begins.
    await page.waitForTimeout(1000);
    await site.browser.startTracing(page, { categories: TRACED });
    await page.mouse.click(START_BUTTON.x, START_BUTTON.y);
    const mall = await untilPlaced(page, 'btnMall');
    await page.mouse.click(mall.x, mall.y);
    await untilPlaced(page, 'btn_back');
    // Tracing stops only once the mall's back button is in place, so the opening of the mall is
    // part of the figures.
    const start = readTrace(await site.browser.stopTracing());
    if (errors.length > 0) throw new Error(errors.join('\n'));
    return start;
  } finally {
    await page.close();
  }
}

function programSize(folder: string): number {
  const assets = join(folder, 'site/assets');
  const [main] = readdirSync(assets).filter((file) => file.startsWith('main-'));
  // A KB is 1000 bytes here.
  return gzipSync(readFileSync(join(assets, main))).length / 1000;
}

export default async function run(): Promise<BenchResult[]> {
  const site = await startBuiltSite();
  try {
    // The first visit makes the server draw the content.
    await traceStart(site);
    const starts: Start[] = [];
    for (let round = 0; round < ROUNDS; round++) starts.push(await traceStart(site));
    // Each figure gets its own median, so the two may come from different rounds.
    const medianOf = (figure: keyof Start) => median(starts.map((start) => start[figure]));
    return [
      { name: 'built main program, gzipped', value: programSize(site.folder), unit: 'KB' },
      { name: 'built start: evaluation of the program', value: medianOf('evaluation'), unit: 'ms' },
      { name: 'built start: longest other task', value: medianOf('longestTask'), unit: 'ms', limit: LIMIT_MS },
    ];
  } finally {
    await site.close();
  }
}
