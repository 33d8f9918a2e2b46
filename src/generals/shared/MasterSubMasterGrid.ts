import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { SubMasterGrid } from '#subgenerals/shared/SubMasterGrid';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import type { MasterVo } from '../data/MasterVo';
import { MasterFlagManager } from '../flags/MasterFlagManager';
import { AddSign } from './AddSign';
import { HeadMode } from './MasterHeadGrid';

/** The sub-general attached to a general, or the empty place that invites the player to attach one. */
export class MasterSubMasterGrid extends BaseContainer {
  private general: MasterVo | undefined;
  private subGeneral: SubMasterVo | undefined;
  private head: SubMasterGrid;
  private addSign: AddSign;

  get data(): SubMasterVo | undefined {
    return this.subGeneral;
  }

  /** `tipMode` chooses the buttons of the sub-general's card. */
  setData(general: MasterVo, subGeneral: SubMasterVo | undefined, tipMode = 0): void {
    this.general = general;
    this.subGeneral = subGeneral;
    this.head.reset();
    this.head.visible = subGeneral !== undefined;
    if (!subGeneral) return;
    this.addSign.show(false);
    this.head.show(subGeneral.tid, HeadMode.KIND);
    this.head.showStar(subGeneral);
    this.head.showName(110);
    this.head.changeName(subGeneral.fullName);
    this.head.setSubMasterTipInfo(subGeneral, tipMode);
  }

  /** Refreshes the invitation and the red dot; only for the player's own generals. */
  updateAddState(): void {
    const flags = MasterFlagManager.getInstance();
    this.addSign.show(!this.subGeneral && flags.canSubMasterWear());
    ThingTipManager.setTipIcon(this, this.general !== undefined && flags.canSubMaster(this.general), 90, -5);
  }

  protected override configUI(): void {
    this.set({ width: 112, height: 112 });
    this.head = this.add(new SubMasterGrid(), { visible: false });
    this.addSign = this.add(new AddSign(), { x: 28, y: 28 });
  }
}
