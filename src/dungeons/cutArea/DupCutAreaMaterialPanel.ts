import { DupSourcePanelBase } from '../map/DupSourcePanelBase';
import { DupCutAreaManager } from './DupCutAreaManager';
import { DupCutAreaMaterialItem } from './DupCutAreaMaterialItem';

/** The cities of the cut-area that drop an item. */
export class DupCutAreaMaterialPanel extends DupSourcePanelBase {
  constructor() {
    super(DupCutAreaManager.getInstance(), DupCutAreaMaterialItem);
  }
}
