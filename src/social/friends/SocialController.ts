/*
 * Connects the game's bus with the social panel. Requests for a tab or a private chat arrive as
 * events, must pass the check that the friend function is open, and reach one panel that is made
 * on first use and kept. A count of unread messages sets a flag in SocialManager, whose change
 * event redraws the dot of the icon.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { Message } from '#ui/base/Message';
import { ChatManager } from '../chat/ChatManager';
import type { ChatPlayerInfoVo } from '../chat/ChatPlayerInfoVo';
import { FriendController } from './FriendController';
import { word } from './friendTexts';
import { SOCIAL_TYPE, SocialManager } from './SocialManager';
import { SocialPanel } from './SocialPanel';

const isOpen = () => FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_FRIEND, true);

/** Opens the social panel, for private chats too, and keeps the red dot of the friend icon. */
export class SocialController extends Controller {
  private readonly manager = SocialManager.getInstance();
  private readonly friends = FriendController.getInstance();
  private panel: SocialPanel | undefined;
  /** Players of whom only the friend tab has asked: it may have been left when the answer comes. */
  private readonly selected = new Set<string>();

  static getInstance(): SocialController {
    return singleton(SocialController);
  }

  override init(): void {
    super.init();
    this.friends.init();
  }

  override gameStartCallBack(): void {
    this.friends.gameStartCallBack();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_FRIEND_PANEL, ({ data }) => {
      if (isOpen()) this.openPanel(data?.index);
    });
    // The latest request about a player decides: one that is no mere selection takes his id out
    // again, so that its answer may open a chat.
    this.on(EventName.CHAT_OTHER_PLAYER_INFO_SEND, ({ data: { roleID, isSelection } }) => {
      if (isSelection) this.selected.add(roleID);
      else this.selected.delete(roleID);
    });
    this.on(EventName.OPEN_CHAT_PRIVATE_PANEL, ({ data }) => this.openPrivateChat(data.playerInfo));
    this.on(EventName.EVENT_PRIVATE_CHAT_UNREAD, ({ data }) => {
      // A count of 5 sets the flag to 1, a count of 0 clears it.
      this.manager.setFlagValue(SOCIAL_TYPE.MESSAGE, Number(data.count > 0));
    });
    this.manager.addEventListener(SocialManager.FLAG_VALUE_CHANGE, this.updateDot, this);
  }

  private openPanel(index = SOCIAL_TYPE.MESSAGE): void {
    this.panel ??= new SocialPanel();
    this.panel.open();
    this.panel.setIndex(index);
  }

  private openPrivateChat(partner: ChatPlayerInfoVo): void {
    // The selection is tested first, so the answer to a mere selection ends here without asking
    // whether the function is open.
    if (this.selected.has(partner.playerId) || !isOpen()) return;
    // A friend tab on show takes the partner even when he is offline, so this comes before the
    // test of his state.
    if (this.panel?.showFriendChat(partner.playerId)) return;
    if (!partner.onLine) {
      Message.show(word('partnerIsOffline'));
      return;
    }
    // The tab selects its first conversation.
    ChatManager.getInstance().bringPrivateChatFirst(partner);
    this.openPanel(SOCIAL_TYPE.MESSAGE);
  }

  private updateDot(): void {
    setIconDot({ downId: ActivityIconConst.ICON_FRIEND }, this.manager.isFlag);
  }
}
