import { singleton } from '#core/lib/singleton';
import { ScoreShopManagerBase } from '#economy/score/ScoreShopManagerBase';
import type { M_ARENA_SHOP } from '#protocol';
import { ArenaConst } from '../arena/ArenaConst';
import { ArenaManager } from '../arena/ArenaManager';
import { HonorShopConst } from './HonorShopConst';
import { HonorShopVo } from './HonorShopVo';

/** The goods of the honour shop's arena page, whose red dot lights the arena's. */
export class HonorShopManager extends ScoreShopManagerBase<HonorShopVo> {
  constructor() {
    super(HonorShopVo, HonorShopConst.VIEW_INDEX_ARENA);
  }

  static getInstance(): HonorShopManager {
    return singleton(HonorShopManager);
  }

  /** In the order of the page. */
  get honorShopList(): HonorShopVo[] {
    return this.goodsList.sort(HonorShopConst.sortGood);
  }

  getHonorShopVo(id: number): HonorShopVo | undefined {
    return this.getGoods(id);
  }

  parseHonorShopData({ shopInfo, hadBuy }: M_ARENA_SHOP): void {
    // The best rank, which unlocks these goods, comes with the arena.
    this.parseShopData({ shopInfo, hadBuy, myNum: 0 });
  }

  /** The smaller the rank, the better; 0 is none. */
  override isLocked({ rankLimit }: HonorShopVo): boolean {
    const { myHistoryRank } = ArenaManager.getInstance();
    return rankLimit > 0 && (myHistoryRank === 0 || myHistoryRank > rankLimit);
  }

  protected override flagChanged(): void {
    ArenaManager.getInstance().setFlagValue(ArenaConst.FLAG_RANK_SHOP, Number(this.isFlag));
  }
}
