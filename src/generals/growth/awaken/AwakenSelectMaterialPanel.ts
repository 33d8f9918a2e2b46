/*
 * Binds the common material picker to awakening by naming its kind and its cell class.
 */
import type { MaterialItemBase } from '../material/MaterialItemBase';
import { MaterialPickerBase } from '../material/MaterialPickerBase';
import { AWAKEN_MATERIAL, type MaterialKind } from '../material/materialKinds';
import { AwakenMaterialSelectItem } from './AwakenMaterialSelectItem';

/** The picker of the generals that an awakening consumes. */
export class AwakenSelectMaterialPanel extends MaterialPickerBase {
  protected get kind(): MaterialKind {
    return AWAKEN_MATERIAL;
  }

  /**
   * The cells read their ticks from AWAKEN_MATERIAL themselves, so this class and `kind` must be
   * changed together.
   */
  protected get cellClass(): new () => MaterialItemBase {
    return AwakenMaterialSelectItem;
  }
}
