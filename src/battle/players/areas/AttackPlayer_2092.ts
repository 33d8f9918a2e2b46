import { ScatterPlayerBase } from './ScatterPlayerBase';

const CRACK = 40018;

/** An earthquake: four areas under a shaking scene, which strike each unit once. */
export class AttackPlayer_2092 extends ScatterPlayerBase {
  static override readonly effectIdList = [CRACK];

  protected readonly centreCount = 5;

  protected start(): void {
    this.quake(3);
    const check = () => {
      this.showAtCentres(CRACK, 'down');
      this.requestCalc(this.notYetStruck(this.unitsInAreas()));
    };
    this.checkEvery(ScatterPlayerBase.PERIOD, 3, check, () => this.resetAfter(1000));
  }

  protected override release(): void {
    this.stopQuake();
  }
}
