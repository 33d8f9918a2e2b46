import { UpdateAttrConst } from '#protocol';

/** The inner pills of mounts: four item templates in a row. */
export class HorseConst {
  static readonly HORSE_WU_LI_DAN = 110018;
  static readonly HORSE_ZHI_LI_DAN = 110019;
  static readonly HORSE_TONG_SHUAI_DAN = 110020;
  static readonly HORSE_SHENG_MING_DAN = 110021;

  /** The attribute that a pill raises; 0 for any other item. */
  static getDanKeyTypeTid(tid: number): number {
    const { FORCE, INTELLECT, COMMANDER, HP_MAX } = UpdateAttrConst;
    return [FORCE, INTELLECT, COMMANDER, HP_MAX][tid - HorseConst.HORSE_WU_LI_DAN] ?? 0;
  }
}
