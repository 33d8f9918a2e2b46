import { raw } from '../config/raw';

const readRow = raw.record({ num: raw.numberOrText });

/** One system parameter. */
export class SysParamVo {
  /** A number, or a text such as a contact line. */
  num: number | string = 0;

  setData(row: unknown, place?: string): void {
    this.num = readRow(row, place).num;
  }
}
