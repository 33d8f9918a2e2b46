/*
 * Gives the shared tab view the rows, columns, headings and footer values of the players' ranking.
 * It adds no listener for new rank data, so the inherited active draws the page and a later update
 * leaves the rows alone until the next draw.
 */
import { DefenseRankType } from '#protocol';
import { DefenseManager } from '../DefenseManager';
import { DefensePersonalRankItem } from './DefensePersonalRankItem';
import { DefenseRankTabViewBase } from './DefenseRankTabViewBase';

/** The players by their successful fights, as they were when the page came up. */
export class DefensePersonalRankTabView extends DefenseRankTabViewBase<DefensePersonalRankItem> {
  protected get type() {
    return DefenseRankType.Personal;
  }

  protected get rowClass() {
    return DefensePersonalRankItem;
  }

  protected get columns() {
    return DefensePersonalRankItem.COLUMNS;
  }

  protected get headings() {
    // Five headings for the five COLUMNS, in the same order.
    return ['place', 'player', 'playerCountry', 'wins', 'award'] as const;
  }

  protected get rows() {
    return DefenseManager.getInstance().getRankList(DefenseRankType.Personal);
  }

  protected get standing() {
    const { myPersonalRank, myDefeatNum } = DefenseManager.getInstance();
    return {
      caption: 'ownPlace',
      rank: myPersonalRank,
      unranked: 'noOwnPlace',
      countCaption: 'ownWins',
      count: myDefeatNum,
    } as const;
  }
}
