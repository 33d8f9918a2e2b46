/*
 * Plays the production build in a real browser. The build is made and served once for the whole
 * suite; a test then opens a page of its own through `open`, which rewrites the platform settings
 * and records the scripts requested. The helpers steer the game by the texts and image names that
 * `shownOn` reports, and by bare coordinates where they must. One test opens no page and inspects
 * the built files instead.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright';
import { beforeAll, describe, expect, onTestFinished, test } from 'vitest';
import { openPage, type Site } from '../tools/browser';
import { startBuiltSite } from '../tools/builtSite';
import {
  clickOn,
  clickStart,
  closeBulletin,
  control,
  expectInWorld,
  expectShown,
  freshAccount,
  PATIENCE,
  rewriteJson,
  rewriteServers,
  shownOn,
} from './player';

declare global {
  interface Window {
    /** The lengths of the sounds that the browser has begun to play, in seconds. */
    playedSounds: number[];
  }
}

/**
 * Nothing answers at this host: requests to it are fulfilled by the page's routes.
 */
const CDN = 'https://cdn.example.test';
/**
 * Both points are page pixels, so they must move along with the layout.
 */
const QUANTITY_FIELD = { x: 1080, y: 484 };
const BESIDE_THE_RESULT = { x: 60, y: 680 };
/** A minute of game time, at the pace of a machine that can hardly draw it. */
const BATTLE_PATIENCE = { timeout: 400_000, interval: 1000 };

/**
 * Runs inside the page, where it is sent as source text: it can use nothing from this module. It
 * must be installed before the game's own scripts start a sound.
 */
function hearSounds(): void {
  const { start } = AudioBufferSourceNode.prototype;
  window.playedSounds = [];
  // A plain function, since `this` has to be the source node that is being started.
  AudioBufferSourceNode.prototype.start = function (...when) {
    window.playedSounds.push(this.buffer?.duration ?? 0);
    start.apply(this, when);
  };
}

/** Buys wine, which lies below the edge of the list: two lots for 40 of the 100 gold. */
async function buyInMall(page: Page): Promise<void> {
  await clickOn(page, 'btnMall');
  await expectShown(page, '軍備自選箱');
  await page.mouse.move(600, 500);
  await page.mouse.down();
  // The steps produce move events along the way, so that the game sees a drag of 250 pixels and
  // not a single jump.
  await page.mouse.move(600, 250, { steps: 6 });
  await page.mouse.up();
  expect(await shownOn(page), 'a drag chooses nothing').toContain('張榜天下');
  await clickOn(page, '村釀');
  await expectShown(page, '犒軍的濁酒');
  await page.mouse.click(QUANTITY_FIELD.x, QUANTITY_FIELD.y);
  // Selects the present number, so that the 2 replaces it instead of being added to it.
  await page.keyboard.press('Control+A');
  await page.keyboard.type('2');
  // Empties the record, so that the check below hears the purchase and not earlier clicks. Until a
  // sound starts, Math.max of nothing is -Infinity and the poll goes on.
  await page.evaluate(() => window.playedSounds.splice(0));
  await clickOn(page, '購買');
  // 100 less 40 leaves 60. The anchors demand a line of its own, so 160 or 600 would not pass.
  await expect.poll(() => shownOn(page), PATIENCE).toMatch(/^60$/m);
  // The sound library unlocks the browser's audio with one sample of silence.
  await expect.poll(() => page.evaluate(() => Math.max(...window.playedSounds)), PATIENCE).toBeGreaterThan(0.05);
  await clickOn(page, 'btn_back');
}

/** Gives the name of the general. */
async function drawGeneral(page: Page): Promise<string> {
  await clickOn(page, '酒館');
  await clickOn(page, 'pub_2.png');
  await clickOn(page, 'btn_buy_one');
  await expectShown(page, 'btn_confirm');
  // The name is the line after the border image: `nameBorder_4.png` followed by `顧長纓` yields
  // `顧長纓`. It is read before the confirm button closes the result.
  const names = [...(await shownOn(page)).matchAll(/nameBorder_\d\.png\n(.+)/g)];
  await clickOn(page, 'btn_confirm');
  await clickOn(page, 'btn_back');
  await clickOn(page, 'btn_back');
  return names.at(-1)?.[1] ?? '';
}

/** Attacks the next city of the campaign with the army that the server offers; `recruit` is among the generals. */
async function takeCity(page: Page, recruit: string): Promise<void> {
  await clickOn(page, 'btnCityMain');
  await clickOn(page, '柳溪');
  // The flag must be missing now, or finding it at the end would not prove that the city was
  // taken.
  expect(await shownOn(page)).not.toContain('citySkin_json.flag');
  await clickOn(page, '出征');
  // Counts whole lines only. Without a match the result is undefined, and the poll tries again.
  const chosen = async () => (await shownOn(page)).match(/^顧長纓$/gm)?.length;
  await expect.poll(chosen, { ...PATIENCE, message: 'in the list and in the army' }).toBe(2);
  expect((await shownOn(page)).split('\n')).toContain(recruit);
  await clickOn(page, '出戰');
  await clickOn(page, 'prepFight_9');
  await clickOn(page, 'fightUI_json.btn3_1');
  // Waits for either ending, so a lost battle fails at the next line instead of using up the long
  // timeout.
  await expect.poll(() => shownOn(page), BATTLE_PATIENCE).toMatch(/fightSuc|fightFail/);
  expect(await shownOn(page)).toContain('fightSuc');
  // The result stays until all of it has been shown.
  const tapBesideResult = async () => {
    await page.mouse.click(BESIDE_THE_RESULT.x, BESIDE_THE_RESULT.y);
    return shownOn(page);
  };
  // Taps again every second, because a tap that comes too early does not close the result.
  await expect.poll(tapBesideResult, { ...PATIENCE, interval: 1000 }).not.toContain('fightSuc');
  await expectShown(page, 'citySkin_json.flag');
}

