/*
 * Carries the dream shop's traffic between its windows, its manager and the server. The windows
 * emit events, and the handlers here open the panel, ask for the goods or start a purchase.
 * Replies update the manager, which then works out its red dot again.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { ScoreShopControllerBase } from '#economy/score/ScoreShopControllerBase';
import { C_MIRAGE_SHOP, C_MIRAGE_SHOP_BUY, M_MIRAGE_SHOP, M_MIRAGE_SHOP_BUY } from '#protocol';
import { DreamShopConst } from './DreamShopConst';
import { DreamShopManager } from './DreamShopManager';
import { DreamShopPanel } from './DreamShopPanel';

/** Opens the dream shop, and lists and buys the goods of its score page. */
export class DreamShopController extends ScoreShopControllerBase {
  protected readonly manager = DreamShopManager.getInstance();

  static getInstance(): DreamShopController {
    return singleton(DreamShopController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_DREAM_SHOP_PANEL, ({ data }) => {
      // A missing index and an index of 0 both open the common page.
      singleton(DreamShopPanel).showPanel(data?.index || DreamShopConst.VIEW_INDEX_COMMON);
    });
    this.on(EventName.DREAM_SHOP_REQ, this.requestGoods);
    // The event carries only an id and a count, so the goods are looked up in the manager before
    // the base class checks and buys them.
    this.on(EventName.DREAM_SHOP_BUY_REQ, ({ data }) => this.buy(this.manager.getDreamShopVo(data.id), data.count));
    // The red dot depends on what the player can pay for, so it is checked whenever the dream
    // currency changes.
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_DREAM, () => this.manager.checkFlag(), this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_MIRAGE_SHOP, (message) => {
      // The goods must be stored first, or the flag would be worked out from the old list.
      this.manager.parseDreamShopData(message);
      this.manager.checkFlag();
    });
    this.onMsgAfterConfig(M_MIRAGE_SHOP_BUY, this.onBought);
  }

  protected requestGoods(): void {
    this.socket.send(C_MIRAGE_SHOP.of({}));
  }

  protected requestPurchase(id: number): void {
    this.socket.send(C_MIRAGE_SHOP_BUY.of({ id }));
  }
}
