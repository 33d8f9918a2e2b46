import { SceneManager } from '../../SceneManager';
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { squareAround, tileOf } from '../tiles';
import { BallRing } from './BallRing';

const BALL = 30010;

/** Three balls circle the caster and strike the enemies next to him six times. */
export class AttackPlayer_1041 extends BaseAttackPlayer {
  static override readonly effectIdList = [BALL];

  protected override execute(): void {
    const ring = new BallRing(this.effects, BALL, 3);
    const place = (rate: number) => ring.place(this.casterMiddle, BallRing.ORBIT, rate);
    const check = () => this.requestCalc(this.enemiesOn(squareAround(tileOf(this.gLivething), 3)));
    place(SceneManager.getInstance().rate);
    this.everyFrame(this.periodic(1000, 6, check, () => this.fadeOut(700)));
    this.everyFrame(place);
    this.releaseCamera();
  }
}
