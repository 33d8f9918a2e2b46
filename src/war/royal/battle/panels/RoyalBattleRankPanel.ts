/*
 * Shows the palace ranking in a pop-up: configUI puts the headings and the list in place, and
 * setData passes the entries on to the list. The headings take their columns from the row's class,
 * so both move together when a width changes.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { addColumnHeads } from '../../../common/panels/addColumnHeads';
import { royalWord } from '../royalTexts';
import { RoyalBattleRankItem } from './RoyalBattleRankItem';
import type { RoyalBattleRankVo } from './RoyalBattleRankVo';

/** Who holds the palace and its cities, and what each place brings. */
export class RoyalBattleRankPanel extends PopPanel {
  private list: ZorScroller<RoyalBattleRankItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(826, 600);
    this.setTitle(royalWord('palaceRank'), true);
    this.setInnerBg(779, 500);
  }

  /**
   * Writes to the list that configUI makes, so the panel has to be configured first.
   */
  setData(ranks: readonly RoyalBattleRankVo[]): void {
    this.list.dataProvider = ranks;
  }

  protected override configUI(): void {
    // One heading for each of the row's columns, in the same order.
    const headings = [royalWord('place'), royalWord('guild'), royalWord('awards')];
    addColumnHeads(this, { x: 33, y: 80, width: 760 }, RoyalBattleRankItem.COLUMNS, headings);
    this.list = this.add(new ZorScroller(RoyalBattleRankItem, 760, 458), { x: 33, y: 116 });
  }
}
