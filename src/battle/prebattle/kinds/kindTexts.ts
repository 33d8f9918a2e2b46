/*
 * Gives the selections in this folder one lookup for their wording, so that callers use a readable
 * key in place of a text number.
 */
import { languageTexts } from '#ui/util/languageTexts';

/**
 * Some entries are pieces that callers join, such as formation with a number after it. Others take
 * a value: formationsNotFull and teamsNotFull receive the names of the short formations, joined by
 * commas.
 */
export const kindWord = languageTexts({
  cancel: 104,
  doNotRemind: 105,
  save: 101546,
  lord: 448,

  askGuardLeaves: 102,
  askMarch: 106,
  guard: 108,
  noGuardChosen: 109,

  askGossipStart: 1230,

  chooseForContest: 1298,
  chooseForRetreat: 1415,
  cannotTrain: 101548,
  chooseForJourney: 101239,
  chooseForUnderground: 1581,
  undergroundWarning: 1582,
  enterUnderground: 1583,
  nobodyForUnderground: 1584,
  askOddTeam: 1585,

  keepBossArmy: 611,
  noBossArmy: 612,

  chooseForWar: 101550,
  armyNotFull: 762,
  tooLittleFoodForWar: 763,
  deployed: 797,
  generalEngaged: 101557,
  royalRoundRuns: 101558,

  formation: 101549,
  firstFormation: 101551,
  namedFormation: 101552,
  inOtherFormation: 101553,
  formationsNotFull: 101554,
  saved: 101555,
  adviserStays: 101559,
  heldBy: 101560,
  teamsNotFull: 101561,

  meleeGeneralBusy: 101567,
  meleeGeneralWounded: 101568,
});
