/*
 * Hands the royal battle's manager and panel class to the shared controller, which serves both
 * sides of this war through the two kinds held by that manager.
 */
import { singleton } from '#core/lib/singleton';
import { DeploymentController } from './DeploymentController';
import { PrepFightRoyalBattleManager } from './PrepFightRoyalBattleManager';
import { PrepFightRoyalBattlePanel } from './PrepFightRoyalBattlePanel';

/** Runs the army selection of the royal battle. */
export class PrepFightRoyalBattleController extends DeploymentController {
  constructor() {
    super(PrepFightRoyalBattleManager.getInstance(), PrepFightRoyalBattlePanel);
  }

  static getInstance(): PrepFightRoyalBattleController {
    return singleton(PrepFightRoyalBattleController);
  }
}
