/*
 * Shows both pictures and sends a request at 0, 1000, 2000, 3000 and 4000 ms, then waits one more
 * period before the reset. Units are not filtered, so one that stays is requested each time.
 */
import { ScatterPlayerBase } from './ScatterPlayerBase';

const FALLING = 40010;
const GROUND = 40011;
const CHECKS = { count: 5, period: 1000 };

/** Two areas that are struck five times. */
export class AttackPlayer_1042 extends ScatterPlayerBase {
  static override readonly effectIdList = [FALLING, GROUND];

  protected readonly centreCount = 2;

  protected start(): void {
    const check = () => {
      this.showAtCentres(GROUND, 'down');
      this.showAtCentres(FALLING, 'up');
      this.requestCalc(this.unitsInAreas());
    };
    this.checkEvery(CHECKS, check, () => this.resetAfter(CHECKS.period));
  }
}
