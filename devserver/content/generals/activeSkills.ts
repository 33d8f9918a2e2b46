// What is cast in battle. The expression names the attack player, which decides whom a skill strikes and how often.
import { MasterType } from '#protocol';
import { BUFF } from '../battle/buffIds';
import type { Template } from './roster';
import { levels, type Rows } from './rows';
import { type Columns, HARMLESS, rowsOf, type SampleSkill, SKILL_TYPE, skillsOf, TO_OWN_ARMY } from './skillRow';

const { FORCE, INTELLECT, COMMANDER, LORD } = MasterType;

export const DEFAULT_ATTACK = { near: 2001, far: 2002, wits: 2003 };

/** Needs no reach. */
const ANYWHERE = 0;
/** What the charge ends with. */
const FLURRY = 2125;

/** `reach` is in columns: from further away than that, a general who fights by himself does not cast it. */
const cast = (expression: number, mana: number, seconds: number, reach: number, more: Columns = {}): Columns => ({
  ...more,
  expression_id: expression,
  cost_value: mana,
  cd: seconds * 1000,
  dis: reach,
});

const forArmy = (mana: number, seconds: number, buffs: Columns): Columns => ({
  ...cast(0, mana, seconds, ANYWHERE, buffs),
  ...TO_OWN_ARMY,
});

const STUNS: Columns = { en_master_buff: [BUFF.stun], en_solider_buff: [BUFF.stun] };
const WEAKENS: Columns = { en_master_buff: [BUFF.weakness], en_solider_buff: [BUFF.weakness] };

// biome-ignore format: a table
const DEFAULTS = skillsOf(
  [DEFAULT_ATTACK.near, '普通攻擊', 'sword', 'lacquer', 100, '攻擊面前的敵人，造成{}的傷害。', cast(1000, 0, 1.2, 1)],
  [DEFAULT_ATTACK.far, '射擊', 'bow', 'lacquer', 70, '射向前方的敵人，造成{}的傷害。', cast(1, 0, 2, 6)],
  [DEFAULT_ATTACK.wits, '普通攻擊', 'fan', 'lacquer', 80, '攻擊面前的敵人，造成{}的智力傷害。', cast(1000, 0, 1.2, 1)],
);

// biome-ignore format: a table
const ACTIVE: Record<MasterType, SampleSkill[]> = {
  [FORCE]: skillsOf(
    [2121, '破陣斬', 'cleave', 'vermilion', 120, '橫掃前方七格，造成{}的武力傷害。', cast(1030, 20, 8, 7)],
    [2120, '泰山壓頂', 'boots', 'silk', 18, '躍至敵將面前，震地六次，每次造成{}的武力傷害。', cast(1012, 30, 11, 12)],
    [2123, '單騎突襲', 'horse', 'jade', 100, '縱馬直取敵將，對沿途敵軍造成{}的武力傷害，再連斬五刀。', cast(1002, 25, 10, 6, { sub_skill: [FLURRY] })],
    [2124, '百步穿楊', 'bow', 'plum', 170, '一箭射向敵將，造成{}的武力傷害並使其暈眩。', cast(1080, 22, 9, 20, STUNS)],
  ),
  [INTELLECT]: skillsOf(
    [2131, '火燒連營', 'flame', 'slate', 110, '在敵陣兩處縱火，造成{}的智力傷害。', cast(2001, 25, 9, ANYWHERE)],
    [2132, '呼風喚雨', 'fan', 'silk', 130, '旋風捲向敵將，對沿途敵軍造成{}的智力傷害並削弱其武力。', cast(2072, 22, 9, ANYWHERE, WEAKENS)],
    [2133, '五雷轟頂', 'moon', 'plum', 70, '三道天雷落向敵將，每道造成{}的智力傷害。', cast(2022, 28, 10, ANYWHERE)],
    [2134, '錦囊妙計', 'pouch', 'jade', 170, '依計困住敵將，造成{}的智力傷害，使其暫時無法施放技能。', cast(2073, 24, 9, ANYWHERE, { en_master_buff: [BUFF.silence] })],
  ),
  [COMMANDER]: skillsOf(
    [2141, '擂鼓進軍', 'drum', 'jade', 25, '全軍應鼓奮進，十二秒內武力提升{}。', forArmy(18, 9, { att_mater_buff: [BUFF.drums], att_solider_buff: [BUFF.drums] })],
    [2122, '援軍馳至', 'people', 'vermilion', 30, '召來援軍，補回至多{}的兵力。', cast(3032, 30, 9, ANYWHERE, HARMLESS)],
    [2143, '萬箭齊發', 'volley', 'plum', 30, '箭雨五度覆蓋敵陣，每次造成{}的武力傷害。', cast(1042, 26, 10, ANYWHERE)],
    [2144, '斬將奪旗', 'flag', 'slate', 150, '三道刀氣貫穿戰場，造成{}的武力傷害。', cast(1040, 22, 9, ANYWHERE)],
    [2142, '鐵壁推進', 'shield', 'silk', 25, '全軍舉盾，獲得相當於生命{}的護盾。', forArmy(20, 10, { att_mater_buff: [BUFF.shield], att_solider_buff: [BUFF.shield] })],
  ),
  [LORD]: skillsOf(
    [2151, '號令天下', 'seal', 'vermilion', 15, '曉以大義，使{}的敵軍士兵倒戈。', cast(2112, 30, 11, ANYWHERE, HARMLESS)],
    [2152, '虎符護駕', 'tally', 'jade', 45, '三道虎符繞身，六秒內每秒對近旁敵軍造成{}的武力傷害，並持續回復生命。', cast(1041, 22, 9, 6, { att_start_buff: [BUFF.healing] })],
    [2153, '問鼎中原', 'cauldron', 'plum', 170, '巨鼎轟向敵將，造成{}的武力傷害。', cast(1060, 26, 10, ANYWHERE)],
  ),
};

