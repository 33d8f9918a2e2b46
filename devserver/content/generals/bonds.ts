/*
 * Builds three tables: ranks and adviser levels, which repeat a list for each general template,
 * and fetters, which are written once in `ENTRIES`. `fetters` keeps the plain values for other
 * code, and `fetterRows` turns the same entries into table rows with their texts.
 */
import { UpdateAttrConst } from '#protocol';
import { fromColor } from './growth';
import { templates } from './roster';
import { byTid, levels, MATERIAL, type Rows } from './rows';
import { adviserSkillOf, MAX_ADVISER_LEVEL, OFFICER_SKILLS } from './skills';

const { HP_MAX, FORCE, INTELLECT, COMMANDER } = UpdateAttrConst;
const BLUE = 3;

/**
 * The position gives the level, the price and the colour. Rank 4 costs 100 * 16 = 1600 feats and
 * takes skill 4 / 4 - 1 = 0 of the list; rank 5 would look up 0.25, finds nothing and gets 0,
 * meaning no skill.
 */
const RANKS = '伍長 什長 百夫長 軍侯 都尉 校尉 中郎將 偏將軍 鎮軍將軍 衛將軍 車騎將軍 驃騎將軍 大將軍 大司馬'.split(
  ' ',
);

/** Every fourth rank brings a skill. */
export const officerRows: Rows<'general_officer'> = byTid(fromColor(BLUE), () => ({
  general_officer: RANKS.map((name, index) => ({
    lv: index + 1,
    name,
    feats: 100 * (index + 1) ** 2,
    skill_id: OFFICER_SKILLS[(index + 1) / 4 - 1] ?? 0,
    color: Math.min(2 + Math.floor(index / 3), 6),
  })),
}));

export const FIRST_ADVISER_LEVEL = 1;

/**
 * Level 3 asks for 6 adviser items and 3 step items, with an awakening of 1; levels 1 and 2 have
 * `[0, 0]` in place of a second item.
 */
export const adviserRows: Rows<'counsellor_skill'> = byTid(templates, (template) => ({
  counsellor_skill: levels(FIRST_ADVISER_LEVEL, MAX_ADVISER_LEVEL).map((level) => ({
    level,
    up_item1: [MATERIAL.adviser, 2 * level],
    up_item2: level >= 3 ? [MATERIAL.step, level] : [0, 0],
    skill: adviserSkillOf(template, level),
    show: true,
    awake: Math.floor((level - 1) / 2),
  })),
}));

const ATTRIBUTE_NAMES = { [HP_MAX]: '生命', [FORCE]: '武力', [INTELLECT]: '智力', [COMMANDER]: '統帥' };

type Entry = [name: string, key: keyof typeof ATTRIBUTE_NAMES, topLevel: number, generals: number[]];

const ENTRIES: Entry[] = [
  ['將相和', COMMANDER, 5, [1001, 1002]],
  ['巾幗英豪', INTELLECT, 11, [1003, 1006, 1010, 1015]],
  ['萬人敵', FORCE, 5, [1001, 1004, 1008]],
  ['江東雙璧', INTELLECT, 5, [1010, 1056]],
  ['三分天下', HP_MAX, 2, [1007, 1039, 1170]],
  ['老當益壯', HP_MAX, 5, [1009, 1015, 1016]],
  ['江湖夜雨', FORCE, 2, [1005, 1011, 1012, 1014, 1064]],
  ['同袍之誼', HP_MAX, 5, [1001, 1004, 1010, 1016, 1017, 1064]],
  ['運籌帷幄', INTELLECT, 5, [1002, 1007, 1056]],
  ['鄉里故人', COMMANDER, 2, [1013, 1046]],
];

/** What each level of a fetter, level 0 too, adds to its attribute. */
export const FETTER_PERCENT = 2;

/**
 * Ids follow the position from 1, so a new entry belongs at the end; elsewhere it would renumber
 * those behind it.
 */
export const fetters = ENTRIES.map(([name, key, topLevel, generals], index) => {
  return { id: index + 1, name, key, topLevel, generals };
});

export const fetterRows: Rows<'general_fetter'> = Object.fromEntries(
  fetters.map(({ id, name, key, topLevel, generals }) => {
    // Level 0 already counts: a top level of 5 gives six effects, from 2% to 12%.
    const effectAt = (lv: number) => ({ lv, dec: `${ATTRIBUTE_NAMES[key]}提升${FETTER_PERCENT * (lv + 1)}%` });
    return [id, { name, general: generals, effect: levels(0, topLevel).map(effectAt) }];
  }),
);
