import type { KaifuMineCellSocketVo, MazeTileState, MazeTileType } from '#protocol';

/** One tile of a floor. */
export class MazeTileVo {
  /** Its position, by which requests name it. */
  readonly id: number;
  /** A covered tile may show its kind already, or pass for an empty one. */
  type: MazeTileType;
  state: MazeTileState;

  constructor({ pos, type, state }: KaifuMineCellSocketVo) {
    this.id = pos.value;
    this.type = type.value as MazeTileType;
    this.state = state.value as MazeTileState;
  }
}
