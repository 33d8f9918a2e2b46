import { Emitter, eventType } from '#engine';
import { singleton } from './singleton';

export type LogLevel = 'info' | 'warn' | 'error';

/** Announces every diagnostic line, for the debug panel. */
export class LogLines extends Emitter {
  static readonly LINE = eventType<{ level: LogLevel; values: unknown[] }>('line');

  static getInstance(): LogLines {
    return singleton(LogLines);
  }
}

function write(level: LogLevel, values: unknown[]): void {
  if (level !== 'info') console[level](...values);
  else if (import.meta.env.MODE === 'development') console.debug(...values);
  LogLines.getInstance().emit(LogLines.LINE, { level, values });
}

/** Diagnostics. Never log a token, a key or a signed address. */
export const log = {
  info: (...values: unknown[]) => write('info', values),
  warn: (...values: unknown[]) => write('warn', values),
  error: (...values: unknown[]) => write('error', values),
};
