/*
 * Gives the pub screens their texts: shared ones by number through word, and the names of the
 * qualities from a table of their own.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  cancel: 34,
  ok: 62,
  tooFewItems: 170,
  alreadyClaimed: 438,
  scoreTooLow: 439,
  drew: 581,
  normalRules: 609,
  topRules: 610,
  noneHeld: 708,
  superRules: 1540,
  subTopRules: 1616,
  subSuperRules: 1617,
  tierTip: 1618,
  subTierTip: 1619,
  askExchange: 101286,
  askSubExchange: 101438,
  price: 101439,
  exchange: 101440,
  score: 101441,
  chooseType: 101442,
});

/**
 * Derived from word, so a key added above is accepted here too.
 */
export type Word = Parameters<typeof word>[0];

const qualities = ownTexts({
  grey: [3101, '白色品質'],
  green: [3102, '綠色品質'],
  blue: [3103, '藍色品質'],
  purple: [3104, '紫色品質'],
  orange: [3105, '橙色品質'],
  red: [3106, '紅色品質'],
});
/**
 * Order matters: quality 1 reads index 0, grey, and 6 reads red; 0 or 7 finds nothing and falls
 * back to grey.
 */
const QUALITIES = ['grey', 'green', 'blue', 'purple', 'orange', 'red'] as const;

export const pubOwnTexts = qualities.texts;

/** Qualities count from 1. */
export const qualityName = (quality: number) => qualities.word(QUALITIES[quality - 1] ?? 'grey');
