/*
 * Makes the controllers of those battle kinds that differ only in their manager, their panel and
 * at most the shared controller beneath. A factory binds the three into a base class, and each
 * export extends its own result under a name. At the first getInstance the manager is fetched and
 * handed to the shared controller together with the panel's class. Kinds with behaviour of their
 * own have their controllers elsewhere; the start order is set by KIND_CONTROLLERS and not by the
 * order here.
 */
import type { Controller } from '#core/app/Controller';
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../PrepFightBaseController';
import type { PrepFightBaseManager } from '../PrepFightBaseManager';
import type { PrepFightBasePanel } from '../PrepFightBasePanel';
import { DeploymentController } from './deployment/DeploymentController';
import { PrepFightCountryWarManager } from './deployment/PrepFightCountryWarManager';
import { PrepFightCountryWarPanel } from './deployment/PrepFightCountryWarPanel';
import { PrepFightRoyalBattleManager } from './deployment/PrepFightRoyalBattleManager';
import { PrepFightRoyalBattlePanel } from './deployment/PrepFightRoyalBattlePanel';
import { PreFightDupCruSadeManager } from './dungeons/PreFightDupCruSadeManager';
import { PreFightDupCruSadePanel } from './dungeons/PreFightDupCruSadePanel';
import { PreFightDupEliteManager } from './dungeons/PreFightDupEliteManager';
import { PreFightDupElitePanel } from './dungeons/PreFightDupElitePanel';
import { PreFightDupGeneralManager } from './dungeons/PreFightDupGeneralManager';
import { PreFightDupGeneralPanel } from './dungeons/PreFightDupGeneralPanel';
import { PreFightDupGossipManager } from './dungeons/PreFightDupGossipManager';
import { PreFightDupGossipPanel } from './dungeons/PreFightDupGossipPanel';
import { PreFightDupMilitaryManager } from './dungeons/PreFightDupMilitaryManager';
import { PreFightDupMilitaryPanel } from './dungeons/PreFightDupMilitaryPanel';
import { PreFightDupStepManager } from './dungeons/PreFightDupStepManager';
import { PreFightDupStepPanel } from './dungeons/PreFightDupStepPanel';
import { PrepFightDupCutAreaManager } from './dungeons/PrepFightDupCutAreaManager';
import { PrepFightDupCutAreaPanel } from './dungeons/PrepFightDupCutAreaPanel';
import { PrepFightDupHeroManager } from './dungeons/PrepFightDupHeroManager';
import { PrepFightDupHeroPanel } from './dungeons/PrepFightDupHeroPanel';
import { PrepFightDupManager } from './dungeons/PrepFightDupManager';
import { PrepFightDupPanel } from './dungeons/PrepFightDupPanel';
import { PrepFightDupTrialManager } from './dungeons/PrepFightDupTrialManager';
import { PrepFightDupTrialPanel } from './dungeons/PrepFightDupTrialPanel';
import { PreFightSevenBossManager } from './events/PreFightSevenBossManager';
import { PreFightSuddenManager } from './events/PreFightSuddenManager';
import { PreFightSuddenPanel } from './events/PreFightSuddenPanel';
import { PrepFightSevenBossPanel } from './events/PrepFightSevenBossPanel';
import { FormationsController } from './formations/FormationsController';
import { PrepFightAutoWarManager } from './formations/PrepFightAutoWarManager';
import { PrepFightAutoWarPanel } from './formations/PrepFightAutoWarPanel';
import { PrepFightDefenseManager } from './formations/PrepFightDefenseManager';
import { PrepFightDefensePanel } from './formations/PrepFightDefensePanel';
import { PrepFightSandGuardManager } from './sandTable/PrepFightSandGuardManager';
import { PrepFightSandGuardPanel } from './sandTable/PrepFightSandGuardPanel';

