import { raw } from '#core/config/raw';
import { readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from './PropsVo';

const readRow = raw.record({
  fix_award: readAwards,
  rand_list: raw.list(raw.record({ rand_award: raw.list(raw.record({ item_id: raw.number, num: raw.number })) })),
});

/** What a gift holds: a row of the table `gift_pre`. */
export class PropsGiftPreBaseVo {
  /** The gift id, which the items that open it have as `effectList[0]`. */
  effTid = 0;
  fixAwards: PropsVo[] = [];
  /** Everything that its random draws can give, draw after draw. */
  randAwards: PropsVo[] = [];

  parseConfigData(giftId: number, row: unknown): this {
    const { fix_award, rand_list } = readRow(row, String(giftId));
    this.effTid = giftId;
    this.fixAwards = fix_award.map(({ tid, num }) => new PropsVo(tid, num));
    this.randAwards = rand_list.flatMap((draw) => draw.rand_award.map(({ item_id, num }) => new PropsVo(item_id, num)));
    return this;
  }
}
