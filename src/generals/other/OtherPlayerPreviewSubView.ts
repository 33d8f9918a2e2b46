import { SysParamConst } from '#core/role/SysParamConst';
import type { MasterVo } from '../data/MasterVo';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { MasterPreListItem } from '../shared/MasterPreListItem';
import { OtherPlayerPageBase } from './OtherPlayerPageBase';

/** The page of another player's generals. */
export class OtherPlayerPreviewSubView extends OtherPlayerPageBase<MasterVo> {
  protected override get cellClass() {
    return MasterPreListItem;
  }

  protected override get emptyText(): number {
    return 179;
  }

  protected override get counter() {
    return { textId: 101232, limitParam: SysParamConst.MAX_MASTER_NUM };
  }

  protected override getEntries(type: number): MasterVo[] {
    return OtherPlayerManager.getInstance().getMasterListByType(type);
  }
}
