/*
 * Sets up the page for lists of generals by naming its row class, columns and headings. The
 * columns are the row's own, so changing them there moves both together.
 */
import { RankGeneralItem } from './RankGeneralItem';
import { RankPageBase } from './RankPageBase';
import { ownWord, word } from './rankTexts';

/** The leaderboards of generals: by force, intellect and command. */
export class RankGeneralView extends RankPageBase {
  protected get itemClass() {
    return RankGeneralItem;
  }

  protected get columns() {
    return RankGeneralItem.COLUMNS;
  }

  protected get headings(): readonly string[] {
    const [place, player] = [word('place'), word('player')];
    // In the order of the first six columns.
    return [place, ownWord('general'), player, ownWord('vip'), ownWord('guild'), ownWord('level')];
  }
}
