/*
 * Runs the production build in a child process, serves its result through Vite's preview server on
 * a free port and starts a browser for it; the caller must call `close`, which stops both and
 * deletes the build.
 */
import { execFile } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { chromium } from 'playwright';
import { preview } from 'vite';
import { ROOT, type Site } from './browser';
import { launchOptions } from './chromium.mjs';

/** Builds the game into a folder of its own, serves it beside the devserver, and starts a Chromium. */
export async function startBuiltSite(): Promise<Site & { folder: string; close(): Promise<void> }> {
  const folder = mkdtempSync(join(tmpdir(), 'build-'));
  // The temporary path is absolute, so the build script writes there whatever `INIT_CWD` says.
  await promisify(execFile)(process.execPath, ['--import', 'tsx', 'tools/build.ts', folder], { cwd: ROOT });
  const build = { outDir: join(folder, 'site') };
  const server = await preview({ root: ROOT, logLevel: 'warn', build, preview: { host: '127.0.0.1', port: 0 } });
  const { origin } = new URL(server.resolvedUrls?.local[0] ?? '');
  const browser = await chromium.launch(launchOptions());
  const close = async () => {
    await browser.close();
    await server.close();
    rmSync(folder, { recursive: true });
  };
  return { folder, origin, browser, close };
}
