import type { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';

/** How an `AwardGrid` lays out its cells. */
export interface AwardGridLook {
  /** One endless row when left out. */
  perRow?: number;
  /** From one cell to the next, along a row and, without a `rowPitch`, downwards. */
  pitch?: number;
  rowPitch?: number;
  /** Three quarters of the size. */
  isSmall?: boolean;
  hasNames?: boolean;
  /** Orange items get a running light. */
  hasLight?: boolean;
}

const SCALE_TYPE = { full: 0, small: 1 };

/** Awards as item cells in rows. The cells are borrowed from their pool for as long as the grid is on the stage. */
export class AwardGrid extends BaseContainer {
  private items: readonly PropsVo[];
  private cells: PropsNameGrid[];

  constructor(private readonly look: AwardGridLook = {}) {
    super();
  }

  show(items: readonly PropsVo[]): void {
    this.items = items;
    if (this.onStage) this.drawCells();
  }

  protected override configUI(): void {
    this.items = [];
    this.cells = [];
  }

  protected override active(): void {
    this.drawCells();
  }

  protected override deActive(): void {
    this.releaseCells(0);
  }

  private drawCells(): void {
    const { perRow = Number.POSITIVE_INFINITY, pitch = 120, rowPitch = pitch } = this.look;
    this.releaseCells(this.items.length);
    for (const [index, item] of this.items.entries()) {
      this.cells[index] ??= this.add(this.takeCell());
      this.cells[index].move((index % perRow) * pitch, Math.floor(index / perRow) * rowPitch);
      this.cells[index].setDataByPropVo(item);
    }
  }

  private takeCell(): PropsNameGrid {
    const cell = PropsNameGrid.getPropsNameGrid();
    cell.setScaleType(this.look.isSmall ? SCALE_TYPE.small : SCALE_TYPE.full);
    if (this.look.hasNames) cell.showNameLabel();
    else cell.hideNameLabel();
    if (this.look.hasLight) cell.setOrangeEffect();
    return cell;
  }

  private releaseCells(kept: number): void {
    for (const cell of this.cells.splice(kept)) cell.dispose();
  }
}
