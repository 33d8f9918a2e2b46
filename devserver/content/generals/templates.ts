import { MasterType } from '#protocol';
import { type Template, templates } from './roster';
import { byTid, type Row, type Rows } from './rows';
import { activeSkillsOf, awakenSkillOf, DEFAULT_SKILL } from './skills';
import { formationKinds, troopKinds } from './troops';

const { FORCE, INTELLECT, COMMANDER, LORD } = MasterType;

const KINDS: Record<MasterType, { talents: [force: number, intellect: number, marshal: number]; says: string[] }> = {
  [FORCE]: { talents: [1.2, 0.6, 0.9], says: ['誰敢與我一戰！', '有我在此，休想過去！'] },
  [INTELLECT]: { talents: [0.6, 1.2, 0.9], says: ['勝負早已算定。', '恭候多時了。'] },
  [COMMANDER]: { talents: [0.9, 0.7, 1.2], says: ['全軍聽令，隨我破敵！', '穩住陣腳，寸土不讓！'] },
  [LORD]: { talents: [1, 1, 1], says: ['順我者昌！', '孤的江山，豈容你染指！'] },
};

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
    cloth_model: 0,
    horse_model: 0,
    weapon_model: 0,
    skills: activeSkillsOf(template),
    awake_skill: awakenSkillOf(template),
    default_skill: DEFAULT_SKILL,
    troop: (baseTid % troopKinds.length) + 1,
    formation: (Math.floor(baseTid / 2) % formationKinds.length) + 1,
    force,
    intellect,
    marshal,
    hp: gift * 10,
    mp: 40 + Math.round(intellect / 2),
    soldier_num: 10 + 2 * color,
    book_show: Number(tid === baseTid),
    can_train: color >= 4,
    speak_attack: says[0],
    speak_defense: says[1],
  };
}

export const generalRows: Rows<'generals_list'> = byTid(templates, rowOf);

/** A general as a computer's: he borrows the row, and only the server knows his attributes. */
export const monsterTid = (tid: number) => tid + 100_000;

export const derivedRows: Rows<'generals_derived'> = Object.fromEntries(
  templates.map(({ tid }) => [monsterTid(tid), { tid }]),
);
