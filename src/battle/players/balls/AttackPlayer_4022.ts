import { SpiralPlayerBase } from './SpiralPlayerBase';

/** The spiral as a skill of its own. */
export class AttackPlayer_4022 extends SpiralPlayerBase {
  protected override execute(): void {
    this.focusToPoint(this.gTarget.pixelPos);
    this.startSpiral();
  }
}
