import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type {
  FriendInfoSocketVo,
  M_BLACK_LIST,
  M_FRIEND_APPLY_LIST,
  M_FRIEND_APPLY_REQ,
  M_FRIEND_DEL_BACK,
  M_FRIEND_LIST,
  M_FRIEND_RECOMMEND,
} from '#protocol';
import { ChatManager } from '../chat/ChatManager';
import { FriendVo } from './FriendVo';
import { SOCIAL_TYPE, SocialManager } from './SocialManager';

const fromList = (list: readonly FriendInfoSocketVo[]) => list.map((info) => new FriendVo().setData(info));

/** Online friends first, then by level; ids are compared as texts. */
const inOrder = (a: FriendVo, b: FriendVo) =>
  b.onlineState - a.onlineState || b.lvl - a.lvl || Number(a.id > b.id) - Number(a.id < b.id);

/** The player's friends, those who want to be, those whom the server recommends, and the black list. */
export class FriendManager extends Emitter {
  static readonly EVENT_FRIEND_LIST_UPDATE = eventType('EVENT_FRIEND_LIST_UPDATE');
  static readonly EVENT_FRIEND_RECOMMEND_UPDATE = eventType('EVENT_FRIEND_RECOMMEND_UPDATE');
  static readonly EVENT_FRIEND_APPLY_UPDATE = eventType('EVENT_FRIEND_APPLY_UPDATE');
  static readonly EVENT_BLACK_LIST_UPDATE = eventType('EVENT_BLACK_LIST_UPDATE');
  /** The answer to a search by name: the player found, or nothing. */
  static readonly EVENT_FRIEND_QUERY_RETURN = eventType<FriendVo | undefined>('EVENT_FRIEND_QUERY_RETURN');

  private friends: readonly FriendVo[] = [];
  private recommended: readonly FriendVo[] = [];
  private applicants: readonly FriendVo[] = [];
  private blocked: readonly FriendVo[] = [];

  static getInstance(): FriendManager {
    return singleton(FriendManager);
  }

  get friendList(): readonly FriendVo[] {
    return this.friends;
  }

  get friendRecommendList(): readonly FriendVo[] {
    return this.recommended;
  }

  get friendApplyList(): readonly FriendVo[] {
    return this.applicants;
  }

  get blackList(): readonly FriendVo[] {
    return this.blocked;
  }

  getFriendVoByPlayerId(id: string): FriendVo | undefined {
    return this.friends.find((friend) => friend.id === id);
  }

  /** The player's entry in the black list, if he is on it. */
  checkIsBlack(id: string): FriendVo | undefined {
    return this.blocked.find((player) => player.id === id);
  }

  /** Before the whole list is asked for. */
  forgetFriends(): void {
    this.friends = [];
  }

  /** A whole list and a single changed friend merge alike: neither removes anybody. */
  parseFriendListMsg({ friendList }: M_FRIEND_LIST): void {
    const chat = ChatManager.getInstance();
    const merged = new Map(this.friends.map((friend) => [friend.id, friend]));
    for (const info of friendList) {
      const friend = new FriendVo().setData(info);
      chat.meetRole(friend.id).parseByFriendData(info);
      chat.getRoleInfoById(friend.id)?.updateOnlineState(friend.onlineState === 1);
      merged.set(friend.id, friend);
    }
    this.friends = [...merged.values()].sort(inOrder);
    this.emit(FriendManager.EVENT_FRIEND_LIST_UPDATE);
  }

  parseFriendDelMsg({ id }: M_FRIEND_DEL_BACK): void {
    this.friends = this.friends.filter((friend) => friend.id !== id.toString());
    this.emit(FriendManager.EVENT_FRIEND_LIST_UPDATE);
  }

  parseFriendRecommendMsg({ friendRecommend }: M_FRIEND_RECOMMEND): void {
    this.recommended = fromList(friendRecommend);
    this.emit(FriendManager.EVENT_FRIEND_RECOMMEND_UPDATE);
  }

  parseFriendApplyListMsg({ friendApplyList }: M_FRIEND_APPLY_LIST): void {
    this.applicants = fromList(friendApplyList);
    SocialManager.getInstance().setFlagValue(SOCIAL_TYPE.APPLY, Number(this.applicants.length > 0));
    this.emit(FriendManager.EVENT_FRIEND_APPLY_UPDATE);
  }

  /** Somebody has applied. Only the tab shows it; the icon's dot follows the list. */
  parseFriendApplyReqMsg({ friendApplyInfo }: M_FRIEND_APPLY_REQ): void {
    const applicant = new FriendVo().setData(friendApplyInfo);
    if (this.applicants.every(({ id }) => id !== applicant.id)) this.applicants = [...this.applicants, applicant];
    this.emit(FriendManager.EVENT_FRIEND_APPLY_UPDATE);
  }

  parseFriendBlackMsg({ blackList }: M_BLACK_LIST): void {
    this.blocked = fromList(blackList);
    this.emit(FriendManager.EVENT_BLACK_LIST_UPDATE);
  }
}
