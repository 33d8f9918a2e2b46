/*
 * Connects the guild shop's manager with the server. Requests raised on the manager become
 * messages, and the server's answers go back into the manager, which tells its listeners.
 * Purchases are checked here before they are sent, while the bought count changes when the answer
 * comes.
 */
import { Controller } from '#core/app/Controller';
import { singleton } from '#core/lib/singleton';
import { announcePurchase, mayBuy } from '#economy/shared/purchase';
import { C_GUILD_SHOP, C_GUILD_SHOP_BUY, M_GUILD_SHOP, M_GUILD_SHOP_BUY } from '#protocol';
import { GuildShopManager } from './GuildShopManager';

/** Fetches and buys the goods of the guild shop. */
export class GuildShopController extends Controller {
  private readonly manager = GuildShopManager.getInstance();

  static getInstance(): GuildShopController {
    return singleton(GuildShopController);
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    manager.addEventListener(GuildShopManager.REQ_DATA, () => socket.send(C_GUILD_SHOP.of({})), this);
    manager.addEventListener(GuildShopManager.REQ_BUY, ({ data }) => this.buy(data.id, data.count), this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_GUILD_SHOP, (message) => this.manager.parseGuildShopData(message));
    this.onMsgAfterConfig(M_GUILD_SHOP_BUY, (message) => {
      // The count is updated before the purchase is announced, so the goods looked up next already
      // carry it.
      this.manager.parseBuySucData(message);
      announcePurchase(this.manager.getGuildShopVo(message.id.value), message.num.value);
    });
  }

  /** The guild's level is the cell's to show and the server's to enforce. */
  private buy(id: number, num: number): void {
    const goods = this.manager.getGuildShopVo(id);
    // An id that isn't in the present list is dropped without a message.
    if (goods && mayBuy(goods, num)) this.socket.send(C_GUILD_SHOP_BUY.of({ id, num }));
  }
}
