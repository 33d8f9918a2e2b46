/*
 * Builds the part that the won and the lost result have in common, inside a box the caller
 * provides. The constructor makes the widgets once, and `show` fills them from a fight, so one
 * instance can serve one result after another. `score` and `list` are open to the owner, while the
 * labels and rows change only through `show`.
 */
import { Image } from '#core/lib/Image';
import { Box, Scroller, Stage } from '#engine';
import { MoneyType } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { BiWuConst } from '../BiWuConst';
import { word } from '../biWuTexts';
import { BiWuEndItem } from './BiWuEndItem';
import type { BiWuFightVo } from './BiWuFightVo';

const LIST = { width: 686, height: 480 };
const ICON = 36;

/** What both results of a contest fight show: the score and the coins, and below them the five rows. */
export class BiWuEndContent {
  readonly score: Box;
  readonly list: Scroller;
  private readonly scoreLabel: Label;
  private readonly coinLabel: Label;
  private readonly rows: readonly BiWuEndItem[];

  constructor(parent: Box) {
    const middle = Stage.DESIGN_WIDTH / 2;
    this.score = parent.add(new Box(), { x: middle - 300, y: 182, touchable: false });
    const line = { y: 0, size: 24 };
    this.score.add(new Label(word('newScore')), line);
    this.scoreLabel = this.score.add(new Label(), { ...line, x: 120 });
    const gained = word('gained') + HtmlUtil.color(word('coins'), ColorUtil.ORANGE_STR);
    this.score.add(new Label(), { ...line, x: 320, htmlText: gained });
    const icon = new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.WUDAO));
    this.score.add(icon, { x: 486, y: -6, width: ICON, height: ICON });
    this.coinLabel = this.score.add(new Label(), { ...line, x: 526 });
    const place = { x: middle - LIST.width / 2, y: 214, touchable: false };
    this.list = parent.add(new Scroller(), { ...LIST, ...place, scrollPolicyH: 'off' });
    // The number of rows is set here for good; `show` refills them and adds none.
    this.rows = Array.from({ length: BiWuConst.ROW }, (_, index) =>
      this.list.content.add(new BiWuEndItem(), { y: BiWuEndItem.HEIGHT * index + 5 }),
    );
  }

  show({ newScore, oldScore, wuDao, attArmyList, defArmyList }: BiWuFightVo): void {
    // 1500 after 1480 reads '1500 20↑'. Without a change only the score is left.
    this.scoreLabel.htmlText = `${newScore} ${changeText(newScore - oldScore)}`;
    this.coinLabel.text = `X${wuDao}`;
    for (const [index, row] of this.rows.entries()) {
      // Both army lists need an entry for each row, since they are read by index without a check.
      // The outcome comes from the attacking army alone.
      const { isWin, masterVo } = attArmyList[index];
      row.setData(isWin, masterVo, defArmyList[index].masterVo);
    }
  }
}

/**
 * Arrow and colour carry the sign, so the number itself is written without one: -25 becomes '25↓'.
 */
function changeText(change: number): string {
  if (change === 0) return '';
  return HtmlUtil.condition(`${Math.abs(change)}${change > 0 ? '↑' : '↓'}`, change > 0);
}
