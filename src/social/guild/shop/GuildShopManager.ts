/*
 * Keeps the shop's goods and serves as the meeting point between display and network code. The
 * page and cells raise the REQ events, which the controller turns into messages. The parse methods
 * take the answers, and UPDATE_DATA tells listeners that the goods or their bought counts changed.
 */
import type { PurchaseRequest } from '#core/app/events/economy';
import { singleton } from '#core/lib/singleton';
import { ShopBaseVo } from '#economy/ShopBaseVo';
import { TowerMallConst } from '#economy/tower/TowerMallConst';
import { Emitter, eventType } from '#engine';
import type { M_GUILD_SHOP, M_GUILD_SHOP_BUY } from '#protocol';
import { GuildShopVo } from './GuildShopVo';

/** The goods of the guild shop. Its page and its cells raise their requests on it. */
export class GuildShopManager extends Emitter {
  static readonly GOODS_PER_LINE = 3;
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  static readonly REQ_DATA = eventType('REQ_DATA');
  static readonly REQ_BUY = eventType<PurchaseRequest>('REQ_BUY');

  guildShopList: readonly GuildShopVo[] = [];

  static getInstance(): GuildShopManager {
    return singleton(GuildShopManager);
  }

  /**
   * 7 goods need 3 lines, and an empty list gives 0.
   */
  get lines(): number {
    return Math.ceil(this.guildShopList.length / GuildShopManager.GOODS_PER_LINE);
  }

  getGuildShopVo(id: number): GuildShopVo | undefined {
    return this.guildShopList.find((goods) => goods.id === id);
  }

  parseGuildShopData({ shopInfo }: M_GUILD_SHOP): void {
    const goods = ShopBaseVo.withKnownItems(shopInfo).map((record) => new GuildShopVo().parseMsgData(record));
    // The whole list is replaced by new objects, so goods held from before miss later purchases;
    // look them up again by id.
    this.guildShopList = goods.sort(TowerMallConst.sortGood);
    this.emit(GuildShopManager.UPDATE_DATA);
  }

  /**
   * `num` is added to what was bought before, so it has to be the amount of this one purchase. An
   * id not in the list changes nothing and raises no event.
   */
  parseBuySucData({ id, num }: M_GUILD_SHOP_BUY): void {
    const goods = this.getGuildShopVo(id.value);
    if (!goods) return;
    goods.hasBuy += num.value;
    this.emit(GuildShopManager.UPDATE_DATA);
  }
}
