/*
 * Binds the guide start of the base class to the kind TYPE_MONEY, whose lesson stands in
 * PAGE_LOOKS, and hands out its instance through singleton.
 */
import { singleton } from '#core/lib/singleton';
import { DupConst } from '#protocol';
import { DupMaterialController } from './DupMaterialController';

/** Starts the guide of the money dungeon. */
export class DupMoneyController extends DupMaterialController {
  constructor() {
    super(DupConst.TYPE_MONEY);
  }

  static getInstanc(): DupMoneyController {
    return singleton(DupMoneyController);
  }
}
