import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { AttVo } from '#core/role/AttVo';
import { Emitter } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { SubMasterSkillCfgVo } from './SubMasterSkillCfgVo';

const PERCENTAGE = 1;

/** Holds the skill table of sub-generals. */
export class SubMasterSkillManager extends Emitter {
  private skills = new Map<number, SubMasterSkillCfgVo>();

  static getInstance(): SubMasterSkillManager {
    return singleton(SubMasterSkillManager);
  }

  parseConfigData(table: unknown): void {
    this.skills = mapTable(table, (tid, row) => new SubMasterSkillCfgVo(tid, row));
  }

  getSkillBaseVo(skillId: number): SubMasterSkillCfgVo | undefined {
    return this.skills.get(skillId);
  }

  /** Markup; a skill that is not learned is described at level 1, an unknown one not at all. */
  getSkillDes(skillId: number, level: number): string {
    const skill = this.skills.get(skillId);
    if (!skill) return '';
    const values = valuesAt(skill, Math.max(level, 1)).map((value) => HtmlUtil.color(value, ColorUtil.GREEN_STR));
    return StringUtil.substituteArr(skill.des, values);
  }
}

function valuesAt({ attList, numList }: SubMasterSkillCfgVo, level: number): string[] {
  if (attList.length > 0) return attList.map(({ key, value }) => new AttVo(key, value * level).valueStr);
  return numList.map(([kind, base, step]) => {
    const value = base + step * level;
    return kind === PERCENTAGE ? `${value / 100}%` : String(value);
  });
}
