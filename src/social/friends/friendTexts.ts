import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const { texts: friendTexts, word: friendWord } = ownTexts({
  level: [5150, '{0}級'],
  applied: [5151, '已發出好友申請'],
  notApplied: [5152, '無法申請加為好友'],
  notFound: [5153, '找不到這位玩家'],
});

export const word = languageTexts({
  partnerIsOffline: 402,
  messages: 101595,
  friends: 101596,
  applications: 101597,
  blackList: 101598,
});
