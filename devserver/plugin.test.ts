/*
 * Starts real Vite servers with the devserver plugin and talks to them over HTTP and WebSocket.
 * The first test runs against both the dev and the preview server; the second needs the dev
 * server, for its watcher and its reload messages. Each test gets its own server, which is closed
 * when the test ends.
 */
import { once } from 'node:events';
import { resolve } from 'node:path';
import { createServer, type InlineConfig, preview } from 'vite';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocket } from 'ws';
import { devserver } from './plugin';
import { TestClient } from './testing/TestClient';

/**
 * Port 0 lets the system pick a free one, so the tests read the real address from the running
 * server.
 */
const address = { host: '127.0.0.1', port: 0 };
/**
 * A function, so that each server gets a plugin instance of its own. File watching is off; the
 * second test emits its change event by hand.
 */
const config = (): InlineConfig => ({
  configFile: false,
  logLevel: 'silent',
  cacheDir: '.cache/vite-plugin-test',
  optimizeDeps: { noDiscovery: true },
  plugins: [devserver()],
  server: { ...address, watch: null },
  preview: address,
});

const starters = { dev: async () => (await createServer(config())).listen(), preview: () => preview(config()) };

async function start(kind: keyof typeof starters) {
  const server = await starters[kind]();
  onTestFinished(() => server.close());
  return { server, origin: new URL(server.resolvedUrls?.local[0] ?? '').origin };
}

test.each(['dev', 'preview'] as const)(
  'the %s server has queries, content and socket on its port',
  { timeout: 60_000 },
  async (kind) => {
    const { origin } = await start(kind);
    expect((await (await fetch(`${origin}/platform.json`)).json()).getTokenUrl).toBe(`${origin}/H5User/Login/g/16`);
    expect(await new TestClient(origin).logIn({ accName: 'x', accId: '1', sign: '', time: 0 })).toBe(1);

    const manifest = `${origin}/resource/default.res.json?v=1`;
    const first = await fetch(manifest);
    expect(await first.json()).toHaveProperty('groups');
    // Sending the ETag back must yield 304, with no second transfer of the content.
    expect((await fetch(manifest, { headers: { 'If-None-Match': first.headers.get('ETag') ?? '' } })).status).toBe(304);
    expect((await fetch(`${origin}/resource/nothing`)).status).toBe(404);
  },
);

test('Vite keeps its own socket, and a saved rule restarts the devserver and reloads the page', {
  timeout: 60_000,
}, async () => {
  const { server, origin } = await start('dev');
  // The subprotocol marks this socket as Vite's; the plugin takes only sockets without one.
  const page = new WebSocket(origin.replace('http', 'ws'), 'vite-hmr');
  const nextMessage = async () => JSON.parse(`${(await once(page, 'message'))[0]}`).type;
  expect(await nextMessage()).toBe('connected');
  const client = new TestClient(origin);
  // An answered request proves that the devserver is loaded and the game socket open before the
  // restart.
  await client.ask();

  // Listening starts before the event is emitted, or the reload message could be missed.
  const reload = nextMessage();
  if ('watcher' in server) server.watcher.emit('all', 'change', resolve('devserver/game/rules/player.ts'));
  expect(await reload).toBe('full-reload');
  // The restart closes the old game socket; the query after it then makes the devserver load
  // again.
  await client.closed;
  expect((await fetch(`${origin}/platform.json`)).status).toBe(200);
});
