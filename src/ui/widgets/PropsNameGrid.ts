import type { Pool } from '#core/lib/Pool';
import { StringUtil } from '../util/StringUtil';
import { CellPools } from './cell/CellPools';
import { PropsGrid } from './PropsGrid';

/** The tappable item cell with its name below it, in one of three sizes. */
export class PropsNameGrid extends PropsGrid {
  static get CACHE_NAME_POOLS(): Pool<PropsNameGrid> {
    return CellPools.of(PropsNameGrid);
  }

  /** A cell that has been used before is full size and nameless: call `setScaleType` and `showNameLabel`. */
  static getPropsNameGrid(): PropsNameGrid {
    return PropsNameGrid.CACHE_NAME_POOLS.take();
  }

  /** 1: three quarters; 2: three fifths; any other: full size. */
  setScaleType(type = 1): void {
    if (type === 1) this.setContentScale(0.75, 18);
    else if (type === 2) this.setContentScale(0.6, 16);
    else this.setContentScale(1, 20);
  }

  protected override configUI(): void {
    super.configUI();
    this.setScaleType();
    this.showNameLabel();
  }

  /** Always with the standard cut. */
  protected override nameMarkup(colorName: string, size: number): string {
    return StringUtil.getPropsName(colorName, size);
  }
}
