import { UrlManager } from '#core/app/UrlManager';
import { RESProxy } from '#core/lib/RESProxy';
import { LoadingManager } from '#core/login/LoadingManager';

const SHEETS = ['guideSkin_json', 'guideSkin2_json', 'prepFightSkin_json', 'citySkin_json', 'cityInfoPanel_json'];

/** Loads the pictures of the opening tutorial behind the loading bar. One that fails counts as loaded. */
export function loadGuideResources(onDone: () => void): void {
  const proxy = RESProxy.getInstance();
  const mapUrl = UrlManager.getCityMapURl(1);
  // The sheet of a feature that the game lacks is in no manifest.
  const sheets = SHEETS.filter((key) => proxy.hasRes(key));
  const left = new Set([mapUrl, ...sheets]);
  const total = left.size;
  const settle = (name: string) => {
    if (!left.delete(name)) return;
    LoadingManager.getInstance().guideProgress = 1 - left.size / total;
    if (left.size > 0) return;
    for (const listener of listeners) listener.cancel();
    onDone();
  };
  const listeners = [
    proxy.addEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, ({ data }) => settle(data.url)),
    ...[RESProxy.GET_RES_BY_URL_ERROR, RESProxy.GET_RES_ASYNC_COMPLETE, RESProxy.GET_RES_ASYNC_ERROR].map((type) =>
      proxy.addEventListener(type, ({ data }) => settle(data)),
    ),
  ];
  proxy.getResByUrl(mapUrl);
  for (const key of sheets.toReversed()) proxy.getResAsync(key);
}
