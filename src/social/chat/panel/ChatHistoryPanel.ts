/*
 * Lists the texts that ChatManager remembers and hands the tapped one to whoever listens for
 * HISTORY_SELECT. The panel does not touch the input itself; ChatCommonPanel does that.
 */
import { eventType } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { RichLabel } from '#ui/widgets/RichLabel';
import { stretched } from '#ui/widgets/stretched';
import { ChatMaskPanel } from '../../shared/ChatMaskPanel';
import { ChatManager } from '../ChatManager';

const SIZE = { width: 389, height: 340 };

/** A text that the player sent, faces included. */
class ChatHistoryItem extends BaseItemRenderer<string> {
  private label: RichLabel;

  protected override configUI(): void {
    this.width = 355;
    this.add(stretched('card'), { percentWidth: 100, percentHeight: 100 });
    // The label takes no touches, so a tap on the words counts for the row.
    this.label = this.add(new RichLabel(), { x: 27, y: 12, touchable: false });
    this.label.setLabeLStyle(300, 6, 24, ColorUtil.WHITE_NUM);
  }

  protected override dataChanged(): void {
    // The history holds raw text and the label reads markup, so a typed <b> would otherwise vanish
    // as a tag.
    this.label.htmlText = HtmlUtil.escape(this.data);
    // Leaves 12 above and below: a text 28 high makes a card of 52.
    this.height = this.label.textHeight + 24;
  }
}

/** What the player sent lately, to be said again. */
export class ChatHistoryPanel extends ChatMaskPanel {
  /** The data is the text as it was typed. */
  static readonly HISTORY_SELECT = eventType<string>('HISTORY_SELECT');

  private list: ZorScroller<ChatHistoryItem>;

  protected override configUI(): void {
    this.set(SIZE);
    this.add(stretched('panel'), { percentWidth: 100, percentHeight: 100 });
    const { width, height } = SIZE;
    this.list = this.add(new ZorScroller(ChatHistoryItem, width, height - 14, 0, 13, 'rows', 17, 7), { y: 7 });
    this.list.setOrientation('rows', 1);
    this.list.setClickItemCall(this, (index) => {
      // Sends the stored string, not the escaped one shown.
      this.emit(ChatHistoryPanel.HISTORY_SELECT, this.list.items[index]);
      this.close();
    });
  }

  protected override active(): void {
    // Read at every showing, so texts sent since the last one are included.
    this.list.dataProvider = ChatManager.getInstance().historyList;
    this.list.scrollToEnd(200);
  }
}
