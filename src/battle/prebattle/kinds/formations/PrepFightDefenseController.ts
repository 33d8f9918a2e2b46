import { singleton } from '#core/lib/singleton';
import { FormationsController } from './FormationsController';
import { PrepFightDefenseManager } from './PrepFightDefenseManager';
import { PrepFightDefensePanel } from './PrepFightDefensePanel';

/** Runs the selection of the city defense's teams, and starts their battles. */
export class PrepFightDefenseController extends FormationsController<PrepFightDefenseManager> {
  constructor() {
    super(PrepFightDefenseManager.getInstance(), PrepFightDefensePanel);
  }

  static getInstance(): PrepFightDefenseController {
    return singleton(PrepFightDefenseController);
  }
}
