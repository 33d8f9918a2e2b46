/*
 * Takes a title and a body from two text fields and hands them to the guild manager as one mail
 * event. The lengths allowed come from the system parameters, read when the page is built. Checks
 * wait until the button is tapped, and what was typed lasts as long as the page stays shown.
 */
import { Image } from '#core/lib/Image';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuildManager } from '../../GuildManager';
import { guildWord, word } from '../guildTexts';

const LEAST_GUILD_LEVEL = 2;
/** The ideographic space is barred. */
const RESTRICT = '^\u3000';

/** The page on which an officer writes to all members. */
export class GuildMailPanel extends BaseContainer {
  private title: EditableText;
  private content: EditableText;

  protected override configUI(): void {
    this.add(new Image('guildSkin_json.mailbg_png'));
    // One number caps the body field and fills the label below it, so the limit shown and the
    // limit kept agree.
    const limit = SysParamManager.numberOf(SysParamConst.GUILD_MAIL_MAX);
    this.title = this.add(new EditableText(), { x: 120, y: 41, width: 540, height: 30, size: 24 });
    this.title.set({ maxChars: SysParamManager.numberOf(SysParamConst.GUILD_MAIL_TITLE_MAX), restrict: RESTRICT });
    this.title.prompt = guildWord('mailTitlePrompt');
    this.content = this.add(new EditableText(), { x: 48, y: 116, width: 645, height: 220, size: 24, multiline: true });
    this.content.set({ maxChars: limit, restrict: RESTRICT });
    this.content.prompt = guildWord('mailPrompt');
    this.add(new Label(word('mailLimit', limit)), { x: 48, y: 372, size: 24, textColor: 0x8799b4 });
    const button = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('send')), {
      x: 290,
      y: 436,
      width: 160,
      height: 60,
    });
    // The letter stays in its fields, and would go out a second time.
    this.onSpendingTap(button, this.send);
  }

  /**
   * A draft doesn't outlast the showing: both fields are emptied when the page leaves.
   */
  protected override deActive(): void {
    this.title.text = this.content.text = '';
  }

  /**
   * Missing text is reported before too low a guild level, so one tap brings one message at most.
   * The level is read at the tap: 1 is refused, 2 passes.
   */
  private send(): void {
    const manager = GuildManager.getInstance();
    const { text: title } = this.title;
    const { text: content } = this.content;
    if (!title || !content) Message.show(word('mailIncomplete'));
    else if (manager.guildLevel < LEAST_GUILD_LEVEL) Message.show(word('mailNeedsLevel'));
    else manager.emit(GuildManager.SEND_MAIL, { title, content });
  }
}
