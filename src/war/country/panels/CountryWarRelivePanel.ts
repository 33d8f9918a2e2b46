import { languageTexts } from '#ui/util/languageTexts';
import { RelivePanelBase } from '../../common/panels/RelivePanelBase';
import { countryLink } from './countryLink';

const word = languageTexts({ costs: 100361 });

/** Revives the generals who fell in a city of the country war. */
export class CountryWarRelivePanel extends RelivePanelBase {
  protected get link() {
    return countryLink;
  }

  protected costLine(itemName: string): string {
    return `${word('costs')}${itemName}：`;
  }
}
