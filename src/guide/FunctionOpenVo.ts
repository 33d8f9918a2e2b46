import { type RowOf, raw } from '#core/config/raw';
import { FunctionOpenConst } from './FunctionOpenConst';

export const FUNCTION_OPEN_ROW = {
  level: raw.number,
  wlv: raw.number,
  jlv: raw.number,
  city: raw.number,
  name: raw.text,
  show_tip: raw.number,
  event: raw.number,
  fly_id: raw.number,
  ui_code: raw.number,
  show_effect: raw.number,
};

/** A function of the game that opens as the player advances. Ids of things that it does not have are 0. */
export class FunctionOpenVo {
  /** From this `openLv` on a function is not offered at all. */
  static readonly UNAVAILABLE_LV = 999;

  openLv = 0;
  worldLv = 0;
  /** The level that the general concerned must have. */
  masterLv = 0;
  /** The campaign city that must be passed. */
  cityId = 0;
  name = '';
  /** Its opening is shown; without, its icon simply appears. */
  isShowTip = true;
  /** The opening adds its icon; without, the feature does when its own data says so. */
  isNeedShow = true;
  /** The function to whose icon its own flies. */
  flyId = 0;
  uiCode = 0;
  /** Its activity icon glows. */
  showEffect = false;
  isOpened = false;
  /** Its bar button or building, by icon id. */
  downId = 0;
  /** Picture and sort id of its activity icon. */
  upResId = 0;
  upSortId = 0;
  buildId = 0;

  constructor(readonly id: number) {}

  get key(): string {
    return `${this.openLv}_${this.cityId}`;
  }

  parse(row: RowOf<typeof FUNCTION_OPEN_ROW>): this {
    this.openLv = row.level;
    this.worldLv = row.wlv;
    this.masterLv = row.jlv;
    this.cityId = row.city;
    this.name = row.name;
    this.isShowTip = row.show_tip === 1;
    this.isNeedShow = row.event === 1;
    this.flyId = row.fly_id;
    this.uiCode = row.ui_code;
    this.showEffect = row.show_effect === 1;
    return Object.assign(this, FunctionOpenConst.getFunctionConstData(this.id));
  }
}
