/*
 * Sets up seven boss fights, one a day, and supplies the header, title and text that announce
 * them. SEVEN_BOSSES is worked out once, when the module loads: each army and its award get their
 * number, day and level from their place in the list.
 */
import { title } from '../art/painters';
import { awards, GOLD, SILVER } from '../awards';
import { templates } from '../generals/roster';
import { adviserSkillOf } from '../generals/skills';
import type { FeatureContent } from '../types';
import { headerPictures } from './headers';

/**
 * The same for all seven bosses; what rises from day to day is the boss's own level.
 */
const ADVISER_LEVEL = 3;

/** The bosses of the first seven days, in the order in which they are fought. The last general leads each army. */
export const SEVEN_BOSSES = [
  { generals: [1011], award: awards([133007, 2], [SILVER, 50_000]) },
  { generals: [1014, 1005], award: awards([110002, 10], [130004, 10], [SILVER, 80_000]) },
  { generals: [1017, 1006], award: awards([133007, 3], [136013, 5], [SILVER, 100_000]) },
  { generals: [1015, 1012, 1003], award: awards([131001, 3], [130004, 20], [GOLD, 100]) },
  { generals: [1013, 1016, 1004], award: awards([133007, 5], [136014, 5], [GOLD, 200]) },
  { generals: [1007, 1010, 1001], award: awards([133013, 1], [200101, 1], [GOLD, 300]) },
  { generals: [1002, 1009, 1008], award: awards([133013, 2], [200102, 1], [136014, 10], [GOLD, 500]) },
].map((boss, index) => {
  // Moving an entry changes its id, day and level together: the first is level 30 on day 1, the
  // seventh 30 + 5 * 6 = 60 on day 7.
  const [leader] = templates.filter(({ tid }) => tid === boss.generals[0]);
  return {
    ...boss,
    id: index + 1,
    day: index + 1,
    level: 30 + 5 * index,
    adviserSkill: adviserSkillOf(leader, ADVISER_LEVEL),
  };
});

/**
 * Armies and awards stay out of these tables, but the texts speak of seven days, so another number
 * of bosses needs new wording here.
 */
export const sevenBosses: FeatureContent = {
  pictures: [
    ...headerPictures(
      {
        sevenTargetTopBg_1: {
          words: '七日魔將 逐日來犯',
          tint: 'vermilion',
          things: ['sword', 'helmet', 'chest', 'helmet', 'sword'],
        },
      },
      { height: 132, ground: 92, isOpen: true },
    ),
    // As wide as the hubs' titles.
    ['image/panelTitle/panelTitle_sevenTarget.png', 191, 64, title('七日目標')],
  ],
  tables: {
    language: {
      1119: '開服首七日，每日有一位魔將來犯。依序將其擊敗，即可領取豐厚獎勵。',
      1123: '七日魔將',
      1124: '挑戰{0}',
    },
  },
};
