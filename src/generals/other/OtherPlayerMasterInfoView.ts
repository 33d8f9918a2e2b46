import { Message } from '#ui/base/Message';
import type { MasterVo } from '../data/MasterVo';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { asActiveSkill } from '../panel/info/XinXiTabView';
import { OtherMasterInfoView } from './OtherMasterInfoView';
import { word } from './otherTexts';

/** A general of the player who is being looked at, with the skills that it really has. */
export class OtherPlayerMasterInfoView extends OtherMasterInfoView {
  override setMasterId(masterId: number): void {
    const general = OtherPlayerManager.getInstance().getMasterVoById(masterId);
    if (general) this.updateView(general);
    else Message.show(word('generalNotFound'));
  }

  protected override getSkillIds({ activeSkillList }: MasterVo): number[] {
    return activeSkillList.map(asActiveSkill);
  }
}
