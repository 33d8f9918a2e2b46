/*
 * Draws a server as a button with its name, a state badge and, where the account has a character
 * there, a second line below a separator. `configUI` builds the parts once and `dataChanged` fills
 * them from the server and from `LoginManager`.
 */
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { Image } from '../lib/Image';
import type { ChannelVo } from './ChannelVo';
import { loaderPicture } from './LoginConst';
import { LoginManager } from './LoginManager';

const SIZE = { width: 312, height: 67 };
/**
 * The anchor is half the height, so the `y` of a line is its middle: 34.5 is about the centre of
 * the button.
 */
const LINE = {
  width: SIZE.width,
  height: 30,
  anchorOffsetY: 15,
  size: 22,
  textAlign: 'center',
  verticalAlign: 'middle',
  wordWrap: false,
} as const;

/** One server in the list, with the account's character on it. */
export class ChannelItem extends BaseItemRenderer<ChannelVo> {
  private button: SimpleButton;
  private nameLabel: Label;
  private separator: Image;
  private characterLabel: Label;
  private badge: Image;

  protected override configUI(): void {
    this.set(SIZE);
    const button = this.add(new SimpleButton(loaderPicture('login_btn_15')), SIZE);
    this.button = button;
    this.nameLabel = button.addChildInBtn(new Label(), LINE);
    this.separator = button.addChildInBtn(new Image(loaderPicture('line_1'), [65, 0, 1, 0]), {
      y: 34.5,
      width: SIZE.width,
    });
    this.characterLabel = button.addChildInBtn(new Label(), { ...LINE, y: 48.5, textColor: ColorUtil.GREEN_NUM });
    this.badge = button.addChildInBtn(new Image(), { x: 31, y: 33.5, anchorOffsetX: 32.5, anchorOffsetY: 33.5 });
  }

  /**
   * Sets every varying property in both cases, so that nothing of the former server remains when
   * the item gets another.
   */
  protected override dataChanged(): void {
    const server = this.data;
    const character = LoginManager.getInstance().getPlayerInfoVoByServerId(server.serverId);
    this.nameLabel.set({ text: server.serverName, y: character ? 19.5 : 34.5 });
    this.separator.visible = character !== undefined;
    // A player chose the name, and `htmlText` reads markup, so it must be escaped.
    this.characterLabel.htmlText = character ? `${HtmlUtil.escape(character.playerName)}  ${character.level}級` : '';
    // A server that is not open has no badge, even if it is recommended.
    this.badge.source = server.isOpen ? loaderPicture(server.isRecommend ? 'login_state_2' : 'login_state_1') : '';
    this.button.gray = !server.isOpen;
  }
}
