/*
 * Sets a mount before its fly-up beside a computed copy of it afterwards, with the attributes that
 * rise. Both states rest in the two cells, so a later change of equipment details can redo the
 * comparison without a new `setData`.
 */
import { EquipManager } from '#items/EquipManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { risingLines } from '../../shared/risingLines';
import { BeforeAfterSucPanelBase } from '../../window/BeforeAfterSucPanelBase';
import { HorseFlyUpManager } from '../HorseFlyUpManager';
import { attributesOf } from '../mountAttributes';

/** Shows a mount before and after its fly-up. */
export class HorseFlyUpSucPanel extends BeforeAfterSucPanelBase {
  private cells: PropsNameGrid[];

  protected override get titleRes(): string {
    return 'suc_flyUp';
  }

  /** Call it once the panel is open, with the mount as it was before. */
  setData(mount: PropsVo): void {
    const manager = HorseFlyUpManager.getInstance();
    this.setTime();
    this.cells[0].setDataByPropVo(mount);
    // The copy is derived from the old state, so passing a mount that has already flown up would
    // show the level after it, or nothing at the top.
    this.cells[1].setDataByPropVo(manager.getFlownCopy(mount));
    // There is room for two lines only.
    this.desLabel.htmlText = manager.getNextFlyUpBaseVo(mount)?.des.replace(/\n */g, '') ?? '';
    this.updateAtt();
  }

  protected override configUI(): void {
    super.configUI();
    this.cells = [this.beforePlace, this.afterPlace].map((place) => place.add(new PropsNameGrid()));
    for (const cell of this.cells) cell.setScaleType(0);
  }

  protected override active(): void {
    super.active();
    this.listen(EquipManager.getInstance(), EquipManager.EQUIP_DETAIL_UPDATE, this.updateAtt);
  }

  private updateAtt(): void {
    const [before, after] = this.cells.map(({ propVo }) => propVo && attributesOf(propVo));
    // Until both cells hold a mount and both sets of attributes are there, the comparison stays
    // empty.
    this.compare(before && after ? risingLines(before, after, true) : []);
  }
}
