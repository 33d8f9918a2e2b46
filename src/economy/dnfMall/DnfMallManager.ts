import type { PurchaseRequest } from '#core/app/events/economy';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { DnfManager } from '#modes/dnf/DnfManager';
import type { M_DUP_UNDERGROUND_SHOP_OPEN } from '#protocol';
import { ShopBaseVo } from '../ShopBaseVo';
import { DnfMallVo } from './DnfMallVo';

/** The goods of the underground shop, and the red dot on the dungeon's button for it. */
export class DnfMallManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  static readonly REQ_BUY = eventType<PurchaseRequest>('REQ_BUY');

  /** In the server's order. */
  dnfMallList: readonly DnfMallVo[] = [];
  private isUnseen = true;

  static getInstance(): DnfMallManager {
    return singleton(DnfMallManager);
  }

  /** The shop has not been opened in this run. */
  get isFirst(): boolean {
    return this.isUnseen;
  }

  set isFirst(value: boolean) {
    this.isUnseen = value;
    this.updateFlag();
  }

  /** Something is left, whatever it costs. */
  get canBuy(): boolean {
    return this.dnfMallList.some((goods) => !goods.isSoldOut);
  }

  parseDnfMallData({ undergroundShop }: M_DUP_UNDERGROUND_SHOP_OPEN): void {
    this.dnfMallList = ShopBaseVo.withKnownItems(undergroundShop).map((record) => new DnfMallVo().parseMsgData(record));
    this.emit(DnfMallManager.UPDATE_DATA);
    this.updateFlag();
  }

  countPurchase(id: number): void {
    const goods = this.getDnfMallVo(id);
    if (!goods) return;
    goods.hasBuy++;
    this.emit(DnfMallManager.UPDATE_DATA);
    this.updateFlag();
  }

  getDnfMallVo(id: number): DnfMallVo | undefined {
    return this.dnfMallList.find((goods) => goods.id === id);
  }

  private updateFlag(): void {
    DnfManager.getInstance().setFlagValue(DnfManager.FLAG_SHOP, Number(this.isUnseen && this.canBuy));
  }
}
