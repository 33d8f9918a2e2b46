import { Scroller } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import type { BattleSide } from '#protocol';
import { LineUpState, PrepFightSelectItem } from './PrepFightSelectItem';

const LEAST_CELLS = 5;
const STEP = 112;

/** The generals of one side, one below the other, filled up with empty slots. */
export class LineUpList extends Scroller {
  /** Those that a shorter line-up does not need wait here for a longer one. */
  private readonly cells: PrepFightSelectItem[] = [];

  constructor(private readonly side: BattleSide) {
    super();
    this.set({ width: 225, height: 565 });
    this.scrollPolicyH = 'off';
  }

  setGenerals(generals: readonly MasterVo[]): void {
    this.content.removeChildren();
    for (let index = 0; index < Math.max(LEAST_CELLS, generals.length); index++) {
      this.cells[index] ??= new PrepFightSelectItem();
      const cell = this.content.add(this.cells[index], { x: 5, y: index * STEP });
      cell.setData(generals[index], this.side);
      cell.updateMasterState(LineUpState.SHOWN);
    }
  }

  markChosen(generalId: number): void {
    for (const cell of this.cells) {
      cell.updateMasterState(cell.data?.id === generalId ? LineUpState.CHOSEN : LineUpState.SHOWN);
    }
  }

  conceal(): void {
    for (const cell of this.cells) cell.updateMasterState(LineUpState.HIDDEN);
  }
}
