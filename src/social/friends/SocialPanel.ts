import { EventName } from '#core/app/EventName';
import { PopTabPanel } from '#ui/base/PopTabPanel';
import type { TabData } from '#ui/widgets/TabData';
import { topTab } from '#ui/widgets/tabLooks';
import { ChatManager } from '../chat/ChatManager';
import { FriendApplyView } from './FriendApplyView';
import { FriendBlackView } from './FriendBlackView';
import { FriendManager } from './FriendManager';
import { FriendMessageView } from './FriendMessageView';
import { FriendView } from './FriendView';
import { word } from './friendTexts';
import { SOCIAL_TYPE } from './SocialManager';

const { MESSAGE, FRIEND, APPLY, BLACK } = SOCIAL_TYPE;
const NAMES = { [MESSAGE]: 'messages', [FRIEND]: 'friends', [APPLY]: 'applications', [BLACK]: 'blackList' } as const;

/** The player's private conversations, friends, applicants and black list. */
export class SocialPanel extends PopTabPanel<SOCIAL_TYPE> {
  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(1007, 675);
    this.openSound = 'click_friend';
  }

  /** The tab shown; -1 while the panel is closed. */
  get index(): number {
    return this.gCurPage;
  }

  protected override get tabDatas(): readonly TabData<SOCIAL_TYPE>[] {
    return [MESSAGE, FRIEND, APPLY, BLACK].map((type) => topTab(type, word(NAMES[type]), 117, 47, 0));
  }

  /** Shows a tab; the one that is shown already starts afresh. */
  setIndex(index: SOCIAL_TYPE): void {
    if (index === this.gCurPage) this.dropPage();
    this.setPage(index);
  }

  /** Turns the chat beside the friends to a player. False when another tab is shown, or none. */
  showFriendChat(playerId: string): boolean {
    const page = this.currentView;
    const isShown = page instanceof FriendView && page.onStage;
    if (isShown) page.openChat(playerId);
    return isShown;
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(5, 550, 47, false, true);
    this.gTabBtns.scrollPolicy = false;
    this.setTabBtnPos(-12, 84);
    this.setTabGroupPos(28, 138);
  }

  protected override initClasss(): void {
    this.gClass = {
      [MESSAGE]: FriendMessageView,
      [FRIEND]: FriendView,
      [APPLY]: FriendApplyView,
      [BLACK]: FriendBlackView,
    };
  }

  protected override getTitleIndex(): string {
    return 'friend';
  }

  protected override active(): void {
    this.listenBus(EventName.EVENT_PRIVATE_CHAT_UNREAD, this.drawDots);
    this.listen(FriendManager.getInstance(), FriendManager.EVENT_FRIEND_APPLY_UPDATE, this.drawDots);
    this.drawDots();
  }

  /** So that the next opening begins with the tab that it asks for. */
  protected override deActive(): void {
    this.dropPage();
  }

  private drawDots(): void {
    const { unReadCount } = ChatManager.getInstance();
    this.gTabBtns.setTipIconByPage(APPLY, FriendManager.getInstance().friendApplyList.length > 0);
    for (const tab of [MESSAGE, FRIEND]) {
      if (unReadCount > 0) this.gTabBtns.showTipIconByPage(tab, 0, 0, unReadCount);
      else this.gTabBtns.hideTipIconByPage(tab);
    }
  }
}
