import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { type Word, word } from './welfareTexts';

/** The tabs of the welfare window, in its order. */
export enum WELFAREYPE {
  SIGN_IN = 1,
  ACTIVE_CODE,
  LVL_GIFT,
  CONQUER_TARGET,
  ACHIEVE,
  WEI_XIN,
}

const NO_GATE = -1;

const TABS = new Map<WELFAREYPE, { name: Word; gate?: number }>([
  [WELFAREYPE.SIGN_IN, { name: 'signInTab', gate: FunctionOpenConst.FUNOPEN_SIGN }],
  [WELFAREYPE.ACTIVE_CODE, { name: 'codeTab', gate: FunctionOpenConst.FUNOPEN_ACTIVE_CODE }],
  [WELFAREYPE.LVL_GIFT, { name: 'levelGiftTab' }],
  [WELFAREYPE.CONQUER_TARGET, { name: 'targetTab' }],
  [WELFAREYPE.ACHIEVE, { name: 'achieveTab', gate: FunctionOpenConst.FUNOPEN_ACHIEVEMENT }],
  [WELFAREYPE.WEI_XIN, { name: 'followTab' }],
]);

/** The names of the welfare tabs, and the functions that open them. */
export class WelfareConst {
  /** The two basic tabs. The window shows those of `getOpenTabList`. */
  static getAllTabList(): WELFAREYPE[] {
    return [WELFAREYPE.SIGN_IN, WELFAREYPE.ACTIVE_CODE];
  }

  static getOpenTabList(): WELFAREYPE[] {
    return [...TABS.keys()].filter((kind) => WelfareConst.checkIsOpen(kind));
  }

  static getTabName(kind: WELFAREYPE): string {
    const tab = TABS.get(kind);
    return tab ? word(tab.name) : 'xx';
  }

  /** -1 for a tab without a gate. */
  static getFunType(kind: WELFAREYPE): number {
    return TABS.get(kind)?.gate ?? NO_GATE;
  }

  static checkIsOpen(kind: WELFAREYPE): boolean {
    return FunctionOpenManager.getInstance().getFunctionOpenVo(WelfareConst.getFunType(kind))?.isOpened ?? true;
  }
}
