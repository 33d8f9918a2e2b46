/*
 * Shows one private conversation and sends what is typed into it. `setPlayerInfo` chooses the
 * partner, and `showConversation` then draws his lines and listens to that chat for further ones.
 * Both rest on `playerId`, which the bus events are compared with, so that news of other
 * conversations leaves this view alone. Sending empties the input but adds no line here; lines
 * come in through the chat's own event.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import type { Listener } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ChatInput } from '../chat/ChatInput';
import { ChatManager } from '../chat/ChatManager';
import { ChatPlayerMessageVo } from '../chat/ChatPlayerMessageVo';
import { ChatUtil } from '../chat/ChatUtil';
import { chatWord } from '../chat/chatTexts';
import { FacePanel } from '../chat/FacePanel';
import { ChatLineList } from '../chat/lines/ChatLineList';
import { openPlayerMenu } from '../shared/openPlayerMenu';
import { word } from './friendTexts';

const WIDTH = 516;
const LIST_Y = 52;
const INPUT_Y = 440;

/** The private chat with one player. Its page says with whom. */
export class FriendChatView extends BaseContainer {
  /** Empty for nobody. */
  private playerId: string;
  private titleLabel: Label;
  private checkButton: SimpleButton;
  private list: ChatLineList;
  private input: ChatInput;
  private newLines: Listener | undefined;

  /** The partner, while a line to him is being typed. */
  get writesTo(): string | undefined {
    // Text or focus is enough by itself: a player who has just tapped into the empty input counts
    // as writing. `FriendMessageView` uses this to keep the partner selected when another
    // conversation is closed.
    return this.input.text || this.input.hasFocus ? this.playerId : undefined;
  }

  setPlayerInfo(playerId = ''): void {
    // What was typed was not meant for anybody else.
    if (playerId !== this.playerId) this.input.text = '';
    // Set after the comparison above, which needs the former partner, and before
    // `showConversation`, which reads the new one.
    this.playerId = playerId;
    const name = ChatManager.getInstance().allRoleDic.get(playerId)?.name ?? '';
    // The title is read as markup, so the name has to be escaped: a player called `<b>1` would
    // otherwise change the look of the text.
    this.titleLabel.htmlText = playerId ? word('chatWith', HtmlUtil.escape(name)) : word('noPartner');
    this.checkButton.visible = playerId !== '';
    // Off the stage nothing is drawn and no line is marked as read; `active` makes up for it.
    if (this.onStage) this.showConversation();
  }

  protected override configUI(): void {
    this.playerId = '';
    this.add(new Image('bgSkin_json.bg_16_png'), { width: WIDTH });
    this.titleLabel = this.add(new Label(), {
      y: 15,
      width: WIDTH,
      size: 22,
      textColor: 0x8799b4,
      textAlign: 'center',
    });
    this.checkButton = this.add(new SimpleButton('friendSkin_json.friend_5_png'), { x: 464, y: 3 });
    this.onTap(this.checkButton, this.openMenu);
    const look = { width: 520, height: 385, gap: 30, top: 8, lineWidth: 518, textWidth: 360, systemWidth: 518 };
    this.list = this.add(new ChatLineList(look), { y: LIST_Y });
    this.buildInputRow();
    // Comes last because it writes to the title and the button built above. `playerId` is already
    // empty, so the input isn't cleared.
    this.setPlayerInfo();
  }

  protected override active(): void {
    this.listenBus(EventName.CHAT_PRIVATE_ADD, ({ data }) => {
      // A conversation may begin after its partner was chosen. `showConversation` then found no
      // chat to listen to and has to look again.
      if (data.playerId === this.playerId) this.showConversation();
    });
    this.listenBus(EventName.PRIVATE_CHAT_CLOSE_ONCE, ({ data }) => {
      // Closing the conversation on show leaves nobody as partner, which also clears the input and
      // hides the menu button.
      if (data.playerId === this.playerId) this.setPlayerInfo();
    });
    this.showConversation();
  }

  protected override deActive(): void {
    this.input.hideFaces();
  }

  private buildInputRow(): void {
    this.add(new Image('friendSkin_json.friend_12_png'), { y: INPUT_Y });
    const addButton = (picture: string, x: number, handler: () => void) => {
      const button = this.add(new SimpleButton(picture), { x, y: INPUT_Y + 8 });
      this.onTap(button, handler);
    };
    addButton('chatSkin_json.voiceBtn_png', 6, () => Message.show(chatWord('noVoice')));
    this.input = this.add(new ChatInput(word('chatPrompt')), { x: 84, y: INPUT_Y + 26, width: 228, height: 24 });
    addButton('chatSkin_json.faceBtn_png', 330, () => {
      // The right edge of the face panel meets the right edge of this view, whatever the width of
      // the panel.
      this.input.toggleFaces(this, { x: WIDTH - FacePanel.WIDTH, y: 120 });
    });
    addButton('friendSkin_json.friend_6_png', 396, this.send);
  }

  /** What is shown is read. */
  private showConversation(): void {
    // Without this, lines of the former chat would still be added to the list, and showing the
    // same chat twice would add each new line twice.
    this.newLines?.cancel();
    const chat = ChatManager.getInstance().getPrivateChatData(this.playerId);
    this.list.showLines(chat?.chatList ?? []);
    if (!chat) return;
    chat.unReadCount = 0;
    // Only the new line is added, not the whole list drawn again. The count goes back to 0 each
    // time because the line is on show as it comes.
    this.newLines = this.listen(chat, ChatPlayerMessageVo.CONTENT_UPDATE, ({ data }) => {
      this.list.addLine(data);
      chat.unReadCount = 0;
    });
  }

  private openMenu(): void {
    // The point (65, 50) is measured from the button and turned into stage coordinates, which the
    // menu is given.
    const { x, y } = this.checkButton.localToStage(65, 50);
    openPlayerMenu({ playerId: this.playerId }, x, y);
  }

  private send(): void {
    const { playerId: recvId } = this;
    const content = ChatUtil.checkMessage(this.input.text);
    const partner = ChatManager.getInstance().getRoleInfoById(recvId);
    // The checks run from the text to the partner, and the first that fails gives its message. The
    // typed text is kept in these cases and is cleared only once the request has been emitted.
    if (!content) Message.show(word('nothingToSend'));
    else if (!partner) Message.show(word('noPartnerToSendTo'));
    else if (!partner.onLine) Message.show(word('partnerIsOffline'));
    else {
      GameDispatcher.getInstance().emit(EventName.CHAT_PRIVATE_SEND, { recvId, content });
      this.input.text = '';
      this.input.hideFaces();
    }
  }
}
