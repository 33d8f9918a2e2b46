import type { Controller } from '#core/app/Controller';
import { PrepFightNomalController } from './campaign/PrepFightNomalController';
import { PrepFightCountryWarController } from './kinds/deployment/PrepFightCountryWarController';
import { PrepFightRoyalBattleController } from './kinds/deployment/PrepFightRoyalBattleController';
import { PreFightDupCruSadeController } from './kinds/dungeons/PreFightDupCruSadeController';
import { PreFightDupEliteController } from './kinds/dungeons/PreFightDupEliteController';
import { PreFightDupGeneralController } from './kinds/dungeons/PreFightDupGeneralController';
import { PreFightDupGossipController } from './kinds/dungeons/PreFightDupGossipController';
import { PreFightDupMilitaryController } from './kinds/dungeons/PreFightDupMilitaryController';
import { PreFightDupStepController } from './kinds/dungeons/PreFightDupStepController';
import { PrepFightDupController } from './kinds/dungeons/PrepFightDupController';
import { PrepFightDupCutAreaController } from './kinds/dungeons/PrepFightDupCutAreaController';
import { PrepFightDupHeroController } from './kinds/dungeons/PrepFightDupHeroController';
import { PrepFightDupTrialController } from './kinds/dungeons/PrepFightDupTrialController';
import { PreFightSevenBossController } from './kinds/events/PreFightSevenBossController';
import { PreFightSuddenController } from './kinds/events/PreFightSuddenController';
import { PrepFightAutoWarController } from './kinds/formations/PrepFightAutoWarController';
import { PrepFightDefenseController } from './kinds/formations/PrepFightDefenseController';
import { PrepFightMeleeController } from './kinds/melee/PrepFightMeleeController';
import { PreFightAshramController } from './kinds/outings/PreFightAshramController';
import { PreFightTravelController } from './kinds/outings/PreFightTravelController';
import { PreFightBiWuController } from './kinds/pvp/PreFightBiWuController';
import { PreFightWorldBossController } from './kinds/pvp/PreFightWorldBossController';
import { PrepFightArenaReplaceController } from './kinds/pvp/PrepFightArenaReplaceController';
import { PrepFightSandGuardController } from './kinds/sandTable/PrepFightSandGuardController';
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
