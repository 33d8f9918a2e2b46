/*
 * Joins the shared selection flow to the guards' manager and panel. It adds no step of its own,
 * since the panel itself sends the confirmed guards.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PrepFightSandGuardManager } from './PrepFightSandGuardManager';
import { PrepFightSandGuardPanel } from './PrepFightSandGuardPanel';

/** Runs the selection of a building's guards. */
export class PrepFightSandGuardController extends PrepFightBaseController {
  constructor() {
    super(PrepFightSandGuardManager.getInstance(), PrepFightSandGuardPanel);
  }

  static getInstance(): PrepFightSandGuardController {
    return singleton(PrepFightSandGuardController);
  }
}
