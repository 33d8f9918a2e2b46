/*
 * Keeps a ring of balls around the caster and passive skills on him for as long as the cast runs.
 * Attacks on him raise a shared count, and the ring is rebuilt from what is left. Lending and
 * taking back must stay paired, with the same caster and skill.
 */
import { singleton } from '#core/lib/singleton';
import { LivethingVo } from '../../field/LivethingVo';
import { SceneManager } from '../../SceneManager';
import { AttackPlayer_1000 } from '../caster/AttackPlayer_1000';
import { lendPassiveSkills, takeBackPassiveSkills } from '../caster/lentPassives';
import { BallRing } from './BallRing';

const BALL = 40076;

/** All casts that run share it, and the first to end clears it. */
class UsedBalls {
  COUNT = 0;
}

/** Shield balls that lend the caster passive skills, until their time is up or attacks have used them up. */
export class AttackPlayer_4028 extends AttackPlayer_1000 {
  static override readonly effectIdList = [BALL];

  private readonly used = singleton(UsedBalls);
  private ring: BallRing | undefined;

  protected override execute(): void {
    this.releaseCamera();
    this.showBalls();
    this.everyFrame((rate) => this.place(rate));
    lendPassiveSkills(this.caster, this.skillVo);
    this.used.COUNT++;
    this.hold(this.caster.addEventListener(LivethingVo.BEATTACK, this.onAttacked, this));
    // The row's damage_percent serves here as a duration in milliseconds.
    this.resetAfter(this.skillVo.damage_percent);
  }

  protected override release(): void {
    takeBackPassiveSkills(this.caster, this.skillVo);
    this.used.COUNT = 0;
  }

  private showBalls(): void {
    // A ring's number of balls is fixed when it is made, so a new count needs the old balls
    // cleared and a new ring.
    this.effects.resetKept();
    this.ring = new BallRing(this.effects, BALL, this.skillVo.damage_percent_2 - this.used.COUNT);
    this.place(SceneManager.getInstance().rate);
  }

  private place(rate: number): void {
    this.ring?.place(this.casterMiddle, BallRing.ORBIT, rate);
  }

  private onAttacked(): void {
    if (this.isEnded) return;
    // The cast itself has already counted one. With damage_percent_2 at 3 and a count that began
    // at 0, two attacks raise it from 1 to 3, and the third ends the cast.
    if (this.used.COUNT >= this.skillVo.damage_percent_2) {
      this.reset();
      return;
    }
    this.used.COUNT++;
    this.showBalls();
  }
}
