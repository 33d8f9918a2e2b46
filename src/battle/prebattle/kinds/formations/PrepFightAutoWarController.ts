/*
 * Binds the shared auto war manager to its panel. The opening step comes from
 * FormationsController, which shows the tab at the manager's currCity once the panel is open.
 */
import { singleton } from '#core/lib/singleton';
import { FormationsController } from './FormationsController';
import { PrepFightAutoWarManager } from './PrepFightAutoWarManager';
import { PrepFightAutoWarPanel } from './PrepFightAutoWarPanel';

/** Runs the selection of the auto war's formations. */
export class PrepFightAutoWarController extends FormationsController<PrepFightAutoWarManager> {
  constructor() {
    super(PrepFightAutoWarManager.getInstance(), PrepFightAutoWarPanel);
  }

  static getInstance(): PrepFightAutoWarController {
    return singleton(PrepFightAutoWarController);
  }
}
