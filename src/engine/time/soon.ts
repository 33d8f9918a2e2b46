let waiting: (() => void)[] = [];

/** Calls back once the running code has returned, and before the next drawing. */
export function soon(callback: () => void): void {
  if (waiting.push(callback) === 1) queueMicrotask(runSoonCalls);
}

export function runSoonCalls(): void {
  while (waiting.length > 0) {
    const calls = waiting;
    waiting = [];
    for (const call of calls) {
      try {
        call();
      } catch (error) {
        reportError(error);
      }
    }
  }
}
