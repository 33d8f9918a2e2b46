/** Rows by owner (a template, a formation) and level. Its readers are bound, so that a manager can offer them. */
export class LevelTable<Vo> {
  private lists = new Map<number, readonly Vo[]>();

  constructor(private readonly levelOf: (vo: Vo) => number) {}

  /** Replaces the content. */
  fill<Entry>(table: Map<number, Entry>, make: (id: number, entry: Entry) => Vo[]): void {
    const byLevel = (a: Vo, b: Vo) => this.levelOf(a) - this.levelOf(b);
    this.lists = new Map(Array.from(table, ([id, entry]) => [id, make(id, entry).sort(byLevel)]));
  }

  /** From the lowest level; empty for an unknown owner. */
  readonly getRows = (id: number): readonly Vo[] => this.lists.get(id) ?? [];

  readonly getRow = (id: number, level: number): Vo | undefined =>
    this.getRows(id).find((vo) => this.levelOf(vo) === level);

  readonly hasRows = (id: number): boolean => this.getRows(id).length > 0;

  /** 0 without rows. */
  readonly getMaxLevel = (id: number): number => {
    const last = this.getRows(id).at(-1);
    return last ? this.levelOf(last) : 0;
  };

  getAllRows(): Vo[] {
    return [...this.lists.values()].flat();
  }
}
