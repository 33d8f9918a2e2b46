import { singleton } from '#core/lib/singleton';
import { TroopFormationTabType } from '../data/troops/TroopFormationTabType';

/** Remembers whether the general panel shows troops or formations; a jump chooses before the view exists. */
export class SlotTabManager {
  type = TroopFormationTabType.Troop;

  static getInstance(): SlotTabManager {
    return singleton(SlotTabManager);
  }
}
