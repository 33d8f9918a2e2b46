/*
 * Adds the passive skills that the skill names when the cast runs and removes them in `release`,
 * so the loan is tied to the life of the player and not to a timer of its own.
 */
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { lendPassiveSkills, takeBackPassiveSkills } from './lentPassives';

const HALO = 40029;

/** Lends the caster passive skills for `damage_percent` ms. */
export class AttackPlayer_4027 extends BaseAttackPlayer {
  static override readonly effectIdList = [HALO];

  protected override execute(): void {
    this.releaseCamera();
    lendPassiveSkills(this.caster, this.skillVo);
    this.resetAfter(this.skillVo.damage_percent);
    this.effects.keep(HALO, this.gLivething.upEffectLayer, { x: 0, y: -145 });
  }

  protected override release(): void {
    takeBackPassiveSkills(this.caster, this.skillVo);
  }
}
