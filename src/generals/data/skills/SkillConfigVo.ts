import type { TableRow } from '../tables';

/** One row of the skill table. */
export class SkillConfigVo {
  id = 0;
  name = '';
  /** The description, with markup. */
  dec = '';
  icon = 0;
  nameResId = 0;
  skillType = 0;
  lv = 0;
  /** How the battle plays it. */
  expression_id = 0;
  costValue = 0;
  /** From 0 on it replaces the row's cooldown. */
  changCd = -1;
  /** It has a cooldown of its own, not that of its side. */
  isSingeCD = false;
  /** The reach in tiles. */
  dis = 0;
  calcType = 0;
  lv_damage_percent = 0;
  lv_damage_percent_2 = 0;
  lv_damage_percent_3 = 0;
  attackStartBuff: readonly number[] = [];
  attackMasterBuff: readonly number[] = [];
  attackSoliderBuff: readonly number[] = [];
  enemyMasterBuff: readonly number[] = [];
  enemySoliderBuff: readonly number[] = [];
  passiveSkill: readonly number[] = [];
  subSkillList: readonly number[] = [];
  protected baseCd = 0;
  private baseValues: readonly number[] = [0, 0, 0];

  get cd(): number {
    return this.changCd > -1 ? this.changCd : this.baseCd;
  }

  /** The expression says what the three values mean: a damage percentage, a duration, a count or a skill id. */
  get damage_percent(): number {
    return this.baseValues[0] + this.levelsGained * this.lv_damage_percent;
  }

  get damage_percent_2(): number {
    return this.baseValues[1] + this.levelsGained * this.lv_damage_percent_2;
  }

  get damage_percent_3(): number {
    return this.baseValues[2] + this.levelsGained * this.lv_damage_percent_3;
  }

  protected get levelsGained(): number {
    return 0;
  }

  parseConfigData(id: number, row: TableRow<'skill'>): this {
    this.id = id;
    this.name = row.name;
    this.dec = row.dec;
    this.icon = row.icon;
    this.nameResId = row.skill_name;
    this.skillType = row.skill_type;
    this.lv = row.skill_lv;
    this.expression_id = row.expression_id;
    this.costValue = row.cost_value;
    this.baseCd = row.cd;
    this.isSingeCD = row.is_singe_cd === 1;
    this.dis = row.dis;
    this.calcType = row.calc_type;
    this.baseValues = [row.damage_percent, row.damage_percent_2, row.damage_percent_3];
    this.lv_damage_percent = row.lv_damage_percent;
    this.lv_damage_percent_2 = row.lv_damage_percent_2;
    this.lv_damage_percent_3 = row.lv_damage_percent_3;
    this.attackStartBuff = row.att_start_buff;
    this.attackMasterBuff = [...row.att_mater_buff, ...row.att_mater_buff_before];
    this.attackSoliderBuff = [...row.att_solider_buff, ...row.att_solider_buff_before];
    this.enemyMasterBuff = [...row.en_master_buff, ...row.en_master_buff_before];
    this.enemySoliderBuff = [...row.en_solider_buff, ...row.en_solider_buff_before];
    this.passiveSkill = row.passive_skill;
    this.subSkillList = row.sub_skill;
    return this;
  }
}
