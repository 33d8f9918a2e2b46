import { PropsManager } from '#items/PropsManager';
import { PopTabView } from '#ui/base/PopTabView';
import { TowerMallConst } from './TowerMallConst';
import { TowerMallGoodView } from './TowerMallGoodView';
import { TowerMallManager } from './TowerMallManager';

/** The shop window's body for the tower mall. */
export class TowerMallPanel extends PopTabView {
  private view: TowerMallGoodView;

  /** Turns to the sub-tab of an item's quality; without one the sub-tab stays. */
  setPage(itemTid = 0): void {
    TowerMallManager.getInstance().checkShowTids(true);
    const color = PropsManager.getInstance().getPropConfigData(itemTid)?.color ?? 0;
    const subPage = TowerMallConst.getSubPageByColor(color);
    if (subPage) this.view.setPage(subPage);
  }

  protected override configUI(): void {
    this.view = this.add(new TowerMallGoodView());
  }
}
