import { SpiralPlayerBase } from './SpiralPlayerBase';

/** The spiral that other skills set off; it sends no use notice. */
export class AttackPlayer_1033 extends SpiralPlayerBase {
  override play(): void {
    this.startSpiral();
  }
}
