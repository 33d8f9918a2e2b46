/*
 * Binds the guide start of the base class to the kind TYPE_EXP, whose lesson stands in PAGE_LOOKS,
 * and hands out its instance through singleton.
 */
import { singleton } from '#core/lib/singleton';
import { DupConst } from '#protocol';
import { DupMaterialController } from './DupMaterialController';

/** Starts the guide of the experience dungeon. */
export class DupExpController extends DupMaterialController {
  constructor() {
    super(DupConst.TYPE_EXP);
  }

  static getInstanc(): DupExpController {
    return singleton(DupExpController);
  }
}
