/*
 * Adds a delayed jump to the use notice of the cast. The notice goes out and the picture plays;
 * 400 ms later the caster is moved, and the repeated checks begin that lead to the reset.
 */
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { forceOntoTile, pointOf, squareAround, tileOf } from '../tiles';

const DUST = 40005;
const CRATER = 40053;
const JUMP = 40007;
const JUMP_MS = 400;
const QUAKE = { strength: 20, ms: 800 };
const CHECKS = { count: 6, period: 500 };
const SQUARE_SIZE = 11;

/** The caster leaps to the target and tramples a wide square six times. */
export class AttackPlayer_1012 extends BaseAttackPlayer {
  static override readonly effectIdList = [DUST, CRATER, JUMP];

  protected override useSkill(): void {
    super.useSkill();
    this.effects.show(JUMP, this.gLivething.upEffectLayer, { x: 0, y: 0 }, { scale: 2 });
    this.setTimeout(() => {
      this.land();
      this.trample();
    }, JUMP_MS);
  }

  protected override release(): void {
    // A reset before the 800 ms are over would otherwise leave the scene shaking.
    this.stopQuake();
  }

  private land(): void {
    const { x, y } = tileOf(this.gTarget);
    // The landing tile lies beside the target on the caster's side: for a target in column 10, a
    // caster in column 4 lands in 9, and one in column 15 lands in 11.
    const landing = { x: x > tileOf(this.gLivething).x ? x - 1 : x + 1, y };
    this.gLivething.stopMove();
    forceOntoTile(this.gLivething, landing);
    this.gLivething.updatePos(pointOf(landing));
    this.focusToPoint(this.gLivething.pixelPos, true);
    this.quake(QUAKE.strength);
    this.setTimeout(() => this.stopQuake(), QUAKE.ms);
  }

  private trample(): void {
    this.focusToPoint(this.gTarget.pixelPos);
    // The square is fixed here, but each check looks up anew who stands on it.
    const area = squareAround(tileOf(this.gTarget), SQUARE_SIZE);
    this.effects.show(CRATER, 'down', this.gTarget, { scale: 2, facing: this.side });
    this.effects.show(DUST, 'up', this.gTarget, { facing: this.side });
    const check = () => this.requestCalc(this.targetSideOn(area));
    this.checkEvery(CHECKS, check, () => this.reset());
  }
}
