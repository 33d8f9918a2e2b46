import { SpiralPlayerBase } from './SpiralPlayerBase';

/** The spiral without a use notice. */
export class AttackPlayer_1033 extends SpiralPlayerBase {
  protected override useSkill(): void {}

  protected override execute(): void {
    this.startSpiral();
  }
}
