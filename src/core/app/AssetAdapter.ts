import { resources } from '#engine';
import { log } from '../lib/log';

/** Hands out what a manifest key stands for, loading it first if need be. `Picture` finds its bitmaps without it. */
export class AssetAdapter {
  /** A key that no manifest knows, or whose file fails, gets no call. */
  getAsset(key: string, callback: (resource: unknown, key: string) => void, owner?: unknown): void {
    if (!resources.has(key)) return;
    const handOver = (resource: unknown) => callback.call(owner, resource, key);
    const loaded = resources.peek(key);
    if (loaded !== undefined) handOver(loaded);
    else resources.load(key).then(handOver, (error) => log.info(`Could not load ${key}: ${error}`));
  }
}
