/*
 * Shows the result of an awakening as two heads, the gained effect and the compared attributes.
 * Everything is derived from the record of the state before: the later state is a clone with one
 * star more, and the effect is looked up for that star. The heads are made in configUI, so setData
 * needs it to have run.
 */
import { gainedEffect } from '#equipment/shared/levelEffects';
import { BeforeAfterSucPanelBase } from '#equipment/window/BeforeAfterSucPanelBase';
import { comparedAttr } from '#generals/shared/attrLines';
import type { SubMasterVo } from '../../roster/SubMasterVo';
import { SubMasterGrid } from '../../shared/SubMasterGrid';
import { SubMasterAwakenManager } from '../SubMasterAwakenManager';

const NAME_Y = 110;

/** Shows a sub-general before and after his awakening. */
export class SubMasterAwakenSucPanel extends BeforeAfterSucPanelBase {
  private before: SubMasterGrid;
  private after: SubMasterGrid;

  protected override get titleRes(): string {
    return 'suc_star';
  }

  /** The record is the state before. */
  setData(subGeneral: SubMasterVo): void {
    const { tid, awakenLv, nextAwakenAttAddList } = subGeneral;
    const manager = SubMasterAwakenManager.getInstance();
    this.setTime();
    drawHead(this.before, subGeneral);
    // Raised on a clone, so the record passed in keeps its stars: with awakenLv 2 the heads are
    // drawn from 2 and 3.
    drawHead(this.after, Object.assign(subGeneral.clone(), { awakenLv: awakenLv + 1 }));
    const desOf = (level: number) => manager.getAwakenBaseVo(tid, level)?.des;
    this.desLabel.htmlText = gainedEffect(desOf, awakenLv + 1, manager.getMaxStepByTid(tid));
    const lines = nextAwakenAttAddList.map(({ key, value }) => comparedAttr(key, subGeneral.getAttValue(key), value));
    // Without a row for a next awakening there is nothing to compare with, so each line keeps just
    // its current value.
    this.compare(manager.getNextAwakenBaseVo(subGeneral) ? lines : lines.map(({ current }) => ({ current })));
  }

  protected override configUI(): void {
    super.configUI();
    this.before = this.beforePlace.add(new SubMasterGrid());
    this.after = this.afterPlace.add(new SubMasterGrid());
  }
}

function drawHead(head: SubMasterGrid, subGeneral: SubMasterVo): void {
  head.show(subGeneral.tid, 2, false);
  head.showStar(subGeneral);
  head.showName(NAME_Y);
}
