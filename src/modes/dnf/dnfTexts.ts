/*
 * Gives the mode's texts short names: `dnfWord` goes by numbers alone, while `dnfOwnWord` goes by
 * entries that carry their wording beside the number.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const dnfWord = languageTexts({
  cancel: 104,
  rules: 1567,
  gotItem: 1570,
  gotBuff: 1571,
  askNextFloor: 1574,
  isWalking: 1575,
  runLost: 1576,
  food: 1577,
  boxes: 1578,
  team: 1580,
  nobodyAlive: 1584,
  askReset: 1591,
  resetWarning: 1592,
  sweepNeedsPrivilege: 1593,
  autoFight: 1594,
  sweepDone: 1595,
  sweepNeedsFloor: 1597,
  sweepRuns: 1598,
  chooseSweeps: 1599,
  sweepTime: 1600,
  sweepFood: 1601,
  box: 100522,
  item: 100523,
  door: 100524,
  army: 100525,
  buff: 100526,
  foodIsSpared: 100528,
  sweepLimit: 100529,
});

/**
 * In the fight lines `{0}` is the side that charges, wins or loses, and `{1}` the side that
 * answers; callers must keep that order.
 */
export const { texts: dnfTexts, word: dnfOwnWord } = ownTexts({
  refused: [5900, '現在無法這樣做'],
  cannotWalk: [5906, '前路不通，或糧草不足'],
  fightStarts: [5901, '{0}與{1}狹路相逢！'],
  fightStrikes: [5902, '{0}揮軍衝陣，殺聲四起'],
  fightAnswers: [5903, '{1}結陣迎擊，寸步不讓'],
  fightWon: [5904, '{0}大獲全勝！'],
  fightLost: [5905, '{0}不敵敗退'],
});
