import type { TableRow } from '../tables';

/** The small grid on which a formation is shown outside battle. */
export class FormationPreviewVo {
  readonly rowCount: number;
  readonly columnCount: number;
  private readonly stance: ReadonlySet<number>;

  constructor(row: TableRow<'formation_preview'>) {
    this.rowCount = row.rows;
    this.columnCount = row.columns;
    this.stance = new Set(row.stance);
  }

  /** A soldier stands in the cell; cells count from 1, row by row. */
  isStance(cell: number): boolean {
    return this.stance.has(cell);
  }
}
