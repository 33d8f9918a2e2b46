import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import type { PropsVo } from '#items/PropsVo';
import { MasterFunType } from './MasterFunType';

const NO_GATE = -1;

const GATES = new Map<number, number>([
  [MasterFunType.JINJIE, FunctionOpenConst.FUNOPEN_JINJIE],
  [MasterFunType.JUEXING, FunctionOpenConst.FUNOPEN_AWAKEN],
  [MasterFunType.BINGZHONG, FunctionOpenConst.FUNOPEN_TROOP_FORMATION],
  [MasterFunType.XIULIAN, FunctionOpenConst.FUNOPEN_XIULIAN],
  [MasterFunType.FETTER, FunctionOpenConst.FUNOPEN_MASTER_FETTER],
  [MasterFunType.TUPO, FunctionOpenConst.FUNOPEN_MASTER_TUPO],
  [MasterFunType.UPQUAILTY, FunctionOpenConst.FUNOPEN_MASTER_UPQUALITY],
]);

/** The order and the gates of the general panel's function tabs. */
export class MasterConst {
  /** From the top of the bar. */
  static readonly funTabTypeList: readonly MasterFunType[] = [
    MasterFunType.XINGXI,
    MasterFunType.JINJIE,
    MasterFunType.JUEXING,
    MasterFunType.BINGZHONG,
    MasterFunType.FETTER,
    MasterFunType.TUPO,
    MasterFunType.XIULIAN,
    MasterFunType.GODCLOTH,
    MasterFunType.UPQUAILTY,
  ];

  /** The function that must be open for a tab; -1 for a tab without a gate, and for no tab. */
  static getFunOpenType(type?: number): number {
    return GATES.get(type ?? MasterFunType.XINGXI) ?? NO_GATE;
  }

  static getFunTabIsShow(type: number, _masterId?: number): boolean {
    return MasterConst.funTabTypeList.includes(type);
  }

  /** The player can enter the tab for this general. With `showMsg` a closed gate tells its reason. */
  static getFunTabIsOpen(type: number | undefined, masterId: number, showMsg = false): boolean {
    if (type !== undefined && !MasterConst.getFunTabIsShow(type, masterId)) return false;
    const gate = MasterConst.getFunOpenType(type);
    return gate === NO_GATE || FunctionOpenManager.getInstance().isOpen(gate, showMsg, masterId);
  }

  /** For `sort`: worn pieces by wearer and slot, then the free ones, the best first. */
  static sortEquipOther(a: PropsVo, b: PropsVo): number {
    const wornFirst = Number(b.generalId > 0) - Number(a.generalId > 0);
    if (wornFirst) return wornFirst;
    if (a.generalId > 0) return a.generalId - b.generalId || a.pos - b.pos;
    return b.color - a.color || a.tid - b.tid || a.id - b.id;
  }
}
