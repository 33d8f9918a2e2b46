import { UrlManager } from '#core/app/UrlManager';
import { RESProxy } from '#core/lib/RESProxy';
import type { Listener } from '#engine';
import { EffectManager } from '#ui/effect/EffectManager';

/** The effects that announce a change. Those of a building site load on first use. */
const CHANGE_EFFECTS = [10080, 10081, 10082, 10083, 10087];

function filesOfEffect(id: number): string[] {
  const src = EffectManager.getInstance().getEffectConfigVo(id)?.src;
  return src ? ['.json', '.png'].map((ending) => UrlManager.getEffectURL(src) + ending) : [];
}

/** One load of the files that the interior scene needs. A file that fails does not hold it up. */
export class InteriorLoad {
  private readonly gResList = new Set([UrlManager.getInteriorMapUrl(), ...CHANGE_EFFECTS.flatMap(filesOfEffect)]);
  private readonly gAsyncResList = new Set(['interior_json']);
  private readonly listeners: Listener[];

  constructor(private readonly onDone: () => void) {
    const proxy = RESProxy.getInstance();
    this.listeners = [
      proxy.addEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, ({ data }) => this.strike(this.gResList, data.url)),
      proxy.addEventListener(RESProxy.GET_RES_BY_URL_ERROR, ({ data }) => this.strike(this.gResList, data)),
      proxy.addEventListener(RESProxy.GET_RES_ASYNC_COMPLETE, ({ data }) => this.strike(this.gAsyncResList, data)),
      proxy.addEventListener(RESProxy.GET_RES_ASYNC_ERROR, ({ data }) => this.strike(this.gAsyncResList, data)),
    ];
    for (const url of [...this.gResList].reverse()) proxy.getResByUrl(url);
    for (const name of this.gAsyncResList) proxy.getResAsync(name);
  }

  /** `onDone` is not called any more. */
  cancel(): void {
    for (const listener of this.listeners) listener.cancel();
  }

  private strike(list: Set<string>, entry: string): void {
    list.delete(entry);
    if (this.gResList.size + this.gAsyncResList.size > 0) return;
    this.cancel();
    this.onDone();
  }
}
