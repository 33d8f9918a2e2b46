import { HubFlagManagerBase } from '#activities/HubFlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { type WELFAREYPE, WelfareConst } from './WelfareConst';

/** The red dots of the welfare tabs, which the features behind them set. */
export class WelfareManager extends HubFlagManagerBase {
  static getInstance(): WelfareManager {
    return singleton(WelfareManager);
  }

  protected override isTabOpen(kind: WELFAREYPE): boolean {
    return WelfareConst.checkIsOpen(kind);
  }
}
