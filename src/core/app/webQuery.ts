import { clock } from '#engine';
import { type Reader, raw } from '../config/raw';
import { log } from '../lib/log';
import { WebInterfaceUtil } from './WebInterfaceUtil';

const RETRIES = 3;
export const RETRY_DELAY_MS = 2000;

/** A reply of one of the operator's services: `empty` stands for a request that failed on its way. */
export type Envelope<T> = { kind: 'ok'; data: T } | { kind: 'refused'; errorcode: string } | { kind: 'empty' };

/** The typed content of a JSON reply. Nothing for an empty one, and for one that does not fit: a gateway's error page. */
export function readReply<T>(text: string, read: Reader<T>): T | undefined {
  if (text === '') return undefined;
  try {
    return read(JSON.parse(text));
  } catch (error) {
    // The parser's message quotes the reply, which may hold a token.
    log.warn(`Unreadable web reply: ${error instanceof SyntaxError ? 'not JSON' : error}`);
    return undefined;
  }
}

const readHead = raw.record({ status: raw.text, errorcode: raw.text, data: (value: unknown) => value });

/** Opens the `{ status, data, errorcode }` that the operator's services answer with. */
export function readEnvelope<T>(text: string, readData: Reader<T>): Envelope<T> {
  const envelope = readReply(text, (value): Envelope<T> => {
    const { status, errorcode, data } = readHead(value);
    return status === '1' ? { kind: 'ok', data: readData(data, 'data') } : { kind: 'refused', errorcode };
  });
  return envelope ?? { kind: 'empty' };
}

/**
 * Asks until `take` returns true for a reply, three more times at most and 2 s apart; then, or when the request cannot
 * even start, it calls `giveUp`.
 */
export function askWithRetries(url: string, take: (text: string) => boolean, giveUp: () => void): void {
  const ask = (retriesLeft: number) => {
    const isStarted = WebInterfaceUtil.getDataXHR(url, (text) => {
      if (take(text)) return;
      if (retriesLeft === 0) giveUp();
      else clock.setTimeout(() => ask(retriesLeft - 1), RETRY_DELAY_MS);
    });
    if (!isStarted) giveUp();
  };
  ask(RETRIES);
}
