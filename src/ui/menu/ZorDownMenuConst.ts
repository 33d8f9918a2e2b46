import { languageTexts } from '../util/languageTexts';

const word = languageTexts({
  addFriend: 100287,
  deleteFriend: 100288,
  chat: 100289,
  viewInfo: 100290,
  block: 100291,
  unblock: 100292,
  expel: 100293,
  appoint: 100294,
  impeach: 100295,
  inviteToGuild: 100296,
  abdicate: 101607,
});
type Word = Parameters<typeof word>[0];

/** The kinds of entries of the player drop-down menu. */
export class ZorDownMenuConst {
  static readonly TYPE_ADD_FRIENDS = 1;
  static readonly TYPE_PRIVATE_CHAT = 2;
  static readonly TYPE_VIEW_INFO = 3;
  /** Put on the black list. */
  static readonly TYPE_PULL_BLACK = 4;
  /** Expel from the guild. */
  static readonly TYPE_OUT_GUILD = 5;
  /** Appoint to a guild post. */
  static readonly TYPE_WEI_PAI = 6;
  /** Impeach the guild's leader. */
  static readonly TYPE_TAN_HE = 7;
  /** Hand the leadership over. */
  static readonly TYPE_SHAN_RANG = 8;
  /** Invite into the guild. */
  static readonly TYPE_ADD_GUILD = 9;
  static readonly TYPE_DELETE_FRIEND = 10;
  static readonly TYPE_DELETE_BLACK = 11;

  static readonly COMMON_TYPE_LIST: readonly number[] = [
    ZorDownMenuConst.TYPE_VIEW_INFO,
    ZorDownMenuConst.TYPE_ADD_FRIENDS,
    ZorDownMenuConst.TYPE_PRIVATE_CHAT,
    ZorDownMenuConst.TYPE_PULL_BLACK,
    ZorDownMenuConst.TYPE_ADD_GUILD,
  ];

  private static readonly LABELS: Record<number, Word | undefined> = {
    [ZorDownMenuConst.TYPE_ADD_FRIENDS]: 'addFriend',
    [ZorDownMenuConst.TYPE_PRIVATE_CHAT]: 'chat',
    [ZorDownMenuConst.TYPE_VIEW_INFO]: 'viewInfo',
    [ZorDownMenuConst.TYPE_PULL_BLACK]: 'block',
    [ZorDownMenuConst.TYPE_OUT_GUILD]: 'expel',
    [ZorDownMenuConst.TYPE_WEI_PAI]: 'appoint',
    [ZorDownMenuConst.TYPE_TAN_HE]: 'impeach',
    [ZorDownMenuConst.TYPE_SHAN_RANG]: 'abdicate',
    [ZorDownMenuConst.TYPE_ADD_GUILD]: 'inviteToGuild',
    [ZorDownMenuConst.TYPE_DELETE_FRIEND]: 'deleteFriend',
    [ZorDownMenuConst.TYPE_DELETE_BLACK]: 'unblock',
  };

  /** The entry's text; empty for an unknown kind. */
  static getMenuNameByType(kind: number): string {
    const label = ZorDownMenuConst.LABELS[kind];
    return label ? word(label) : '';
  }
}
