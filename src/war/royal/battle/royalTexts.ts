/*
 * Offers two lookups: word for entries of the language table by their number, and royalWord for
 * texts that are written out here and registered through texts.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

/** The words that several views of the royal battle share. */
export const word = languageTexts({
  beforeRound: 1329,
  roundRuns: 1330,
  firstPlace: 1317,
  places: 1318,
  noGuild: 1319,
});

/**
 * Arguments fill the placeholders in order: seat with 1 and 0 reads 觀戰1（0）.
 */
export const { texts, word: royalWord } = ownTexts({
  seat: [6720, '觀戰{0}（{1}）'],
  leaveSeat: [6721, '離開觀戰席'],
  readyRank: [6722, '備戰排行'],
  scoreRank: [6723, '積分排行'],
  palaceRank: [6724, '王城排行'],
  ownKills: [6725, '我的殺敵數：{0}'],
  place: [6727, '名次'],
  guild: [6728, '軍團'],
  kills: [6729, '殺敵數'],
  score: [6730, '積分'],
  awards: [6731, '獎勵'],
  rules: [
    6726,
    '一、王城之戰分為多個回合，每回合結束時，佔領城池的軍團保有該城。<br/>二、沒有城池的軍團只能觀戰；已有城池的軍團可以進攻相鄰的城池。<br/>三、最後一回合結束後，佔領朱雀門的軍團團長成為國王。',
  ],
});
