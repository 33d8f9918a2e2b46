import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

/** The pay catalogue and the order that is being placed. */
export class RechargeManager extends Emitter {
  /** The price of the order that is being placed, in cents. */
  curChargerMoney = 0;

  static getInstance(): RechargeManager {
    return singleton(RechargeManager);
  }
}
