import type { Site } from '../tools/browser';

/** One measured figure. `npm run bench` fails when it lies above its limit. */
export interface BenchResult {
  name: string;
  value: number;
  /** `x` is a ratio of two figures taken in the same run, and an empty unit a count. */
  unit: 'ms' | 'µs' | 'KB' | 'MB' | 'x' | '';
  limit?: number;
}

/** The default export of a `*.bench.ts`, which runs in a fresh, empty page. */
export type PageBench = () => Promise<BenchResult[]>;

/** The default export of a `*.node.bench.ts`, which runs in Node and drives real pages. */
export type NodeBench = (site: Site) => Promise<BenchResult[]>;

/** The middle value; NaN of none, which the runner counts as a failure. */
export function median(numbers: readonly number[]): number {
  const sorted = [...numbers].sort((a, b) => a - b);
  const middle = (sorted.length - 1) / 2;
  return (sorted[Math.floor(middle)] + sorted[Math.ceil(middle)]) / 2;
}

/** Script time in a screen frame of its own, so that no run waits for the drawing of the one before. */
export async function timeOf(work: () => void): Promise<number> {
  await new Promise(requestAnimationFrame);
  const start = performance.now();
  work();
  return performance.now() - start;
}
