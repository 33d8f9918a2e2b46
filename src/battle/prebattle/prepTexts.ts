/*
 * Ties readable keys to the numbers of the language texts, so that code around the selection asks
 * for a text by a key the type checker knows.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const prepWord = languageTexts({
  fight: 90,
  sweep: 100614,
  chooseGenerals: 101010,
  anyType: 91,
  force: 92,
  intellect: 93,
  commander: 94,
  anyCountry: 95,
  wei: 96,
  shu: 97,
  wu: 98,
  warlords: 574,
  foodCost: 99,
  foodOwned: 100,
  notOpen: 447,
  opensAtCity: 100530,
  adviserSkill: 679,

  nobodyChosen: 101,
  tooLittleFood: 107,
  teamFull: 110,
  twinChosen: 100645,
  slotsTaken: 101237,
  twinInArmy: 101238,

  bonusOfTheDay: 1221,
  meleeState: 101240,
  cannotTrain: 101241,

  guideThirdSlot: 921,
  guideFourthSlot: 101242,
  guideNewGeneral: 922,
  guideNextGeneral: 101243,
  guideToAdviser: 100049,
  guideAddAdviser: 923,
  guideChooseAdviser: 100050,
  guideFirstPick: 101569,
  guideSecondPick: 101570,
  guideThirdPick: 101571,
  slotOpened: 937,
});

/**
 * Derived from the function's parameter, so a key added above is accepted here too.
 */
export type PrepWord = Parameters<typeof prepWord>[0];