describe('the production build', { timeout: 600_000 }, () => {
  let folder: string;
  let site: Site;

  beforeAll(async () => {
    const built = await startBuiltSite();
    folder = built.folder;
    site = built;
    // Vitest runs a function returned from `beforeAll` as the teardown, so this stops the site
    // after the last test.
    return built.close;
  }, 180_000);

  // The recursive listing includes folders; asking for a dot in the path leaves them out.
  const filesOf = (part: string) =>
    readdirSync(join(folder, part), { recursive: true, encoding: 'utf8' }).filter((file) => file.includes('.'));

  /** Opens the game with these platform settings, while a second origin serves the same build below /v2/. */
  async function open(address: string, settings: object = {}, prepare?: (page: Page) => unknown) {
    const scripts: string[] = [];
    const visit = await openPage(site, address, {
      async prepare(page) {
        // Listening starts before the page is loaded, so the first scripts are recorded too. The
        // array keeps filling after `open` has returned.
        page.on('request', (request) => request.resourceType() === 'script' && scripts.push(request.url()));
        await rewriteJson<object>(page, 'platform.json', (platform) => Object.assign(platform, settings));
        await page.route(`${CDN}/v2/**`, (route) => {
          // `/v2/assets/a.js` loses its first four characters and is read from `site/assets/a.js`
          // in the build folder.
          const path = join(folder, 'site', new URL(route.request().url()).pathname.slice('/v2/'.length));
          return route.fulfill({ path, headers: { 'Access-Control-Allow-Origin': '*' } });
        });
        // Playwright tries the newest matching route first, so a route that a test adds here wins
        // over those above.
        await prepare?.(page);
      },
    });
    onTestFinished(() => visit.page.close());
    return { ...visit, scripts };
  }

  test('has fixed names for the programs only, its maps apart, and nothing of development in it', async () => {
    // Drops hashed names such as `assets/main-AbC12_x9.js`; whatever remains must be exactly the
    // list below.
    const unhashed = filesOf('site').filter((file) => !/^assets\/.+-[\w-]{8}\.(js|woff2)$/.test(file));
    expect(unhashed.sort()).toEqual(['index.html', 'loader.js', 'main.js', 'sdk/DA_PU_SDK.js', 'sdk/SOLVEN_SDK.js']);

    // A source map names the modules that went into its bundle, and so tells what was shipped.
    const sources = filesOf('maps').flatMap(
      (file): string[] => JSON.parse(readFileSync(join(folder, 'maps', file), 'utf8')).sources,
    );
    // Finding the stage exactly once shows that the engine is not bundled twice, and that the next
    // check does not pass on an empty list.
    expect(sources.filter((source) => source.endsWith('/Stage.ts'))).toHaveLength(1);
    expect(sources.filter((source) => /devserver|testing|gallery|debugPanel|\.test\./i.test(source))).toEqual([]);

    const { token_sing_key } = await (await fetch(`${site.origin}/platform.json`)).json();
    // Latin-1 turns every byte into one character, so fonts can be searched like text.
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
    // The server's `cdn` fills the `{0}`: `v2` gives the address below which the main program is
    // expected.
    const settings = cdn ? { game_cdn: `${CDN}/{0}`, scriptOrigins: [CDN] } : {};
    const { page, errors, scripts } = await open(`?user_name=${account}`, settings, (page) =>
      rewriteServers(page, { cdn }),
    );
    await closeBulletin(page);
    await clickStart(page);
    await expectInWorld(site, page, account);
    expect(scripts).toContainEqual(expect.stringContaining(mainScript));
    // Counts distinct addresses, so an engine loaded from both origins would show up as two.
    expect(new Set(scripts.filter((url) => url.includes('/engine-'))).size).toBe(1);
    expect(await page.locator('#stage canvas').count()).toBe(1);
    expect(errors).toEqual([]);
  });

  test('is played by mouse and keyboard: shopping, recruiting, taking a city', { timeout: 900_000 }, async () => {
    const account = freshAccount('new~steps0-20~level12');
    // Seeded before the page opens, so that chance runs the same way each time.
    await control(site, account, { do: 'setSeed', seed: 1 });
    const { page, errors } = await open(`?user_name=${account}`, {}, (page) => page.addInitScript(hearSounds));
    await closeBulletin(page);
    await clickStart(page);
    await expectInWorld(site, page, account);

    // The order matters: the mall counts on the full 100 gold, and the attack looks for the
    // general just drawn.
    await buyInMall(page);
    const general = await drawGeneral(page);
    await takeCity(page, general);
    expect(errors).toEqual([]);
  });

  test('runs no program from an origin that is not listed, whatever the address says', async () => {
    const address = `?user_name=${freshAccount()}&scriptOrigins=${CDN}`;
    const { page, scripts } = await open(address, {}, (page) => rewriteServers(page, { cdn: `${CDN}/v2/` }));
    await closeBulletin(page);
    await clickStart(page);
    await expectShown(page, '遊戲載入失敗');
    // Scripts are recorded when requested, and the route would have served them, so an empty list
    // means that none was even asked for.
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
    // This wait is the assertion: it throws if the message about missing login data does not
    // appear.
    await page.getByText('缺少登入資訊').waitFor();
  });
});
