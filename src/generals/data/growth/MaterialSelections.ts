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

  /** Forgets generals who have left the roster, and what was chosen for them; true if one of them had been chosen. */
  drop(goneIds: readonly number[]): boolean {
    let wasChosen = false;
    for (const id of goneIds) this.reset(id);
    for (const selection of this.selections.values()) {
      for (const [slot, ids] of selection) {
        const left = ids.filter((id) => !goneIds.includes(id));
        wasChosen ||= left.length < ids.length;
        selection.set(slot, left);
      }
    }
    return wasChosen;
  }
}
