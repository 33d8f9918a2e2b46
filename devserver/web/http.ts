import type { IncomingMessage, OutgoingHttpHeaders } from 'node:http';

const MAX_BODY_BYTES = 64 * 1024;
const LABEL_COOKIE = 'dev_account';

export interface Reply {
  status: number;
  headers: OutgoingHttpHeaders;
  body?: string | Uint8Array;
}

export function text(status: number, body: string, type = 'text/plain'): Reply {
  return { status, headers: { 'Content-Type': `${type}; charset=utf-8`, 'Cache-Control': 'no-store' }, body };
}

export function json(value: unknown): Reply {
  return text(200, JSON.stringify(value), 'application/json');
}

/** The address as the client wrote it, so that what we hand back works from a phone as from this machine. */
export function urlOf(request: IncomingMessage): URL {
  const scheme = 'encrypted' in request.socket ? 'https' : 'http';
  const host = request.headers.host ?? request.headers[':authority'] ?? 'localhost';
  return new URL(`${scheme}://${host}${request.url}`);
}

/** The body as text; one that is too long reads as empty. */
export async function readBody(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size <= MAX_BODY_BYTES) chunks.push(chunk);
  }
  return size <= MAX_BODY_BYTES ? Buffer.concat(chunks).toString() : '';
}

/**
 * Marks the browser with the account it last named. The bulletin query, a socket's upgrade and a guest's login name
 * none, and a test's faults must still find them. The label proves nothing and opens no account.
 */
export function withLabel(reply: Reply, accountName: string): Reply {
  const cookie = `${LABEL_COOKIE}=${encodeURIComponent(accountName)}; Path=/; HttpOnly; SameSite=Strict`;
  return { ...reply, headers: { ...reply.headers, 'Set-Cookie': cookie } };
}

export function labelOf(request: IncomingMessage): string | undefined {
  return new URLSearchParams(request.headers.cookie?.replace(/;\s*/g, '&')).get(LABEL_COOKIE) ?? undefined;
}
