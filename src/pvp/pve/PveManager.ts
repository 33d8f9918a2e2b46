import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { PveBaseVo } from './PveBaseVo';
import { PveConst } from './PveConst';

/** The entries of the hub of arena and contest, and the red dot of each. */
export class PveManager extends FlagManagerBase {
  private readonly entries = PveConst.TYPE_LIST.map((type) => new PveBaseVo().parseConfigData(type));

  static getInstance(): PveManager {
    return singleton(PveManager);
  }

  /** Those that are open, in their order. */
  get baseList(): PveBaseVo[] {
    return this.entries.filter(({ funntionIsOpen }) => funntionIsOpen).sort((a, b) => a.sort - b.sort);
  }
}
