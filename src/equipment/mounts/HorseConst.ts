import type { PropsVo } from '#items/PropsVo';
import { ColorType, FunctionId, UpdateAttrConst } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import { GearConst } from '../shared/GearConst';

const word = languageTexts({ blue: 253, violet: 254, orange: 255, red: 256 });

type Template = Pick<PropsVo, 'color' | 'tid'>;

/** The pages of the mount window, the inner pills and the orders of mounts. */
export class HorseConst {
  static readonly VIEW_INDEX_STRENGTH = 1;
  static readonly VIEW_INDEX_ADVANCE = 2;
  static readonly VIEW_INDEX_NEI_DAN = 3;
  static readonly VIEW_INDEX_BOOK = 4;
  static readonly VIEW_INDEX_FLY_UP = 5;

  /** Four item templates in a row. */
  static readonly HORSE_WU_LI_DAN = 110018;
  static readonly HORSE_ZHI_LI_DAN = 110019;
  static readonly HORSE_TONG_SHUAI_DAN = 110020;
  static readonly HORSE_SHENG_MING_DAN = 110021;
  static readonly DAN_TIDS: readonly number[] = [0, 1, 2, 3].map((index) => HorseConst.HORSE_WU_LI_DAN + index);

  static readonly sortEquip = GearConst.sortEquip;

  /** The gate of a page; one without its own has that of the window. */
  static getFunIdByPage(page: number): number {
    if (page === HorseConst.VIEW_INDEX_ADVANCE) return FunctionId.FUNOPEN_HORSE_ADVANCE;
    return page === HorseConst.VIEW_INDEX_FLY_UP ? FunctionId.FUNOPEN_HORSE_FLYUP : FunctionId.FUNOPEN_HORSE_STRENG;
  }

  /** The attribute that a pill raises; 0 for any other item. */
  static getDanKeyTypeTid(tid: number): number {
    const { FORCE, INTELLECT, COMMANDER, HP_MAX } = UpdateAttrConst;
    return [FORCE, INTELLECT, COMMANDER, HP_MAX][tid - HorseConst.HORSE_WU_LI_DAN] ?? 0;
  }

  /** The best first. */
  static sortHorseMaterial(this: void, a: Template, b: Template): number {
    return b.color - a.color || a.tid - b.tid;
  }

  /** What mounts of a quality are called. */
  static getNameTypeColor(quality: number): string {
    if (quality === ColorType.VIOLET) return word('violet');
    if (quality === ColorType.ORANGE) return word('orange');
    return word(quality === ColorType.RED ? 'red' : 'blue');
  }
}
