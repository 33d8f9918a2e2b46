import type { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { DungeonPanel } from './DungeonPanel';
import { DUNGEON_RULES } from './dungeonRules';

/** The army selection of the elite dungeon. */
export class PreFightDupElitePanel extends DungeonPanel {
  constructor(manager: PrepFightBaseManager) {
    super(manager, DUNGEON_RULES.elite);
  }
}
