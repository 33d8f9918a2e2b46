import type { ValueOf } from './ValueOf';

/** The id of no player and of no guild. */
export const NOBODY = '0';

/** The chat channels. */
export const ChatChannel = { ALL: 0, SYSTEM: 1, WORLD: 2, CITY: 3, GUILD: 4, PRIVATE: 5 } as const;

export const HearsayLocation = { CHAT: 1, BANNER: 2, BOTH: 3 } as const;
export type HearsayLocation = ValueOf<typeof HearsayLocation>;

/** The kind of a hearsay's parameter, which says what the parts of its value are. */
export const LinkType = {
  /** Text, and optionally a quality. */
  MSG_TYPE_NUM: 1,
  /** Text, and optionally a quality. */
  MSG_TYPE_STRING: 2,
  /** Player id, name, VIP level. */
  MSG_TYPE_PLAYER: 3,
  /** Player id, name, VIP level, server key. */
  MSG_TYPE_CROSS_PLAYER: 4,
  /** Guild id. */
  MSG_TYPE_GUILD: 5,
  /** None: the parameter carries the item itself. */
  MSG_TYPE_PROPS: 6,
  /** Player id, general id, template id. */
  MSG_TYPE_MASTER: 7,
  /** Template id. */
  MSG_TYPE_SUB_MASTER: 8,
} as const;
export type LinkType = ValueOf<typeof LinkType>;

export const MailType = { System: 1, WarNews: 2, Legion: 3 } as const;
export type MailType = ValueOf<typeof MailType>;

/** Claimed mail is read too. */
export const MailState = { UNREAD: 0, READ: 1, CLAIMED: 2 } as const;

/** The posts: leader, vice leader and member. */
export const GuildConst = { JOB_MASTER: 0, JOB_FU_MASTER: 1, JOB_MEMBER: 2 } as const;

export const GuildApplyAnswer = { ACCEPT: 1, REFUSE: 2, ACCEPT_ALL: 3, REFUSE_ALL: 4 } as const;
export type GuildApplyAnswer = ValueOf<typeof GuildApplyAnswer>;

export const GuildApplication = { APPLY: 1, WITHDRAW: 2 } as const;

export const GuildTaskState = { OFFERED: 0, RUNNING: 1, CLAIMABLE: 2 } as const;

/** The outcomes of all guild requests. */
export const GuildResult = {
  DONE: 1,
  NO_RIGHT: 5,
  NAME_INVALID: 10,
  NAME_TAKEN: 11,
  LACKS_GOLD: 12,
  FOUNDING_TOO_SOON: 13,
  GUILD_FULL: 15,
  ALREADY_APPLIED: 16,
  HAS_GUILD: 17,
  NO_SUCH_GUILD: 18,
  /** Within 24 hours of leaving one. */
  JOINING_TOO_SOON: 19,
  LACKS_FUND: 25,
  TOP_LEVEL: 26,
  LEVEL_CHANGED: 27,
  LEADER_NOT_ALONE: 30,
  IN_WAR: 31,
  NO_GUILD: 32,
  MAIL_INVALID: 40,
  MAIL_TOO_LONG: 41,
  GUILD_LEVEL_TOO_LOW: 42,
  LEADER_ACTIVE: 45,
  ALREADY_IMPEACHED: 46,
  IS_LEADER: 47,
  BULLETIN_INVALID: 50,
  NO_SUCH_MEMBER: 51,
  TASK_REFUSED: 60,
} as const;

/** The ranking lists: two of players, three of generals. */
export const RankConst = { PAGE_LV: 1, PAGE_FIGHT: 2, PAGE_FORCE: 3, PAGE_INTELLECT: 4, PAGE_COMMANDER: 5 } as const;
