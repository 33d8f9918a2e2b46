/** One strengthening level of the mounts of a quality. */
export class HorseStrengthBaseVo {
  constructor(
    readonly subType: number,
    readonly color: number,
    readonly strength: number,
    /** What the next level takes; 0 at the top. */
    readonly exp: number,
  ) {}

  get key(): string {
    return `${this.subType}_${this.color}_${this.strength}`;
  }

  get nextKey(): string {
    return `${this.subType}_${this.color}_${this.strength + 1}`;
  }
}
