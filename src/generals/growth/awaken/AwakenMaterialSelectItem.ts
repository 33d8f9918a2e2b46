/*
 * Draws one candidate of the awakening picker, taking its tick from the shared AWAKEN_MATERIAL
 * each time its data changes.
 */
import { MaterialItemBase } from '../material/MaterialItemBase';
import { AWAKEN_MATERIAL } from '../material/materialKinds';

/** A general whom an awakening could consume. */
export class AwakenMaterialSelectItem extends MaterialItemBase {
  protected override dataChanged(): void {
    this.grid.setData(this.data, true);
    this.select = AWAKEN_MATERIAL.ticked.includes(this.data.id);
  }
}
