import { MasterType } from '#protocol';
import { figureOf } from '../battle/figures/cast';
import { activeSkillsOf, DEFAULT_ATTACK } from './activeSkills';
import { scriptedGenerals, type Template, templates } from './roster';
import { byTid, type Row, type Rows } from './rows';
import { awakenSkillOf } from './skills';
import { formationKinds, troopKinds } from './troops';

const { FORCE, INTELLECT, COMMANDER, LORD } = MasterType;

const KINDS: Record<MasterType, { talents: [force: number, intellect: number, marshal: number]; says: string[] }> = {
  [FORCE]: { talents: [1.2, 0.6, 0.9], says: ['誰敢與我一戰！', '有我在此，休想過去！'] },
  [INTELLECT]: { talents: [0.6, 1.2, 0.9], says: ['勝負早已算定。', '恭候多時了。'] },
  [COMMANDER]: { talents: [0.9, 0.7, 1.2], says: ['全軍聽令，隨我破敵！', '穩住陣腳，寸土不讓！'] },
  [LORD]: { talents: [1, 1, 1], says: ['順我者昌！', '孤的江山，豈容你染指！'] },
};

/** Those who rush ahead of their soldiers must bear more, and those who stay behind them less. */
const LIFE: Record<MasterType, number> = { [FORCE]: 16, [INTELLECT]: 10, [COMMANDER]: 8, [LORD]: 10 };

/** By base template: those who do not fight as their kind does. */
const NAMED_AI: Record<number, number> = { 1015: 1, 1170: 2, 1039: 3, 1008: 4 };

/** The attributes are those at level 1. */
function rowOf(template: Template): Row<'generals_list'> {
  const { tid, baseTid, name, color, masterType, camp, look } = template;
  const { talents, says } = KINDS[masterType];
  const gift = 40 + 10 * color + (baseTid % 7);
  const [force, intellect, marshal] = talents.map((talent) => Math.round(gift * talent));
  return {
    name,
    color,
    masterType,
    camp,
    sex: look.lady ? 2 : 1,
    pic: tid,
    head: tid,
    ...figureOf(template),
    skills: activeSkillsOf(template),
    awake_skill: awakenSkillOf(template),
    default_skill: masterType === INTELLECT ? DEFAULT_ATTACK.wits : DEFAULT_ATTACK.near,
    ai: NAMED_AI[baseTid] ?? 0,
    troop: (baseTid % troopKinds.length) + 1,
    formation: (Math.floor(baseTid / 2) % formationKinds.length) + 1,
    force,
    intellect,
    marshal,
    hp: gift * LIFE[masterType],
    mp: 40 + Math.round(intellect / 2),
    soldier_num: 10 + 2 * color,
    book_show: Number(tid === baseTid && templates.includes(template)),
    can_train: color >= 4,
    speak_attack: says[0],
    speak_defense: says[1],
  };
}

export const generalRows: Rows<'generals_list'> = byTid([...templates, ...scriptedGenerals], rowOf);

/** A general as a computer's: he borrows the row, and only the server knows his attributes. */
export const monsterTid = (tid: number) => tid + 100_000;

export const derivedRows: Rows<'generals_derived'> = Object.fromEntries(
  templates.map(({ tid }) => [monsterTid(tid), { tid }]),
);
