/*
 * Declares what the battle brings to the application: its controllers, the parsers of its config
 * tables, its screens and texts, and an install step. The table and debug entries are functions
 * that fetch their singleton when called, so importing the module creates none of those managers
 * through them. The install step hands the AI, the passive executors and the attack players to the
 * code that runs fights.
 */
import type { Feature } from '#core/app/Feature';
import { installAI } from './ai/installAI';
import { attributeNames } from './attributeNames';
import { FightLogController } from './control/log/FightLogController';
import { SurrenderController } from './control/SurrenderController';
import { fightScreens } from './debug/fightScreens';
import { FightConfigManager } from './FightConfigManager';
import { FightController } from './FightController';
import { FightSceneController } from './field/scene/FightSceneController';
import { ModelManager } from './ModelManager';
import { attackPlayers } from './players/attackPlayers';
import { FightPlayerUtil } from './players/FightPlayerUtil';
import { AdviserController } from './prebattle/adviser/AdviserController';
import { ExpeOpenController } from './prebattle/campaign/ExpeOpenController';
import { prepScreens } from './prebattle/prepScreens';
import { PrepFightSelectController } from './prebattle/round/PrepFightSelectController';
import { FightUIController } from './screens/hud/FightUIController';
import { resultScreens } from './screens/resultScreens';
import { BuffController } from './simulation/buffs/BuffController';
import { installExecutors } from './simulation/passives/installExecutors';

export const battle: Feature = {
  controllers: [
    FightSceneController,
    BuffController,
    FightLogController,
    FightController,
    SurrenderController,
    FightUIController,
    PrepFightSelectController,
    AdviserController,
    ExpeOpenController,
  ],
  tables: {
    buff: (table) => FightConfigManager.getInstance().parseBuffConfigData(table),
    // Three tables end in the same ModelManager, each through its own parser.
    horse_model: (table) => ModelManager.getInstance().parseHorseModelConfigData(table),
    equip_model: (table) => ModelManager.getInstance().parseTransformerConfigData(table),
    model: (table) => ModelManager.getInstance().parseModelConfigData(table),
  },
  screens: {
    ...fightScreens,
    ...prepScreens,
    ...resultScreens,
    // Stands after the spreads, so it would win over a screen of the same name in them.
    fightDebug: () => FightController.getInstance().onShowDebugViewHandler(),
  },
  texts: {
    ...attributeNames,
  },
  install() {
    installAI();
    installExecutors();
    // Passed in from here, so FightPlayerUtil gets the players at install time.
    FightPlayerUtil.installAttackPlayers(attackPlayers);
  },
};
