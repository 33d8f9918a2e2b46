/*
 * Supplies `BaseEffect` with a clip built from a resource group, without a row in the effect
 * table. The base class first asks `loadedData`; if that gives nothing it calls `load`, and asks
 * again once the group is reported complete.
 */
import { log } from '#core/lib/log';
import { MovieClipData } from '#core/lib/MovieClipData';
import { RESProxy } from '#core/lib/RESProxy';
import type { Listener } from '#engine';
import { BaseEffect } from './BaseEffect';

/** Plays the animation of a resource group, made of its resources `<group>_json` and `<group>_png`. */
export class NoConfigEffect extends BaseEffect {
  private constructor(
    readonly group: string,
    loop: boolean,
    frameDelayMs: number,
  ) {
    super(loop, frameDelayMs);
  }

  static createEffect(group: string, loop = true, frameDelayMs = 68): NoConfigEffect {
    return new NoConfigEffect(group, loop, frameDelayMs);
  }

  protected loadedData(): MovieClipData | undefined {
    const proxy = RESProxy.getInstance();
    if (!proxy.isGroupLoaded(this.group)) return undefined;
    const data = new MovieClipData(this.group);
    // Unreadable files are logged and not thrown on. The data then lacks its init, so `undefined`
    // is returned and a waiting effect resets itself.
    try {
      data.setConfig(proxy.getRes(`${this.group}_json`, 'json'));
      data.setTexture(proxy.getRes(`${this.group}_png`, 'image'));
    } catch (error) {
      log.warn(`Could not read the effect ${this.group}: ${error}`);
    }
    return data.hasInit ? data : undefined;
  }

  protected load(report: (isLoaded: boolean) => void): Listener[] {
    const proxy = RESProxy.getInstance();
    proxy.loadGroup(this.group);
    // The proxy reports for all groups through the same two events, so the name has to be
    // compared.
    return [
      proxy.addEventListener(RESProxy.LOAD_GROUP_COMPLETE, ({ data }) => data === this.group && report(true)),
      proxy.addEventListener(RESProxy.LOAD_GROUP_ERROR, ({ data }) => data === this.group && report(false)),
    ];
  }
}
