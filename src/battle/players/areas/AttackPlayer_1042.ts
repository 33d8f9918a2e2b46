import { ScatterPlayerBase } from './ScatterPlayerBase';

const FALLING = 40010;
const GROUND = 40011;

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
    this.checkEvery(ScatterPlayerBase.PERIOD, 5, check, () => this.resetAfter(1000));
  }
}
