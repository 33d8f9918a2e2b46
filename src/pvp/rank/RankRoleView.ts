import { RankPageBase } from './RankPageBase';
import { RankRoleItem } from './RankRoleItem';
import { ownWord, word } from './rankTexts';

/** The leaderboards of players: by level and by fighting power. */
export class RankRoleView extends RankPageBase {
  protected get itemClass() {
    return RankRoleItem;
  }

  protected get columns() {
    return RankRoleItem.COLUMNS;
  }

  protected get headings(): readonly string[] {
    return [word('place'), word('player'), ownWord('vip'), ownWord('guild'), ownWord('level')];
  }
}
