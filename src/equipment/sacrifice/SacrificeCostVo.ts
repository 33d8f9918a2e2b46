/** What every requirement says, whatever it asks for. */
export interface Requirement {
  /** Its place in the row, from 1. */
  readonly index: number;
  readonly count: number;
}

export interface Material {
  readonly tid: number;
  readonly count: number;
}

/** What one level costs: items from the bag, and things of its own kind. The base of those levels' rows. */
export class SacrificeCostVo<Need extends Requirement> {
  readonly materialList: readonly Material[];

  /** @param pairs of template and count; an empty one costs nothing */
  constructor(
    pairs: readonly (readonly number[])[],
    readonly consumeList: readonly Need[],
  ) {
    this.materialList = pairs.filter(([tid]) => tid > 0).map(([tid, count = 0]) => ({ tid, count }));
  }

  getConsumeVoByIndex(index: number): Need | undefined {
    return this.consumeList.find((need) => need.index === index);
  }
}
