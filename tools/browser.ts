import { fileURLToPath } from 'node:url';
import { type Browser, chromium, type Page, type Request } from 'playwright';
import { createServer } from 'vite';
import { launchOptions } from './chromium.mjs';

export const ROOT = fileURLToPath(new URL('..', import.meta.url));

/** Only a page isolated by these gets a clock finer than 100 µs. */
const ISOLATION = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };
const QUIET_MS = 500;
/** Without a GPU, sixty pictures a second take every core. The game's time runs true down to ten. */
const SLOW_SCREEN = `{
  const request = requestAnimationFrame;
  globalThis.requestAnimationFrame = (callback) => setTimeout(() => request(callback), 70);
}`;

export interface PageOptions {
  width?: number;
  height?: number;
  /** Draws as often as the screen allows, for measurements. */
  fullRate?: boolean;
  /** Runs before the first request: the place for routes and init scripts. */
  prepare?: (page: Page) => unknown;
}

/** A Chromium and the address of the server it visits. */
export interface Site {
  browser: Browser;
  /** Without a closing slash: `http://127.0.0.1:41234`. */
  origin: string;
}

/** A page, and what went wrong on it so far. */
export interface Visit {
  page: Page;
  /** Uncaught exceptions and the console's errors, failed requests among them. */
  errors: string[];
  warnings: string[];
  /** Resolves once no request has been under way for half a second; rejects, naming them, when some never end. */
  quiet(timeoutMs?: number): Promise<void>;
}

/** Starts the development server on a free port, deaf to changed files, and a Chromium. */
export async function startSite({ isolated = false } = {}): Promise<Site & { close(): Promise<void> }> {
  const server = await createServer({
    root: ROOT,
    logLevel: 'warn',
    clearScreen: false,
    server: { host: '127.0.0.1', port: 0, hmr: false, forwardConsole: false, headers: isolated ? ISOLATION : {} },
    // Merging the configuration would drop a plain `watch: null`.
    plugins: [{ name: 'no-watch', config: (config) => void Object.assign(config.server ?? {}, { watch: null }) }],
  });
  try {
    await server.listen();
    const { origin } = new URL(server.resolvedUrls?.local[0] ?? '');
    const browser = await chromium.launch(launchOptions());
    return { browser, origin, close: () => browser.close().finally(() => server.close()) };
  } catch (error) {
    await server.close();
    throw error;
  }
}

/** Opens an address (`?player=rich`, `/bench/page.html`) in a page with storage of its own. */
export async function openPage(
  site: Site,
  address: string,
  { width = 1280, height = 720, fullRate = false, prepare }: PageOptions = {},
): Promise<Visit> {
  const page = await site.browser.newPage({ viewport: { width, height } });
  const visit = { page, ...collectProblems(page), quiet: watchNetwork(page) };
  // tsx wraps named functions in this helper, also those that `page.evaluate` sends over.
  await page.addInitScript('globalThis.__name = (target) => target');
  if (!fullRate) await page.addInitScript(SLOW_SCREEN);
  await prepare?.(page);
  await page.goto(new URL(address, site.origin).href, { timeout: 60_000 });
  return visit;
}

function collectProblems(page: Page): Pick<Visit, 'errors' | 'warnings'> {
  const errors: string[] = [];
  const warnings: string[] = [];
  page.on('pageerror', (error) => errors.push(error.stack || error.message));
  page.on('console', (message) => {
    const text = message.text();
    const { url } = message.location();
    // Neither the browser's wish for an icon nor its software renderer's hints are the game's doing.
    if (url.endsWith('/favicon.ico') || text.includes('GL Driver Message')) return;
    if (message.type() === 'warning') warnings.push(text);
    if (message.type() === 'error') errors.push(text.startsWith('Failed to load') ? `${text}: ${url}` : text);
  });
  return { errors, warnings };
}

// Playwright's own "networkidle" comes once per navigation; a game loads again after every tap.
function watchNetwork(page: Page): Visit['quiet'] {
  const pending = new Set<Request>();
  let lastEnd = 0;
  const end = (request: Request) => {
    pending.delete(request);
    lastEnd = Date.now();
  };
  page.on('request', (request) => pending.add(request));
  page.on('requestfinished', end).on('requestfailed', end);
  return async (timeoutMs = 60_000) => {
    const start = Date.now();
    while (pending.size > 0 || Date.now() - Math.max(start, lastEnd) < QUIET_MS) {
      if (Date.now() - start > timeoutMs) {
        throw new Error(`The network did not go quiet: ${[...pending].map((request) => request.url()).join(', ')}`);
      }
      // Asking the page also waits out a long task that is about to send more requests.
      await page.evaluate('new Promise((resolve) => setTimeout(resolve, 50))').catch((error: unknown) => {
        if (page.isClosed()) throw error;
      });
    }
  };
}
