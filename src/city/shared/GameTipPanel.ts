import { PopPanel } from '#ui/base/PopPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { MasterUseTipView } from '../player/tips/MasterUseTipView';
import { GameTipType } from './GameTipType';

const word = languageTexts({ usingGenerals: 656 });

/** Shows one game tip. Only the use of generals has a page; the collection book is a screen of its own. */
export class GameTipPanel extends PopPanel {
  private masterUseView: MasterUseTipView | undefined;

  constructor() {
    super('', true, 12, -1);
    this.setSize(770, 540);
  }

  setType(type: GameTipType): void {
    const hasPage = type === GameTipType.MasterUseType;
    this.setTitle(hasPage ? HtmlUtil.sizeColor(word('usingGenerals'), null, 26) : '', true);
    this.masterUseView?.removeFromParent();
    if (!hasPage) return;
    this.masterUseView ??= new MasterUseTipView();
    this.add(this.masterUseView, { x: 10, y: 60 });
  }
}
