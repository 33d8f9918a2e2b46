/*
 * Passes the server's mall messages to MallManager and turns purchase events into requests.
 * Opening the mall is redirected to the shop window, at the tab that belongs to the mall page.
 * Whoever emits MALL_BUY_REQ must set the manager's selecteId first, because the event brings only
 * a quantity.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_SHOP_BUY, M_SHOP_BUY, M_SHOP_DATA } from '#protocol';
import { announcePurchase, mayBuy } from '../shared/purchase';
import { ShopConst } from '../shop/ShopConst';
import { MallConst } from './MallConst';
import { MallManager } from './MallManager';
import type { MallVo } from './MallVo';
import { word } from './mallTexts';

/** Takes the mall's goods, and buys them for every shop that shows a page of them. */
export class MallController extends Controller {
  private readonly manager = MallManager.getInstance();

  static getInstance(): MallController {
    return singleton(MallController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_MALL_PANEL, ({ data }) => {
      // Missing data and an index of 0 both lead to the gold page.
      const index = ShopConst.getTypeByMallType(data?.index || MallConst.VIEW_PAGE_GOLD);
      this.dispatcher.emit(EventName.OPEN_SHOP_PANEL, { index });
    });
    this.on(EventName.MALL_BUY_REQ, ({ data }) => this.buy(Number(data)));
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_SHOP_DATA, (message) => this.manager.parseMallData(message));
    this.onMsgAfterConfig(M_SHOP_BUY, (message) => {
      this.manager.parseBuySucData(message);
      // The goods are looked up by the message's id, as the selection may have moved on since the
      // request.
      announcePurchase(this.manager.getMallVoById(message.shopId), message.num.value);
    });
  }

  private buy(num: number): void {
    const goods = this.manager.selecteMallVo;
    if (goods && mayBuy(goods, num, refusalOf(goods))) this.socket.send(C_SHOP_BUY.of({ shopId: goods.id, num }));
  }
}

/**
 * An empty string means no objection. Used-up limits are named before a level that is too low.
 */
function refusalOf(goods: MallVo): string {
  if (goods.canDayBuy === 0) return word('dayUsedUp');
  if (goods.canWeekBuy === 0) return word('weekUsedUp');
  return goods.isOpen() ? '' : word('levelTooLow', goods.useLvl);
}
