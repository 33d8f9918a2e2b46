import { pointOf } from '../tiles';
import { ScatterPlayerBase } from './ScatterPlayerBase';

const GROUND = 30011;
const CHECKS = { count: 3, period: 1000 };
const FADE_MS = 700;

/** Two areas that strike, once each, those who are in them at one of three checks. */
export class AttackPlayer_2001 extends ScatterPlayerBase {
  static override readonly effectIdList: readonly number[] = [GROUND];

  protected readonly centreCount: number = 2;

  protected start(): void {
    this.showEffect();
    this.checkEvery(
      CHECKS,
      () => this.check(),
      () => this.finish(),
    );
  }

  protected showEffect(): void {
    for (const centre of this.centres) this.effects.keep(GROUND, 'down', pointOf(centre));
  }

  protected check(): void {
    this.requestCalc(this.notYetStruck(this.unitsInAreas()));
  }

  protected finish(): void {
    this.fadeOut(FADE_MS);
  }
}
