// The skills that act by themselves: those that growth brings, and the advisers'.
import { AttConst } from '#protocol';
import { BUFF, lastingBuffOf } from '../battle/buffIds';
import { castSkillRows, castSkills } from './activeSkills';
import type { Template } from './roster';
import { levels, type Rows } from './rows';
import { type Columns, rowOf, rowsOf, type SampleSkill, SKILL_TYPE, skillsOf, TO_OWN_ARMY } from './skillRow';

const { ATTR_FORCE, ATTR_INTELLECT, ATTR_HP_MAX } = AttConst;

/** An executor that gives the skill's buffs as the fight starts. */
const AT_START = 20003;

const acts = (expression: number, more: Columns = {}): Columns => ({ expression_id: expression, ...more });

/** In the order of `MasterType`, as the adviser skills. */
// biome-ignore format: a table
const AWAKEN = skillsOf(
  [2301, '萬夫莫敵', 'helmet', 'vermilion', 15, '命中時有{}的機率追加一擊', acts(20025, { damage_percent_2: 5000 })],
  [2302, '神機妙算', 'book', 'silk', 15, '技能命中時有{}的機率威力大增', acts(20036, { damage_percent_2: 5000 })],
  [2303, '治軍有方', 'armour', 'jade', 15, '所受傷害的{}由士兵分擔', acts(20055)],
  [2304, '天命所歸', 'bi', 'plum', 50, '每戰首次命中的傷害提升{}', acts(20023)],
);
// biome-ignore format: a table
const STEP = skillsOf(
  [2201, '久經沙場', 'armour', 'slate', 15, '開戰時獲得相當於生命{}的護盾', acts(AT_START, { att_mater_buff: [BUFF.veteran] })],
  [2202, '哀兵必勝', 'sword', 'slate', 1, '每折損一名士兵，武力提升{}，至多二十次', acts(AT_START, { att_mater_buff: [BUFF.vengeance] })],
);
const OFFICER = skillsOf(
  [2601, '威震一方', 'token', 'silk', 4, '士兵的武力提升{}', {}],
  [2602, '名揚四海', 'tally', 'plum', 6, '士兵的武力再提升{}', {}],
  [2603, '位極人臣', 'seal', 'vermilion', 10, '士兵的武力再提升{}', {}],
);
const ADVISER = skillsOf(
  [2400, '銳氣', 'sword', 'vermilion', 2, '擔任軍師時，首戰武將的武力提升{}', TO_OWN_ARMY],
  [2420, '運籌', 'fan', 'silk', 2, '擔任軍師時，首戰武將的智力提升{}', TO_OWN_ARMY],
  [2440, '整軍', 'flag', 'jade', 2, '擔任軍師時，首戰士兵的武力提升{}', TO_OWN_ARMY],
  [2460, '仁德', 'seal', 'plum', 1, '擔任軍師時，首戰士兵的生命提升{}', TO_OWN_ARMY],
);

/** Whom each adviser skill strengthens, and in what. */
const ADVICE = [
  { column: 'att_mater_buff', key: ATTR_FORCE },
  { column: 'att_mater_buff', key: ATTR_INTELLECT },
  { column: 'att_solider_buff', key: ATTR_FORCE },
  { column: 'att_solider_buff', key: ATTR_HP_MAX },
] as const;

export const MAX_ADVISER_LEVEL = 10;
export const STEP_SKILLS = STEP.map(({ id }) => id);
export const OFFICER_SKILLS = OFFICER.map(({ id }) => id);

export const awakenSkillOf = ({ masterType }: Template) => AWAKEN[masterType - 1].id;

/** Each level is a skill of its own, with the icon of the family. */
export const adviserSkillOf = ({ masterType }: Template, level: number) => ADVISER[masterType - 1].id + level;

/** Each level of each adviser skill, with the percentage of that level. */
export const adviserSkills = ADVISER.flatMap((family, index) =>
  levels(1, MAX_ADVISER_LEVEL).map((level) => {
    const skill: SampleSkill = { ...family, percent: family.percent * level };
    return { id: family.id + level, level, skill, ...ADVICE[index] };
  }),
);

/** By their folder below `icon`. */
export const skillIcons = {
  skill: [...castSkills, ...STEP, ...OFFICER, ...AWAKEN, ...ADVISER],
  awakenSkill: AWAKEN,
  adviserSkill: ADVISER,
};

export const skillRows: Rows<'skill'> = {
  ...castSkillRows,
  ...rowsOf(STEP, SKILL_TYPE.step),
  ...rowsOf(AWAKEN, SKILL_TYPE.awaken),
  ...rowsOf(OFFICER, SKILL_TYPE.officer),
  ...Object.fromEntries(
    adviserSkills.map(({ id, level, skill, column }) => [
      id,
      rowOf(skill, SKILL_TYPE.adviser, { skill_lv: level, [column]: [lastingBuffOf(id)] }),
    ]),
  ),
};
