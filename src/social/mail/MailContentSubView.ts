/*
 * Shows one opened mail and turns taps on its buttons into request events. `configUI` builds the
 * widgets and `setData` fills them, so the view must be built before it gets a mail. The mail is
 * remembered for the button handlers and for telling a redraw from a change of mail. The buttons
 * alter nothing here: the outcome appears when `setData` is called again.
 */
import { WeekGiftPropsGrid } from '#activities/shared/WeekGiftPropsGrid';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { MailType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import type { MailVo } from './MailVo';
import { mailWord } from './mailTexts';

const WIDTH = 504;
const HEIGHT = 420;
const MARGIN = 20;
const TEXT_WIDTH = WIDTH - 2 * MARGIN;
const TEXT_Y = 100;
const AWARDS_Y = 302;
/** A sixth item peeps out. */
const AWARDS_WIDTH = 480;

/** The opened mail: what it says, what is attached, and what can be done with it. */
export class MailContentSubView extends BaseContainer {
  private titleLabel: Label;
  private dateLabel: Label;
  private textScroller: Scroller;
  private textLabel: Label;
  private awards: ZorScroller<WeekGiftPropsGrid>;
  private claimButton: SimpleButton;
  private deleteButton: SimpleButton;
  private mail: MailVo | undefined;

  /** Shows a mail, and has it marked as read. */
  setData(mail: MailVo): void {
    const { id, title, date, isRead, canClaim, awardList } = mail;
    this.titleLabel.text = title;
    this.dateLabel.text = TimeUtil.getTimeStr(date);
    // With attachments the text ends 10 above their row: 302 - 10 - 100 = 192 high. Without any it
    // reaches down to the margin: 420 - 20 - 100 = 300.
    this.textScroller.height = (awardList.length > 0 ? AWARDS_Y - 10 : HEIGHT - MARGIN) - TEXT_Y;
    this.drawText(mail);
    this.awards.dataProvider = awardList;
    this.claimButton.visible = canClaim;
    this.deleteButton.visible = !canClaim;
    // Compared by object, not by id: a change of state alters the same `MailVo` and so keeps the
    // scroll position, while a reloaded list brings new objects and starts at the top.
    if (mail !== this.mail) {
      this.textScroller.scrollV = 0;
      // The buttons ignore taps until the view has settled, so the second tap of a double one does
      // not hit the mail that has just moved in.
      this.unsettle();
    }
    this.mail = mail;
    // Goes out on every call while the mail still counts as unread; that ends when the server's
    // answer reaches `MailManager`.
    if (!isRead) GameDispatcher.getInstance().emit(EventName.REQ_MAIL_READ, [id]);
  }

  protected override configUI(): void {
    this.add(stretched('card'), { width: WIDTH, height: HEIGHT });
    this.titleLabel = this.add(new Label(), { x: MARGIN, y: 20, width: TEXT_WIDTH, size: 26, textColor: 0xedac00 });
    this.dateLabel = this.add(new Label(), { x: MARGIN, y: 58, size: 18, textColor: 0x8799b4 });
    this.add(new Image('lineSkin_json.line_1_png', [65, 0, 1, 0]), { x: MARGIN, y: 84, width: TEXT_WIDTH });
    this.textScroller = this.add(new Scroller(), { x: MARGIN, y: TEXT_Y, width: TEXT_WIDTH });
    this.textLabel = this.textScroller.content.add(new Label(), { width: TEXT_WIDTH, size: 22, lineSpacing: 8 });
    this.awards = this.add(new ZorScroller(WeekGiftPropsGrid, AWARDS_WIDTH, 110, 6, 0, 'columns'), {
      x: MARGIN,
      y: AWARDS_Y,
    });
    this.claimButton = this.addButton('btnSkin_json.btn_3_png', mailWord('claim'), EventName.REQ_MAIL_REC);
    this.deleteButton = this.addButton('btnSkin_json.btn_2_png', mailWord('delete'), EventName.REQ_MAIL_DEL);
  }

  private addButton(source: string, label: string, request: typeof EventName.REQ_MAIL_DEL): SimpleButton {
    // Both buttons take this same place below the card, as `setData` shows just one of them at a
    // time.
    const button = this.add(new SimpleButton(source, label), { x: 230, y: HEIGHT + 6, width: 130, height: 56 });
    this.onTap(button, () => {
      // The mail is looked up at the tap, not when the button is built, so one handler serves
      // whichever mail is shown.
      if (this.mail && this.isSettled) GameDispatcher.getInstance().emit(request, [this.mail.id]);
    });
    return button;
  }

  private drawText({ type, content }: MailVo): void {
    // Players write guild mail, so its content is set as plain text and tags in it appear as
    // typed; other mail may use markup.
    if (type === MailType.Legion) this.textLabel.text = content;
    else this.textLabel.htmlText = content;
  }
}
