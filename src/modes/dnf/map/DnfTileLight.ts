import { Image } from '#core/lib/Image';
import type { Pool } from '#core/lib/Pool';
import { CellPools } from '#ui/widgets/cell/CellPools';

const RIGHT_ANGLE = 90;

/** The light edge on a closed side of a tile. The picture has it on the first side, the upper one. */
export class DnfTileLight extends Image {
  /** Clockwise from the top. */
  static readonly SIDES: readonly number[] = [1, 2, 3, 4];

  static take(side: number): DnfTileLight {
    return DnfTileLight.POOL_LIGHT.take().set({ name: String(side), rotation: RIGHT_ANGLE * (side - 1), alpha: 1 });
  }

  private static get POOL_LIGHT(): Pool<DnfTileLight> {
    return CellPools.of(DnfTileLight);
  }

  constructor() {
    super('dnfSkin_json.light_png');
    this.centered = true;
  }

  get side(): number {
    return Number(this.name);
  }

  release(): void {
    this.removeFromParent();
    DnfTileLight.POOL_LIGHT.release(this);
  }
}
