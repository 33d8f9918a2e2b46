/*
 * Makes one controller for each egg activity by binding the shared one to a row and its manager.
 * Each has its own manager, so their eggs and waits stay apart.
 */
import { forCopy } from '#core/lib/forCopy';
import { GoldEggsBaseController } from './GoldEggsBaseController';
import * as row from './GoldEggsConst';
import * as manager from './GoldEggsManager';

export class GoldEggsController extends forCopy(GoldEggsBaseController, {
  ...row.EGGS,
  Manager: manager.GoldEggsManager,
}) {}
export class GoldEggsController_2 extends forCopy(GoldEggsBaseController, {
  ...row.EGGS_2,
  Manager: manager.GoldEggsManager_2,
}) {}

/** By their screens, in copy order. */
export const GOLD_EGGS = {
  goldEggs: GoldEggsController,
  goldEggs_2: GoldEggsController_2,
};
