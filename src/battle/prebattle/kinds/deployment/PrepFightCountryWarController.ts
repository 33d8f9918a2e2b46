/*
 * Hands the country war's manager and panel class to the shared controller, whose `servesKind`
 * accepts both the attack and the defence kind that this manager was built with.
 */
import { singleton } from '#core/lib/singleton';
import { DeploymentController } from './DeploymentController';
import { PrepFightCountryWarManager } from './PrepFightCountryWarManager';
import { PrepFightCountryWarPanel } from './PrepFightCountryWarPanel';

/** Runs the army selection of the country war. */
export class PrepFightCountryWarController extends DeploymentController {
  constructor() {
    super(PrepFightCountryWarManager.getInstance(), PrepFightCountryWarPanel);
  }

  static getInstance(): PrepFightCountryWarController {
    return singleton(PrepFightCountryWarController);
  }
}
