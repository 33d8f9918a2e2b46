import { LevelTable } from '#core/config/LevelTable';
import { readTable } from '#core/config/readTable';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { MasterVo } from '../MasterVo';
import { masterTables, type TableRow } from '../tables';
import { MasterAwakenConfigVo } from './MasterAwakenConfigVo';
import { MasterOfficerConfigVo } from './MasterOfficerConfigVo';
import { MasterStepUpConfigVo } from './MasterStepUpConfigVo';

/** The step-up, awaken and officer rows of every template; `MasterManager` offers them. */
export class MasterGrowthTables {
  readonly stepUps = new LevelTable<MasterStepUpConfigVo>((row) => row.step);
  readonly awakenings = new LevelTable<MasterAwakenConfigVo>((row) => row.lv);
  readonly officers = new LevelTable<MasterOfficerConfigVo>((row) => row.lv);
  private standIns = new Map<number, TableRow<'awake_debris'>>();

  parseStepUpConfigData(table: unknown): void {
    this.stepUps.fill(readTable(table, masterTables.generals_upgrade), (_, entry) =>
      entry.generals_upgrade.map((row) => new MasterStepUpConfigVo(row)),
    );
  }

  parseMasterAwakenConfigData(table: unknown): void {
    this.awakenings.fill(readTable(table, masterTables.general_awake), (tid, entry) =>
      entry.general_awake.map((row) => new MasterAwakenConfigVo(tid, row)),
    );
  }

  parseOfficerConfigData(table: unknown): void {
    this.officers.fill(readTable(table, masterTables.general_officer), (_, entry) =>
      entry.general_officer.map((row) => new MasterOfficerConfigVo(row)),
    );
  }

  parseDebrisConfigData(table: unknown): void {
    this.standIns = readTable(table, masterTables.awake_debris);
  }

  /** The awaken levels that bring a skill. */
  readonly getAwakenSkills = (tid: number): MasterAwakenConfigVo[] =>
    this.awakenings.getRows(tid).filter(({ skillId }) => skillId > 0);

  /** One line for each awaken level; exactly those that the general has reached carry markup. */
  readonly getAwakenLines = ({ tid, awakenLv }: MasterVo): string[] =>
    this.awakenings.getRows(tid).map((row) => {
      const line = row.getSkillDes(awakenLv);
      return awakenLv >= row.lv ? HtmlUtil.white(line) : line;
    });

  readonly getSeparator = (): string => MasterAwakenConfigVo.SEPARATOR;

  /** The item that stands in, one for one, for a missing material; 0 for none. */
  readonly getDebrisTid = (materialTid: number): number => this.standIns.get(materialTid)?.debris ?? 0;
}