const SUB_SKILLS = skillsOf([FLURRY, '連斬', 'cleave', 'jade', 22, '每刀造成{}的武力傷害。', cast(1022, 0, 0, 2)]);

/** The two generals of the tutorial's first battle strike far harder than they can bear: hence the low shares. */
// biome-ignore format: a table
const SCRIPTED = skillsOf(
  [4000, '七進七出', 'cleave', 'vermilion', 6, '連斬之後刀氣破空，五度造成{}的武力傷害。', cast(4000, 40, 5, ANYWHERE)],
  [4001, '橫掃千軍', 'sword', 'jade', 20, '三道刀氣貫穿戰場，造成{}的武力傷害。', cast(1040, 35, 5, ANYWHERE)],
  [4002, '萬馬奔騰', 'horse', 'silk', 15, '五路鐵騎踏過戰場，造成{}的武力傷害。', cast(1082, 30, 5, ANYWHERE)],
  [4010, '天雷滅世', 'moon', 'plum', 32, '三道天雷落向敵將，每道造成{}的智力傷害。', cast(2022, 40, 5, ANYWHERE)],
  [4011, '烈焰焚城', 'flame', 'vermilion', 60, '火海席捲戰場，造成{}的智力傷害。', cast(4017, 35, 5, ANYWHERE)],
  [4012, '地裂山崩', 'world', 'slate', 20, '大地在四處崩裂，造成{}的智力傷害。', cast(2092, 30, 5, ANYWHERE)],
);

/** Those that have a button, and whose name is called out. */
export const namedSkills = [...Object.values(ACTIVE).flat(), ...SUB_SKILLS, ...SCRIPTED];
export const castSkills = [...DEFAULTS, ...namedSkills];

export const castSkillRows: Rows<'skill'> = {
  ...rowsOf(DEFAULTS, SKILL_TYPE.default),
  ...rowsOf(namedSkills, SKILL_TYPE.active),
};

/** Three of its kind's, beginning at one that depends on the general. The tutorial needs 2122 first with 1001. */
export function activeSkillsOf({ baseTid, masterType }: Template): number[] {
  const pool = ACTIVE[masterType];
  return levels(0, 2).map((slot) => pool[(baseTid + slot) % pool.length].id);
}
