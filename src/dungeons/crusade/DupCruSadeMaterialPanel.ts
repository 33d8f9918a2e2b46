import { DupSourcePanelBase } from '../map/DupSourcePanelBase';
import { DupCruSadeManager } from './DupCruSadeManager';
import { DupCruSadeMaterialItem } from './DupCruSadeMaterialItem';

/** The cities of the crusade that feature an item. */
export class DupCruSadeMaterialPanel extends DupSourcePanelBase {
  constructor() {
    super(DupCruSadeManager.getInstance(), DupCruSadeMaterialItem);
  }
}
