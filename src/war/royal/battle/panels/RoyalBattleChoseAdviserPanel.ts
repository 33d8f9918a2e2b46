/*
 * Supplies the shared adviser panel with what is particular to the royal battle: its link, the
 * class of its rows and the text of its heading.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { WarAdviserPanelBase } from '../../../common/panels/WarAdviserPanelBase';
import { RoyalBattleChoseAdviserItem } from './RoyalBattleChoseAdviserItem';
import { royalLink } from './royalLink';

const word = languageTexts({ heading: 1325 });

/** The list of advisers for an army of the royal battle. */
export class RoyalBattleChoseAdviserPanel extends WarAdviserPanelBase {
  protected get link() {
    return royalLink;
  }

  protected get itemClass() {
    return RoyalBattleChoseAdviserItem;
  }

  protected get heading(): string {
    return word('heading');
  }
}
