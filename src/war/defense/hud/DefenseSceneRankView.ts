/*
 * Lists the leading countries in a fixed number of rows and offers a button for the full ranking.
 * The rows are made once and filled anew from the manager's list whenever the ranking changes, and
 * also on coming on stage, since the data may have changed in between.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { DefenseRankType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { languageTexts } from '#ui/util/languageTexts';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { addColumnHeads } from '../../common/panels/addColumnHeads';
import { DefenseManager } from '../DefenseManager';
import { DefenseSceneRankItem } from './DefenseSceneRankItem';

const word = languageTexts({ place: 309, country: 461, cities: 100509, allRanks: 100498 });
/**
 * The width is the sum of the row's columns: 80 + 95 + 130 = 305. Heads and rows also share `x`,
 * so that they stay in line.
 */
const HEADS = { x: 5, y: 0, width: 305 };
/**
 * The rows begin at y 34, 97 and 160; the button follows at 226.
 */
const ROW = { count: 3, y: 34, step: 63 };

/** The first three countries by the cities that they hold. */
export class DefenseSceneRankView extends BaseContainer {
  private rows: DefenseSceneRankItem[];

  protected override configUI(): void {
    addColumnHeads(this, HEADS, DefenseSceneRankItem.COLUMNS, [word('place'), word('country'), word('cities')]);
    this.rows = Array.from({ length: ROW.count }, (_, index) =>
      this.add(new DefenseSceneRankItem(), { x: HEADS.x, y: ROW.y + index * ROW.step }),
    );
    const place = { x: 92, y: 226, width: 130, height: 48 };
    const button = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('allRanks')), place);
    this.onTap(button, () => GameDispatcher.getInstance().emit(EventName.OPEN_DEFENSE_RANK_PANEL));
  }

  protected override active(): void {
    this.listen(DefenseManager.getInstance(), DefenseManager.UPDATE_DEFENSE_RANK_DATA, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const ranks = DefenseManager.getInstance().getRankList(DefenseRankType.Country);
    // With only two countries ranked, `ranks[2]` is undefined and the third row hides itself.
    for (const [index, row] of this.rows.entries()) row.setData(ranks[index]);
  }
}
