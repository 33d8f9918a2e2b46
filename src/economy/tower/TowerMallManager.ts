import { singleton } from '#core/lib/singleton';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterTabType } from '#generals/data/MasterTabType';
import { BagManager } from '#items/BagManager';
import type { M_STEP_TOWER_SHOP, M_STEP_TOWER_SHOP_BUY } from '#protocol';
import { ShopBaseVo } from '../ShopBaseVo';
import { ShopManagerBase } from '../ShopManagerBase';
import { TowerMallConst } from './TowerMallConst';
import { TowerMallVo } from './TowerMallVo';

/** So many generals, from the top of the roster, have their needs marked. */
const MARKED_GENERALS = 5;

/** The goods of the tower mall, and which items the leading generals lack for their next step. */
export class TowerMallManager extends ShopManagerBase {
  /** By rising id. */
  private goods: TowerMallVo[] = [];
  private neededTids = new Set<number>();

  static getInstance(): TowerMallManager {
    return singleton(TowerMallManager);
  }

  parseTowerMallData({ shopInfo }: M_STEP_TOWER_SHOP): void {
    this.goods = ShopBaseVo.withKnownItems(shopInfo).map((record) => new TowerMallVo().parseMsgData(record));
    this.goods.sort((a, b) => a.id - b.id);
    this.emit(TowerMallManager.UPDATE_DATA);
  }

  parseBuySucData({ id, num }: M_STEP_TOWER_SHOP_BUY): void {
    const goods = this.getTowerMallVo(id.value);
    if (!goods) return;
    goods.hasBuy += num.value;
    this.emit(TowerMallManager.UPDATE_DATA);
  }

  getTowerMallVo(id: number): TowerMallVo | undefined {
    return this.goods.find((goods) => goods.id === id);
  }

  /** Of several that sell the item, the one with the lowest id. */
  getTowerMallVoByTid(itemTid: number): TowerMallVo | undefined {
    return this.goods.find((goods) => goods.itemTid === itemTid);
  }

  getTowerMallListByType(subtype: number): TowerMallVo[] {
    return this.goods.filter((goods) => goods.subtype === subtype).sort(TowerMallConst.sortGood);
  }

  /** Works the needed items out anew; without `flag` there are none. */
  checkShowTids(flag: boolean): void {
    const [roster, bag] = [MasterManager.getInstance(), BagManager.getInstance()];
    const generals = flag ? roster.getMasterListByType(MasterTabType.ALL).slice(0, MARKED_GENERALS) : [];
    const items = generals.flatMap(
      ({ tid, stepLvl }) => roster.getMasterStepUpConfigVo(tid, stepLvl + 1)?.itemList ?? [],
    );
    this.neededTids = new Set(
      items.filter(({ tid, count }) => bag.getPropsCountByTid(tid) < count).map(({ tid }) => tid),
    );
  }

  getIsShowByTid(itemTid: number): boolean {
    return this.neededTids.has(itemTid);
  }
}
