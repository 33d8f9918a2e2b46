/*
 * Hands one wave to `sendWave`, which does the striking, the sub-skills and the reset.
 */
import { WavePlayerBase } from './WavePlayerBase';

const WHIRLWIND = 40015;

/** A slow whirlwind over three rows. */
export class AttackPlayer_2072 extends WavePlayerBase {
  static override readonly effectIdList = [WHIRLWIND];

  protected override execute(): void {
    this.sendWave({ effectId: WHIRLWIND, speed: 10, rows: 3 });
  }
}
