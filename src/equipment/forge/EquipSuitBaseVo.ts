import { raw } from '#core/config/raw';
import type { AttVo } from '#core/role/AttVo';
import { readAttList } from '#core/role/attributes';

const readRow = raw.record({
  suit_name: raw.text,
  equip_list: raw.list(raw.number),
  suit2_attr: readAttList,
  suit4_attr: readAttList,
  suit4_skill: raw.list(raw.number),
});

/** A suit and what it gives to who wears two or four of its pieces: a row of the table `equip_suit`. */
export class EquipSuitBaseVo {
  readonly name: string;
  /** The templates of its pieces. */
  readonly equipList: readonly number[];
  readonly suitList2: readonly AttVo[];
  readonly suitList4: readonly AttVo[];
  /** From four pieces. */
  readonly skillList: readonly number[];

  constructor(
    readonly tid: number,
    source: unknown,
  ) {
    const row = readRow(source, String(tid));
    this.name = row.suit_name;
    this.equipList = row.equip_list;
    this.suitList2 = row.suit2_attr;
    this.suitList4 = row.suit4_attr;
    this.skillList = row.suit4_skill;
  }
}
