/*
 * Sets two lists side by side: the ranking with the player's own kills beneath it, and the tiers
 * of awards. They are filled by different routes: setData is given the ranking and the kills by
 * its caller, whereas active fetches the tiers from the manager.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { addColumnHeads } from '../../../common/panels/addColumnHeads';
import { RoyalBattleManager } from '../../RoyalBattleManager';
import { royalWord } from '../royalTexts';
import { RoyalBattlePreRankAwardItem } from './RoyalBattlePreRankAwardItem';
import { RoyalBattlePreRankItem } from './RoyalBattlePreRankItem';
import type { RoyalBattleRankVo } from './RoyalBattleRankVo';

/** The ranking before the royal battle, which decides who starts with a city, and its awards. */
export class RoyalBattleReadyRankPanel extends PopPanel {
  private list: ZorScroller<RoyalBattlePreRankItem>;
  private awards: ZorScroller<RoyalBattlePreRankAwardItem>;
  private kills: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1020, 600);
    this.setTitle(royalWord('readyRank'), true);
    this.setInnerBg(973, 500);
  }

  /**
   * Needs the list and the label that configUI makes.
   */
  setData(ranks: readonly RoyalBattleRankVo[], killNum: number): void {
    this.list.dataProvider = ranks;
    this.kills.text = royalWord('ownKills', killNum);
  }

  protected override configUI(): void {
    const headings = [royalWord('place'), royalWord('guild'), royalWord('kills')];
    addColumnHeads(this, { x: 34, y: 80, width: 560 }, RoyalBattlePreRankItem.COLUMNS, headings);
    this.list = this.add(new ZorScroller(RoyalBattlePreRankItem, 560, 404), { x: 34, y: 116 });
    // Stands below the list, which ends at 116 + 404 = 520.
    this.kills = this.add(new Label(), { x: 50, y: 536, size: 22 });
    // The ranking ends at 34 + 560 = 594, which leaves 14 before this list. Its width is that of
    // an award card.
    this.awards = this.add(new ZorScroller(RoyalBattlePreRankAwardItem, 380, 470, 0, 6), { x: 608, y: 90 });
  }

  protected override active(): void {
    this.awards.dataProvider = RoyalBattleManager.getInstance().preAwards;
  }
}
