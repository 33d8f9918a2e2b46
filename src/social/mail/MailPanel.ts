/*
 * Shows the mail box as a window with tabs, a list and the opened mail. Choosing another tab,
 * opening the window and a change reported by `MailManager` all lead to `onUpdateViewHandler`,
 * which redraws the tab from the manager's mails and selects a row. Selecting hands the mail to
 * the content view, which asks to have it marked as read, and the answer causes one more redraw.
 * The window itself keeps only the tab's index and the chosen mail's id.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { Box } from '#engine';
import { MailType } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { MailContentSubView } from './MailContentSubView';
import { MailItem } from './MailItem';
import { MailManager } from './MailManager';
import type { MailVo } from './MailVo';
import { word } from './mailTexts';
import { selectedRow } from './selectedRow';

const NONE = -1;
/**
 * Sent in the place of a mail id to claim everything with one request.
 */
const ALL_MAILS = 0;
/**
 * The order matters: `gCurrIndex` is an index into this list, and the tab bar is built from it in
 * the same order.
 */
const TABS = [
  { type: MailType.System, title: 'systemTab' },
  { type: MailType.Legion, title: 'guildTab' },
] as const;
const INNER = { x: 23, y: 138, width: 944, height: 494 };
const BUTTON_Y = 574;

/** The player's mail box. */
export class MailPanel extends PopPanel {
  private tabs: TabBar<MailType>;
  /** All that a tab without mail does not show. */
  private body: Box;
  /**
   * Lies outside `body`, so that it can be seen while `body` is hidden.
   */
  private noMail: Box;
  private list: ZorScroller<MailItem>;
  private countLabel: Label;
  private content: MailContentSubView;
  /** The tab shown; -1 while the window is closed. */
  private gCurrIndex: number;
  /** -1 for none. */
  private gSelectMailId: number;

  constructor() {
    super('', true, 2, 1);
    this.setSize(990, 655);
    this.setImgTitle('mail');
    this.setInnerBg(INNER.width, INNER.height, INNER.x, INNER.y);
    this.openSound = 'click_mail_box';
  }

  /**
   * Needs a tab to be set: at -1 there is no entry in `TABS` to take the type from.
   */
  private get mails(): readonly MailVo[] {
    return MailManager.getInstance().getMailListByType(TABS[this.gCurrIndex].type);
  }

  /** Opens the window on the tab for that kind of mail, or else on the first that has something new. */
  openTab(type = MailManager.getInstance().getShowTabType()): void {
    // Comes before opening, because `active` reads the tab bar's index to decide what to draw.
    this.tabs.changePageOnly(type);
    this.open();
    // Switches a window that is already open. If `active` has just set this tab, the call ends at
    // the comparison of the indexes.
    this.setIndex(this.tabs.index);
  }

  protected override configUI(): void {
    this.gCurrIndex = this.gSelectMailId = NONE;
    this.tabs = this.add(new TabBar<MailType>(10), { x: 32, y: 86 });
    this.tabs.setTabs(TABS.map(({ type, title }) => topTab(type, word(title), 108, 52)));
    this.tabs.addEventListener(TabBar.TAB_CHANGE, () => this.setIndex(this.tabs.index));
    this.body = this.add(new Box());
    this.list = this.body.add(new ZorScroller(MailItem, 410, 420, 0, 6), { x: 33, y: 148 });
    this.list.setClickItemCall(this, (row) => this.select(row));
    this.countLabel = this.body.add(new Label(), { x: 44, y: BUTTON_Y + 17, size: 22 });
    this.content = this.body.add(new MailContentSubView(), { x: 453, y: 148 });
    this.addButton('deleteRead', 313, this.onClickDelReadHandler);
    this.addButton('claimAll', 827, this.onClickAllRecHandler);
    this.noMail = this.add(new Box(), INNER);
    this.noMail.add(new Image('mail_json.title_wuyoujian_png'), { horizontalCenter: 0, verticalCenter: 0 });
  }

