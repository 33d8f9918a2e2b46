/*
 * Describes one entry by its type alone; whether it is open and from which level are looked up on
 * each read, so neither can go stale.
 */
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PveConst } from './PveConst';

const NO_LEVEL = 99;

/** An entry of the hub. */
export class PveBaseVo {
  type = 0;
  sort = 0;

  get funntionIsOpen(): boolean {
    const funId = PveConst.getFunctionIdByType(this.type);
    // A type without a function has id 0 and counts as closed.
    return funId > 0 && FunctionOpenManager.getInstance().isOpen(funId);
  }

  /** The player's level that opens it. */
  get needLv(): number {
    const funId = PveConst.getFunctionIdByType(this.type);
    return FunctionOpenManager.getInstance().getFunctionOpenVo(funId)?.openLv ?? NO_LEVEL;
  }

  parseConfigData(type: number): this {
    // The type doubles as the sort key.
    this.type = this.sort = type;
    return this;
  }
}
