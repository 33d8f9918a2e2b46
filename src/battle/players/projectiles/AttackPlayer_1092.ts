import { TrailPlayerBase } from './TrailPlayerBase';

/** The trailing blade that crosses the whole field. */
export class AttackPlayer_1092 extends TrailPlayerBase {
  protected override effEnd(): void {
    this.reset();
  }
}
