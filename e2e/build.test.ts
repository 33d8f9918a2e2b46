import { execFile } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { chromium, type Page } from 'playwright';
import { preview } from 'vite';
import { beforeAll, describe, expect, onTestFinished, test } from 'vitest';
import { openPage, ROOT, type Site } from '../tools/browser';
import { launchOptions } from '../tools/chromium.mjs';
import {
  clickStart,
  closeBulletin,
  expectInWorld,
  expectText,
  freshAccount,
  PATIENCE,
  rewriteJson,
  rewriteServers,
} from './player';

const CDN = 'https://cdn.example.test';

describe('the production build', { timeout: 120_000 }, () => {
  let folder: string;
  let site: Site;

  beforeAll(async () => {
    folder = mkdtempSync(join(tmpdir(), 'build-'));
    await promisify(execFile)(process.execPath, ['--import', 'tsx', 'tools/build.ts', folder], { cwd: ROOT });
    const build = { outDir: join(folder, 'site') };
    const server = await preview({ root: ROOT, logLevel: 'warn', build, preview: { host: '127.0.0.1', port: 0 } });
    site = {
      origin: new URL(server.resolvedUrls?.local[0] ?? '').origin,
      browser: await chromium.launch(launchOptions()),
    };
    return async () => {
      await site.browser.close();
      await server.close();
      rmSync(folder, { recursive: true });
    };
  }, 180_000);

  const filesOf = (part: string) =>
    readdirSync(join(folder, part), { recursive: true, encoding: 'utf8' }).filter((file) => file.includes('.'));

  /** Opens the game with these platform settings, while a second origin serves the same build below /v2/. */
  async function open(address: string, settings: object = {}, prepare?: (page: Page) => unknown) {
    const scripts: string[] = [];
    const visit = await openPage(site, address, {
      async prepare(page) {
        page.on('request', (request) => request.resourceType() === 'script' && scripts.push(request.url()));
        await rewriteJson<object>(page, 'platform.json', (platform) => Object.assign(platform, settings));
        await page.route(`${CDN}/v2/**`, (route) => {
          const path = join(folder, 'site', new URL(route.request().url()).pathname.slice('/v2/'.length));
          return route.fulfill({ path, headers: { 'Access-Control-Allow-Origin': '*' } });
        });
        await prepare?.(page);
      },
    });
    onTestFinished(() => visit.page.close());
    return { ...visit, scripts };
  }

  test('has fixed names for the programs only, its maps apart, and nothing of development in it', async () => {
    const unhashed = filesOf('site').filter((file) => !/^assets\/.+-[\w-]{8}\.(js|woff2)$/.test(file));
    expect(unhashed.sort()).toEqual(['index.html', 'loader.js', 'main.js', 'sdk/DA_PU_SDK.js', 'sdk/SOLVEN_SDK.js']);

    const sources = filesOf('maps').flatMap(
      (file): string[] => JSON.parse(readFileSync(join(folder, 'maps', file), 'utf8')).sources,
    );
    expect(sources.filter((source) => source.endsWith('/Stage.ts'))).toHaveLength(1);
    expect(sources.filter((source) => /devserver|testing|gallery|debugPanel|\.test\./i.test(source))).toEqual([]);

    const { token_sing_key } = await (await fetch(`${site.origin}/platform.json`)).json();
    const shipped = filesOf('site').map((file) => readFileSync(join(folder, 'site', file), 'latin1'));
    expect(shipped.filter((text) => text.includes(token_sing_key) || text.includes('sourceMappingURL='))).toHaveLength(
      0,
    );
  });

  test.each([
    ['its own address', '', '/main.js'],
    ['another origin', 'v2', `${CDN}/v2/assets/main-`],
  ])('plays with the main program from %s, on one engine', async (_, cdn, mainScript) => {
    const account = freshAccount();
    const settings = cdn ? { game_cdn: `${CDN}/{0}`, scriptOrigins: [CDN] } : {};
    const { page, errors, scripts } = await open(`?user_name=${account}`, settings, (page) =>
      rewriteServers(page, { cdn }),
    );
    await closeBulletin(page);
    await clickStart(page);
    await expectInWorld(site, page, account);
    expect(scripts).toContainEqual(expect.stringContaining(mainScript));
    expect(new Set(scripts.filter((url) => url.includes('/engine-'))).size).toBe(1);
    expect(await page.locator('#stage canvas').count()).toBe(1);
    expect(errors).toEqual([]);
  });

  test('runs no program from an origin that is not listed, whatever the address says', async () => {
    const address = `?user_name=${freshAccount()}&scriptOrigins=${CDN}`;
    const { page, scripts } = await open(address, {}, (page) => rewriteServers(page, { cdn: `${CDN}/v2/` }));
    await closeBulletin(page);
    await clickStart(page);
    await expectText(page, '遊戲載入失敗');
    expect(scripts.filter((url) => url.startsWith(CDN))).toEqual([]);
  });

  test("loads platform 1's adapter and its script before the login view", async () => {
    const settings = { pf_id: 1, channelScriptUrl: `${CDN}/channel.js`, scriptOrigins: [CDN] };
    const body = 'window.dapuh5 = { submitAccount: (role) => { window.scene = role.scene_Id; } };';
    const { page } = await open(`?user_name=${freshAccount()}`, settings, (page) =>
      page.route(settings.channelScriptUrl, (route) => route.fulfill({ body, contentType: 'text/javascript' })),
    );
    await closeBulletin(page);
    await clickStart(page);
    await expect.poll(() => page.evaluate('window.scene'), PATIENCE).toBe('enterServer');
  });

  test('knows neither sample players nor the developer login', async () => {
    const { page } = await open('?player=rich&login=debug');
    await page.getByText('缺少登入資訊').waitFor();
  });
});
