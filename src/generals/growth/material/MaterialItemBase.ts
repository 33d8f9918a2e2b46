import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { MasterVo } from '../../data/MasterVo';
import { AwakenMaterialSelectGrid, GRID_SIZE } from './AwakenMaterialSelectGrid';

/** A candidate in the list of a material picker. */
export abstract class MaterialItemBase extends BaseItemRenderer<MasterVo> {
  protected grid: AwakenMaterialSelectGrid;

  /** Whether he is ticked; `selected` is the list's, and marks the last tap. */
  get select(): boolean {
    return this.grid.selected;
  }

  set select(value: boolean) {
    this.grid.selected = value;
  }

  addBubble(): void {
    this.grid.addBubble();
  }

  removeBubble(): void {
    this.grid.removeBubble();
  }

  protected override configUI(): void {
    this.set(GRID_SIZE);
    this.grid = this.add(new AwakenMaterialSelectGrid());
  }
}
