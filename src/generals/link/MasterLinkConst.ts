import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { FunctionOpenVo } from '#guide/FunctionOpenVo';
import { TotemState } from '#protocol';
import { TotemManager } from '../totem/TotemManager';
import { word } from './linkTexts';

/** The pages of the hub, in the order of their tabs. */
export const MASTER_LINK_TYPE = { TREASURE: 1, TOTEM: 2 } as const;

const gateOf = (funId: number) => FunctionOpenManager.getInstance().getFunctionOpenVo(funId);

/** The names of the hub's pages, and which of them are open. */
export class MasterLinkConst {
  /** Whether the server is asked for treasure and totem at all: both go by the totem's function. */
  static get isOffered(): boolean {
    const gate = gateOf(FunctionOpenConst.FUNOPEN_MASTER_TOTEM);
    return gate !== null && gate.openLv < FunctionOpenVo.UNAVAILABLE_LV;
  }

  static getTabName(kind: number): string {
    return word(kind === MASTER_LINK_TYPE.TOTEM ? 'totem' : 'treasure');
  }

  /** 0 for none. */
  static getFunType(kind: number): number {
    if (kind === MASTER_LINK_TYPE.TREASURE) return FunctionOpenConst.FUNOPEN_MASTER_TREASURE;
    return kind === MASTER_LINK_TYPE.TOTEM ? FunctionOpenConst.FUNOPEN_MASTER_TOTEM : 0;
  }

  /** The totem is unlocked by a purchase, whatever its function says. */
  static checkIsOpen(kind: number): boolean {
    if (kind !== MASTER_LINK_TYPE.TOTEM) return gateOf(MasterLinkConst.getFunType(kind))?.isOpened ?? true;
    const { state } = TotemManager.getInstance();
    return state === TotemState.Totem || state === TotemState.FirstTotem;
  }
}
