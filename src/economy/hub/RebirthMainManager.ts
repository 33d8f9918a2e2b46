import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { RebirthMainConst } from './RebirthMainConst';

/** The hub's open entries, and a red-dot flag for each entry, listed or not. */
export class RebirthMainManager extends FlagManagerBase {
  static getInstance(): RebirthMainManager {
    return singleton(RebirthMainManager);
  }

  get baseList(): number[] {
    return RebirthMainConst.TYPE_LIST.filter(RebirthMainConst.getFunctionIsOpenByType);
  }
}
