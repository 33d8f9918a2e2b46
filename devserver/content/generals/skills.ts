import { MasterType } from '#protocol';
import type { EmblemName, Material } from '../art';
import type { Template } from './roster';
import { green, levels, type Row, type Rows } from './rows';

const { FORCE, INTELLECT, COMMANDER, LORD } = MasterType;
const TYPE = { default: 0, active: 1, step: 2, awaken: 3, adviser: 4, officer: 6 };
const CALC = { force: 1, intellect: 2 };

/** A skill and its icon. A `{}` in the description takes the skill's percentage. */
export interface SampleSkill {
  id: number;
  name: string;
  emblem: EmblemName;
  ground: Material;
  dec: string;
  percent: number;
}

type Entry = [id: number, name: string, EmblemName, ground: Material, percent: number, dec: string];

const skillsOf = (...entries: Entry[]): SampleSkill[] =>
  entries.map(([id, name, emblem, ground, percent, dec]) => ({ id, name, emblem, ground, percent, dec }));

const [PLAIN_ATTACK] = skillsOf([2001, '普通攻擊', 'sword', 'lacquer', 100, '攻擊面前的敵人，造成{}的傷害。']);

const ACTIVE: Record<MasterType, SampleSkill[]> = {
  [FORCE]: skillsOf(
    [2121, '破陣斬', 'cleave', 'vermilion', 180, '橫掃前方三格，造成{}的武力傷害。'],
    [2122, '萬箭齊發', 'volley', 'silk', 140, '箭雨覆蓋敵陣，對敵方士兵造成{}的武力傷害。'],
    [2123, '單騎突襲', 'horse', 'jade', 220, '縱馬直取敵將，造成{}的武力傷害。'],
    [2124, '百步穿楊', 'bow', 'plum', 260, '一箭射向敵將，造成{}的武力傷害。'],
  ),
  [INTELLECT]: skillsOf(
    [2131, '火燒連營', 'flame', 'slate', 170, '縱火焚燒敵陣，造成{}的智力傷害。'],
    [2132, '呼風喚雨', 'fan', 'silk', 130, '狂風席捲全場，造成{}的智力傷害。'],
    [2133, '月下伏兵', 'moon', 'plum', 200, '伏兵自敵後殺出，造成{}的智力傷害。'],
    [2134, '錦囊妙計', 'pouch', 'jade', 240, '依計誘出敵將，造成{}的智力傷害。'],
  ),
  [COMMANDER]: skillsOf(
    [2141, '擂鼓進軍', 'drum', 'jade', 120, '全軍應鼓突進，造成{}的武力傷害。'],
    [2142, '鐵壁推進', 'shield', 'silk', 150, '盾牆步步進逼，造成{}的武力傷害。'],
    [2143, '角聲滿天', 'horn', 'plum', 190, '號角一響，兩翼合圍，造成{}的武力傷害。'],
    [2144, '斬將奪旗', 'flag', 'slate', 230, '親率死士衝向中軍，造成{}的武力傷害。'],
  ),
  [LORD]: skillsOf(
    [2151, '號令天下', 'seal', 'vermilion', 160, '諸侯應召來援，造成{}的武力傷害。'],
    [2152, '虎符調兵', 'tally', 'jade', 200, '調來禁軍夾擊，造成{}的武力傷害。'],
    [2153, '問鼎中原', 'cauldron', 'plum', 280, '傾全軍之力一擊，造成{}的武力傷害。'],
  ),
};

