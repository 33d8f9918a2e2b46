import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import type { MasterVo } from '../data/MasterVo';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { XinXiTabView } from '../panel/info/XinXiTabView';

/** The information tab without its controls, for any general that cannot be grown from here. */
export class OtherMasterInfoView extends XinXiTabView {
  override get isSelf(): boolean {
    return false;
  }

  setMasterVo(general: MasterVo): void {
    this.updateView(general);
  }

  getMasterVo(): MasterVo | undefined {
    return this.masterVo;
  }

  /** The ids of generals repeat among players, so the store answers only for a record of its own. */
  protected override findSubMaster(general: MasterVo): SubMasterVo | undefined {
    const store = OtherPlayerManager.getInstance();
    const isInspected = store.getMasterVoById(general.id) === general;
    return (isInspected ? store.getSubMasterVoByGeneralId(general.id) : undefined) ?? general.subMasterVo;
  }
}
