/*
 * Gives names to the texts of the ranked activities, so that other code asks for a word and not
 * for a number. Texts of the language tables are listed by id, while those with wording of their
 * own are written out at the end and join the feature as rankedTexts.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';
import type { CountdownTexts } from '#ui/widgets/CountdownLabel';

/**
 * Names with a number at the end are other ids for the same role, from which a copy picks. Minutes
 * and points share the id 100273, so a change to that text shows in both.
 */
export const word = languageTexts({
  price: 218,
  price_2: 101075,
  price_3: 100554,
  price_4: 100005,
  ended: 101078,
  ended_2: 298,
  notOpen: 100080,
  timeLeft: 297,
  timeOver: 1156,
  purchasesLeft: 101147,
  place: 309,
  award: 310,
  // After amounts
  hours: 100274,
  minutes: 100273,
  seconds: 416,
  seconds_2: 100272,
  points: 100273,
  times: 1148,
  times_2: 100597,
  times_3: 100462,
  // In tier rows
  scoreTier: 101073,
  scoreTarget: 101074,
  hoursTarget: 101112,
  hoursTarget_2: 101082,
  ashramTier: 101146,
  ashramTier_2: 101111,
  travelTier: 101081,
  hallTier: 101138,
  hallTarget: 101139,
  dnfTitle: 1294,
  // Tabs
  scoreExchange: 101070,
  diceAward: 101069,
  diceRank: 101071,
  diceGift: 101072,
  dnfAward: 101159,
  dnfGift: 101160,
  dnfRank: 101161,
  ashramAward: 101107,
  ashramExchange: 101108,
  ashramRank: 101109,
  expeditionAward: 101154,
  expeditionGift: 101155,
  expeditionRank: 101156,
  travelRoll: 101087,
  travelShop: 101088,
  travelAward: 101089,
  travelExchange: 101090,
  travelRank: 101091,
  dupGeneralAward: 101100,
  dupGeneralExchange: 101101,
  dupGeneralGift: 101102,
  dupGeneralRank: 101103,
  hallMaze: 101134,
  hallAward: 101135,
  hallExchange: 101136,
  hallRank: 101137,
  // The journeys' showcase and shop
  travelCaption: 101086,
  shopScore: 1295,
  shopScore_2: 101098,
  shopNote: 101097,
  soldOut: 344,
  scoreShort: 439,
  bagFull: 325,
});

/**
 * The names above as a type, so a misspelled one fails to compile.
 */
export type Word = Parameters<typeof word>[0];

/**
 * Functions, so the text is looked up when the label needs it.
 */
export const RANKED_TIME: CountdownTexts = { left: (time) => word('timeLeft', time), over: () => word('timeOver') };

/**
 * {0} marks the place of a value.
 */
export const { texts: rankedTexts, word: ownWord } = ownTexts({
  player: [7200, '主公'],
  score: [7201, '成績'],
  ownPlace: [7202, '我的排名：{0}'],
  notRanked: [7203, '未上榜'],
  ownScore: [7204, '我的成績：{0}'],
  awards: [7205, '排名獎勵'],
});
