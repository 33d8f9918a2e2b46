/*
 * Fills a scrolling grid with the goods that the family's manager lists for one type, and shows
 * the player's score below it. `setData` fits the number of cells to the list and hands each its
 * goods; the cells then follow score changes on their own, while the panel redraws only its score
 * label. Subclasses supply the cell class and the family.
 */
import { Scroller } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SuperPubManagerBase } from '../data/SuperPubManagerBase';
import type { PubFamily } from '../PubFamily';
import { word } from '../pubTexts';
import type { ScoreGoodsCellBase } from './ScoreGoodsCellBase';

const CELLS_IN_ROW = 3;

/** The score shop of one general type. */
export abstract class ScoreShopPanelBase extends PopPanel {
  private list: Scroller;
  private cells: ScoreGoodsCellBase[];
  private typeLabel: Label;
  private scoreLabel: Label;

  constructor(private readonly Cell: new () => ScoreGoodsCellBase) {
    super('', true, 2, 1);
    this.setSize(655, 430);
    this.setImgTitle('pub_score_shop');
    this.setInnerBg(609, 280);
  }

  protected abstract get family(): PubFamily;

  setData(masterType: number): void {
    // A type without a config leaves an empty grid and an empty name.
    const shop = this.family.superManager.getScoreConfigByType(masterType);
    const goodsList = shop?.propsList ?? [];
    this.typeLabel.text = shop?.typeName ?? '';
    this.list.scrollV = 0;
    // Cells beyond the new length are cut off and disposed of: going from 7 goods to 5 drops two.
    // A longer list cuts nothing.
    for (const cell of this.cells.splice(goodsList.length)) cell.dispose();
    for (const [index, goods] of goodsList.entries()) {
      // Index 4 lands in column 1 of row 1, at x 197 and y 240.
      const place = { x: (index % CELLS_IN_ROW) * 197, y: Math.floor(index / CELLS_IN_ROW) * 240 };
      // A cell that is already there is kept. Its place depends on the index alone, so it need not
      // move.
      this.cells[index] ??= this.list.content.add(new this.Cell(), place);
      this.cells[index].setData(goods, masterType);
    }
  }

  protected override configUI(): void {
    this.cells = [];
    this.list = this.add(new Scroller(), { x: 38, y: 100, width: 579, height: 252 });
    this.typeLabel = this.add(new Label(), { x: 44, y: 372, size: 24 });
    this.scoreLabel = this.add(new Label(), { right: 44, y: 372, size: 24 });
  }

  protected override active(): void {
    this.listen(this.family.superManager, SuperPubManagerBase.UPDATE_SUPER_PUB_DATA, this.drawScore);
    // The event tells only of later changes, so the present score is drawn at once.
    this.drawScore();
  }

  private drawScore(): void {
    this.scoreLabel.htmlText = HtmlUtil.color(word('score'), ColorUtil.ORANGE_STR) + this.family.superManager.score;
  }
}
