/*
 * Builds the account pages into a temporary folder and checks them in Chromium as plain files,
 * without a server. BRIDGE stands in for the native shell: it writes down each call of a page and
 * answers a few of them, while the tests play the shell's callbacks by calling the page's global
 * functions. Each test gets its page from open, together with the lists of alerts and problems
 * that fill up as the page runs. The recorded calls live in the page itself, and reading them
 * empties them.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type Browser, chromium, type Page } from 'playwright';
import { beforeAll, describe, expect, test } from 'vitest';
import { ROOT } from '../tools/browser';
import { buildPages } from '../tools/buildPages';
import { launchOptions } from '../tools/chromium.mjs';

/**
 * Given to open as the user agent, it makes the login page offer Game Center, which stays hidden
 * under the default one.
 */
const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X)';
/** Records what the page asks of the shell, which answers at once where the page waits for it. */
const BRIDGE = `{
  const values = { sdkIsNetworkConnected: true, isMobileConnected: false, sdkGetNotchHeight: 48, getBasicInfo: '{"model":"x"}' };
  window.calls = [];
  window.zorWebApi = new Proxy({}, { get: (_, name) => (...args) => (calls.push([name, ...args]), values[name]) });
}`;

describe('the account pages, opened as files', { timeout: 60_000 }, () => {
  let folder: string;
  let browser: Browser;

  beforeAll(async () => {
    folder = mkdtempSync(join(tmpdir(), 'pages-'));
    await buildPages(join(ROOT, 'src/pages'), folder);
    browser = await chromium.launch(launchOptions());
    // Vitest runs a function returned from beforeAll as the teardown of the suite.
    return async () => {
      await browser.close();
      rmSync(folder, { recursive: true });
    };
  }, 90_000);

  /** `alerts` collects the system's alerts, `problems` errors and whatever the page asks of the network. */
  async function open(address: string, userAgent?: string) {
    const page = await browser.newPage({ userAgent, viewport: { width: 1920, height: 1080 } });
    // Handlers keep adding to these same two arrays after open has returned, so a test must empty
    // them in place and not replace them.
    const [alerts, problems]: string[][] = [[], []];
    page.on('dialog', (dialog) => {
      alerts.push(dialog.message());
      // An alert halts the scripts of the page until it is answered, and with a listener attached
      // Playwright no longer answers it by itself.
      void dialog.accept();
    });
    page.on('pageerror', (error) => problems.push(error.message));
    page.on('requestfailed', (request) => problems.push(request.url()));
    page.on('request', (request) => {
      // The pages must work without a network, so any request other than for a file or a data
      // address is a problem, even if it succeeds.
      if (!/^(file|data):/.test(request.url())) problems.push(request.url());
    });
    // Must come before goto, so that the bridge exists when the page's first script runs. It runs
    // again on every load, so a reload starts with an empty list of calls.
    await page.addInitScript(BRIDGE);
    await page.goto(pathToFileURL(folder).href + address);
    // Hands over the calls since the last reading and empties the list, so each check sees just
    // the new ones.
    const callsOf = () => page.evaluate<unknown[][]>('calls.splice(0)');
    return { page, alerts, problems, callsOf };
  }

  // Gives the visible panels in document order, by their ids without the ending: loginPanel
  // becomes login.
  const panelsOf = (page: Page) =>
    page.locator('.panel:visible').evaluateAll((panels) => panels.map(({ id }) => id.replace('Panel', '')));

  // The name of the parameter may be in any case, its value may not: ACTION=openBindingPage opens
  // the binding, action=openbindingpage falls back to the login.
  test.each([
    ['', ['login']],
    ['?action=alertBinding', ['login', 'dialog']],
    ['?ACTION=openBindingPage', ['binding']],
    ['?action=openbindingpage', ['login']],
    ['?action=openAgreementPage', ['agreement']],
  ])('%s shows %j, and the back key leads to the login from where a back control shows', async (query, panels) => {
    const { page, problems } = await open(`/seaLogin.html${query}`);
    expect(await panelsOf(page)).toEqual(panels);
    await page.evaluate('goBack()');
    // Where the login already shows, going back changes nothing, and even the dialog over it
    // stays. From the binding or the agreement it leads to the login.
    expect(await panelsOf(page)).toEqual(panels.includes('login') ? panels : ['login']);
    expect(problems).toEqual([]);
  });

  test('an entry logs in only once the agreement is ticked; upgrades need no tick', async () => {
    const { page, alerts, problems, callsOf } = await open('/seaLogin.html');
    for (const name of ['遊客登入', 'Facebook登入', 'Google登入']) await page.getByText(name).click();
    // The agreement is ticked from the start, so all three clicks get through: guest is kind 3,
    // Facebook 2 and Google 1.
    expect(await callsOf()).toEqual([3, 2, 1].map((kind) => ['userLoginFromUI', kind]));
    expect(await page.getByText('Game Center登入').isVisible()).toBe(false);

    // This click takes the tick away. The login that follows brings up a notice to confirm instead
    // of a call to the shell.
    await page.getByRole('checkbox').click();
    await page.getByText('Facebook登入').click();
    await page.getByText('確認').click();
    expect([await callsOf(), await panelsOf(page)]).toEqual([[], ['login']]);

    // Opened twice to show that the frame is reused: a second iframe would make the count below 2.
    // Reading the agreement does not tick the box either.
    for (const _ of [1, 2]) {
      await page.getByText('服務協議與隱私政策').click();
      expect(await page.frameLocator('iframe').locator('h2').count()).toBe(2);
      await page.locator('#agreementBack').click();
    }
    expect([await page.locator('iframe').count(), await page.getByRole('checkbox').isChecked()]).toEqual([1, false]);

    await page.goto(`${pathToFileURL(folder).href}/seaLogin.html?action=openBindingPage`);
    for (const name of ['升級為Facebook帳號', '升級為Google帳號']) await page.getByText(name).click();
    // Upgrades use the same kinds as the logins, 2 for Facebook and 1 for Google.
    expect(await callsOf()).toEqual([2, 1].map((kind) => ['userUpgradleFromUI', kind]));
    expect([alerts, problems]).toEqual([[], []]);
  });

  test('a guest is warned, and stays one or upgrades; Apple has Game Center, which only speaks', async () => {
    const { page, alerts, callsOf } = await open('/seaLogin.html?action=alertBinding', IPHONE);
    expect(await page.locator('#dialogMessage').textContent()).toMatch(/升級Facebook或Game Center帳號登入。$/);
    await page.locator('#dialogCancel').click();
    expect([await callsOf(), await panelsOf(page)]).toEqual([[['continueGuest']], ['login']]);

    // The address still asks for the warning, so the reload brings the dialog back for the other
    // answer.
    await page.reload();
    await page.locator('#dialogOk').click();
    // The binding takes the dialog's place and lies over the login, which stays visible.
    expect(await panelsOf(page)).toEqual(['login', 'binding']);
    await page.getByText('升級為GameCenter帳號').click();
    // Leaves the binding panel, so that the login's own Game Center entry can be clicked.
    await page.evaluate('goBack()');
    await page.getByText('Game Center登入').click();
    expect([alerts, await callsOf()]).toEqual([['onBindingGameCenter', 'onGameCenterLogin'], []]);
  });

  test('the root text size follows the view, and a ripple lasts a second', async () => {
    const { page } = await open('/seaLogin.html');
    const rem = () => page.evaluate(() => getComputedStyle(document.documentElement).fontSize);
    const sizes = [await rem()];
    for (const [width, height] of [
      [960, 960],
      [1080, 1920],
    ]) {
      await page.setViewportSize({ width, height });
      // The new size may come a moment after the resize. The wait ends when it differs from the
      // last one, so two views in a row must not share a size, or this times out.
      await page.waitForFunction(
        (before) => getComputedStyle(document.documentElement).fontSize !== before,
        sizes.at(-1),
      );
      sizes.push(await rem());
    }
    // Half the width halves the size, from 100 to 50. In the upright view width alone would give
    // 1080 / 1920 * 100 = 56.25, but the page sets 69.68.
    expect(sizes.map((size) => Math.round(Number.parseFloat(size) * 100) / 100)).toEqual([100, 50, 69.68]);
    await page.mouse.click(300, 300);
    expect(await page.locator('.wave').count()).toBe(1);
    await page.waitForFunction(() => !document.querySelector('.wave'), null, { timeout: 3000 });
  });

  test('each button of the test page makes its call', async () => {
    const { page, alerts, problems, callsOf } = await open('/h5_index.html');
    expect(await callsOf()).toEqual([['sdkInit']]);
    await page.getByText('角色创建').click();
    // Without a user the button for creating a role just alerts, and nothing reaches the shell.
    expect([alerts.splice(0), await callsOf()]).toEqual([['请先登录'], []]);
    // Plays the shell's answers to a login and a logout. The logout answer does not clear the
    // user: u7 still appears in the role calls below.
    await page.evaluate(
      `sdkLoginResult('{"resultStatus":true,"userId":"u7"}'); sdkLoginOutResult('{"resultStatus":true}')`,
    );
    await page.locator('#trackName').fill('start');
    // Drops the alerts of the two answers in place, since the dialog handler holds this very
    // array. The indexes of the checks at the end count from here.
    alerts.length = 0;

    const labels = await page.getByRole('button').allTextContents();
    // The match is exact, because a label that is part of another would otherwise find two
    // buttons, which Playwright refuses to click.
    for (const label of labels) await page.getByText(label, { exact: true }).click();
    const role = ['serverCode', '服务器名称', 'u7', 'roleId', '角色名称', '11', '3', '100000000', '10000'];
    const picture = 'https://example.com/share.png';
    // The calls follow the order of the buttons on the page, so moving a button there means moving
    // its row here.
    expect(await callsOf()).toEqual([
      ['sdkLogin', 3],
      ['sdkLogin', 1],
      ['sdkLogin', 2],
      ['sdkLoginOut'],
      ['sdkOnCreateRoleSuc', ...role, expect.any(Number)],
      ['sdkCreateRoleFail', '1000000', '正在测试创角失败'],
      ['sdkLoginServerSuc', ...role],
      ['sdkLoginServerFail', '100001', '正在测试登录服务器失败'],
      ['sdkUpgradRole', ...role],
      ['sdkFbShare', picture, null, '分享标题', '分享内容', null],
      ['sdkFbShare', null, '///storage/emulated/0/fbShareImage.png', '分享标题', '分享内容', null],
      ['sdkTrackEvent', 'start', '', null],
      ['sdkSetAdUserProperties', '{"userSource":"facebook"}'],
      ['sdkSensorsTrack', 'upgradLevel', '{"level":10}'],
      ['sdkShowRewardedVideo', 'DefaultRewardedVideo'],
      ['sdkShowInterstitial', 'DefaultInterstitial'],
      ['sdkCreateBanner', 'DefaultBanner', true],
      ['sdkDestoryBanner'],
      ['sdkShowPrivacyPolicy'],
      ['sdkShowTermsOfService'],
      ['sdkOpenWebView', 'https://example.com/', null],
      ['sdkOpenMarket'],
      ['sdkRateUs'],
      ['sdkSendMail', 'service@example.com', '标题', '内容'],
      ['sdkLog', 'Androidsdk打印来自webview端的日志'],
      ['sdkIsNetworkConnected'],
      ['isMobileConnected'],
      ['sdkGetNotchHeight'],
      ['sdkSetOnCutoutChange'],
      ['getBasicInfo'],
      ['closeWindow'],
    ]);
    // These words come from the values in BRIDGE: connected is true, mobile is false and the notch
    // is 48 high.
    expect(alerts.slice(0, 3)).toEqual(['当前有网络', '当前不是手机网络或无网络', '刘海屏高度为：48']);
    // The bridge's answer holds nothing but a model, so the other fields read undefined.
    expect(alerts[3]).toMatch(/^基础信息：gameId>undefined .*model>x .*abTestFlag>undefined$/);
    expect(problems).toEqual([]);
  });

  test('the test page says each answer of the shell', async () => {
    const { page, alerts, problems } = await open('/h5_index.html');
    const ok = { resultStatus: true };
    const failed = { resultStatus: false };
    const order = { gameExtra: 'a', code: 5, des: 'b' };
    // Each row holds a callback, the shell's answer and the alerts it must raise, in order. An
    // answer that is not JSON is passed over in silence. For the advertisements, type 3 raises two
    // alerts, the second depending on rewarded, while type 2 speaks up only on failure.
    const cases: [string, object | string, string[]][] = [
      ['sdkInitResult', ok, ['初始化成功']],
      ['sdkInitResult', 'no json', []],
      ['sdkLoginResult', failed, ['账号登录失败']],
      ['sdkPaymentResult', { ...ok, ...order }, ['充值成功,订单信息:a']],
      ['sdkPaymentResult', { ...failed, ...order }, ['充值失败,订单信息:a  失败code:5  失败原因:b']],
      ['sdkFbShareResult', { ...failed, isCancel: true }, ['用户取消分享']],
      ['sdkFbShareResult', { ...failed, isCancel: false }, ['用户分享失败']],
      ['sdkShowRewardedVideoResult', { ...ok, callbackType: 1 }, ['广告已打开']],
      ['sdkShowInterstitialResult', { ...ok, callbackType: 3, rewarded: true }, ['广告正常关闭', '用户已成功获取奖励']],
      ['sdkCreateBannerResult', { ...ok, callbackType: 3 }, ['广告正常关闭', '用户暂时未获取到奖励']],
      ['sdkCreateBannerResult', { ...ok, callbackType: 2 }, []],
      ['sdkCreateBannerResult', { ...failed, callbackType: 2 }, ['广告显示失败,出现异常']],
      [
        'sdkSetOnCutoutChangeResult',
        { left: 1, top: 2, right: 3, bottom: 4 },
        ['刘海屏当前信息：top>2 left>1 bottom>4 right>3'],
      ],
      // The last leaves the page without a user.
      ['sdkLoginResult', ok, ['账号登录成功']],
    ];
    for (const [name, answer, words] of cases) {
      // A string goes in as it stands; stringify would put quotes round it and so make it valid
      // JSON.
      const text = typeof answer === 'string' ? answer : JSON.stringify(answer);
      await page.evaluate(([shellCalls, told]) => Reflect.get(window, shellCalls)(told), [name, text]);
      // The name is on both sides only so that a failure tells which row it was. The splice clears
      // the alerts for the next row.
      expect([name, alerts.splice(0)]).toEqual([name, words]);
    }
    await page.evaluate('sdkOpenWebviewClose()');
    // The last row reported a login without a userId, so the page asks for a login again.
    await page.getByText('角色升级').click();
    expect([alerts, problems]).toEqual([['web网页关闭', '请先登录'], []]);
  });
});
