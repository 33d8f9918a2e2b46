/*
 * Binds the guide start of the base class to the kind TYPE_DAN, whose lesson stands in PAGE_LOOKS,
 * and hands out its instance through singleton.
 */
import { singleton } from '#core/lib/singleton';
import { DupConst } from '#protocol';
import { DupMaterialController } from './DupMaterialController';

/** Starts the guide of the pill dungeon. */
export class DupDanController extends DupMaterialController {
  constructor() {
    super(DupConst.TYPE_DAN);
  }

  static getInstanc(): DupDanController {
    return singleton(DupDanController);
  }
}
