/*
 * Takes the loader from a page address into the world, and through the failures that can stop it
 * on the way. One site serves the suite, and each test opens a page of its own, often with a hook
 * that watches or changes its requests, or after telling the devserver which queries of an account
 * shall fail. The tests then read the words on the stage and click on it, and those that enter the
 * world ask the server whether the account has arrived.
 */
import type { Page } from 'playwright';
import { afterAll, beforeAll, describe, expect, onTestFinished, test } from 'vitest';
import { openPage, startSite } from '../tools/browser';
import {
  clickOn,
  clickStart,
  closeBulletin,
  control,
  expectInWorld,
  expectShown,
  freshAccount,
  PATIENCE,
  rewriteServers,
  shownOn,
} from './player';

const NO_CONNECTION = '無法連接伺服器，請稍後再試。';
const NAME_FIELD = { x: 640, y: 315 };
const CREATE_BUTTON = { x: 640, y: 455 };

describe('the loader on the development server', { timeout: 600_000 }, () => {
  let site: Awaited<ReturnType<typeof startSite>>;
  beforeAll(async () => {
    site = await startSite();
  }, 180_000);
  afterAll(() => site.close());

  // Call it inside a test: onTestFinished belongs to the running test, and closes the page even
  // when that test fails.
  async function open(address: string, prepare?: (page: Page) => unknown) {
    const visit = await openPage(site, address, { prepare });
    onTestFinished(() => visit.page.close());
    return visit;
  }

  test('leads from the address over bulletin and server list into the world, on the picked server', async () => {
    const steps: number[] = [];
    const { page, errors } = await open('?player=rich', (page) =>
      page.on('request', (request) => {
        // The equals sign is matched in its percent-encoded form: step%3D20 gives 20.
        const step = /step%3D(\d+)/.exec(request.url());
        if (step) steps.push(Number(step[1]));
      }),
    );
    await closeBulletin(page);
    await clickOn(page, '選區');
    await expectShown(page, '中山靖王');
    await clickOn(page, '4-赤壁烽火');
    await expectShown(page, '該伺服器正在維護中');
    await clickOn(page, '2-群雄逐鹿');
    expect(await shownOn(page)).not.toContain('全部區服');
    // The wait begins before the click, because a request sent at once would otherwise be missed.
    // It is awaited after the click.
    const userData = page.waitForRequest(/get_login_info/, PATIENCE);
    await clickStart(page);

    const query = new URL((await userData).url()).searchParams;
    expect(query.get('serverid')).toBe('100110005');
    expect(query.get('username')).toMatch(/^rich~\w+$/);
    await expectInWorld(site, page, query.get('username') ?? '');
    await expectShown(page, '中山靖王');
    expect(await shownOn(page)).not.toMatch(/^GM$/m);
    // The steps do not count upwards: 80 comes after 90, and 30 after 100. What follows the eighth
    // is left open.
    expect(steps.slice(0, 8)).toEqual([1, 20, 70, 90, 80, 100, 30, 40]);
    expect(errors).toEqual([]);
  });

  test('refuses to start a server in maintenance, and stays', async () => {
    const { page } = await open('?player=rich', (page) => rewriteServers(page, { status: 0 }));
    await closeBulletin(page);
    await clickStart(page);
    await expectShown(page, '伺服器正在維護中...');
    await clickOn(page, '確定');
    await clickOn(page, '選區');
    await expectShown(page, '全部區服');
    // For a missing global typeof gives 'undefined' instead of throwing, so this shows that no
    // Main has been loaded.
    expect(await page.evaluate('typeof Main')).toBe('undefined');
  });

  test('gets over a refused list and a broken bulletin', async () => {
    const account = freshAccount();
    // Both failures must be set before the page opens and asks, which is why the test makes up the
    // account's name itself.
    await control(site, account, { do: 'failQuery', query: 'serverList', count: 1, how: 'status0' });
    await control(site, account, { do: 'failQuery', query: 'bulletin', count: 1, how: 'notJson' });
    const asked: string[] = [];
    const { page } = await open(`?user_name=${account}`, (page) =>
      page.on('request', (request) => asked.push(...(request.url().match(/getPfSrvList|getLoginBulletin/) ?? []))),
    );
    await expectShown(page, '開發服公告');
    // One refusal each means two requests each, and the bulletin is not asked for until the list
    // has come.
    expect(asked).toEqual(['getPfSrvList', 'getPfSrvList', 'getLoginBulletin', 'getLoginBulletin']);
  });

  // A list that is not JSON ends in the alert after a single answer, while the bulletin is made to
  // fail four times. By then the count is used up, so the reloaded page gets proper answers.
  test.each([
    { query: 'serverList', count: 1, how: 'notJson' },
    { query: 'bulletin', count: 4, how: 'status0' },
  ] as const)('ends in the reload alert when the $query fails for good, and the reload mends it', async (failure) => {
    const account = freshAccount();
    await control(site, account, { do: 'failQuery', ...failure });
    const { page } = await open(`?user_name=${account}`);
    await expectShown(page, NO_CONNECTION);
    // The wait for the load event stands first in the array, so it is already listening when the
    // click sets off the reload.
    await Promise.all([page.waitForEvent('load', PATIENCE), clickOn(page, '確定')]);
    await expectShown(page, '開發服公告');
  });

  test('says so on the page itself when its own pictures do not come', async () => {
    const { page } = await open('?player=rich', (page) =>
      page.route(/gameloader\.res/, (route) => route.fulfill({ status: 404 })),
    );
    // Looked up in the document by its role, not on the stage, which lacks its pictures here.
    await page.getByRole('button', { name: '重新載入' }).waitFor(PATIENCE);
  });

  test('lets a new account name its role with the keyboard, and takes it into the world', async () => {
    const account = freshAccount('norole');
    const { page, errors } = await open(`?user_name=${account}`);
    await closeBulletin(page);
    await clickStart(page);
    await expectShown(page, '敢問主公尊姓大名');
    // The click gives the name field the focus; without it the typed name would go elsewhere.
    await page.mouse.click(NAME_FIELD.x, NAME_FIELD.y);
    await page.keyboard.type('常山子龍');
    await page.mouse.click(CREATE_BUTTON.x, CREATE_BUTTON.y);
    await expectInWorld(site, page, account);
    expect(errors).toEqual([]);
  });

  test('?open= needs no tap, and for the GM console makes the player a game master', async () => {
    const { page, errors } = await open('?open=gm');
    await expectShown(page, 'GM 控制台');
    expect(errors).toEqual([]);
  });

  test('?login=debug shows the developer login with no loading view over it', async () => {
    const { page } = await open('?login=debug');
    await expectShown(page, '进入游戏');
    expect(await shownOn(page)).not.toContain('資源加載中');
  });
});
