import { raw } from '#core/config/raw';
import type { AttVo } from '#core/role/AttVo';
import { readAttList } from '#core/role/attributes';
import { HtmlUtil } from '#ui/util/HtmlUtil';

const readRow = raw.record({
  name: raw.text,
  type: raw.number,
  color: raw.number,
  head: raw.number,
  active_require: raw.list(raw.number),
  sp_limit: raw.number,
  book_show: raw.number,
  sub_attr: readAttList,
});

/** The template of a sub-general: a row of the table `sub_general`. */
export class SubMasterConfigVo {
  name = '';
  /** A `MasterType`. */
  masterType = 0;
  /** The quality, a `ColorType`. */
  color = 0;
  /** For `UrlManager.getPropIconUrl`. Only templates have it. */
  head = 0;
  /** In the order of the skill tree. */
  skillList: readonly number[] = [];
  maxSkillPoint = 0;
  /** 1: listed in the collection book. Only templates have it. */
  bookShow = 0;
  attList: readonly AttVo[] = [];
  attDic: ReadonlyMap<number, number> = new Map();
  protected gTid = 0;

  get tid(): number {
    return this.gTid;
  }

  /** The name as markup, in the colour of its quality. */
  get colorName(): string {
    return this.inQualityColor(this.name);
  }

  parseConfig(tid: number, source: unknown): this {
    const row = readRow(source, String(tid));
    this.gTid = tid;
    this.name = row.name;
    this.masterType = row.type;
    this.color = row.color;
    this.head = row.head;
    this.skillList = row.active_require;
    this.maxSkillPoint = row.sp_limit;
    this.bookShow = row.book_show;
    this.useAttributes(row.sub_attr);
    return this;
  }

  /** A template has learned nothing. */
  getSkillLvById(_skillId: number): number {
    return 0;
  }

  protected useAttributes(attList: readonly AttVo[]): void {
    this.attList = attList;
    this.attDic = new Map(attList.map(({ key, value }) => [key, value]));
  }

  protected inQualityColor(text: string): string {
    return HtmlUtil.quality(text, this.color);
  }
}
