/*
 * Carries purchases and refreshes of the refreshing stores between the client's events, the server
 * and `StoreManager`. Requests are checked against the goods and terms that the manager holds
 * before anything is sent. The counts change only when the server's reply is parsed, so a request
 * alone alters nothing in the manager. Opening a store is passed on to the shop window as a page
 * index.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { PropsManager } from '#items/PropsManager';
import {
  C_REFRESH_STORE,
  C_STORE_BUY,
  M_REFRESH_STORE,
  M_STORE_BUY,
  M_STORE_DATA,
  M_STORE_REFRESH_CONFIG,
  MoneyType,
  StoreRefreshType,
} from '#protocol';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { Message } from '#ui/base/Message';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { announcePurchase, mayBuy } from '../shared/purchase';
import { ShopConst } from '../shop/ShopConst';
import { shopWord } from '../shopTexts';
import { finishSmeltGuide } from '../smelt/smeltGuide';
import { StoreManager } from './StoreManager';

/** Buys in the refreshing stores and has their goods rolled again. */
export class StoreController extends Controller {
  private readonly manager = StoreManager.getInstance();

  static getInstance(): StoreController {
    return singleton(StoreController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_STORE_PANEL, ({ data }) => {
      this.dispatcher.emit(EventName.OPEN_SHOP_PANEL, { index: ShopConst.getTypeByStoreType(data.index) });
    });
    // `StoreGoodsItem` sends no store type, so its purchases fall back to the store being shown.
    this.on(EventName.STORE_BUY_REQ, ({ data }) => this.buy(data.type ?? this.manager.type, data.id, data.count));
    this.on(EventName.STORE_REFRESH_REQ, this.refresh);
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_STORE_REFRESH_CONFIG, (message) => manager.parseConfigData(message));
    this.onMsgAfterConfig(M_STORE_DATA, (message) => manager.parseStoreData(message));
    this.onMsgAfterConfig(M_REFRESH_STORE, (message) => manager.parseRefreshSucData(message));
    // The purchase is booked first, so the announcement reads goods whose `hasBuy` already
    // includes it.
    this.onMsgAfterConfig(M_STORE_BUY, (message) => {
      manager.parseBuySucData(message);
      announcePurchase(manager.getStoreVo(message.storeType.value, message.storeId), message.num.value);
    });
  }

  private buy(storeType: number, storeId: number, num: number): void {
    // Whatever the checks say: a player who cannot pay must not stay locked onto the button.
    finishSmeltGuide();
    // An id is unique only together with its store, hence both go into the lookup; unknown goods
    // send nothing.
    const goods = this.manager.getStoreVo(storeType, storeId);
    if (goods && mayBuy(goods, num)) this.socket.send(C_STORE_BUY.of({ storeType, storeId, num }));
  }

  /**
   * Checks run from the daily limit to the means of payment. With no free refresh left, 2 items
   * needed and 1 held, an ordinary store goes on to gold, while an item-only store stops at the
   * message about the lacking item.
   */
  private refresh(): void {
    const terms = this.manager.getStoreBaseVoByType(this.manager.type);
    if (!terms) return;
    const { type: storeType, refreshType, costGold } = terms;
    // Store and payment are fixed here, so a confirmation given later still sends the refresh that
    // was asked about.
    const send = () => this.socket.send(C_REFRESH_STORE.of({ storeType, refreshType }));
    if (terms.maxCount <= 0) {
      Message.show(shopWord('noRefreshLeft'));
    } else if (refreshType === StoreRefreshType.ITEM && terms.itemsHeld < terms.itemCount) {
      const name = PropsManager.getInstance().getPropConfigData(terms.itemTid)?.colorName ?? '';
      Message.show(shopWord('lacksRefreshItem', name));
    } else if (refreshType !== StoreRefreshType.GOLD) {
      // Reached by a free refresh or one whose items suffice; neither needs a question.
      send();
    } else if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, costGold, true)) {
      // Gold must suffice before the question appears; `todayNoTips` on the manager is the flag
      // that mutes it.
      askUnlessMuted(shopWord('askGoldRefresh', costGold), this.manager, 'todayNoTips', send);
    }
  }
}
