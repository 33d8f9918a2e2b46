import { type RowOf, raw } from '#core/config/raw';
import { AttVo } from '#core/role/AttVo';

export const VIP_ROW = {
  exp: raw.number,
  free_gift: raw.number,
  free_price: raw.number,
  cost_gift: raw.number,
  cost_price: raw.number,
  final_price: raw.number,
  des: raw.text,
  power: raw.list(raw.record({ key: raw.number, value: raw.number })),
};

/** What one VIP level takes and brings. Gift ids are award packages, prices are gold. */
export class VipConfigVo {
  lvl = 0;
  /** All the VIP experience that it takes to reach the level. */
  exp = 0;
  freeGiftId = 0;
  freeGiftOldPrice = 0;
  readonly freeGiftFinalPrice = 0;
  costGiftId = 0;
  costGiftOldPrice = 0;
  costGiftFinalPrice = 0;
  /** Marked-up text, a line for each privilege. */
  des = '';
  desList: readonly string[] = [];
  /** By the keys of `VipConst`. */
  powerDic: ReadonlyMap<number, AttVo> = new Map();

  setData(lvl: number, row: RowOf<typeof VIP_ROW>): this {
    this.lvl = lvl;
    this.exp = row.exp;
    this.freeGiftId = row.free_gift;
    this.freeGiftOldPrice = row.free_price;
    this.costGiftId = row.cost_gift;
    this.costGiftOldPrice = row.cost_price;
    this.costGiftFinalPrice = row.final_price;
    this.des = row.des;
    this.desList = row.des ? row.des.split('\n') : [];
    this.powerDic = new Map(row.power.map(({ key, value }) => [key, new AttVo(key, value)]));
    return this;
  }
}
