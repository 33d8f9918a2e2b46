/*
 * Draws one row of the mail list. `configUI` builds the parts, `dataChanged` fills them from the
 * row's `MailVo`, and `selectedChanged` just switches the frame. The row does not watch its mail:
 * after a change of state the list has to hand it the data again.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import type { MailVo } from './MailVo';

const WIDTH = 410;
const HEIGHT = 100;
/** A longer title is cut, before the gift. */
const TITLE = { size: 24, width: 216 };
const NEW_COLOR = 0xe8d9b0;
const READ_COLOR = 0x8799b4;

/** A mail in the list of the mail box: whether it is new, and whether something is attached. */
export class MailItem extends BaseItemRenderer<MailVo> {
  private letter: Image;
  private gift: Image;
  private titleLabel: Label;
  private dateLabel: Label;
  private frame: Image;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(stretched('card'), { width: WIDTH, height: HEIGHT });
    // Has no picture until `dataChanged` chooses one by whether the mail was read.
    this.letter = this.add(new Image(), { x: 14, y: 14 });
    this.gift = this.add(new Image('mail_json.gift_png'), { x: 340, y: 24 });
    this.titleLabel = this.add(new Label(), { x: 100, y: 24, size: TITLE.size });
    this.dateLabel = this.add(new Label(), { x: 100, y: 60, size: 18, textColor: READ_COLOR });
    // Covers the whole row, so it is not touchable and leaves the taps to what lies below.
    this.frame = this.add(stretched('selection'), {
      width: WIDTH,
      height: HEIGHT,
      touchable: false,
      visible: false,
    });
  }

  protected override dataChanged(): void {
    const { title, date, isRead, isPending, canClaim } = this.data;
    this.letter.source = `mail_json.${isRead ? 'letter_read' : 'letter_new'}_png`;
    this.gift.visible = canClaim;
    // The label reads markup and a player may have written the title, so it is escaped before it
    // is cut to the width.
    this.titleLabel.htmlText = StringUtil.getOmitNameTxt(HtmlUtil.escape(title), TITLE.width, TITLE.size);
    // The letter shows reading alone, the colour also what is left to claim: a read mail with a
    // gift has the `letter_read` picture but still the colour of a new one.
    this.titleLabel.textColor = isPending ? NEW_COLOR : READ_COLOR;
    this.dateLabel.text = TimeUtil.getTimeStr(date);
  }

  protected override selectedChanged(): void {
    this.frame.visible = this.selected;
  }
}
