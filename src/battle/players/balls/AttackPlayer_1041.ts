/*
 * Runs two frame callbacks side by side: one turns the ring, the other counts the checks and
 * starts the fade after the last.
 */
import { SceneManager } from '../../SceneManager';
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { squareAround, tileOf } from '../tiles';
import { BallRing } from './BallRing';

const BALL = 30010;
const CHECKS = { count: 6, period: 1000 };
const BALL_COUNT = 3;
const SQUARE_SIZE = 3;
const FADE_MS = 700;

/** Three balls circle the caster and strike the enemies next to him six times. */
export class AttackPlayer_1041 extends BaseAttackPlayer {
  static override readonly effectIdList = [BALL];

  protected override execute(): void {
    const ring = new BallRing(this.effects, BALL, BALL_COUNT);
    const place = (rate: number) => ring.place(this.casterMiddle, BallRing.ORBIT, rate);
    // The caster's tile is read anew at each check, so the square follows him. Nothing filters
    // earlier hits, so an enemy who stays close is struck repeatedly.
    const check = () => this.requestCalc(this.enemiesOn(squareAround(tileOf(this.gLivething), SQUARE_SIZE)));
    place(SceneManager.getInstance().rate);
    this.everyFrame(this.periodic(CHECKS, check, () => this.fadeOut(FADE_MS)));
    this.everyFrame(place);
    this.releaseCamera();
  }
}
