import type { Controller } from '#core/app/Controller';
import { PrepFightNomalController } from './campaign/PrepFightNomalController';
import { PrepFightMeleeController } from './kinds/melee/PrepFightMeleeController';
import { PreFightAshramController } from './kinds/outings/PreFightAshramController';
import { PreFightTravelController } from './kinds/outings/PreFightTravelController';
import {
  PreFightDupCruSadeController,
  PreFightDupEliteController,
  PreFightDupGeneralController,
  PreFightDupGossipController,
  PreFightDupMilitaryController,
  PreFightDupStepController,
  PreFightSevenBossController,
  PreFightSuddenController,
  PrepFightAutoWarController,
  PrepFightCountryWarController,
  PrepFightDefenseController,
  PrepFightDupController,
  PrepFightDupCutAreaController,
  PrepFightDupHeroController,
  PrepFightDupTrialController,
  PrepFightRoyalBattleController,
  PrepFightSandGuardController,
} from './kinds/PlainKindController';
import { PreFightBiWuController } from './kinds/pvp/PreFightBiWuController';
import { PreFightWorldBossController } from './kinds/pvp/PreFightWorldBossController';
import { PrepFightArenaReplaceController } from './kinds/pvp/PrepFightArenaReplaceController';
import { PrepFightSandTableController } from './kinds/sandTable/PrepFightSandTableController';
import { PreFightDnfArmyController } from './kinds/underground/PreFightDnfArmyController';
import { PreFightDnfController } from './kinds/underground/PreFightDnfController';

/** The controller of every kind's army selection, in the order in which they start. */
export const KIND_CONTROLLERS: readonly { getInstance(): Controller }[] = [
  PrepFightNomalController,
  PrepFightDupController,
  PrepFightSandTableController,
  PrepFightSandGuardController,
  PreFightWorldBossController,
  PrepFightArenaReplaceController,
  PreFightDupGeneralController,
  PrepFightDupHeroController,
  PreFightDupStepController,
  PrepFightCountryWarController,
  PrepFightAutoWarController,
  PreFightDupCruSadeController,
  PreFightSuddenController,
  PreFightTravelController,
  PreFightDupEliteController,
  PreFightDupMilitaryController,
  PreFightSevenBossController,
  PreFightDupGossipController,
  PreFightBiWuController,
  PrepFightRoyalBattleController,
  PreFightAshramController,
  PrepFightMeleeController,
  PreFightDnfController,
  PreFightDnfArmyController,
  PrepFightDupCutAreaController,
  PrepFightDefenseController,
  PrepFightDupTrialController,
];
