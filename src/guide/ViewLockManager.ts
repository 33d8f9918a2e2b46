import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';

/** Keeps touches from the scene, the HUD and the panels during a scripted sequence; masks and stories still answer. */
export class ViewLockManager {
  private readonly keys = new Set<unknown>();

  static getInstance(): ViewLockManager {
    return singleton(ViewLockManager);
  }

  lock(key: unknown): void {
    this.keys.add(key);
    this.apply();
  }

  unlock(key: unknown): void {
    if (this.keys.delete(key)) this.apply();
  }

  /** Forgets the keys too: one left behind would keep the layers dead after the next lock. */
  unlockAll(): void {
    this.keys.clear();
    this.apply();
  }

  private apply(): void {
    const { sceneLayer, mainUILayer, popLayer, subPopLayer } = LayerManager;
    for (const layer of [sceneLayer, mainUILayer, popLayer, subPopLayer]) layer.touchChildren = this.keys.size === 0;
  }
}
