import { singleton } from '#core/lib/singleton';
import { type Box, stopTweens, tween } from '#engine';

const FADE_MS = 300;

/** Fades the views of the main screen out while a panel is open, and back in. */
export class HudFade {
  private readonly views: Box[] = [];
  private isShown = true;

  static getInstance(): HudFade {
    return singleton(HudFade);
  }

  /** A view made while a panel is open starts hidden. */
  add<T extends Box>(view: T): T {
    this.views.push(view);
    view.alpha = this.isShown ? 1 : 0;
    view.touchChildren = this.isShown;
    view.touchEnabled = false;
    return view;
  }

  fade(isShown: boolean): void {
    this.isShown = isShown;
    for (const view of this.views) {
      view.touchChildren = isShown;
      stopTweens(view);
      tween(view).to({ alpha: isShown ? 1 : 0 }, FADE_MS);
    }
  }
}
