import { Box } from '#engine';
import { singleton } from '../lib/singleton';
import { LayerManager } from './LayerManager';

/** Keeps every touch from the game while anybody holds it. Alerts and the connection-loss layer still answer. */
export class TouchLock {
  private readonly holders = new Set<object>();
  private readonly catcher = new Box().set({ name: 'touchLock', percentWidth: 100, percentHeight: 100 });

  static getInstance(): TouchLock {
    return singleton(TouchLock);
  }

  get isLocked(): boolean {
    return this.holders.size > 0;
  }

  /** A holder counts once, however often it asks. */
  lock(holder: object): void {
    this.holders.add(holder);
    LayerManager.alertLayer.addChildAt(this.catcher, 0);
    LayerManager.topLayer.touchChildren = false;
  }

  unlock(holder: object): void {
    if (!this.holders.delete(holder) || this.isLocked) return;
    this.catcher.removeFromParent();
    LayerManager.topLayer.touchChildren = true;
  }
}
