/*
 * Stands between the shop's events and the server. Events open the window, request the goods or
 * buy one of them; the replies go to the manager, which then checks its red dot again. The
 * player's honour and the arena's data are watched as well, since the dot must follow them even
 * when no shop message arrives.
 */
import { EventName } from '#core/app/EventName';
import type { Int8 } from '#core/codec/index';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { ScoreShopControllerBase } from '#economy/score/ScoreShopControllerBase';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { C_ARENA_SHOP, C_ARENA_SHOP_BUY, M_ARENA_SHOP, M_ARENA_SHOP_BUY } from '#protocol';
import { ArenaManager } from '../arena/ArenaManager';
import { HonorShopConst } from './HonorShopConst';
import { HonorShopManager } from './HonorShopManager';
import { HonorShopPanel } from './HonorShopPanel';
import { endHonorShopGuide } from './honorShopGuide';

/** Opens the honour shop, and lists and buys the goods of its arena page. */
export class HonorShopController extends ScoreShopControllerBase {
  protected readonly manager = HonorShopManager.getInstance();

  static getInstance(): HonorShopController {
    return singleton(HonorShopController);
  }

  protected override listNotification(): void {
    const checkFlag = () => this.manager.checkFlag();
    this.on(EventName.OPEN_HONOR_SHOP_PANEL, ({ data }) => {
      if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_ARENA, true)) return;
      // A missing index and an index of 0 both lead to the common page, because `||` replaces
      // either.
      singleton(HonorShopPanel).showPanel(data?.index || HonorShopConst.VIEW_INDEX_COMMON);
    });
    this.on(EventName.HONOR_SHOP_REQ, this.requestGoods);
    // The event carries only an id. An id that the manager does not know gives undefined, which is
    // handed on to `buy` as it is.
    this.on(EventName.HONOR_SHOP_BUY_REQ, ({ data }) => this.buy(this.manager.getHonorShopVo(data.id), data.count));
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_HONOR, checkFlag, this);
    // The best rank may have changed.
    ArenaManager.getInstance().addEventListener(ArenaManager.EVENT_INFO_UPDATE, checkFlag, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_ARENA_SHOP, (message) => {
      this.manager.parseHonorShopData(message);
      // Must follow the parsing, or the dot would be judged by the previous goods.
      this.manager.checkFlag();
    });
    this.onMsgAfterConfig(M_ARENA_SHOP_BUY, this.onBought);
  }

  protected requestGoods(): void {
    this.socket.send(C_ARENA_SHOP.of({}));
  }

  /**
   * Only the id is sent; the count given to `buy` is not part of this message.
   */
  protected requestPurchase(id: number): void {
    this.socket.send(C_ARENA_SHOP_BUY.of({ id }));
  }

  /**
   * A purchase is the last step of the newcomer's guide, so the guide ends after the shared
   * handling.
   */
  protected override onBought(message: { id: Int8 }): void {
    super.onBought(message);
    endHonorShopGuide();
  }
}
