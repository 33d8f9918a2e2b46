/*
 * Runs the plugin inside a real development server and plays the page's part: plain requests fetch
 * the code, and a WebSocket receives what Vite pushes. The steps build on each other, from a first
 * bundle through a faulty save to a good one that has to clear the fault.
 */
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServer } from 'vite';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocket } from 'ws';
import { bundledGame } from './bundledGame';

/** A program of two files, of which `word` is the one to save. */
async function serveProgram(code: string) {
  const root = mkdtempSync(join(tmpdir(), 'program-'));
  onTestFinished(() => rmSync(root, { recursive: true }));
  const word = join(root, 'src/word.ts');
  mkdirSync(join(root, 'src'));
  writeFileSync(join(root, 'tsconfig.json'), '{}');
  // The plugin also works out which modules the loader needs, so this file has to exist even
  // though it does nothing.
  writeFileSync(join(root, 'src/loader.ts'), 'export {};');
  writeFileSync(join(root, 'src/main.ts'), "export * from './word';");
  writeFileSync(word, code);
  const address = { host: '127.0.0.1', port: 0, watch: null };
  const plugins = [bundledGame()];
  const server = await createServer({ root, configFile: false, logLevel: 'silent', plugins, server: address });
  await server.listen();
  onTestFinished(() => server.close());
  const { origin } = new URL(server.resolvedUrls?.local[0] ?? '');
  return {
    origin,
    word,
    read: async (path: string) => (await fetch(origin + path)).text(),
    save(code: string) {
      writeFileSync(word, code);
      // With `watch: null` nothing notices the write, so the event is raised by hand. It leads to
      // `hotUpdate`, which drops the cached bundle.
      server.watcher.emit('change', word);
    },
  };
}

test('the program is one file with its map beside it; a save reloads the page, and shows a fault there', async () => {
  const { origin, word, read, save } = await serveProgram('export const word: string = "first";');
  expect(await read('/src/main.ts')).toContain('game.bundle.js');
  const code = await read('/game.bundle.js');
  expect(code).toContain('"first"');
  expect(code).toMatch(/\n\/\/# sourceMappingURL=game\.bundle\.js\.map$/);
  expect(JSON.parse(await read('/game.bundle.js.map')).sources).toContain('src/word.ts');

  const page = new WebSocket(origin.replace('http', 'ws'), 'vite-hmr');
  const nextMessage = async () => JSON.parse(`${(await once(page, 'message'))[0]}`);
  // Vite greets each new client; the messages under test come after that.
  await nextMessage();
  // The listener is set before the save, since `once` misses a message that has already come.
  const reload = nextMessage();
  save('export const word: string = "second";\nconst fault = ;');
  expect(await reload).toMatchObject({ type: 'full-reload' });
  const shown = nextMessage();
  // The save only dropped the old bundle. This request builds the new one and so brings up the
  // fault.
  await read('/src/main.ts');
  expect(await shown).toMatchObject({ type: 'error', err: { loc: { file: word, line: 2 } } });

  const again = nextMessage();
  save('export const word: string = "third";');
  expect(await again).toMatchObject({ type: 'full-reload' });
  expect(await read('/game.bundle.js')).toContain('"third"');
});
