/*
 * Gives the task views their texts by key: `word` names them by number alone, while `taskWord`
 * carries the wording next to the number.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  guideFirstClaim: 101445,
  guideFirstAttack: 101446,
  guideSecondClaim: 101447,
  guideSecondAttack: 101448,
  inProgress: 101449,
  done: 101450,
  claimable: 101451,
  mainTab: 101455,
});

/**
 * `{0}` and `{1}` are places for values: 0 and 10 turn `progress` into (0/10).
 */
export const { texts: taskTexts, word: taskWord } = ownTexts({
  noJumpCode: [2900, '请联系前端和策划适配……'],
  main: [2901, '主線'],
  branch: [2902, '支線'],
  daily: [2903, '每日'],
  progress: [2904, '({0}/{1})'],
  goal: [2905, '{0}任務'],
  awards: [2906, '任務獎勵'],
  claim: [2907, '領取'],
  go: [2908, '前往'],
  noTasks: [2909, '暫無{0}任務'],
});
