/*
 * Turns the cost of one sacrifice level into a row of cells, rebuilt from nothing on each show.
 * Item cells come from PropsNameGrid's own factory, requirement cells from the function given at
 * construction. Both lists remember what is displayed, so that the next show, or deactivation, can
 * dispose of it.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import type { Requirement, SacrificeCostVo } from '../sacrifice/SacrificeCostVo';
import type { SacrificeShowGridBase } from '../sacrifice/SacrificeShowGridBase';
import { placeRow } from './placeRow';

/** The items and then the requirements of a level, in one row that is centred on this view's x. */
export class SacrificeCostRow<Need extends Requirement> extends BaseContainer {
  private items: PropsNameGrid[];
  private needs: SacrificeShowGridBase<Need>[];

  constructor(
    private readonly getGrid: () => SacrificeShowGridBase<Need>,
    private readonly step?: number,
  ) {
    super();
  }

  show(cost: SacrificeCostVo<Need> | undefined): void {
    // splice(0) empties both lists while it hands over the old cells, so none is disposed of twice
    // or placed again. With an undefined cost the loops below add nothing and the row ends up
    // empty.
    for (const cell of [...this.items.splice(0), ...this.needs.splice(0)]) cell.dispose();
    for (const { tid, count } of cost?.materialList ?? []) {
      const cell = this.add(PropsNameGrid.getPropsNameGrid());
      cell.setScaleType(1);
      cell.showNameLabel();
      cell.setData(tid, count);
      cell.setCount(count, true);
      this.items.push(cell);
    }
    for (const need of cost?.consumeList ?? []) {
      const cell = this.add(this.getGrid());
      cell.setData(need);
      this.needs.push(cell);
    }
    placeRow([...this.items, ...this.needs], this.step);
  }

  updateShowGrid(): void {
    for (const cell of this.needs) cell.updateBubble();
  }

  protected override configUI(): void {
    this.items = [];
    this.needs = [];
  }

  protected override deActive(): void {
    this.show(undefined);
  }
}
