import { MainUIManager } from '#city/MainUIManager';
import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { MeleeEnterConst } from './MeleeEnterConst';

/** Keeps which ways into the wars have an award waiting: by entry type, or by the id of a war icon. */
export class MeleeEnterManager extends FlagManagerBase {
  readonly baseList = MeleeEnterConst.TYPE_LIST;

  static getInstance(): MeleeEnterManager {
    return singleton(MeleeEnterManager);
  }

  protected override flagChanged(): void {
    MainUIManager.getInstance().emit(MainUIManager.WORLD_AWARD_CHANGE);
  }
}
