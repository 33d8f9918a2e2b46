/*
 * Adds the marching path to the shared opening, which otherwise runs as it does for other kinds.
 */
import type { PrepFightOpening } from '#core/app/events/battle';
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PrepFightSandTableManager } from './PrepFightSandTableManager';
import { PrepFightSandTablePanel } from './PrepFightSandTablePanel';

/** Runs the army selection for an attack on the sand table. */
export class PrepFightSandTableController extends PrepFightBaseController<PrepFightSandTableManager> {
  constructor() {
    super(PrepFightSandTableManager.getInstance(), PrepFightSandTablePanel);
  }

  static getInstance(): PrepFightSandTableController {
    return singleton(PrepFightSandTableController);
  }

  protected override openPrepFightPanel({ battleType, cityId, path = [] }: PrepFightOpening): void {
    // Set before the panel opens, because the manager works out the food cost from it. Without a
    // path in the opening it becomes empty, so that of an earlier attack is not charged again.
    this.gMgr.currPath = path;
    super.openPrepFightPanel({ battleType, cityId });
  }
}
