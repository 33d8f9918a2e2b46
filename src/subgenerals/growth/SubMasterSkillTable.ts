import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { SubMasterSkillCfgVo } from './SubMasterSkillCfgVo';

/** The rows of `sub_general_skill`. Apart from their manager, so that a record can read them without its rules. */
export class SubMasterSkillTable {
  private rows = new Map<number, SubMasterSkillCfgVo>();

  static getInstance(): SubMasterSkillTable {
    return singleton(SubMasterSkillTable);
  }

  fill(table: unknown): void {
    this.rows = mapTable(table, (tid, row) => new SubMasterSkillCfgVo(tid, row));
  }

  get(skillId: number): SubMasterSkillCfgVo | undefined {
    return this.rows.get(skillId);
  }
}
