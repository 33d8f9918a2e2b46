import { StepShopBaseVo } from '#economy/StepShopBaseVo';
import { Message } from '#ui/base/Message';
import { GuildManager } from '../../GuildManager';
import { shopWord } from './guildShopTexts';

/** One goods of the guild shop; `towerLvLimit` is the guild level that it needs. */
export class GuildShopVo extends StepShopBaseVo {
  override isOpen(showMsg = false): boolean {
    const isOpen = GuildManager.getInstance().guildLevel >= this.towerLvLimit;
    if (!isOpen && showMsg) Message.show(shopWord('needsLevel', this.towerLvLimit));
    return isOpen;
  }
}
