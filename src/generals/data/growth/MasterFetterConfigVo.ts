import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import type { TableRow } from '../tables';

const word = languageTexts({ atLevel: 1027 });

/** What one level of a fetter brings. */
export interface FetterEffectConfigVo {
  readonly lvl: number;
  readonly des: string;
}

const UNREACHED_COLOR = '#525862';

/** A bond among a fixed group of generals, with one effect for each level. */
export class MasterFetterConfigVo {
  readonly name: string;
  /** Template ids, that of the fetter's owner among them. */
  readonly masterList: readonly number[];
  /** From level 0. */
  readonly effectList: readonly FetterEffectConfigVo[];
  readonly effectDic: ReadonlyMap<number, FetterEffectConfigVo>;

  constructor(
    readonly id: number,
    row: TableRow<'general_fetter'>,
  ) {
    this.name = row.name;
    this.masterList = row.general;
    this.effectList = row.effect.map(({ lv, dec }) => ({ lvl: lv, des: dec })).sort((a, b) => a.lvl - b.lvl);
    this.effectDic = new Map(this.effectList.map((effect) => [effect.lvl, effect]));
  }

  getFetterDes(level: number): string {
    return this.effectDic.get(level)?.des ?? '';
  }

  /** One line for each effect, grey above the level reached. */
  getFetterDesLines(level: number): string[] {
    return this.effectList.map(({ lvl, des }) => {
      const prefix = word('atLevel', lvl);
      if (lvl > level) return HtmlUtil.color(prefix + des, UNREACHED_COLOR);
      return HtmlUtil.green(prefix) + HtmlUtil.white(des);
    });
  }

  /** The same as one text. */
  getFetterDesList(level: number): string {
    return this.getFetterDesLines(level).join('\n');
  }

  getIsFullLvl(level: number): boolean {
    return level >= this.effectList.length - 1;
  }
}
