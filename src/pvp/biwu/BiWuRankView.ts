/*
 * Shows the contest's ranking and keeps it fresh while the view is active. Activation subscribes
 * to the manager's ranking update, then asks for the ranking at once and again on a timer. The
 * answers come back through the manager, whose list, rank and score are redrawn together. The view
 * keeps no ranking of its own between updates.
 */
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { BiWuManager } from './BiWuManager';
import { BiWuRankItem } from './BiWuRankItem';
import { BiWuRankVo } from './BiWuRankVo';
import { word } from './biWuTexts';

const WIDTH = 460;
const LIST = { y: 34, height: 306 };
const LEAST_ROWS = 8;
/** Ticks between two questions for the ranking. */
const POLL_TICKS = 10;

const manager = () => BiWuManager.getInstance();

/** The score ranking, the player's own place in it, and the time left of the season. */
export class BiWuRankView extends BaseContainer {
  private list: ZorScroller<BiWuRankItem>;
  private scoreLabel: Label;
  private rankLabel: Label;
  private seasonLabel: Label;

  protected override configUI(): void {
    this.touchEnabled = false;
    this.add(new Image('bgSkin_json.bg_15_png'), { width: WIDTH, height: 34 });
    // Titles take their x and width from the row's columns, so the words must stand in the order
    // of `COLUMNS`.
    for (const [index, title] of [word('place'), word('player'), word('score')].entries()) {
      const { x, width } = BiWuRankItem.COLUMNS[index];
      this.add(new Label(title), { x, y: 7, width, size: 20, textAlign: 'center' });
    }
    this.list = this.add(new ZorScroller(BiWuRankItem, WIDTH, LIST.height), { y: LIST.y });
    // The shade lies over the last 34 pixels of the list, from y 306 to 340. It takes no touches,
    // so they are left to the list.
    const shadeY = LIST.y + LIST.height - 34;
    this.add(new Image('bgSkin_json.bg_shade_png'), { y: shadeY, width: WIDTH, height: 34, touchable: false });
    const line = { y: 352, size: 22, textColor: 0x8799b4 };
    this.scoreLabel = this.add(new Label(), { ...line, x: 14 });
    this.rankLabel = this.add(new Label(), { ...line, x: 240 });
    this.seasonLabel = this.add(new Label(), { y: 386, width: WIDTH, size: 22, textAlign: 'center' });
  }

  protected override active(): void {
    // Listening comes before the first request, so an answer that arrives at once is not missed.
    this.listen(manager(), BiWuManager.UPDATE_RANK, this.updateData);
    this.startTimer(POLL_TICKS, this.askForRanking);
    this.askForRanking();
  }

  private askForRanking(): void {
    manager().emit(BiWuManager.REQ_RANK);
  }

  private updateData(): void {
    const { rankList, myRank, myScore } = manager();
    // Three ranked players get five fillers with the places 4 to 8. With eight or more the length
    // is held at 0.
    const fillers = Array.from(
      { length: Math.max(0, LEAST_ROWS - rankList.length) },
      (_, index) => new BiWuRankVo(rankList.length + index + 1),
    );
    this.list.replaceAllDataProvider([...rankList, ...fillers]);
    // A score of 0 or less, like a rank of 0 below, is replaced by words.
    this.scoreLabel.htmlText = word('ownScore') + HtmlUtil.white(myScore > 0 ? myScore : word('noScore'));
    this.rankLabel.htmlText = word('ownRank') + HtmlUtil.white(myRank || word('noRank'));
    this.drawSeason();
  }

  /**
   * Called from `updateData` alone, so the time left moves on with each ranking update and not
   * with every second.
   */
  private drawSeason(): void {
    const left = manager().endTime - GameManager.getInstance().clientTime;
    const green = (text: string) => HtmlUtil.condition(text, true);
    this.seasonLabel.htmlText =
      left > 0 ? word('seasonEnd', green(TimeUtil.seconds2ChineseTime2(left))) : green(word('seasonOver'));
  }
}
