/*
 * Lists the guilds in a pop-up with the same rows as the ready ranking, but heads their number as
 * score. configUI builds the headings and the list, and setData replaces the entries as a whole.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { addColumnHeads } from '../../../common/panels/addColumnHeads';
import { royalWord } from '../royalTexts';
import { RoyalBattlePreRankItem } from './RoyalBattlePreRankItem';
import type { RoyalBattleRankVo } from './RoyalBattleRankVo';

/** The guilds' scores in the running royal battle. */
export class RoyalBattleScoreRankPanel extends PopPanel {
  private list: ZorScroller<RoyalBattlePreRankItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(626, 600);
    this.setTitle(royalWord('scoreRank'), true);
    this.setInnerBg(579, 500);
  }

  /**
   * Needs the list that configUI makes.
   */
  setData(ranks: readonly RoyalBattleRankVo[]): void {
    this.list.dataProvider = ranks;
  }

  protected override configUI(): void {
    const headings = [royalWord('place'), royalWord('guild'), royalWord('score')];
    // The margin of 33 on both sides of the 560 makes up the panel's width of 626.
    addColumnHeads(this, { x: 33, y: 80, width: 560 }, RoyalBattlePreRankItem.COLUMNS, headings);
    this.list = this.add(new ZorScroller(RoyalBattlePreRankItem, 560, 454), { x: 33, y: 116 });
  }
}
