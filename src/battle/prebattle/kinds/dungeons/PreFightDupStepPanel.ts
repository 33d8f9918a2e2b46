import type { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { DungeonPanel } from './DungeonPanel';
import { DUNGEON_RULES } from './dungeonRules';

/** The army selection of the step dungeon. */
export class PreFightDupStepPanel extends DungeonPanel {
  constructor(manager: PrepFightBaseManager) {
    super(manager, DUNGEON_RULES.step);
  }
}
