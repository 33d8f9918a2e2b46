/*
 * Draws one candidate in the quality-up picker and selects it if its id is among the ticked ones.
 */
import { MaterialItemBase } from '../material/MaterialItemBase';
import { QUALITY_MATERIAL } from '../material/materialKinds';

/** A general whom a quality-up could consume. */
export class UpQualityMaterialSelectItem extends MaterialItemBase {
  protected override dataChanged(): void {
    this.grid.setData(this.data);
    this.select = QUALITY_MATERIAL.ticked.includes(this.data.id);
  }
}
