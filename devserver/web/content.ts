import type { IncomingMessage } from 'node:http';
import { type Reply, urlOf } from './http';

/** Serves a file of the sample content; the browser asks again each time and gets 304 while nothing changed. */
export async function serveResource(request: IncomingMessage): Promise<Reply | undefined> {
  // Loaded on demand: a test of the rules should not wait for the drawing kit.
  const { serveContent } = await import('../content/index');
  const file = await serveContent(urlOf(request).pathname);
  if (!file) return undefined;
  const etag = file.etag.endsWith('"') ? file.etag : `"${file.etag}"`;
  const headers = { ETag: etag, 'Cache-Control': 'no-cache' };
  if (request.headers['if-none-match'] === etag) return { status: 304, headers };
  return {
    status: 200,
    headers: { ...headers, 'Content-Type': file.type, 'Content-Length': file.body.byteLength },
    body: file.body,
  };
}
