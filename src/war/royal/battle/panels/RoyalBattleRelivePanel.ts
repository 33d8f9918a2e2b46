import { languageTexts } from '#ui/util/languageTexts';
import { RelivePanelBase } from '../../../common/panels/RelivePanelBase';
import { royalLink } from './royalLink';

const word = languageTexts({ costs: 1342 });

/** Revives the generals who fell in a city of the royal battle. */
export class RoyalBattleRelivePanel extends RelivePanelBase {
  protected get link() {
    return royalLink;
  }

  protected costLine(itemName: string): string {
    return word('costs', itemName);
  }
}
