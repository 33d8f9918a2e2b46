/*
 * Gathers the auto war's words from two sources: the help text, which is written out here and
 * handed to the feature as texts, and the words that are looked up by number in the language
 * table.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

/** Words of our own for the auto war. */
export const { texts, word: autoWarWord } = ownTexts({
  help: [
    6960,
    '1. 保存陣容後，選擇要進攻的城池和次數，即可開始自動國戰。\n2. 每次進攻都會消耗糧草，糧草不足時自動國戰會停止。\n3. 選擇軍團後，只會列出這些軍團的城池。\n4. 自動國戰期間獲得的獎勵，在下次打開時領取。\n5. 自動國戰期間，陣容中的武將不能參與其他戰鬥。',
  ],
});

/**
 * timesLeft and attacksLeft are called with a number as second argument, to be put into the text.
 */
export const word = languageTexts({
  cancel: 34,
  timesLeft: 293,
  threeGuilds: 100304,
  ok: 101476,
  running: 101482,
  armyInfo: 101483,
  formation: 101549,
  retreat: 101609,
  generalsStand: 101610,
  generalsFight: 101611,
  foodCost: 101612,
  chooseGuild: 101613,
  optionOne: 101614,
  optionTwo: 101615,
  optionThree: 101616,
  isRunning: 101617,
  askStop: 101618,
  noCity: 101619,
  noArmy: 101620,
  noFood: 101621,
  attacksLeft: 101623,
  noTarget: 101624,
});
