/*
 * Takes a freshly awakened piece, puts a copy one step lower beside it, and compares the
 * attributes of the two. The two grids hold the shown pieces, so the comparison can be redone from
 * them whenever equipment details arrive. Subclasses supply the manager whose table gives the
 * effect text.
 */
import { EquipManager } from '#items/EquipManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { gainedEffect } from '../../shared/levelEffects';
import { risingLines } from '../../shared/risingLines';
import { BeforeAfterSucPanelBase } from '../../window/BeforeAfterSucPanelBase';
import type { GodAwakenManagerBase } from '../GodAwakenManagerBase';

/** Shows an awakened piece one step lower and as it is now. */
export abstract class GodAwakenSucPanelBase extends BeforeAfterSucPanelBase {
  private cells: PropsGrid[];

  protected abstract get manager(): GodAwakenManagerBase;

  /** For the open panel. */
  setData(piece: PropsVo): void {
    const { tid, step } = piece;
    const [before, after] = this.cells;
    // The lower step goes on a clone, for the piece handed in must keep its own: step 2 shows 1
    // beside 2.
    before.setDataByPropVo(Object.assign(piece.clone(), { step: step - 1 }));
    after.setDataByPropVo(piece);
    const desOf = (level: number) => this.manager.getAwakenBaseVo(tid, level)?.des;
    this.desLabel.htmlText = gainedEffect(desOf, step, this.manager.getMaxStepByTid(tid));
    this.updateAtt();
    this.setTime();
  }

  updateAtt(): void {
    const [before, after] = this.cells.map(({ propVo }) =>
      EquipManager.getInstance().getEquipByVo(propVo ?? undefined),
    );
    // The list stays empty until the details of both pieces are known.
    this.compare(before && after ? risingLines(before.totalAttList, after.totalAttList, true) : []);
  }

  protected override configUI(): void {
    super.configUI();
    this.cells = [this.beforePlace, this.afterPlace].map((place) => place.add(new PropsGrid()));
    for (const cell of this.cells) cell.showNameLabel();
  }

  protected override active(): void {
    super.active();
    this.listen(EquipManager.getInstance(), EquipManager.EQUIP_DETAIL_UPDATE, this.updateAtt);
  }
}
