/*
 * Drives the caster tile by tile. Both step and the end of a move lead to the private move method,
 * which strikes around the present tile and then either ends the charge or sends him one column
 * on.
 */
import type { ISkillAI } from '../../field/ISkillAI';
import { Livething } from '../../field/Livething';
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { forceOntoTile, pointOf, squareAround, tileOf } from '../tiles';

const RUSH = 40024;
const MS_A_TILE = 800;
const SQUARE_SIZE = 3;

/** The caster charges along his row up to the target's column, and tramples those beside his path. */
export class AttackPlayer_1002 extends BaseAttackPlayer implements ISkillAI {
  static override readonly effectIdList = [RUSH];

  step(elapsed: number): void {
    if (elapsed === 0) return;
    if (this.caster.isDead) {
      this.reset();
      return;
    }
    this.focusToPoint(this.gLivething.pixelPos, true);
    this.move();
  }

  protected override execute(): void {
    this.caster.unlock();
    // The target is left to the sub-skills.
    this.notYetStruck([this.target.id]);
    this.gLivething.addSkillAi(this);
    this.hold(this.gLivething.addEventListener(Livething.MOVE_COMPLETE, this.move, this));
    this.effects.keep(RUSH, this.gLivething.upEffectLayer, { x: 0, y: 0 }, { facing: this.side });
  }

  protected override release(): void {
    this.gLivething.removeSkillAi();
  }

  private move(): void {
    // Being called from two places is harmless, because a caster still under way is left alone.
    if (this.isEnded || this.gLivething.isMoving) return;
    const tile = tileOf(this.gLivething);
    // Measured again on each tile, so the charge follows a target that changes column.
    const columns = tileOf(this.gTarget).x - tile.x;
    const trampled = this.notYetStruck(this.targetSideOn(squareAround(tile, SQUARE_SIZE)));
    if (trampled.length > 0) this.requestCalc(trampled);
    // Only columns count, not rows. From column 4 to a target in column 8 he moves to 5, 6 and 7,
    // and there casts the sub-skills. Starting in the target's own column, he first steps one to
    // the left.
    if (Math.abs(columns) === 1) {
      this.castSubSkills(this.gTarget, false);
      this.reset();
      return;
    }
    const next = { x: tile.x + (columns > 0 ? 1 : -1), y: tile.y };
    forceOntoTile(this.gLivething, next);
    this.gLivething.moveTo(pointOf(next), MS_A_TILE);
  }
}
