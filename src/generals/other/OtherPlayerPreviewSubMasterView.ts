import { SysParamConst } from '#core/role/SysParamConst';
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { SubMasterPreListItem } from '../shared/SubMasterPreListItem';
import { OtherPlayerPageBase } from './OtherPlayerPageBase';

/** The page of another player's sub-generals. */
export class OtherPlayerPreviewSubMasterView extends OtherPlayerPageBase<SubMasterVo> {
  protected override get cellClass() {
    return SubMasterPreListItem;
  }

  protected override get emptyText(): number {
    return 1609;
  }

  protected override get counter() {
    return { textId: 101516, limitParam: SysParamConst.MAX_SUB_MASTER_NUM };
  }

  protected override getEntries(type: number): SubMasterVo[] {
    return OtherPlayerManager.getInstance().getSubMasterListByType(type);
  }
}
