import { UrlManager } from '#core/app/UrlManager';
import { RESProxy } from '#core/lib/RESProxy';
import type { Listener } from '#engine';
import { EffectManager } from '#ui/effect/EffectManager';

/** What a scene waits for before it shows. */
export interface SceneFiles {
  urls: readonly string[];
  /** By id in the effect table. */
  effects: readonly number[];
  /** Resource keys of sheets. */
  sheets: readonly string[];
}

function filesOfEffect(id: number): string[] {
  const src = EffectManager.getInstance().getEffectConfigVo(id)?.src;
  return src ? ['.json', '.png'].map((ending) => UrlManager.getEffectURL(src) + ending) : [];
}

/** One load of the files that a map scene needs. A file that fails does not hold it up. */
export class SceneLoad {
  private readonly gResList: Set<string>;
  private readonly gAsyncResList: Set<string>;
  private readonly listeners: Listener[];

  constructor(
    { urls, effects, sheets }: SceneFiles,
    private readonly onDone: () => void,
  ) {
    const proxy = RESProxy.getInstance();
    this.gResList = new Set([...urls, ...effects.flatMap(filesOfEffect)]);
    this.gAsyncResList = new Set(sheets);
    this.listeners = [
      proxy.addEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, ({ data }) => this.strike(this.gResList, data.url)),
      proxy.addEventListener(RESProxy.GET_RES_BY_URL_ERROR, ({ data }) => this.strike(this.gResList, data)),
      proxy.addEventListener(RESProxy.GET_RES_ASYNC_COMPLETE, ({ data }) => this.strike(this.gAsyncResList, data)),
      proxy.addEventListener(RESProxy.GET_RES_ASYNC_ERROR, ({ data }) => this.strike(this.gAsyncResList, data)),
    ];
    for (const url of [...this.gResList].reverse()) proxy.getResByUrl(url);
    for (const name of [...this.gAsyncResList].reverse()) proxy.getResAsync(name);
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
