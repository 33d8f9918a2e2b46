import { onTestFinished, vi } from 'vitest';
import { watchComplaints } from '../complaints';

const describe = (error: unknown) => (error instanceof Error ? (error.stack ?? error.message) : String(error));

/** Gives a function that lists the exceptions, logged errors, missing pictures and missing texts from now on. */
export function watchFaults(): () => string[] {
  const errors: string[] = [];
  const onError = (event: ErrorEvent | PromiseRejectionEvent) => {
    event.preventDefault();
    errors.push(describe('error' in event ? event.error : event.reason));
  };
  for (const type of ['error', 'unhandledrejection'] as const) {
    window.addEventListener(type, onError);
    onTestFinished(() => window.removeEventListener(type, onError));
  }
  // Not the game's log alone: the codec and the engine write to the console.
  vi.spyOn(console, 'error').mockImplementation((...values) => errors.push(values.map(describe).join(' ')));
  const missing = watchComplaints();
  return () => [...new Set(errors), ...missing()];
}
