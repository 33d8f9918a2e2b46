import { LanguageUtil } from '../util/LanguageUtil';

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

  private static readonly TEXT_IDS: Record<number, number | undefined> = {
    [ZorDownMenuConst.TYPE_ADD_FRIENDS]: 100287,
    [ZorDownMenuConst.TYPE_PRIVATE_CHAT]: 100289,
    [ZorDownMenuConst.TYPE_VIEW_INFO]: 100290,
    [ZorDownMenuConst.TYPE_PULL_BLACK]: 100291,
    [ZorDownMenuConst.TYPE_OUT_GUILD]: 100293,
    [ZorDownMenuConst.TYPE_WEI_PAI]: 100294,
    [ZorDownMenuConst.TYPE_TAN_HE]: 100295,
    [ZorDownMenuConst.TYPE_SHAN_RANG]: 101607,
    [ZorDownMenuConst.TYPE_ADD_GUILD]: 100296,
    [ZorDownMenuConst.TYPE_DELETE_FRIEND]: 100288,
    [ZorDownMenuConst.TYPE_DELETE_BLACK]: 100292,
  };

  /** The entry's text; empty for an unknown kind. */
  static getMenuNameByType(kind: number): string {
    const id = ZorDownMenuConst.TEXT_IDS[kind];
    return id ? LanguageUtil.getLanguage(id) : '';
  }
}
