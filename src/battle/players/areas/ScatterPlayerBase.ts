import { BaseAttackPlayer } from '../BaseAttackPlayer';
import type { EffectLook, EffectPlace } from '../CastEffects';
import { bodyOf, shuffledLiving } from '../soldiers';
import { pointOf, squareAround, type Tile, tileOf } from '../tiles';
import { AREA_SIZE, scatterCentres } from './centres';

/** Strikes squares around several seeded centres, the first of them at a soldier of the target's side. */
export abstract class ScatterPlayerBase extends BaseAttackPlayer {
  protected abstract readonly centreCount: number;
  protected centres: readonly Tile[] = [];

  protected override execute(): void {
    const body = bodyOf(shuffledLiving(this.target.isAttacker)[0]) ?? this.gTarget;
    this.focusToPoint(body.targetPos);
    this.centres = scatterCentres(tileOf(body), this.centreCount);
    this.start();
  }

  protected abstract start(): void;

  protected showAtCentres(effectId: number, place: EffectPlace, look?: EffectLook): void {
    for (const centre of this.centres) this.effects.show(effectId, place, pointOf(centre), look);
  }

  /** A unit in two squares is listed twice. */
  protected unitsInAreas(): number[] {
    return this.targetSideOn(this.centres.flatMap((centre) => squareAround(centre, AREA_SIZE)));
  }
}
