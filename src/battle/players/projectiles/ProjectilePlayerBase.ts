import type { Point } from '#engine';
import { LineImpactSkill } from '../../effects/LineImpactSkill';
import type { Livething } from '../../field/Livething';
import type { LivethingVo } from '../../field/LivethingVo';
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import type { EffectLook } from '../CastEffects';
import { bodyOf } from '../soldiers';

/** One projectile: its path, its picture, and what its player does when it touches or ends. */
export interface Shot {
  effectId: number;
  /** Pixels a frame. */
  speed: number;
  /** The caster's place when left out. */
  from?: Point;
  /** Where the picture starts, if not at `from`. */
  pictureAt?: Point;
  look?: EffectLook;
  /** It touches this body only, and ends there. */
  only?: Livething;
  stopsOnTouch?: boolean;
  /** The camera follows it, if the cast may steer the camera. */
  focus?: boolean;
  rows?: number;
  /** Comes only for a unit that still has a body. Without it the projectile is a mere picture. */
  onTouch?: (unit: LivethingVo, impact: LineImpactSkill) => void;
  /** It has come to the target's column. */
  onReachTarget?: () => void;
  onEnd?: () => void;
}

/** A player whose projectiles fly along their rows toward the target. */
export class ProjectilePlayerBase extends BaseAttackPlayer {
  private readonly impacts: LineImpactSkill[] = [];

  protected shoot(shot: Shot): void {
    const { from = this.gLivething.pixelPos, onTouch, onReachTarget, onEnd } = shot;
    const effect = this.effects.show(shot.effectId, 'depth', shot.pictureAt ?? from, {
      facing: this.direction,
      loops: true,
      ...shot.look,
    });
    const impact = LineImpactSkill.create(
      this.gLivething,
      this.skillId,
      this.direction,
      from,
      shot.speed,
      shot.only,
      effect,
      shot.stopsOnTouch ?? false,
      this.canFocus && shot.focus,
      this.gCameraKey,
      shot.rows,
      onReachTarget && this.gTarget,
      !onTouch,
    );
    this.impacts.push(impact);
    this.hold(
      impact.addEventListener(LineImpactSkill.TOUCH, ({ data }) => bodyOf(data) && onTouch?.(data, impact), this),
    );
    if (onReachTarget) this.hold(impact.once(LineImpactSkill.TOUCH_STOP_TARGET, onReachTarget, this));
    if (onEnd) this.hold(impact.once(LineImpactSkill.END, onEnd, this));
  }

  protected strike({ id }: LivethingVo): void {
    this.requestCalc([id]);
  }

  /** For `onEnd` of a volley: ends the player with the last of `count` calls. */
  protected endAfter(count: number): () => void {
    let left = count;
    return () => {
      if (--left === 0) this.reset();
    };
  }

  protected override release(): void {
    for (const impact of this.impacts) impact.reset();
  }
}
