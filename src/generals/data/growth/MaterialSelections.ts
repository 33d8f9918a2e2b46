/** The ids of the generals chosen to be consumed, by material slot. */
export type MaterialSelection = Map<number, number[]>;

/** What the player has chosen to pay for one kind of growth, by the id of the general who grows. */
export class MaterialSelections {
  private readonly selections = new Map<number, MaterialSelection>();

  /** Made empty on first read; the picker writes into it. */
  readonly getOne = (masterId: number): MaterialSelection => {
    const selection = this.selections.get(masterId) ?? new Map<number, number[]>();
    this.selections.set(masterId, selection);
    return selection;
  };

  readonly getAll = (): ReadonlyMap<number, MaterialSelection> => this.selections;

  reset(masterId: number): void {
    this.selections.delete(masterId);
  }
}
