import { AttConst } from '#battle/AttConst';
import { AttVo } from '#core/role/AttVo';
import { risingLine } from '#equipment/shared/risingLines';
import { GrowthPageBase } from '#equipment/window/GrowthPageBase';
import type { ComparedLine } from '#generals/shared/attrLines';
import { SubMasterManager } from '../roster/SubMasterManager';
import type { SubMasterVo } from '../roster/SubMasterVo';

/** A page of the sub-generals' window. It follows the roster's selection, and is empty without one. */
export abstract class SubMasterPageBase extends GrowthPageBase {
  protected get selected(): SubMasterVo | undefined {
    return SubMasterManager.getInstance().selSubMasterVo;
  }

  updateData(): void {
    const { selected } = this;
    this.content.visible = selected !== undefined;
    if (selected) this.draw(selected);
  }

  protected override active(): void {
    const roster = SubMasterManager.getInstance();
    this.listen(roster, SubMasterManager.UPDATE_DATA, this.updateData);
    this.listen(roster, SubMasterManager.SELECTE_CHANGE, this.onSelectionChange);
    this.onBagChange(this.updateMaterial);
    this.updateData();
  }

  protected onSelectionChange(): void {
    this.updateData();
  }

  /** His attributes now and, while there is a next level, with its gains. A loss is not shown. */
  protected gainLines({ attDic }: SubMasterVo, gains: readonly AttVo[], hasNext: boolean): ComparedLine[] {
    return gains.map(({ key, value: gain }) => {
      const shownKey = AttConst.getSwitchAttrType(key);
      const value = attDic.get(shownKey) ?? attDic.get(key) ?? 0;
      const next = hasNext && gain >= 0 ? risingLine(new AttVo(shownKey, value + gain), gain) : undefined;
      return { current: risingLine(new AttVo(shownKey, value)), next };
    });
  }

  protected abstract draw(subGeneral: SubMasterVo): void;

  /** Redraws what depends on the bag. */
  protected abstract updateMaterial(): void;
}
