/*
 * Stacks the goods list and the refresh bar, both built in `configUI`, and points them at one
 * store through the shared `StoreManager`.
 */
import { PopTabView } from '#ui/base/PopTabView';
import { StoreRefreshBar } from '../shared/StoreRefreshBar';
import { StoreGoodView } from './StoreGoodView';
import { StoreManager } from './StoreManager';

/** The shop window's body for a refreshing store. */
export class StorePanel extends PopTabView {
  private bar: StoreRefreshBar;

  setPage(store: number): void {
    // Set before the bar updates, which is handed no store itself.
    StoreManager.getInstance().type = store;
    this.bar.updateRefreshCfg();
  }

  protected override configUI(): void {
    this.add(new StoreGoodView());
    this.bar = this.add(new StoreRefreshBar());
  }
}
