import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GoCityConst } from '../GoCityConst';

/** The function behind an entry; one that has none here is always open. */
const GATES: Record<number, number | undefined> = {
  [GoCityConst.TYPE_TRAVEL]: FunctionOpenConst.FUNOPEN_TRAVEL,
  [GoCityConst.TYPE_ASHRAM]: FunctionOpenConst.FUNOPEN_ASHRAM,
  [GoCityConst.TYPE_DNF]: FunctionOpenConst.FUNOPEN_DNF,
};

/** An entry of the menu that its feature has registered. */
export class GoCityVo {
  /** Whatever the feature says of itself. */
  state = 0;

  constructor(readonly type: number) {}

  get funntionIsOpen(): boolean {
    const gate = GATES[this.type];
    return gate === undefined ? this.type > 0 : FunctionOpenManager.getInstance().isOpen(gate);
  }
}
