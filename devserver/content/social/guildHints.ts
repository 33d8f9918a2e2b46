/** How the server refuses guild requests whose reply has no result, and what it says without being asked. */
export const GUILD_HINTS = {
  noRight: 105601,
  guildFull: 105602,
  noSuchMember: 105603,
  hasGuild: 105604,
  noSuchInvitation: 105605,
  joiningTooSoon: 105606,
  invited: 105607,
  noGuild: 105608,
  noApplicant: 105609,
};

export const guildHintTexts = {
  [GUILD_HINTS.noRight]: '你的職位無法進行此操作',
  [GUILD_HINTS.guildFull]: '軍團成員已滿',
  [GUILD_HINTS.noSuchMember]: '軍團中沒有這名成員',
  [GUILD_HINTS.hasGuild]: '對方已經有軍團了',
  [GUILD_HINTS.noSuchInvitation]: '這份邀請已經失效',
  [GUILD_HINTS.joiningTooSoon]: '離開軍團24小時內不能加入其他軍團',
  [GUILD_HINTS.invited]: '已發出軍團邀請',
  [GUILD_HINTS.noGuild]: '你還沒有軍團',
  [GUILD_HINTS.noApplicant]: '這份申請已經失效',
};
