import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';

/** The state of the underground dungeon. */
export class DnfManager extends FlagManagerBase {
  /** The key of the red dot on the shop button. */
  static readonly FLAG_SHOP = 2;
  /** The team's selection was confirmed, and is to be saved. */
  static readonly REQ_SET_GENERAL = eventType('REQ_SET_GENERAL');

  /** The team, with the hit points that each has left under `HP_NOW`. */
  generalList: readonly { id: number; attDic: ReadonlyMap<number, number> }[] = [];
  adviserId = 0;
  isAutoFight = false;
  private readonly deadGenerals = new Set<number>();

  static getInstance(): DnfManager {
    return singleton(DnfManager);
  }

  isGeneralDead(generalId: number): boolean {
    return this.deadGenerals.has(generalId);
  }
}
