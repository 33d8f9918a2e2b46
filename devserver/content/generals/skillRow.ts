import type { EmblemName, Material } from '../art';
import { green, type Row } from './rows';

export const SKILL_TYPE = { default: 0, active: 1, step: 2, awaken: 3, adviser: 4, officer: 6 };
const CALC = { force: 1, intellect: 2 };

export type Columns = Partial<Row<'skill'>>;

/** A skill and its icon. A `{}` in the description takes the skill's percentage. */
export interface SampleSkill {
  id: number;
  name: string;
  emblem: EmblemName;
  ground: Material;
  dec: string;
  percent: number;
  /** How it acts in battle. */
  columns: Columns;
}

type Entry = [id: number, name: string, EmblemName, ground: Material, percent: number, dec: string, Columns];

export const skillsOf = (...entries: Entry[]): SampleSkill[] =>
  entries.map(([id, name, emblem, ground, percent, dec, columns]) => {
    return { id, name, emblem, ground, percent, dec, columns };
  });

/** Strikes nobody: it only brings its buffs, or soldiers. */
export const HARMLESS: Columns = { calc_type: 0 };

/** The call for soldiers, of which none come: what is left is a cast on the general and all his men. */
export const TO_OWN_ARMY: Columns = { ...HARMLESS, expression_id: 3032, damage_percent: 0 };

export const rowsOf = (skills: readonly SampleSkill[], type: number) =>
  Object.fromEntries(skills.map((skill) => [skill.id, rowOf(skill, type)]));

export function rowOf(skill: SampleSkill, type: number, more: Columns = {}): Row<'skill'> {
  const { id, name, dec, percent, columns } = skill;
  return {
    name,
    dec: dec.replace('{}', green(`${percent}%`)),
    icon: id,
    skill_name: type === SKILL_TYPE.active ? id : 0,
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
    ...columns,
    ...more,
  };
}
