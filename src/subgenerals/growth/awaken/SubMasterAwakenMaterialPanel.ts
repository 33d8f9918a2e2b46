import { SacrificeMaterialPanelBase } from '#equipment/sacrifice/SacrificeMaterialPanelBase';
import { SubMasterManager } from '../../roster/SubMasterManager';
import type { SubMasterVo } from '../../roster/SubMasterVo';
import { SubMasterAwakenManager } from '../SubMasterAwakenManager';
import { SubMasterAwakenSelGrid } from './SubMasterAwakenSelGrid';

/** The choice of the sub-generals for one requirement of an awakening. */
export class SubMasterAwakenMaterialPanel extends SacrificeMaterialPanelBase<SubMasterVo> {
  constructor() {
    super(SubMasterAwakenManager.getInstance(), SubMasterAwakenSelGrid);
  }

  protected override active(): void {
    super.active();
    const roster = SubMasterManager.getInstance();
    this.listen(roster, SubMasterManager.UPDATE_DATA, this.updateList);
    // The requirement was the former one's.
    this.listen(roster, SubMasterManager.SELECTE_CHANGE, this.close);
  }
}
