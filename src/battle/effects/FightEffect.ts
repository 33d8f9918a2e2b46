import type { Box } from '#engine';
import { Effect } from '#ui/effect/Effect';
import { FightLayerManager } from '../field/FightLayerManager';
import { SceneManager } from '../SceneManager';

/** An effect of the effect table that plays at the battle's rate. */
export class FightEffect extends Effect {
  /** Set before showing, it loops until `reset`, whatever the table says. */
  customIsLoop = false;

  static override createEffect(effectId: number): FightEffect {
    return new FightEffect(effectId);
  }

  /** Ends every effect on a layer, and takes off whatever else lies there. */
  static clearLayer(layer: Box): void {
    for (const child of layer.children.toReversed()) {
      if (child instanceof Effect) child.reset();
      layer.removeChild(child);
    }
  }

  /** Shifts the animation inside the effect, whose own y still decides its depth. */
  setMovieClipPos(x: number, y: number): void {
    this.clip.move(x, y);
  }

  /** Without a layer it is drawn among the units, in depth order. */
  showNormalEffect(x = 0, y = 0, layer: Box = FightLayerManager.unitLayer): void {
    const scene = SceneManager.getInstance();
    this.clip.rateManager = scene.hasBattle ? scene : null;
    this.loop ||= this.customIsLoop;
    this.showEffect(x, y, layer);
  }
}
