/*
 * Marks the target, then checks around its current place every 500 ms and ends with the tenth
 * check. Units found near it join a list that only grows, and each check requests that whole list
 * and then the target by itself.
 */
import { FightEffect } from '../../effects/FightEffect';
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { pointOf, range, squareAround, tileAt } from '../tiles';
import { AREA_SIZE, neighbourOf } from './centres';

const MARK_START = 40077;
const MARK = 40078;
const BURST = 40009;
const BURSTS_A_CHECK = 6;
const ORIGIN = { x: 0, y: 0 };
const CHECKS = { count: 10, period: 500 };

/** A curse that follows the target for ten checks. Whoever comes near is struck at all later ones too. */
export class AttackPlayer_4029 extends BaseAttackPlayer {
  static override readonly effectIdList = [MARK_START, MARK, BURST];

  private readonly gTargetList: number[] = [];

  protected override execute(): void {
    this.focusToPoint(this.gTarget.pixelPos);
    this.releaseCamera();
    // This must come before the checks, as the first of them runs at once and would otherwise put
    // the target on the list too.
    this.markTarget();
    this.checkEvery(
      CHECKS,
      () => this.check(),
      () => this.reset(),
    );
    this.castSubSkills(this.gTarget);
  }

  private markTarget(): void {
    const layer = this.gTarget.upEffectLayer;
    this.notYetStruck([this.target.id]);
    const start = this.effects.show(MARK_START, layer, ORIGIN);
    // Held so that a reset cancels it; otherwise the looping mark could appear after the kept
    // effects were reset.
    this.hold(start.once(FightEffect.EFFECT_PLAY_END, () => this.effects.keep(MARK, layer, ORIGIN), this));
  }

  private check(): void {
    const centre = tileAt(this.gTarget.pixelPos);
    for (const _ of range(BURSTS_A_CHECK)) this.effects.show(BURST, 'up', pointOf(neighbourOf(centre)));
    // A unit first found at the third check is requested there and at the seven later ones,
    // wherever it has gone.
    this.gTargetList.push(...this.notYetStruck(this.targetSideOn(squareAround(centre, AREA_SIZE))));
    this.requestCalc(this.gTargetList);
    this.requestCalc([this.target.id]);
  }
}
