import { MasterManager } from '#generals/data/MasterManager';
import { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseContainer } from '#ui/base/BaseContainer';

/** The heads of a boss's generals in a row; a tap shows the general. They are borrowed while the row is on the stage. */
export class SevenBossHeads extends BaseContainer {
  static readonly STEP = 130;

  private tids: readonly number[];
  private heads: MasterHeadGrid[];

  /** Returns how many there are: a general that the table lacks is left out. */
  show(tids: readonly number[]): number {
    this.tids = tids.filter((tid) => MasterManager.getInstance().getMasterConfigVo(tid));
    if (this.onStage) this.drawHeads();
    return this.tids.length;
  }

  protected override configUI(): void {
    this.tids = [];
    this.heads = [];
  }

  protected override active(): void {
    this.drawHeads();
  }

  protected override deActive(): void {
    this.releaseHeads();
  }

  private drawHeads(): void {
    this.releaseHeads();
    for (const [index, tid] of this.tids.entries()) {
      const config = MasterManager.getInstance().getMasterConfigVo(tid);
      if (!config) continue;
      const head = this.add(MasterHeadGrid.getMasterHeadGrid(), { x: index * SevenBossHeads.STEP });
      head.show(tid, HeadMode.KIND);
      head.setMasterTipInfo(MasterVo.fromConfig(config));
      this.heads.push(head);
    }
  }

  private releaseHeads(): void {
    for (const head of this.heads.splice(0)) head.dispose();
  }
}
