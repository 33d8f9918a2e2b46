/*
 * Reads a row of the material dungeon table and keeps it under the names that the client uses. The
 * row is read as a whole before the first field is written.
 */
import { raw } from '#core/config/raw';

const numbers = raw.list(raw.number);
const readRow = raw.record({
  type: raw.number,
  name: raw.text,
  sort: raw.number,
  next_id: raw.number,
  enter_lv: raw.number,
  vip_lv: raw.number,
  need_tid: raw.number,
  need_num: raw.number,
  open_date: numbers,
  country_allow: numbers,
  type_allow: numbers,
  sex_allow: numbers,
  battle_scene: raw.number,
  hero_exp: raw.number,
  main_exp: raw.number,
  drop: numbers,
  show_drop: numbers,
});

/** A stage of a material dungeon. */
export class DupBaseVo {
  id = 0;
  /** A `DupConst` kind. */
  type = 0;
  name = '';
  /** Its place in the kind, from 1. */
  sort = 0;
  /**
   * The id from the row's `next_id`; it is not looked up here.
   */
  nextId = 0;
  enterLv = 0;
  vipLv = 0;
  /**
   * Filled from `need_tid`; the spelling is part of the public field, so a rename must reach its
   * readers.
   */
  neddTid = 0;
  needNum = 0;
  /** The weekdays on which it is open: Monday is 1, Sunday 7. */
  dayList: number[] = [];
  countryAllow: number[] = [];
  typeAllow: number[] = [];
  sexAllow: number[] = [];
  scene = 0;
  heroExp = 0;
  mainExp = 0;
  dropList: number[] = [];
  /** Item templates. */
  showDropList: number[] = [];

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    // The id is the key of the table row, not one of its columns.
    this.id = id;
    this.type = row.type;
    this.name = row.name;
    this.sort = row.sort;
    this.nextId = row.next_id;
    this.enterLv = row.enter_lv;
    this.vipLv = row.vip_lv;
    this.neddTid = row.need_tid;
    this.needNum = row.need_num;
    // The lists are kept by reference, not copied.
    this.dayList = row.open_date;
    this.countryAllow = row.country_allow;
    this.typeAllow = row.type_allow;
    this.sexAllow = row.sex_allow;
    this.scene = row.battle_scene;
    this.heroExp = row.hero_exp;
    this.mainExp = row.main_exp;
    this.dropList = row.drop;
    this.showDropList = row.show_drop;
    // Returned so that DupMainManager can create and fill a stage in one expression.
    return this;
  }
}
