/*
 * Shows the gold items of the catalogue as a horizontal row of tiles and turns a tap on one into
 * an order request on the bus. Becoming active draws the row, and each catalogue update after that
 * rebuilds it from nothing, so no tile outlives the data it was filled with. The page does not pay
 * by itself; it only emits the type and id.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { type GameTouch, Scroller, type Timeout } from '#engine';
import { RechargeType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RechargeItem } from './RechargeItem';
import { RechargeManager } from './RechargeManager';

/** No second order starts within this time. */
const LOCK_MS = 5000;

/** The gold packs in a row, the cheapest first. A tap on one orders it. */
export class RechargePage extends BaseContainer {
  private row: Scroller;
  private tiles: RechargeItem[];
  private lock: Timeout | undefined;

  scrollToStart(): void {
    this.row.stopAnimation();
    this.row.scrollH = 0;
  }

  protected override configUI(): void {
    this.tiles = [];
    this.row = this.add(new Scroller(), { width: 915, height: 387, scrollPolicyV: 'off' });
    this.onTap(this.row, this.order);
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_RECHARGE_PANEL, this.drawTiles);
    this.drawTiles();
  }

  protected override deActive(): void {
    this.releaseTiles();
  }

  private drawTiles(): void {
    this.releaseTiles();
    for (const [index, item] of RechargeManager.getInstance().getAllRechList(RechargeType.GOLD).entries()) {
      this.tiles[index] = this.row.content.add(RechargeItem.getRechargeItem(), { x: 251 * index });
      this.tiles[index].setData(index + 1, item);
    }
  }

  private releaseTiles(): void {
    // `splice(0)` empties the list as it hands the tiles out, so a second release finds nothing to
    // dispose.
    for (const tile of this.tiles.splice(0)) tile.dispose();
  }

  private order({ target }: GameTouch): void {
    const item = target instanceof RechargeItem ? target.getData() : undefined;
    if (!item || this.lock?.live) return;
    // The callback is empty because only the timer's `live` state matters; it blocks every tile,
    // not just the tapped one.
    this.lock = this.startTimeout(LOCK_MS, () => {});
    GameDispatcher.getInstance().emit(EventName.REQ_RECHARGE, { type: item.type, id: item.id });
  }
}
