/*
 * Gives the shared page what is particular to sub-generals: their cell, their text for an empty
 * type, their counter and the entries from the inspected player's store.
 */
import { SysParamConst } from '#core/role/SysParamConst';
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { SubMasterPreListItem } from '../shared/SubMasterPreListItem';
import { OtherPlayerPageBase } from './OtherPlayerPageBase';
import { word } from './otherTexts';

/** The page of another player's sub-generals. */
export class OtherPlayerPreviewSubMasterView extends OtherPlayerPageBase<SubMasterVo> {
  protected override get cellClass() {
    return SubMasterPreListItem;
  }

  protected override get emptyText(): string {
    return word('noSubGeneralOfType');
  }

  protected override get counter() {
    // The shared page joins these: 3 shown under a limit of 20 reads 3/20, and a limit of 0 leaves
    // the plain 3.
    return { caption: word('subGeneralCount'), limitParam: SysParamConst.MAX_SUB_MASTER_NUM };
  }

  protected override getEntries(type: number): SubMasterVo[] {
    return OtherPlayerManager.getInstance().getSubMasterListByType(type);
  }
}
