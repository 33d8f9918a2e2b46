import type { Box, Point } from '#engine';
import { FightEffect } from '../effects/FightEffect';
import { FightTween } from '../effects/FightTween';
import { FightLayerManager } from '../field/FightLayerManager';

/** Under the units, among them in depth order, over them, or in a unit's own layer. */
export type EffectPlace = 'down' | 'depth' | 'up' | Box;

/** How an effect is drawn. */
export interface EffectLook {
  scale?: number;
  /** -1 mirrors it. */
  facing?: number;
  alpha?: number;
  /** It plays until it is reset, whatever its row says. */
  loops?: boolean;
}

function layerOf(place: EffectPlace): Box | undefined {
  if (place === 'down') return FightLayerManager.downEffectLayer;
  if (place === 'up') return FightLayerManager.upEffectLayer;
  return place === 'depth' ? undefined : place;
}

/** The pictures of one cast. Most end by themselves; the kept ones end with the cast. */
export class CastEffects {
  private kept: FightEffect[] = [];

  show(id: number, place: EffectPlace, { x, y }: Point, look: EffectLook = {}): FightEffect {
    const { scale = 1, facing = 1, alpha = 1, loops } = look;
    const effect = FightEffect.createEffect(id);
    effect.set({ scaleX: scale * facing, scaleY: scale, alpha });
    effect.needPlay = true;
    if (loops) effect.customIsLoop = true;
    effect.showNormalEffect(x, y, layerOf(place));
    return effect;
  }

  /** Loops until the cast ends. */
  keep(id: number, place: EffectPlace, point: Point, look: EffectLook = {}): FightEffect {
    const effect = this.show(id, place, point, { ...look, loops: true });
    this.kept.push(effect);
    return effect;
  }

  fadeKept(ms: number): void {
    for (const effect of this.kept) FightTween.get(effect).to({ alpha: 0 }, ms);
  }

  resetKept(): void {
    for (const effect of this.kept.splice(0)) {
      FightTween.removeTweens(effect);
      effect.reset();
    }
  }
}
