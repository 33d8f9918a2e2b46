import { raw } from '#core/config/raw';

const readRow = raw.record({ name: raw.text, amount: raw.number, point: raw.number, ui_code: raw.number });

/** A row of the activeness table. The award comes with the server's entry. */
export class ActiveConfigVo {
  id = 0;
  name = '';
  /** The count that completes it, and the activeness that it is worth. */
  amount = 0;
  point = 0;
  /** The jump code of the screen where it is done; 0 for none. */
  ui_code = 0;

  parseData(id: number, row: unknown): this {
    return Object.assign(this, readRow(row, String(id)), { id });
  }
}
