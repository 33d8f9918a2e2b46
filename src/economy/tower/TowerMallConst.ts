import { ShopBaseVo } from '../ShopBaseVo';

/** The sub-tabs of the tower mall: one for each quality from green to orange. */
export class TowerMallConst {
  static readonly SUB_PAGE_1 = 1;
  static readonly SUB_PAGE_2 = 2;
  static readonly SUB_PAGE_3 = 3;
  static readonly SUB_PAGE_4 = 4;
  static readonly sortGood = ShopBaseVo.sortGood;

  /** Red items share the last sub-tab; white ones have none. */
  static getSubPageByColor(color: number): number | undefined {
    return color > 1 ? Math.min(color - 1, TowerMallConst.SUB_PAGE_4) : undefined;
  }
}
