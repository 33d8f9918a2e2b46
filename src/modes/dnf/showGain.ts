/*
 * Shows the gain of one tile by its type, then hands control back through `goOn`. Props and buffs
 * become notices, while a box opens a reward panel.
 */
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { DnfTileType } from '#protocol';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { DnfTileVo } from './DnfTileVo';
import { dnfWord } from './dnfTexts';
import { buffsOfSkill } from './strongestBuffs';

/** Tells the player what a tile has given, and goes on when he has seen it. */
export function showGain({ type, boxList, propsVo, skillId }: DnfTileVo, goOn: () => void): void {
  if (type === DnfTileType.BOX) {
    // The panel receives `goOn` itself, so the return keeps the callback from also running at the
    // end of this function.
    ShowRewardPropPanel.showByPropsList(boxList, goOn);
    return;
  }
  if (type === DnfTileType.PROPS && propsVo) {
    const { name, count, color } = propsVo;
    Message.show(dnfWord('gotItem') + HtmlUtil.quality(`${name}x${count}`, color));
  }
  if (type === DnfTileType.BUFF) {
    for (const { name } of buffsOfSkill(skillId)) Message.show(dnfWord('gotBuff') + name);
  }
  goOn();
}