  protected override active(): void {
    this.listen(MailManager.getInstance(), MailManager.UPDATE_MAIl_INFO_PANEL, this.onUpdateViewHandler);
    this.setIndex(this.tabs.index);
  }

  /** The next opening starts afresh. */
  protected override deActive(): void {
    // With the index at -1, `setIndex` sees a change at the next opening even for the same tab,
    // and so draws it anew.
    this.gCurrIndex = this.gSelectMailId = NONE;
    this.list.dataProvider = [];
  }

  private addButton(label: Parameters<typeof word>[0], x: number, handler: () => void): void {
    const button = new SimpleButton('btnSkin_json.btn_2_png', word(label));
    // Added to `body`, so the button disappears along with the list when the tab has no mail.
    this.onTap(this.body.add(button, { x, y: BUTTON_Y, width: 130, height: 56 }), handler);
  }

  private setIndex(index: number): void {
    this.list.stopAnimation();
    this.list.scrollV = 0;
    // Tapping the current tab again only scrolls its list back to the top; the selection stays.
    if (index === this.gCurrIndex) return;
    // Without an id the row decides: if row 1 was selected in the old tab, row 1 is selected in
    // the new one, or the last row of a shorter list.
    this.gSelectMailId = NONE;
    this.gCurrIndex = index;
    this.onUpdateViewHandler();
  }

  private onUpdateViewHandler(): void {
    const { mails, list } = this;
    const hasMail = mails.length > 0;
    this.body.visible = hasMail;
    this.noMail.visible = !hasMail;
    // Worked out before the list gets its new items, while `itemIndex` still belongs to the old
    // ones. With mails 5, 4, 3 and 4 selected in row 1, deleting 4 selects row 1 again, which is
    // now 3.
    const row = selectedRow(mails, this.gSelectMailId, list.itemIndex);
    list.replaceAllDataProvider(mails);
    if (hasMail) {
      // Without the parameter the count ends at the slash, as in `12/`.
      const limit = SysParamManager.getInstance().getSysCount(SysParamConst.MAIL_LIMIT_NUM) ?? '';
      this.countLabel.text = `${mails.length}/${limit}`;
      list.itemIndex = row;
      // For an unread mail this sends a read request whose answer leads back here. It ends there,
      // because the manager announces nothing when no state changes.
      this.select(row);
    }
    // Also runs for an empty tab, since the change may concern the dot of the other one.
    this.onUpdateBubbleHandler();
  }

  private onUpdateBubbleHandler(): void {
    const manager = MailManager.getInstance();
    for (const { type } of TABS) this.tabs.setTipIconByPage(type, manager.checkTabBubble(type));
  }

  private select(row: number): void {
    // The row must exist: it is either one the player tapped or one that `selectedRow` found in a
    // list with mail.
    const mail = this.list.items[row];
    this.gSelectMailId = mail.id;
    this.content.setData(mail);
  }

  /** Also sends an empty list, when all that was read must stay for its attachments. */
  private onClickDelReadHandler(): void {
    const read = this.mails.filter(({ isRead }) => isRead);
    // Stops before the request, so that the player gets a notice instead of an answer that changes
    // nothing.
    if (read.length === 0) {
      Message.show(word('nothingRead'));
      return;
    }
    // Read mail with something left to claim is kept: of three read mails, one with a gift, two
    // are deleted and a notice explains the third.
    const done = read.filter(({ canClaim }) => !canClaim);
    if (done.length < read.length) Message.show(word('unclaimedStay'));
    else this.gSelectMailId = NONE;
    GameDispatcher.getInstance().emit(
      EventName.REQ_MAIL_DEL,
      done.map(({ id }) => id),
    );
  }

  private onClickAllRecHandler(): void {
    // With nothing to claim in this tab no request goes out, just the notice.
    if (this.mails.some(({ canClaim }) => canClaim)) {
      GameDispatcher.getInstance().emit(EventName.REQ_MAIL_REC, [ALL_MAILS]);
    } else Message.show(word('nothingToClaim'));
  }
}
