import type { Int8 } from '#core/codec/index';
import type { ArenaShopItemSocketVo } from '#protocol';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { ShopBaseVo } from '../ShopBaseVo';
import { ShopManagerBase } from '../ShopManagerBase';
import type { ScoreShopBaseVo } from './ScoreShopBaseVo';

/** What the server tells of a score page. */
export interface ScoreShopData {
  myNum: number;
  shopInfo: readonly ArenaShopItemSocketVo[];
  hadBuy: readonly Int8[];
}

/** The base of the manager of a shop with a score page: its goods, the player's score, and the page's red dot. */
export abstract class ScoreShopManagerBase<Goods extends ScoreShopBaseVo = ScoreShopBaseVo> extends ShopManagerBase {
  score = 0;
  private goods = new Map<number, Goods>();

  /** @param scorePage The key of the page, and of its flag. */
  constructor(
    private readonly goodsClass: new () => Goods,
    private readonly scorePage: number,
  ) {
    super();
  }

  /** A copy, in the server's order. */
  get goodsList(): Goods[] {
    return [...this.goods.values()];
  }

  getGoods(id: number): Goods | undefined {
    return this.goods.get(id);
  }

  parseShopData({ myNum, shopInfo, hadBuy }: ScoreShopData): void {
    const goods = ShopBaseVo.withKnownItems(shopInfo).map((record) => new this.goodsClass().parseMsgData(record));
    this.score = myNum;
    this.goods = new Map(goods.map((each) => [each.id, each]));
    for (const { unsigned } of hadBuy) this.goods.get(unsigned)?.setBought(1);
    this.emit(ShopManagerBase.UPDATE_DATA);
  }

  parseBuySucData({ id }: { id: Int8 }): void {
    const goods = this.goods.get(id.unsigned);
    if (!goods) return;
    goods.setBought(goods.hasBuy + 1);
    this.emit(ShopManagerBase.UPDATE_DATA);
  }

  /** A shop that unlocks by rank, where less is better, has its own rule. */
  isLocked({ rankLimit }: Goods): boolean {
    return rankLimit > 0 && this.score < rankLimit;
  }

  canBuyNow(goods: Goods): boolean {
    return !this.isLocked(goods) && !goods.isSoldOut && MoneyUtil.getMoneyCountByType(goods.payType) >= goods.price;
  }

  checkFlag(): void {
    this.setFlagValue(this.scorePage, Number(this.goodsList.some((goods) => this.canBuyNow(goods))));
  }
}
