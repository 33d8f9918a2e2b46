/*
 * Tells whether the exchange is running by asking the operation activities anew at each reading.
 * It keeps no state of its own, so there is nothing here to update.
 */
import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import { OperationActivityBaseConst } from '#protocol';
import { OperationActivityBaseManager } from '../operation/OperationActivityBaseManager';

/** The exchange of the double-twelve event. */
export class DoubleTwelveExchangeManager extends Emitter {
  static getInstance(): DoubleTwelveExchangeManager {
    return singleton(DoubleTwelveExchangeManager);
  }

  get isOpen(): boolean {
    return OperationActivityBaseManager.getInstance().isOpen(OperationActivityBaseConst.DoubleTwelveExchange);
  }
}
