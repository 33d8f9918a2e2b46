import type { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { DungeonPanel } from './DungeonPanel';
import { DUNGEON_RULES } from './dungeonRules';

/** The army selection of the hero dungeon. */
export class PrepFightDupHeroPanel extends DungeonPanel {
  constructor(manager: PrepFightBaseManager) {
    super(manager, DUNGEON_RULES.hero);
  }
}
