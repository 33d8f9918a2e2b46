/*
 * Gives the shared picker its two missing parts: the quality-up kind, with its price, ticked ids
 * and events, and the class of cell that draws a candidate.
 */
import type { MaterialItemBase } from '../material/MaterialItemBase';
import { MaterialPickerBase } from '../material/MaterialPickerBase';
import { type MaterialKind, QUALITY_MATERIAL } from '../material/materialKinds';
import { UpQualityMaterialSelectItem } from './UpQualityMaterialSelectItem';

/** The picker of the generals that a quality-up consumes. */
export class UpQualitySelectMaterialPanel extends MaterialPickerBase {
  protected get kind(): MaterialKind {
    return QUALITY_MATERIAL;
  }

  protected get cellClass(): new () => MaterialItemBase {
    return UpQualityMaterialSelectItem;
  }
}
