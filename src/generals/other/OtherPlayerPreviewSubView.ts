/*
 * Gives the shared page what is particular to generals: their cell, their text for an empty type,
 * their counter and their entries.
 */
import { SysParamConst } from '#core/role/SysParamConst';
import type { MasterVo } from '../data/MasterVo';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { MasterPreListItem } from '../shared/MasterPreListItem';
import { OtherPlayerPageBase } from './OtherPlayerPageBase';
import { word } from './otherTexts';

/** The page of another player's generals. */
export class OtherPlayerPreviewSubView extends OtherPlayerPageBase<MasterVo> {
  protected override get cellClass() {
    return MasterPreListItem;
  }

  protected override get emptyText(): string {
    return word('noGeneralOfType');
  }

  protected override get counter() {
    return { caption: word('generalCount'), limitParam: SysParamConst.MAX_MASTER_NUM };
  }

  protected override getEntries(type: number): MasterVo[] {
    // The source is the inspected player's store, not MasterManager, from which the panel of one's
    // own generals fills its list.
    return OtherPlayerManager.getInstance().getMasterListByType(type);
  }
}
