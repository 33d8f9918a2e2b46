import { raw } from '../config/raw';
import { singleton } from '../lib/singleton';
import { SysParamVo } from './SysParamVo';

/** The system parameters: costs, limits, level gates and texts by id. `SysParamConst` names the ids. */
export class SysParamManager {
  readonly sysParamDic = new Map<number, SysParamVo>();

  static getInstance(): SysParamManager {
    return singleton(SysParamManager);
  }

  /** A parameter that is a number; 0 when the table lacks the id. */
  static numberOf(id: number): number {
    return SysParamManager.getInstance().getSysCount(id) ?? 0;
  }

  parseConfigData(table: unknown): void {
    for (const [id, row] of raw.byId((it) => it)(table)) {
      const param = new SysParamVo();
      param.setData(row, String(id));
      this.sysParamDic.set(id, param);
    }
  }

  getSysParam(id: number): SysParamVo | undefined {
    return this.sysParamDic.get(id);
  }

  /** A parameter that is a number; null, not 0, when the table lacks the id. */
  getSysCount(id: number): number | null {
    const param = this.getSysParam(id);
    return param ? Number(param.num) : null;
  }

  /** A parameter that is a text; null when the table lacks the id. */
  getSysText(id: number): string | null {
    return this.getSysParam(id)?.num.toString() ?? null;
  }
}