/** For a kind that brings nothing but its state and its panel to the controller that it shares with others. */
function forKind<Manager extends PrepFightBaseManager, Panel extends Pick<PrepFightBasePanel, 'open'>>(
  state: { getInstance(): Manager },
  panel: new (manager: Manager) => Panel,
  Body: new (manager: Manager, panel: new (manager: Manager) => Panel) => Controller = PrepFightBaseController,
) {
  // Each call yields a new class, so no two kinds share a base made here, even when they share a
  // Body. The call runs while the module loads, so the manager's, panel's and Body's classes must
  // be defined by then.
  return class extends Body {
    constructor() {
      // The manager is fetched when the controller is built and not when the module loads. The
      // panel goes on as a class, and making one is left to the Body.
      super(state.getInstance(), panel);
    }

    /**
     * Called as PrepFightDupController.getInstance(), it passes on PrepFightDupController itself
     * and returns that type. It must be called on the class: taken off as a bare function it would
     * lose its `this`. The constructor has to stay free of parameters to fit the type asked for
     * here.
     */
    static getInstance<T>(this: new () => T): T {
      // biome-ignore lint/complexity/noThisInStatic: `this` is the named class that extends this one.
      return singleton(this);
    }
  };
}

/**
 * With no third argument the kind runs on PrepFightBaseController. The empty body is enough, since
 * constructor and getInstance are inherited; a kind that needs an override can take it here.
 */
export class PrepFightDupController extends forKind(PrepFightDupManager, PrepFightDupPanel) {}
export class PrepFightSandGuardController extends forKind(PrepFightSandGuardManager, PrepFightSandGuardPanel) {}
export class PreFightDupGeneralController extends forKind(PreFightDupGeneralManager, PreFightDupGeneralPanel) {}
export class PrepFightDupHeroController extends forKind(PrepFightDupHeroManager, PrepFightDupHeroPanel) {}
export class PreFightDupStepController extends forKind(PreFightDupStepManager, PreFightDupStepPanel) {}
/**
 * Shares DeploymentController with the royal battle below; what differs between the two comes from
 * manager and panel.
 */
export class PrepFightCountryWarController extends forKind(
  PrepFightCountryWarManager,
  PrepFightCountryWarPanel,
  DeploymentController,
) {}
/**
 * Shares FormationsController with the defence kind below, so a change in that controller reaches
 * both.
 */
export class PrepFightAutoWarController extends forKind(
  PrepFightAutoWarManager,
  PrepFightAutoWarPanel,
  FormationsController,
) {}
export class PreFightDupCruSadeController extends forKind(PreFightDupCruSadeManager, PreFightDupCruSadePanel) {}
export class PreFightSuddenController extends forKind(PreFightSuddenManager, PreFightSuddenPanel) {}
export class PreFightDupEliteController extends forKind(PreFightDupEliteManager, PreFightDupElitePanel) {}
export class PreFightDupMilitaryController extends forKind(PreFightDupMilitaryManager, PreFightDupMilitaryPanel) {}
/**
 * The manager's name starts with PreFight and the panel's with PrepFight, so a search for one
 * spelling misses the other.
 */
export class PreFightSevenBossController extends forKind(PreFightSevenBossManager, PrepFightSevenBossPanel) {}
export class PreFightDupGossipController extends forKind(PreFightDupGossipManager, PreFightDupGossipPanel) {}
export class PrepFightRoyalBattleController extends forKind(
  PrepFightRoyalBattleManager,
  PrepFightRoyalBattlePanel,
  DeploymentController,
) {}
export class PrepFightDupCutAreaController extends forKind(PrepFightDupCutAreaManager, PrepFightDupCutAreaPanel) {}
export class PrepFightDefenseController extends forKind(
  PrepFightDefenseManager,
  PrepFightDefensePanel,
  FormationsController,
) {}
/**
 * A further plain kind takes a line like this one and an entry in KIND_CONTROLLERS, which fixes
 * its place in the start order.
 */
export class PrepFightDupTrialController extends forKind(PrepFightDupTrialManager, PrepFightDupTrialPanel) {}
