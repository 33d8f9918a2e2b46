import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { DupConst as Kind } from '#protocol';

/** The function that opens each kind. The elite dungeon lies behind the step dungeon. */
export const DUP_GATES: Readonly<Record<number, number>> = {
  [Kind.TYPE_DAN]: Fun.FUNOPEN_DUP_DAN,
  [Kind.TYPE_HUN_CAILIAO]: Fun.FUNOPEN_DUP_CAILIAO,
  [Kind.TYPE_DAN_CAILIAO]: Fun.FUNOPEN_DUP_CAILIAO,
  [Kind.TYPE_SHU_CAILIAO]: Fun.FUNOPEN_DUP_CAILIAO,
  [Kind.TYPE_BAO_CAILIAO]: Fun.FUNOPEN_DUP_CAILIAO,
  [Kind.TYPE_EXP]: Fun.FUNOPEN_DUP_EXP,
  [Kind.TYPE_MONEY]: Fun.FUNOPEN_DUP_MONEY,
  [Kind.TYPE_EXPEDITION]: Fun.FUNOPEN_DUP_EXPEDITION,
  [Kind.TYPE_GENERAL]: Fun.FUNOPEN_DUP_GENERAL,
  [Kind.TYPE_HERO]: Fun.FUNOPEN_DUP_HERO,
  [Kind.TYPE_ALL_STEP]: Fun.FUNOPEN_DUP_CAILIAO,
  [Kind.TYPE_TU]: Fun.FUNOPEN_DUP_CAILIAO,
  [Kind.TYPE_XIULIAN]: Fun.FUNOPEN_DUP_CARD,
  [Kind.TYPE_STEP]: Fun.FUNOPEN_DUP_STEP,
  [Kind.TYPE_CRUSADE]: Fun.FUNOPEN_DUP_CRUSADE,
  [Kind.TYPE_COMPETITION]: Fun.FUNOPEN_DUP_COMPETITION,
  [Kind.TYPE_ELITE]: Fun.FUNOPEN_DUP_STEP,
  [Kind.TYPE_MILITARY]: Fun.FUNOPEN_DUP_MILITARY,
  [Kind.TYPE_GOSSIP]: Fun.FUNOPEN_DUP_GOSSIP,
  [Kind.TYPE_CUTAREA]: Fun.FUNOPEN_DUP_CUTAREA,
  [Kind.TYPE_BAOJIA]: Fun.FUNOPEN_DUP_BAOJIA,
  [Kind.TYPE_TRIAL]: Fun.FUNOPEN_DUP_TRIAL,
};

/** With `showMsg` a refusal tells the player why. */
export const isDupOpen = (type: number, showMsg = false) =>
  FunctionOpenManager.getInstance().isOpen(DUP_GATES[type], showMsg);
