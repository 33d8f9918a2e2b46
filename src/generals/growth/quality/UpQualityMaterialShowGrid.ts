/*
 * Ties the shared slot to the quality-up kind and takes its instances from the pool; dispose in
 * the base class releases them again.
 */
import { CellPools } from '#ui/widgets/cell/CellPools';
import { MaterialSlotBase } from '../material/MaterialSlotBase';
import { type MaterialKind, QUALITY_MATERIAL } from '../material/materialKinds';

/** A slot of the generals that a quality-up consumes. */
export class UpQualityMaterialShowGrid extends MaterialSlotBase {
  static getItem(): UpQualityMaterialShowGrid {
    return CellPools.of(UpQualityMaterialShowGrid).take();
  }

  protected get kind(): MaterialKind {
    return QUALITY_MATERIAL;
  }
}
