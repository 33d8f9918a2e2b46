/*
 * Lists the level gifts under a rule text, with a help button. Rows are filled only when the
 * manager reports a new claimed list, which this page requests on being shown.
 */
import { PopTabView } from '#ui/base/PopTabView';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import type { ZorScroller } from '#ui/base/ZorScroller';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { addPageList } from '../window/addPageList';
import { ownWord, word } from '../window/welfareTexts';
import { LvlGiftItem } from './LvlGiftItem';
import { LvlGiftManager } from './LvlGiftManager';

/** The page of the level gifts. It asks for the claimed ones each time it is shown. */
export class LvlGiftPanel extends PopTabView {
  private list: ZorScroller<LvlGiftItem>;

  protected override configUI(): void {
    this.list = addPageList(this, LvlGiftItem, word('levelGiftTab'), ownWord('levelGiftRule'));
    this.onTap(this.add(new SimpleButton('dupSkin_json.wenhao_png'), { x: 846, y: 78 }), (touch) => {
      // Keeps the tap from travelling on to the parents of the button.
      touch.stopPropagation();
      RequestTipBaseView.setWindowContent(word('levelGiftHelp'), 850, 100);
    });
  }

  protected override active(): void {
    const manager = LvlGiftManager.getInstance();
    this.listen(manager, LvlGiftManager.INFO_COMPLETE, () => this.list.replaceAllDataProvider(manager.baseList));
    // Comes after the listener is in place, so the answer to this request cannot be missed.
    manager.emit(LvlGiftManager.REQ_INFO);
  }
}
