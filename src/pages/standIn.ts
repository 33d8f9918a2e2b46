/*
 * Puts a proxy in the place of `window.zorWebApi`, which makes a function for whatever name is
 * asked of it, so the operations need not be written out one by one. A call is logged and then
 * looked up in two tables: `ANSWERS` leads to delayed page functions, `VALUES` to what is returned
 * at once. An operation in neither is logged and gives undefined. It must be installed before a
 * page makes its first call.
 */
import type { ZorWebApi } from './bridge';

/** What each call's page function is told when all goes well; `?fail` turns the status round. */
const ANSWERS: Partial<Record<keyof ZorWebApi, readonly [pageFunction: string, ...answers: object[]]>> = {
  sdkInit: ['sdkInitResult', {}],
  sdkLogin: ['sdkLoginResult', { userId: '10001' }],
  sdkLoginOut: ['sdkLoginOutResult', {}],
  sdkFbShare: ['sdkFbShareResult', {}],
  sdkShowRewardedVideo: ['sdkShowRewardedVideoResult', { callbackType: 1 }, { callbackType: 3, rewarded: true }],
  sdkShowInterstitial: ['sdkShowInterstitialResult', { callbackType: 1 }, { callbackType: 3, rewarded: true }],
  sdkCreateBanner: ['sdkCreateBannerResult', { callbackType: 1 }],
  sdkOpenWebView: ['sdkOpenWebviewClose', {}],
  sdkSetOnCutoutChange: ['sdkSetOnCutoutChangeResult', { left: 0, top: 48, right: 0, bottom: 0 }],
};

/**
 * `getBasicInfo` is a text here because the bridge promises JSON, which the page parses itself.
 */
const VALUES: Partial<Record<keyof ZorWebApi, unknown>> = {
  sdkIsNetworkConnected: true,
  isMobileConnected: false,
  sdkGetNotchHeight: 48,
  getBasicInfo: JSON.stringify({ gameId: 'g6', osVersion: '14', model: 'desktop', language: 'zh-TW' }),
};

const ANSWER_MS = 300;
/**
 * Type 2 together with a status of false is the one failure for which the test page has advert
 * words.
 */
const FAILED_ADVERT = { callbackType: 2 };

/** Plays the phone app's shell in a desktop browser, and lists every call in a corner. */
export function installStandIn(): void {
  const list = document.createElement('pre');
  list.style.cssText =
    'position:fixed;left:0;bottom:0;margin:8px;z-index:99999;pointer-events:none;color:#0c6;font:14px monospace';
  const fails = new URLSearchParams(location.search).has('fail');

  function answer(operation: keyof ZorWebApi): void {
    const [pageFunction, ...answers] = ANSWERS[operation] ?? [];
    if (!pageFunction) return;
    // A failure is told once, from the first answer, with an advert's type turned to 2. A rewarded
    // video thus brings one failed answer instead of opened and closed. Spreading `false` adds
    // nothing.
    const told = fails ? [{ ...answers[0], ...('callbackType' in answers[0] && FAILED_ADVERT) }] : answers;
    for (const [index, values] of told.entries()) {
      const text = JSON.stringify({ resultStatus: !fails, ...values });
      // Answers to one call come 300 and 600 ms after it, in order. The page function is looked up
      // when the timer fires.
      setTimeout(() => Reflect.get(window, pageFunction)(text), ANSWER_MS * (index + 1));
    }
  }

  window.zorWebApi = new Proxy({} as ZorWebApi, {
    get:
      (_, operation: keyof ZorWebApi) =>
      (...args: unknown[]) => {
        // Appending the same element again moves it to the end of the body, so there is one list.
        document.body.append(list);
        list.append(`${operation}(${args.map((value) => JSON.stringify(value)).join(', ')})\n`);
        answer(operation);
        return VALUES[operation];
      },
  });
}
