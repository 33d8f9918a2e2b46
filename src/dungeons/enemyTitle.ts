import { languageTexts } from '#ui/util/languageTexts';

const word = languageTexts({
  expedition: 101245,
  hero: 101246,
  general: 101247,
  crusade: 101248,
  emergency: 101249,
  cutArea: 101250,
  trial: 101251,
});

/** The enemy of a stage, called by its dungeon and the stage's name. */
export const enemyTitle = (dungeon: Parameters<typeof word>[0], name: string | undefined): string | undefined =>
  name && word(dungeon, name);
