import { languageTexts } from '#ui/util/languageTexts';
import { MallCellBase } from './MallCellBase';

const word = languageTexts({ dayBuysLeft: 555, noDayLimit: 100073 });

/** A goods of the mall whose line counts the purchases that today still allows. */
export class MallDayCellBase extends MallCellBase {
  protected override get limitText(): string {
    const { canDayBuy } = this.data;
    return canDayBuy < 0 ? word('noDayLimit') : word('dayBuysLeft', canDayBuy);
  }
}
