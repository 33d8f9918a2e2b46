/*
 * Sends one wave over all rows. Only the picture is shifted by -30 in y; the path still starts at
 * the caster's `pixelPos`.
 */
import { MapConst } from '../../MapConst';
import { WavePlayerBase } from './WavePlayerBase';

const WALL = 40071;

/** A fast wall over all rows. */
export class AttackPlayer_4025 extends WavePlayerBase {
  static override readonly effectIdList = [WALL];

  protected override execute(): void {
    const { x, y } = this.gLivething;
    this.sendWave({ effectId: WALL, speed: 50, rows: MapConst.ROW_COUNT, pictureAt: { x, y: y - 30 } });
  }
}
