import { Message } from '#ui/base/Message';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import type { MasterVo } from '../data/MasterVo';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { asActiveSkill } from '../panel/info/XinXiTabView';
import { OtherMasterInfoView } from './OtherMasterInfoView';

/** A general of the player who is being looked at, with the skills that it really has. */
export class OtherPlayerMasterInfoView extends OtherMasterInfoView {
  override setMasterId(masterId: number): void {
    const general = OtherPlayerManager.getInstance().getMasterVoById(masterId);
    if (general) this.updateView(general);
    else Message.show(LanguageUtil.getLanguage(101228));
  }

  protected override getSkillIds({ activeSkillList }: MasterVo): number[] {
    return activeSkillList.map(asActiveSkill);
  }
}
