/*
 * Gives the social screens their wording by key. Some texts are written here with a number and
 * their Chinese wording, the others are known by number alone.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const { texts: friendTexts, word: friendWord } = ownTexts({
  level: [5150, '{0}級'],
  applied: [5151, '已發出好友申請'],
  notApplied: [5152, '無法申請加為好友'],
  notFound: [5153, '找不到這位玩家'],
  search: [5154, '搜尋'],
  namePrompt: [5155, '請輸入玩家名稱'],
  searchHint: [5156, '輸入完整的名稱，就能找到那位玩家'],
  recommended: [5157, '推薦玩家'],
});

/**
 * Values after the key go into the text, as the seconds do for refreshLater.
 */
export const word = languageTexts({
  partnerIsOffline: 402,
  refreshLater: 632,
  offline: 100278,
  blackListHint: 101575,
  viewInfo: 101576,
  unblock: 101577,
  nobodySelected: 101578,
  noPartner: 101579,
  chatPrompt: 101580,
  chatWith: 101583,
  nothingToSend: 101584,
  noPartnerToSendTo: 101585,
  refresh: 101589,
  friendCount: 101594,
  messages: 101595,
  friends: 101596,
  applications: 101597,
  blackList: 101598,
});