/** In the order of `MasterType`, as the adviser skills. */
const AWAKEN = skillsOf(
  [2301, '萬夫莫敵', 'helmet', 'vermilion', 15, '對敵將造成的傷害提升{}'],
  [2302, '神機妙算', 'book', 'silk', 15, '技能造成的傷害提升{}'],
  [2303, '治軍有方', 'armour', 'jade', 15, '士兵受到的傷害降低{}'],
  [2304, '天命所歸', 'bi', 'plum', 10, '全軍造成的傷害提升{}'],
);
const ADVISER = skillsOf(
  [2400, '銳氣', 'sword', 'vermilion', 2, '擔任軍師時，出戰武將的武力傷害提升{}'],
  [2420, '運籌', 'fan', 'silk', 2, '擔任軍師時，出戰武將的智力傷害提升{}'],
  [2440, '整軍', 'flag', 'jade', 2, '擔任軍師時，士兵造成的傷害提升{}'],
  [2460, '仁德', 'seal', 'plum', 1, '擔任軍師時，全軍受到的傷害降低{}'],
);
const STEP = skillsOf(
  [2201, '久經沙場', 'armour', 'slate', 5, '受到的傷害降低{}'],
  [2202, '百戰不殆', 'sword', 'slate', 8, '造成的傷害提升{}'],
);
const OFFICER = skillsOf(
  [2601, '威震一方', 'token', 'silk', 4, '士兵造成的傷害提升{}'],
  [2602, '名揚四海', 'tally', 'plum', 6, '士兵受到的傷害降低{}'],
  [2603, '位極人臣', 'seal', 'vermilion', 10, '全軍造成的傷害提升{}'],
);

export const MAX_ADVISER_LEVEL = 10;
export const DEFAULT_SKILL = PLAIN_ATTACK.id;
export const STEP_SKILLS = STEP.map(({ id }) => id);
export const OFFICER_SKILLS = OFFICER.map(({ id }) => id);

/** Three of its kind's, beginning at one that depends on the general. */
export function activeSkillsOf({ baseTid, masterType }: Template): number[] {
  const pool = ACTIVE[masterType];
  return levels(0, 2).map((slot) => pool[(baseTid + slot) % pool.length].id);
}

export const awakenSkillOf = ({ masterType }: Template) => AWAKEN[masterType - 1].id;

/** Each level is a skill of its own, with the icon of the family. */
export const adviserSkillOf = ({ masterType }: Template, level: number) => ADVISER[masterType - 1].id + level;

/** By their folder below `icon`. */
export const skillIcons = {
  skill: [PLAIN_ATTACK, ...Object.values(ACTIVE).flat(), ...STEP, ...OFFICER, ...AWAKEN, ...ADVISER],
  awakenSkill: AWAKEN,
  adviserSkill: ADVISER,
};

function rowOf(skill: SampleSkill, type: number, more: Partial<Row<'skill'>> = {}): Row<'skill'> {
  const { id, name, dec, percent } = skill;
  return {
    name,
    dec: dec.replace('{}', green(`${percent}%`)),
    icon: id,
    skill_name: 0,
    skill_type: type,
    skill_lv: 1,
    expression_id: 0,
    cost_value: 0,
    cd: 0,
    is_singe_cd: 0,
    dis: 1,
    calc_type: dec.includes('智力') ? CALC.intellect : CALC.force,
    damage_percent: percent * 100,
    damage_percent_2: 0,
    damage_percent_3: 0,
    lv_damage_percent: 0,
    lv_damage_percent_2: 0,
    lv_damage_percent_3: 0,
    att_start_buff: [],
    att_mater_buff: [],
    att_mater_buff_before: [],
    att_solider_buff: [],
    att_solider_buff_before: [],
    en_master_buff: [],
    en_master_buff_before: [],
    en_solider_buff: [],
    en_solider_buff_before: [],
    passive_skill: [],
    sub_skill: [],
    ...more,
  };
}

const passives = (skills: SampleSkill[], type: number) => skills.map((skill) => [skill.id, rowOf(skill, type)]);

export const skillRows: Rows<'skill'> = Object.fromEntries([
  ...passives([PLAIN_ATTACK], TYPE.default),
  ...passives(STEP, TYPE.step),
  ...passives(AWAKEN, TYPE.awaken),
  ...passives(OFFICER, TYPE.officer),
  ...Object.values(ACTIVE)
    .flat()
    .map((skill) => [
      skill.id,
      rowOf(skill, TYPE.active, { cost_value: skill.percent / 10, cd: skill.percent * 50, dis: 30 }),
    ]),
  ...ADVISER.flatMap((skill) =>
    levels(1, MAX_ADVISER_LEVEL).map((level) => [
      skill.id + level,
      rowOf({ ...skill, percent: skill.percent * level }, TYPE.adviser, { skill_lv: level }),
    ]),
  ),
]);
