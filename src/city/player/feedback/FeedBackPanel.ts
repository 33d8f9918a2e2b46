/*
 * Collects a type, a title and a content, checks them and hands the report to the manager as an
 * event. It does not learn the outcome of the request directly: the manager's `ACCEPTED` event
 * clears the fields and starts the countdown. The waiting time lives in the manager, so closing
 * and reopening the panel does not shorten it.
 */
import { SysParamConst } from '#core/role/SysParamConst';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { word } from '../playerTexts';
import { FeedBackField } from './FeedBackField';
import { FEED_BACK_TYPE, FeedBackManager } from './FeedBackManager';

const { SUGGESSTION, BUG } = FEED_BACK_TYPE;
/**
 * Title caption first, content caption second; `drawCaptions` relies on this order when it assigns
 * them.
 */
const CAPTIONS = {
  [SUGGESSTION]: ['suggestionTitle', 'suggestionContent'],
  [BUG]: ['bugTitle', 'bugContent'],
} as const;

/** Lets the player send the operator a suggestion or a bug report. */
export class FeedBackPanel extends PopPanel {
  private tabs: TabBar<FEED_BACK_TYPE>;
  private titleField: FeedBackField;
  private contentField: FeedBackField;
  private sendButton: SimpleButton;

  constructor() {
    super('', true, 2, 1);
    this.setSize(777, 590);
    this.setImgTitle('feedBack');
    this.setInnerBg(731, 358, 23, 131);
  }

  /**
   * Falls back to a suggestion while the tab bar has no page.
   */
  private get type(): FEED_BACK_TYPE {
    return this.tabs.page ?? SUGGESSTION;
  }

  protected override configUI(): void {
    const [suggestion, bug, cancel] = [word('suggest'), word('reportBug'), word('cancel')];
    this.tabs = this.add(new TabBar<FEED_BACK_TYPE>(10), { x: 32, y: 80 });
    this.tabs.setTabs([topTab(SUGGESSTION, suggestion, 130, 51, 26), topTab(BUG, bug, 130, 51, 26)]);
    // Registered before `active` picks the first tab, so that choice can already draw the
    // captions.
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.drawCaptions, this);
    const { FEEDBACK_TITLE_LEN, FEEDBACK_CONTENT_LEN } = SysParamConst;
    this.titleField = this.add(new FeedBackField(FEEDBACK_TITLE_LEN, 'titlePrompt', 40, false), { x: 38, y: 150 });
    this.contentField = this.add(new FeedBackField(FEEDBACK_CONTENT_LEN, 'contentPrompt', 150, true), {
      x: 38,
      y: 265,
    });
    const cancelButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', cancel), { x: 200, y: 496 });
    this.onTap(cancelButton, this.onClickCloseHandler);
    this.sendButton = this.add(new SimpleButton('btnSkin_json.btn_2_png'), { x: 450, y: 496 });
    this.onTap(this.sendButton, this.send);
  }

  /**
   * Each opening begins with the suggestion tab and empty fields, whatever was left there before.
   */
  protected override active(): void {
    this.listen(FeedBackManager.getInstance(), FeedBackManager.ACCEPTED, this.startAfresh);
    this.tabs.setIndexByPage(SUGGESSTION);
    this.startAfresh();
  }

  /**
   * Runs on opening and again after an accepted report, when a new wait has just begun.
   */
  private startAfresh(): void {
    this.titleField.clear();
    this.contentField.clear();
    // The timer starts before the first drawing because `drawCoolDown` stops it when there is no
    // wait. In the reverse order it would be started after that stop and tick once for nothing.
    this.startTimer(1, this.drawCoolDown);
    this.drawCoolDown();
  }

  private drawCaptions(): void {
    [this.titleField.caption.text, this.contentField.caption.text] = CAPTIONS[this.type].map((name) => word(name));
  }

  /**
   * Shows the wait in red on the send button, every second. With 3 seconds left it draws and
   * returns; once 0 is reached it stops its own timer and restores the white confirm label.
   */
  private drawCoolDown(): void {
    const { remainingTime } = FeedBackManager.getInstance();
    if (remainingTime > 0) {
      this.sendButton.set({ label: TimeUtil.seconds2ChineseTime1(remainingTime), labelColor: ColorUtil.RED_NUM });
      return;
    }
    this.stopTimer(this.drawCoolDown);
    this.sendButton.set({ label: word('confirm'), labelColor: ColorUtil.WHITE_NUM });
  }

  /**
   * The button still takes taps during the wait, so the time is read afresh here. One message is
   * shown at a time: the wait comes first, then a missing title, then a missing content. With no
   * wait and both fields empty, only the title is asked for.
   */
  private send(): void {
    const manager = FeedBackManager.getInstance();
    const { remainingTime } = manager;
    const report = { type: this.type, title: this.titleField.text, content: this.contentField.text };
    if (remainingTime > 0) Message.show(word('feedbackTooSoon', TimeUtil.seconds2ChineseTime1(remainingTime)));
    else if (!report.title) Message.show(word('titleMissing'));
    else if (!report.content) Message.show(word('contentMissing'));
    else manager.emit(FeedBackManager.REQ_SEND, report);
  }
}
