/*
 * Shakes the scene from the start of the cast until its release, while checks at 0, 1000 and 2000
 * ms request the units that no earlier check has found. The reset follows one period after the
 * last check, at 3000 ms.
 */
import { ScatterPlayerBase } from './ScatterPlayerBase';

const CRACK = 40018;
const CHECKS = { count: 3, period: 1000 };
const QUAKE_STRENGTH = 3;

/** An earthquake: four areas under a shaking scene, which strike each unit once. */
export class AttackPlayer_2092 extends ScatterPlayerBase {
  static override readonly effectIdList = [CRACK];

  protected readonly centreCount = 5;

  protected start(): void {
    this.quake(QUAKE_STRENGTH);
    const check = () => {
      this.showAtCentres(CRACK, 'down');
      this.requestCalc(this.notYetStruck(this.unitsInAreas()));
    };
    this.checkEvery(CHECKS, check, () => this.resetAfter(CHECKS.period));
  }

  protected override release(): void {
    this.stopQuake();
  }
}
