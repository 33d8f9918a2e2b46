import { clock } from '../time/Clock';

const AT_A_TIME = 6;
const MAX_TRY_COUNT = 5;
/** Times the number of tries so far. */
const RETRY_PAUSE_MS = 250;
/** Counted from the last byte that came, so that a large file on a slow line still arrives. */
export const TIME_OUT_SECONDS = 20;

/** A download that another try would not mend. */
class FinalError extends Error {}

/** What was asked for does not exist: a file, a key, a group or a picture of a sheet. */
export class NotFoundError extends FinalError {}

/** Fetches files a few at a time, tries again after a passing failure and gives up on a silent server. */
export class Downloads {
  private running = 0;
  private readonly waiting: (() => void)[] = [];
  /** Each ends one pause before another try. */
  private readonly pauses = new Set<() => void>();

  async get(url: string): Promise<Blob> {
    for (let tries = 1; ; tries++) {
      try {
        return await this.inTurn(url);
      } catch (error) {
        if (error instanceof FinalError || tries === MAX_TRY_COUNT) throw error;
      }
      await this.pause(tries * RETRY_PAUSE_MS);
    }
  }

  /** Those that wait for another try take it now. */
  retryNow(): void {
    for (const end of this.pauses) end();
  }

  private pause(ms: number): Promise<void> {
    return new Promise((resolve) => {
      const end = () => {
        timeout.cancel();
        this.pauses.delete(end);
        resolve();
      };
      const timeout = clock.setTimeout(end, ms);
      this.pauses.add(end);
    });
  }

  private async inTurn(url: string): Promise<Blob> {
    if (this.running < AT_A_TIME) this.running++;
    else await new Promise<void>((resolve) => this.waiting.push(resolve));
    try {
      return await fetchOrTimeOut(url);
    } finally {
      const next = this.waiting.shift();
      if (next) next();
      else this.running--;
    }
  }
}

function fetchOrTimeOut(url: string): Promise<Blob> {
  return new Promise((resolve, reject) => {
    const abort = new AbortController();
    let silentSeconds = 0;
    // Counting ticks leaves out the time in which a phone had the page asleep.
    const watch = clock.setInterval(() => {
      if (++silentSeconds < TIME_OUT_SECONDS) return;
      watch.cancel();
      reject(new FinalError(`No answer for ${url}`));
      abort.abort();
    }, 1000);
    const onBytes = () => {
      silentSeconds = 0;
    };
    fetchBlob(url, abort.signal, onBytes)
      .finally(() => watch.cancel())
      .then(resolve, reject);
  });
}

async function fetchBlob(url: string, signal: AbortSignal, onBytes: () => void): Promise<Blob> {
  const { ok, status, body, headers } = await fetch(url, { signal });
  if (status === 404) throw new NotFoundError(`There is no file ${url}`);
  if (!ok) throw new Error(`Status ${status} for ${url}`);
  const chunks: BlobPart[] = [];
  const reader = body?.getReader();
  while (reader) {
    onBytes();
    const { done, value } = await reader.read();
    if (done) break;
    chunks.push(value);
  }
  return new Blob(chunks, { type: headers.get('content-type') ?? '' });
}
