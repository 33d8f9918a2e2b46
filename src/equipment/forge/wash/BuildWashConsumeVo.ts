import { raw } from '#core/config/raw';

const readPool = raw.list(raw.record({ key: raw.number, value: raw.list(raw.number) }));
const readRow = raw.record({
  color: raw.number,
  equip_upgrade: raw.number,
  washing_item: raw.number,
  item_num: raw.number,
  attr_list: readPool,
  luck_list: readPool,
  high_list: readPool,
  rare_list: readPool,
});

/** Attributes, each with the values that a wash may roll for it. */
export type WashPool = ReturnType<typeof readPool>;

/** What washing costs and may bring for one quality and kind of equipment: a row of the table `equip_washing`. */
export class BuildWashConsumeVo {
  readonly color: number;
  /** The sub type of the equipment. */
  readonly index: number;
  readonly itemTid: number;
  readonly itemCount: number;
  readonly baseAttList: WashPool;
  readonly luckAttList: WashPool;
  readonly highAttList: WashPool;
  readonly rareAttList: WashPool;

  constructor(source: unknown, place?: string) {
    const row = readRow(source, place);
    this.color = row.color;
    this.index = row.equip_upgrade;
    this.itemTid = row.washing_item;
    this.itemCount = row.item_num;
    this.baseAttList = row.attr_list;
    this.luckAttList = row.luck_list;
    this.highAttList = row.high_list;
    this.rareAttList = row.rare_list;
  }

  static keyOf(color: number, subType: number | string): string {
    return `${color}_${subType}`;
  }

  get key(): string {
    return BuildWashConsumeVo.keyOf(this.color, this.index);
  }

  get pools(): WashPool[] {
    return [this.baseAttList, this.luckAttList, this.highAttList, this.rareAttList];
  }
}
