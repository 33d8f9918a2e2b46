import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { Box, Picture } from '#engine';
import { FightTween } from '../../effects/FightTween';

const INTERVAL_MS = 66;
const FADE_MS = 300;
/** How far behind the figure an image has drifted when it is gone. */
const DRIFT = 50;

class IdleImages extends Pool<Picture> {
  constructor() {
    super(() => new Picture());
  }
}

/** The fading copies that trail a general's swift strikes. It lies below his clips. */
export class AfterImages extends Box {
  private timeToNext = 0;

  static get BITMAP_POLL(): Pool<Picture> {
    return singleton(IdleImages);
  }

  /** Lets `ms` pass, and copies what the clips show whenever an image is due. */
  trail(clips: readonly Picture[], ms: number): void {
    this.timeToNext -= ms;
    if (this.timeToNext >= 0) return;
    this.timeToNext = INTERVAL_MS;
    for (const { bitmap, anchorOffsetX, anchorOffsetY } of clips) {
      if (!bitmap) continue;
      const image = this.add(AfterImages.BITMAP_POLL.take(), { bitmap, anchorOffsetX, anchorOffsetY });
      FightTween.get(image)
        .set({ x: 0, alpha: 0.5 })
        .to({ x: -DRIFT, alpha: 0 }, FADE_MS)
        .call(() => this.release(image));
    }
  }

  reset(): void {
    for (const image of [...this.children]) if (image instanceof Picture) this.release(image);
    this.timeToNext = 0;
  }

  private release(image: Picture): void {
    FightTween.removeTweens(image);
    image.bitmap = null;
    image.removeFromParent();
    AfterImages.BITMAP_POLL.release(image);
  }
}
