export const socialParams = {
  /** How many mails the box holds. */
  MAIL_LIMIT_NUM: 6001,
  // The most characters of the guild's notice, and of the title and content of a guild mail.
  GUILD_NOTICE_MAX: 6011,
  GUILD_MAIL_TITLE_MAX: 6012,
  GUILD_MAIL_MAX: 6013,
  /** The seconds between two recruiting calls. */
  GUILD_ZHAOMU_CD: 6014,
  /** The gold that founding a guild costs. */
  GUILD_CREATE_PRICE: 6015,
  /** How many wars a guild may declare. */
  MAX_GUILD_DECLARE_COUNT: 6016,
} as const;
