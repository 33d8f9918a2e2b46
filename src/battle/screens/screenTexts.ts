import { languageTexts } from '#ui/util/languageTexts';

/** The words of the battle's screens. */
export const word = languageTexts({
  skillCooling: 449,
  lackOfMana: 450,
  skillOpensAtLevel: 675,
  ownAdviserSkill: 100737,
  enemyAdviserSkill: 100738,
  expGained: 100744,
  skipping: 100753,
  inAutoFight: 100754,
  noAutoFightInPvp: 100755,
  opensWhenTaken: 100756,
  skillsBlocked: 100757,
  expDungeonHint: 100897,
  toCampaign: 100898,
});
