/*
 * Connects the underground shop's window and manager with the server. Opening the shop asks for
 * its goods, and the answer goes to the manager, whose events redraw the views. A purchase starts
 * as REQ_BUY from a goods cell, is checked here and is sent; only the server's answer changes the
 * count.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import {
  C_DUP_UNDERGROUND_SHOP_BUY,
  C_DUP_UNDERGROUND_SHOP_OPEN,
  M_DUP_UNDERGROUND_SHOP_BUY,
  M_DUP_UNDERGROUND_SHOP_OPEN,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { announcePurchase, mayBuy } from '../shared/purchase';
import { shopWord } from '../shopTexts';
import { DnfMallManager } from './DnfMallManager';
import { DnfMallPanel } from './DnfMallPanel';

const SUCCESS = 1;

/** Opens the underground shop with fresh goods, and buys there. */
export class DnfMallController extends Controller {
  private readonly manager = DnfMallManager.getInstance();

  static getInstance(): DnfMallController {
    return singleton(DnfMallController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_DNF_SHOP_PANEL, () => {
      if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_DNF, true)) return;
      singleton(DnfMallPanel).open();
      this.askForGoods();
    });
    this.manager.addEventListener(DnfMallManager.REQ_BUY, ({ data }) => this.buy(data.id, data.count), this);
    // What was bought out yesterday would stay so, and its button hidden.
    this.on(GameManager.CROSS_NEXT_DAY, () => !this.manager.isFirst && this.askForGoods());
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_DUP_UNDERGROUND_SHOP_OPEN, (message) => this.manager.parseDnfMallData(message));
    this.onMsgAfterConfig(M_DUP_UNDERGROUND_SHOP_BUY, this.onPurchase);
  }

  private askForGoods(): void {
    this.socket.send(C_DUP_UNDERGROUND_SHOP_OPEN.of({}));
  }

  /** The request carries no count. */
  private buy(id: number, count: number): void {
    // An id that is no longer in the list finds nothing, and no request goes out.
    const goods = this.manager.getDnfMallVo(id);
    if (goods && mayBuy(goods, count)) this.socket.send(C_DUP_UNDERGROUND_SHOP_BUY.of({ tid: id }));
  }

  private onPurchase({ tid, result }: M_DUP_UNDERGROUND_SHOP_BUY): void {
    // After a refusal the client's numbers may be out of date, so the whole list is fetched again
    // instead of being corrected here.
    if (result.value !== SUCCESS) {
      Message.show(shopWord('purchaseFailed'));
      this.askForGoods();
      return;
    }
    // Counted before it is announced, so the announcement gets goods whose hasBuy already includes
    // this purchase. The answer's tid works as the key because a DnfMallVo takes its item's tid as
    // its id. One answer adds exactly one, which fits requests without a count.
    this.manager.countPurchase(tid);
    announcePurchase(this.manager.getDnfMallVo(tid));
  }
}
