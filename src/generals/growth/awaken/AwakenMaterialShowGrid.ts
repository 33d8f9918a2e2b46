/*
 * Ties the common material slot to the awakening kind and hands out its instances from a shared
 * pool.
 */
import { CellPools } from '#ui/widgets/cell/CellPools';
import { MaterialSlotBase } from '../material/MaterialSlotBase';
import { AWAKEN_MATERIAL, type MaterialKind } from '../material/materialKinds';

/** A slot of the generals that an awakening consumes. */
export class AwakenMaterialShowGrid extends MaterialSlotBase {
  /**
   * The cell may have been used before, so set its contents after taking it.
   */
  static getItem(): AwakenMaterialShowGrid {
    return CellPools.of(AwakenMaterialShowGrid).take();
  }

  protected get kind(): MaterialKind {
    return AWAKEN_MATERIAL;
  }
}
