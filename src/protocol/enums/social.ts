import type { ValueOf } from './ValueOf';

/** The chat channels. */
export const ChatConst = { ALL: 0, SYSTEM: 1, WORLD: 2, CITY: 3, GUILD: 4, PRIVATE: 5 } as const;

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

/** The posts: leader, vice leader and member. */
export const GuildConst = { JOB_MASTER: 0, JOB_FU_MASTER: 1, JOB_MEMBER: 2 } as const;

export const GuildApplyAnswer = { ACCEPT: 1, REFUSE: 2, ACCEPT_ALL: 3, REFUSE_ALL: 4 } as const;
export type GuildApplyAnswer = ValueOf<typeof GuildApplyAnswer>;

/** The ranking lists: two of players, three of generals. */
export const RankConst = { PAGE_LV: 1, PAGE_FIGHT: 2, PAGE_FORCE: 3, PAGE_INTELLECT: 4, PAGE_COMMANDER: 5 } as const;
