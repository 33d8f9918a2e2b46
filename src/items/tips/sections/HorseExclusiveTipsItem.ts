/*
 * Turns a general's id and a mount's attributes into the texts of an exclusive line, with the name
 * left empty for an unknown general.
 */
import type { AttVo } from '#core/role/AttVo';
import { MasterManager } from '#generals/data/MasterManager';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { ExclusiveLine } from './ExclusiveLine';
import { bonusLines } from './tipTexts';

/** One general that a mount is made for. */
export class HorseExclusiveTipsItem extends ExclusiveLine {
  setData(generalTid: number, attributes: readonly AttVo[], isActive = false): void {
    const name = MasterManager.getInstance().getMasterConfigVo(generalTid)?.colorName ?? '';
    this.show(name, bonusLines(attributes, ''), isActive);
    // Has to follow `show`, which writes the caption that is read back here.
    if (!isActive) this.caption.htmlText = HtmlUtil.color(this.caption.text, this.inactiveColor);
  }
}
