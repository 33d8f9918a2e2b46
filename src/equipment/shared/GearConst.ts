import type { PropsVo } from '#items/PropsVo';

/** What all ways of growing gear have in common. */
export class GearConst {
  static readonly SUCCESS_SOUND = '10007';
  /** Of a tap on a material or a lock. */
  static readonly TAP_SOUND = '2003';

  /** For `sort`: the least grown first. */
  static sortEquip(a: PropsVo, b: PropsVo): number {
    return a.step - b.step || a.strengthenLv - b.strengthenLv || a.id - b.id;
  }

  static sortEquipStrengLv(a: PropsVo, b: PropsVo): number {
    return a.strengthenLv - b.strengthenLv;
  }
}
