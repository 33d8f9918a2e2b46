import { raw } from '#core/config/raw';
import { GiftSubType } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';

/** A number of the enumeration that the item's type names; only a choose-one gift has a text. */
export type PropsSubType = number | GiftSubType;

const readSubType = (value: unknown, place?: string): PropsSubType =>
  Object.values(GiftSubType).find((name) => name === value) ?? raw.number(value, place);

const readRow = raw.record({
  name: raw.text,
  color: raw.number,
  icon: raw.number,
  type: raw.number,
  subType: readSubType,
  sort: raw.number,
  des: raw.text,
  useLvl: raw.number,
  uiCode: raw.number,
  effectType: raw.number,
  effectList: raw.list(raw.number),
  isCanUseMore: raw.flag,
  stoneLv: raw.number,
});

/** One item template: a row of the table `item`. */
export class PropsConfigVo {
  tid = 0;
  name = '';
  /** The name as markup, in the colour of its quality. */
  colorName = '';
  /** The quality, a `ColorType`. */
  color = 0;
  /** For `UrlManager.getPropIconUrl`; 0: none. */
  icon = 0;
  /** A `PropsType`. */
  type = 0;
  subType: PropsSubType = 0;
  /** Display order, ascending. */
  sort = 0;
  /** Markup. */
  des = '';
  /** The lowest player level that may use it. */
  useLvl = 0;
  /** The jump code of the screen that using it opens; 0: none. */
  uiCode = 0;
  /** A `UseEffectType`, which also says what `effectList` holds. */
  effectType = 0;
  effectList: readonly number[] = [];
  /** Whether several may be used at once. */
  isCanUseMore = false;
  stoneLv = 0;

  parseConfigData(tid: number, row: unknown): this {
    Object.assign(this, readRow(row, String(tid)));
    this.tid = tid;
    this.colorName = HtmlUtil.quality(this.name, this.color);
    return this;
  }
}
