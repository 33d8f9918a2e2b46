/*
 * Turns the skill table into one SkillConfigVo per id and hands them out by id.
 * SkillVo.setBaseData copies its values from here, so the table has to be parsed before a learned
 * skill is filled in.
 */
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { mapRows, masterTables } from '../tables';
import { SkillConfigVo } from './SkillConfigVo';

/** Holds the skill table. */
export class SkillManager {
  private skills = new Map<number, SkillConfigVo>();

  static getInstance(): SkillManager {
    return singleton(SkillManager);
  }

  parseConfigData(table: unknown): void {
    // A second parse replaces the whole map, so rows from the earlier table do not linger.
    this.skills = mapRows(readTable(table, masterTables.skill), (id, row) =>
      new SkillConfigVo().parseConfigData(id, row),
    );
  }

  getSkillConfigVo(id: number): SkillConfigVo | undefined {
    return this.skills.get(id);
  }

  /** With markup; empty for an unknown skill. */
  getSkillDes(id: number): string {
    return this.skills.get(id)?.dec ?? '';
  }
}
