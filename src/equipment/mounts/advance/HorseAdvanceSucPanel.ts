/*
 * Presents the result of an advance: the mount with its new star count, the effect gained and each
 * attribute with its rise over the step before. `setData` fills the widgets that `configUI`
 * creates, which is why the panel has to be open first. The mount is kept in the cell, and from
 * there the attributes are computed again whenever equipment details change.
 */
import { attrLine } from '#generals/shared/attrLines';
import { GrowthSucBasePanel } from '#generals/shared/GrowthSucBasePanel';
import { LabelColumn } from '#generals/shared/LabelColumn';
import { EquipManager } from '#items/EquipManager';
import type { PropsVo } from '#items/PropsVo';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { gainedEffect } from '../../shared/levelEffects';
import { HorseAdvanceManager } from '../HorseAdvanceManager';
import { attributesOf } from '../mountAttributes';

/** Shows a mount at its new step, and what that has brought. */
export class HorseAdvanceSucPanel extends GrowthSucBasePanel {
  private cell: PropsGrid;
  private nameLabel: Label;
  private lines: LabelColumn;

  protected override get titleRes(): string {
    return 'suc_star';
  }

  /** Call it once the panel is open. */
  setData(mount: PropsVo): void {
    const manager = HorseAdvanceManager.getInstance();
    const { tid, name, step, color } = mount;
    this.setTime();
    this.cell.setDataByPropVo(mount);
    this.nameLabel.htmlText = HtmlUtil.quality(`${name} +${step}`, color);
    const desOf = (level: number) => manager.getAdvanceBaseVo(tid, level)?.des;
    this.desLabel.htmlText = gainedEffect(desOf, step, manager.getMaxStepByTid(tid));
    this.updateAtt();
  }

  protected override configUI(): void {
    super.configUI();
    const content = this.gContentGp;
    this.gImgBg.height = 535;
    this.cell = content.add(new PropsGrid(), { x: 340, y: 60 });
    this.nameLabel = content.add(new Label(), { x: 266, y: 178, width: 260, size: 24, textAlign: 'center' });
    this.lines = content.add(new LabelColumn(33, { textColor: 0x8799b4 }), { x: 610, y: 70 });
  }

  protected override active(): void {
    super.active();
    this.listen(EquipManager.getInstance(), EquipManager.EQUIP_DETAIL_UPDATE, this.updateAtt);
  }

  private updateAtt(): void {
    // The listener is active from opening on, so an update may come before `setData` has given the
    // cell a mount.
    const mount = this.cell.propVo;
    if (!mount) return;
    // The earlier state is the same mount computed at one step less, but not below 0; at step 0
    // both sides are equal.
    const [now = [], before = []] = [attributesOf(mount), attributesOf(mount, { step: Math.max(mount.step - 1, 0) })];
    // An attribute of 120 that was 100 a step earlier shows a gain of 20. Rows are paired by
    // position, and one without a counterpart shows a gain of 0.
    this.lines.show(now.map(({ key, value }, row) => attrLine(key, value, value - (before.at(row)?.value ?? value))));
  }
}
