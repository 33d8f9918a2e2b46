// The host page's script: gathers the start parameters, offers the page functions and starts the loader.
import { getSDKJS } from '#sdk/getSDKJS';
import { copyClipBoard } from './clipboard';
import { payAtDevserver } from './devPayment';
import type { HostPage, LoaderEntry } from './HostPage';
import { loadPlatform, loadVerData, makeStartParameters, type Platform, textOf } from './platform';
import { makeReports, PageStep } from './reports';
import { ScriptLoader } from './scripts';
import { element, hideLoading, setLoadingProgress, showFailure } from './splash';

const LOAD_FAILED = '遊戲載入失敗，請檢查網路後重試。';
const NO_ACCOUNT = '缺少登入資訊，請從遊戲平台重新進入。';

const address = new URLSearchParams(location.search);
/**
 * `login=debug` has no effect in a production build.
 */
const isDebugLogin = import.meta.env.DEV && address.get('login') === 'debug';

function fail(error: unknown): void {
  console.error(error);
  showFailure(LOAD_FAILED);
}

/** What the channel says of the player. In development it is a fresh copy of a sample player. */
function readLogin(): URLSearchParams {
  if (!import.meta.env.DEV || address.has('user_name')) return address;
  // `?level=60&open=gm` gives `rich~level60~gm~` and up to eight random characters, so each load
  // gets a new name.
  const name = [address.get('player') || 'rich'];
  for (const tag of ['steps', 'level']) if (address.has(tag)) name.push(`${tag}${address.get(tag)}`);
  if (address.has('gm') || address.get('open') === 'gm') name.push('gm');
  name.push(Math.random().toString(36).slice(2, 10));
  return new URLSearchParams({ user_name: name.join('~') });
}

async function startChannel(platform: Platform, scripts: ScriptLoader): Promise<void> {
  // `window.zorH5Sdk` is asked only when `getSDKJS` names no adapter. With neither, the game
  // starts without a channel.
  const adapter = getSDKJS(textOf(platform.pf_id), textOf(platform.devOS)) || (window.zorH5Sdk ? 'SOLVEN_SDK.js' : '');
  if (!adapter) return;
  // `loadProgram` puts its own ending on the name, so `.js` has to go first.
  await scripts.loadProgram(`sdk/${adapter.replace(/\.js$/, '')}`);
  window.reportStep?.(PageStep.LOAD_SDK_LIBS);
  // `loadChannelScript` has to be on the window before `sdkInit` runs, so that the adapter can
  // call it from there. The wait ends when `resolve` is called; a missing `sdkInit` or a channel
  // script that fails to load rejects it and so stops `start`.
  await new Promise<void>((resolve, reject) => {
    window.loadChannelScript = (callback) => {
      // The publisher's app brings its bridge itself.
      if (platform.channelScriptUrl) scripts.loadClassic(textOf(platform.channelScriptUrl)).then(callback, reject);
      else callback();
    };
    if (!window.sdkInit) throw new Error(`${adapter} has no sdkInit`);
    window.sdkInit(resolve);
  });
  window.reportStep?.(PageStep.LOAD_SDK);
}

/**
 * Catches its own errors, because `loadFileTime` does not wait for it and `fail` would not hear of
 * them. The message goes to the loader's alert, not to the splash.
 */
async function loadMain(loader: LoaderEntry, scripts: ScriptLoader, contentAddress: string): Promise<void> {
  try {
    window.reportStep?.(PageStep.LOAD_FILE_TIME);
    await scripts.loadProgram('main', contentAddress);
    window.reportStep?.(PageStep.LOAD_GAME_MAIN);
    loader.finish();
  } catch (error) {
    console.error(error);
    loader.showAlert(LOAD_FAILED);
  }
}

function pageFunctions(loader: LoaderEntry, scripts: ScriptLoader): Partial<HostPage> {
  return {
    setLoadingProgress,
    hideLoading,
    showLoadingFailure: () => showFailure(LOAD_FAILED),
    // The page function counts to 100 and the loader to 1: 50 becomes 0.5.
    setLoadingProgress2: (percent) => loader.showProgress(percent / 100),
    hideLoading2: () => loader.enterGame(),
    setLoadingCovered: (isCovered) => loader.setCovered(isCovered),
    loadFileTime: (contentAddress) => void loadMain(loader, scripts, contentAddress),
    showAlert: (text) => loader.showAlert(text),
    copyClipBoard,
  };
}

async function start(): Promise<void> {
  const login = readLogin();
  if (!login.get('user_name')) return showFailure(NO_ACCOUNT);
  const platform = await loadPlatform();
  // A debug login gets neither parameters nor reports here, so the later steps must allow for a
  // missing `reportStep`.
  if (!isDebugLogin) {
    window.parameters = makeStartParameters(platform, login);
    Object.assign(window, makeReports(window.parameters));
  }
  window.reportStep?.(PageStep.OPEN);
  setLoadingProgress(20);

  const scripts = new ScriptLoader(Array.isArray(platform.scriptOrigins) ? platform.scriptOrigins : []);
  // These load side by side with the version table, and the first to fail rejects `start`. The
  // table stands first in the list below because its result is the one that is kept.
  const loading = [scripts.loadProgram('loader'), startChannel(platform, scripts)];
  if (import.meta.env.DEV) loading.push(scripts.loadProgram('host/debugPanel'));
  [window.verData] = await Promise.all([loadVerData(platform), ...loading]);
  const loader = window.GameLoader;
  if (!loader) throw new Error('The loader did not start');
  window.reportStep?.(PageStep.LOAD_ENGINE);
  setLoadingProgress(60);

  Object.assign(window, pageFunctions(loader, scripts));
  // The channel has finished by now, so a `recharge` that its adapter has set is kept.
  if (import.meta.env.DEV) window.recharge ??= payAtDevserver;
  await loader.start(element('stage'), { skipLogin: import.meta.env.DEV && address.has('open') });
}

start().catch(fail);
