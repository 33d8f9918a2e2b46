/*
 * Gives RosterPageBase what is particular to sub-generals: the cell class, the entries of a type,
 * the text for an empty list and the count. Changes to the sub-generals' data or flags lead to
 * updateSource.
 */
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { SubMasterFlagManager } from '#subgenerals/equipment/SubMasterFlagManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { RosterPageBase } from '../../shared/RosterPageBase';
import { SubMasterPreListItem } from '../../shared/SubMasterPreListItem';
import { panelWord, word } from '../panelTexts';

/** The page of the player's sub-generals. */
export class SubMasterPreviewSubView extends RosterPageBase<SubMasterVo> {
  protected override get cellClass() {
    return SubMasterPreListItem;
  }

  protected override get emptyText(): string {
    return word('noSubGenerals');
  }

  protected override getEntries(type: number): SubMasterVo[] {
    return SubMasterManager.getInstance().getMasterListByType(type);
  }

  /**
   * The limit is a system parameter, read anew at each call. It is printed whatever its value,
   * unlike the generals' count, which drops a limit that is not finite: 12 of 50 reads 麾下 12/50.
   */
  protected override getCountText(): string {
    const limit = SysParamManager.numberOf(SysParamConst.MAX_SUB_MASTER_NUM);
    return panelWord('roster', SubMasterManager.getInstance().subMasterListLen, limit);
  }

  protected override active(): void {
    this.listen(SubMasterManager.getInstance(), SubMasterManager.UPDATE_DATA, this.updateSource);
    this.listen(SubMasterFlagManager.getInstance(), SubMasterFlagManager.FLAG_VALUE_CHANGE, this.updateSource);
  }
}
