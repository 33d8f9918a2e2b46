import type { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { DungeonPanel } from './DungeonPanel';
import { DUNGEON_RULES } from './dungeonRules';

/** The army selection of a material dungeon. */
export class PrepFightDupPanel extends DungeonPanel {
  constructor(manager: PrepFightBaseManager) {
    super(manager, DUNGEON_RULES.material);
  }
}
