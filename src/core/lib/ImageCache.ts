import { type Box, clock, Picture, stage } from '#engine';
import { RESProxy } from './RESProxy';
import { singleton } from './singleton';
import { Timer } from './Timer';

const CHECK_TICKS = 30;
const IDLE_MS = 60_000;

/**
 * Releases the files that images loaded by URL once they have been off the stage for a minute. It looks at the stage
 * instead of counting users, so a view that is dropped without resetting its images leaks nothing.
 */
export class ImageCache {
  private readonly lastUseTimes = new Map<string, number>();

  constructor() {
    Timer.add(CHECK_TICKS, 0, this, this.releaseIdle);
  }

  static getInstance(): ImageCache {
    return singleton(ImageCache);
  }

  markUsed(url: string): void {
    this.lastUseTimes.set(url, clock.now);
  }

  private releaseIdle(): void {
    this.markShown(stage);
    for (const [url, lastUseTime] of this.lastUseTimes) {
      if (clock.now - lastUseTime < IDLE_MS) continue;
      this.lastUseTimes.delete(url);
      RESProxy.getInstance().destroyRes(url);
    }
  }

  private markShown(box: Box): void {
    if (box instanceof Picture && this.lastUseTimes.has(box.source)) this.markUsed(box.source);
    for (const child of box.children) this.markShown(child);
  }
}
