/*
 * Gives the activity panels their texts by short names. The first table maps names to numeric text
 * ids; the second also holds the text itself, where {0} marks the place of a value.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  rules: 1589,
  activenessNote: 1469,
  activeness: 1470,
  kills: 1471,
  boxHolds: 1483,
  rank: 100013,
  award: 100424,
  awardNote: 101637,
  countryAwards: 101638,
  playerAwards: 101639,
  country: 100508,
  player: 516,
  defenders: 101535,
  beaten: 101536,
  goThere: 100481,
  confirm: 103,
});

/**
 * The panels call ownWord, while texts is passed on to the feature that meleeActivities describes.
 */
export const { texts, word: ownWord } = ownTexts({
  countryRanks: [7432, '國家排名'],
  playerRanks: [7433, '個人排名'],
  points: [7434, '戰績'],
  food: [7435, '糧草'],
  target: [7436, '募集目標：{0}糧草'],
  givers: [7437, '參與人數：{0}'],
  targetAwards: [7438, '達成目標後，參與者可得：'],
  rankAwards: [7439, '排名獎勵'],
  donate: [7440, '捐糧'],
  ownFood: [7441, '持有糧草：{0}'],
  owner: [7442, '佔領國家：{0}'],
  nobody: [7443, '無'],
  endsIn: [7444, '距離結束：{0}'],
});
