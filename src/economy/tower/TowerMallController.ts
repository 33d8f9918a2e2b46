/*
 * Links the tower mall's events to its server messages. A list request goes out unconditionally,
 * whereas a purchase must first find its goods in `TowerMallManager` and pass `mayBuy`. Replies go
 * into the manager, whose update event tells the views.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_STEP_TOWER_SHOP, C_STEP_TOWER_SHOP_BUY, M_STEP_TOWER_SHOP, M_STEP_TOWER_SHOP_BUY } from '#protocol';
import { announcePurchase, mayBuy } from '../shared/purchase';
import { ShopConst } from '../shop/ShopConst';
import { TowerMallManager } from './TowerMallManager';

/** Fetches and buys the goods of the tower mall. */
export class TowerMallController extends Controller {
  private readonly manager = TowerMallManager.getInstance();

  static getInstance(): TowerMallController {
    return singleton(TowerMallController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_TOWER_MALL_PANEL, ({ data }) => {
      // An item id, if given, travels along so that the window can turn to the sub-tab of that
      // item's quality.
      this.dispatcher.emit(EventName.OPEN_SHOP_PANEL, { index: ShopConst.VIEW_PAGE_TOWER, tid: data?.tid });
    });
    this.on(EventName.TOWER_MALL_REQ, () => this.socket.send(C_STEP_TOWER_SHOP.of({})));
    this.on(EventName.TOWER_MALL_BUY_REQ, ({ data }) => this.buy(data.id, data.count));
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_STEP_TOWER_SHOP, (message) => this.manager.parseTowerMallData(message));
    this.onMsgAfterConfig(M_STEP_TOWER_SHOP_BUY, (message) => {
      // Booked before it is announced, so the goods looked up next already carry the new count.
      this.manager.parseBuySucData(message);
      announcePurchase(this.manager.getTowerMallVo(message.id.value), message.num.value);
    });
  }

  /** The crusade gate is the cell's to show and the server's to enforce. */
  private buy(id: number, num: number): void {
    // Ids not in the current list send nothing.
    const goods = this.manager.getTowerMallVo(id);
    if (goods && mayBuy(goods, num)) this.socket.send(C_STEP_TOWER_SHOP_BUY.of({ id, num }));
  }
}
