/*
 * Shows what `ScoreRankManager` holds of the score ranking: the guilds, the player's score, his
 * guild's place and the time of the awards. `ScoreRankController` sends its request and opens the
 * panel without waiting, so the first drawing may come before the answer. When the answer is
 * stored, the manager emits `UPDATE_SCORE_RANK_PANEL` and `draw` runs again. The button leads to
 * the awards by an event, which the controller hears.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PopPanel } from '#ui/base/PopPanel';
import { addFooter } from '#ui/base/tableFrame';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { addColumnHeads } from '../../common/panels/addColumnHeads';
import { rankWord } from './rankTexts';
import { ScoreRankItem } from './ScoreRankItem';
import { ScoreRankManager } from './ScoreRankManager';

const LIST = { x: 25, y: 114, width: 521, height: 390 };
/**
 * The footer begins where the list ends, at 114 + 390 = 504, and its labels and button are placed
 * from there.
 */
const FOOTER_Y = LIST.y + LIST.height;

/** The guilds by their score in the country war, and the player's own standing. */
export class ScoreRankPanel extends PopPanel {
  private list: ZorScroller<ScoreRankItem>;
  private scoreLabel: Label;
  private placeLabel: Label;
  private timeLabel: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(571, 640);
    this.setImgTitle('warScoreRank');
    this.setInnerBg(525, 540, 23, 78);
  }

  protected override configUI(): void {
    // The heads use the same columns as the rows, so a changed width moves both. They start at 80,
    // which leaves 34 pixels above the list at 114.
    addColumnHeads(this, { ...LIST, y: 80 }, ScoreRankItem.COLUMNS, [
      rankWord('place'),
      rankWord('guild'),
      rankWord('score'),
    ]);
    this.list = this.add(new ZorScroller(ScoreRankItem, LIST.width, LIST.height), { x: LIST.x, y: LIST.y });
    addFooter(this, { y: FOOTER_Y, width: LIST.width }, FOOTER_Y - 34);
    const line = { x: 40, size: 20, textColor: 0x8799b4 };
    this.scoreLabel = this.add(new Label(), { ...line, y: FOOTER_Y + 7 });
    // `x` has to follow the spread, or the 40 in `line` would win and lay this label over the
    // score.
    this.placeLabel = this.add(new Label(), { ...line, x: 300, y: FOOTER_Y + 7 });
    this.timeLabel = this.add(new Label(), { ...line, y: FOOTER_Y + 62 });
    const button = this.add(new SimpleButton('btnSkin_json.btn_2_png'), { x: 406, y: FOOTER_Y + 43 });
    button.label = rankWord('scoreAwards');
    this.onTap(button, () => GameDispatcher.getInstance().emit(EventName.OPEN_SCORE_AWARD_PANEL));
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_SCORE_RANK_PANEL, this.draw);
    this.draw();
  }

  private draw(): void {
    const { scoreAwardList, score, scoreRank, awardSendTime } = ScoreRankManager.getInstance();
    this.list.replaceAllDataProvider(scoreAwardList);
    this.scoreLabel.htmlText = rankWord('ownScore', HtmlUtil.white(score));
    // The manager keeps 0 for a guild without a place, and 0 falls through to the words.
    this.placeLabel.htmlText = rankWord('guildPlace', HtmlUtil.white(scoreRank || rankWord('noPlace')));
    // The time is 0 until an answer brings one, and 0 must not be written as a date.
    this.timeLabel.htmlText = awardSendTime
      ? rankWord('sentAt', HtmlUtil.white(TimeUtil.getTimeStr(awardSendTime)))
      : '';
  }
}
