import { AdviserExchangeManager } from './AdviserExchangeManager';
import { word } from './exchangeTexts';

/** The pages of the exchange. */
export const EXCHANGETYPE = { ADVISER: 1 } as const;

/** The names of the exchange's pages, and which of them are open. */
export class MasterExchangeConst {
  static getTabName(kind: number): string {
    return kind === EXCHANGETYPE.ADVISER ? word('advisers') : '';
  }

  static checkIsOpen(kind: number): boolean {
    return kind !== EXCHANGETYPE.ADVISER || AdviserExchangeManager.getInstance().isOpen();
  }
}
