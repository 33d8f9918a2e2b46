/*
 * Shows the guild's notice in one text field that serves both readers and editors. At each opening
 * the field is refilled from the guild, and officer rank decides whether it takes touches, whether
 * the counter shows and what the button says. Confirming sends an officer's text to the manager
 * and closes; for others it just closes.
 */
import { Image } from '#core/lib/Image';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuildManager } from '../../GuildManager';
import { word } from '../guildTexts';

/** The guild's notice: officers edit it, members read it. */
export class GuildNoticePanel extends PopPanel {
  private input: EditableText;
  private counter: Label;
  private button: SimpleButton;

  constructor() {
    super('', true, 2, 1);
    this.setSize(620, 361);
    this.setImgTitle('guild_notice');
  }

  protected override configUI(): void {
    this.add(new Image('guildSkin_json.notice_bg_png'), { x: 24, y: 78 });
    this.input = this.add(new EditableText(), { x: 40, y: 92, width: 540, height: 150, size: 24, multiline: true });
    this.input.set({ prompt: word('noticePrompt'), maxChars: this.limit, restrict: '^\u3000' });
    this.input.addEventListener(EditableText.CHANGE, this.drawCounter, this);
    this.counter = this.add(new Label(), { right: 40, y: 251, size: 24, lineSpacing: 8 });
    this.button = this.add(new SimpleButton('btnSkin_json.btn_3_png'), {
      horizontalCenter: 0,
      y: 284,
      width: 160,
      height: 60,
    });
    this.onTap(this.button, this.confirm);
  }

  protected override active(): void {
    const manager = GuildManager.getInstance();
    const { guildVo, isOfficer } = manager;
    // After a change of guild the field would still show the old guild's notice, so the panel
    // closes.
    this.listen(manager, GuildManager.GUILD_ID_CHANGE, this.close);
    this.input.set({ text: guildVo?.bulletin ?? '', touchEnabled: isOfficer });
    // Until the officer edits, the counter names the limit; drawCounter then replaces it with what
    // is left.
    this.counter.set({ text: word('noticeLimit', this.limit), visible: isOfficer });
    this.button.label = word(isOfficer ? 'publish' : 'confirm');
  }

  private get limit(): number {
    return SysParamManager.numberOf(SysParamConst.GUILD_NOTICE_MAX);
  }

  /**
   * With a limit of 100 and 30 characters typed it shows 70; at exactly 100 it shows 0, and the
   * too-long text would appear from 101 on.
   */
  private drawCounter(): void {
    const left = this.limit - this.input.text.length;
    this.counter.text = left >= 0 ? `${word('noticeLeft')}${left}` : word('noticeTooLong');
  }

  private confirm(): void {
    const manager = GuildManager.getInstance();
    const { text } = this.input;
    // An empty notice keeps an officer's panel open. The rank is read again here, so a post that
    // changed since the opening counts as it is now.
    if (manager.isOfficer && !text) {
      Message.show(word('noticeEmpty'));
      return;
    }
    if (manager.isOfficer) manager.emit(GuildManager.REQ_MODIFY_NOTICE, { text });
    this.close();
  }
}
