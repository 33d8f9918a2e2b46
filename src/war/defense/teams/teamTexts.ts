import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  rules: 1650,
  fightTime: 1657,
  teamHint: 1670,
  edit: 100473,
  noTeam: 100474,
  rests: 100476,
  holds: 100477,
  isReady: 100478,
  adviserHint: 100485,
  noMore: 100496,
});

/** Words of our own for the teams of the city defense. */
export const { texts, word: ownWord } = ownTexts({
  isEmpty: [7506, '這支隊伍還沒有武將，請先編隊'],
  isResting: [7507, '這支隊伍正在休整'],
});
