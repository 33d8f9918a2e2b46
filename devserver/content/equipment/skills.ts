/*
 * Builds the `skill` rows that equipment, suits and the flame mount refer to by id.
 */
import { green, type Row } from '../generals/rows';

const TYPE = { suit: 5, special: 7 };

type GearSkill = Pick<Row<'skill'>, 'name' | 'dec' | 'skill_type'>;

/**
 * The percentage goes only into the text, not into a field: 8 for 5411 becomes a green `8%` after
 * the words. Without a fourth argument the type is `special`; 5401, the suit skill, passes its
 * own.
 */
const skill = (name: string, words: string, percent: number, type = TYPE.special): GearSkill => ({
  name,
  dec: words + green(`${percent}%`),
  skill_type: type,
});

/** Rows of `skill` that gear gives; they have no icons. */
export const gearSkills: Record<number, GearSkill> = {
  5401: skill('鋒芒', '開戰十秒內造成的傷害提升', 12, TYPE.suit),
  5411: skill('落日', '對敵將造成的傷害提升', 8),
  5412: skill('鎮嶽', '受到的武力傷害降低', 10),
  5413: skill('麒麟', '受到的智力傷害降低', 8),
  5414: skill('浴火', '生命首次低於三成時回復', 15),
  5421: skill('神鋒', '造成的傷害提升', 3),
  5422: skill('神鋒', '造成的傷害提升', 6),
  5423: skill('神鋒', '造成的傷害提升', 10),
  5431: skill('神佑', '受到的傷害降低', 3),
  5432: skill('神佑', '受到的傷害降低', 6),
  5433: skill('神佑', '受到的傷害降低', 10),
  5441: skill('追風', '1重：移動速度提升', 10),
  5442: skill('踏焰', '2重：衝鋒造成的傷害提升', 15),
};
