/*
 * Answers from one shared instance whether the national-day exchange runs, by asking the operation
 * activity manager on each read; it keeps no state of its own.
 */
import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import { OperationActivityBaseConst } from '#protocol';
import { OperationActivityBaseManager } from '../operation/OperationActivityBaseManager';

/** The exchange of the national-day event. */
export class NationalExchangeManager extends Emitter {
  static getInstance(): NationalExchangeManager {
    return singleton(NationalExchangeManager);
  }

  get isOpen(): boolean {
    return OperationActivityBaseManager.getInstance().isOpen(OperationActivityBaseConst.NationalExchange);
  }
}
