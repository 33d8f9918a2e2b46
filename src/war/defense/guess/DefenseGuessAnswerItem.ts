/*
 * Draws one answer card with its odds, the mark of the player's own bet and the mark of how the
 * answer came out, and turns a tap into the betting dialog or a refusal. The row data tells only
 * which question and answer it is; bet, odds and outcome are looked up in DefenseGuessManager at
 * each draw. So both new row data and EVENT_INFO_UPDATE lead to the same draw().
 */
import { Image } from '#core/lib/Image';
import { ColorFilter, captured, GameTouch, type Listener, stage } from '#engine';
import { DefenseStateType } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { DefenseManager } from '../DefenseManager';
import { DefenseGuessBettingAlert } from './DefenseGuessBettingAlert';
import type { GuessAnswer } from './DefenseGuessConfigVo';
import { DefenseGuessManager } from './DefenseGuessManager';
import { GuessAnswerFace } from './GuessAnswerFace';
import { ownWord, word } from './guessTexts';

const { WIDTH, HEIGHT } = GuessAnswerFace;
const DARK = 0.8;
/**
 * A colour matrix with a row each for red, green, blue and alpha: a channel of 200 becomes 160,
 * while alpha is kept, so the see-through parts of the card stay so.
 */
const PRESSED = new ColorFilter(
  [
    [DARK, 0, 0, 0, 0],
    [0, DARK, 0, 0, 0],
    [0, 0, DARK, 0, 0],
    [0, 0, 0, 1, 0],
  ].flat(),
);
const HUNDREDTHS = 100;

/** An answer that the player may bet on, with its odds. */
export class DefenseGuessAnswerItem extends BaseItemRenderer<{ questionId: number; answer: GuessAnswer }> {
  private face: GuessAnswerFace;
  private odds: Label;
  private choiceMark: Image;
  private resultMark: Image;
  /** Wait for the end of the touch that darkens the card. */
  private touchEnds: Listener[];

  protected override configUI(): void {
    this.touchEnds = [];
    this.face = this.add(new GuessAnswerFace());
    const line = { y: HEIGHT + 8, size: 20, touchable: false };
    this.add(new Label(ownWord('odds')), { ...line, x: 34, textColor: 0x8799b4 });
    this.odds = this.add(new Label(), { ...line, x: 84, textColor: ColorUtil.ORANGE_NUM });
    const mark = { centered: true, touchable: false };
    this.choiceMark = this.add(new Image('guessSkin_json.guess_3_png'), { ...mark, x: WIDTH - 30, y: 16 });
    this.resultMark = this.add(new Image(), { ...mark, x: WIDTH - 20, y: HEIGHT - 20 });
    this.onTap(this.face, this.onFaceTap);
    this.face.addEventListener(GameTouch.BEGIN, this.press, this);
  }

  protected override active(): void {
    this.listen(DefenseGuessManager.getInstance(), DefenseGuessManager.EVENT_INFO_UPDATE, this.draw);
    this.draw();
  }

  protected override deActive(): void {
    this.release();
  }

  protected override dataChanged(): void {
    this.draw();
  }

  private draw(): void {
    const { questionId, answer } = this.data;
    const info = DefenseGuessManager.getInstance().getGuessInfoVo(questionId);
    this.face.show(answer);
    // Odds are held in hundredths: 110 shows as 1.1. Until the server has told of the question, or
    // if it names no odds for this answer, 100 is taken and the label shows 1.
    this.odds.text = String((info?.gamingOddsData.get(answer.index) ?? HUNDREDTHS) / HUNDREDTHS);
    this.choiceMark.visible = info?.answer === answer.index;
    this.resultMark.visible = info?.isSettled ?? false;
    const isRight = info?.rightAnsList.includes(answer.index);
    this.resultMark.source = `guessSkin_json.guess_${isRight ? 7 : 8}_png`;
  }

  /**
   * Releases first, so that a second touch start leaves neither a second filter nor the old stage
   * listeners behind. The end is awaited on the stage, since the finger may have left the card by
   * then.
   */
  private press(): void {
    this.release();
    this.face.addFilter(PRESSED);
    this.touchEnds = [GameTouch.END, GameTouch.CANCEL].map((type) => this.listen(stage, captured(type), this.release));
  }

  /**
   * Runs at the end of a touch and also when the item is deactivated, so a card taken away in
   * mid-touch isn't dark when it comes back. splice(0) empties the list as it hands out the
   * listeners, so a repeated call cancels nothing twice.
   */
  private release(): void {
    for (const listener of this.touchEnds.splice(0)) listener.cancel();
    this.face.removeFilter(PRESSED);
  }

  private onFaceTap(): void {
    const { questionId, answer } = this.data;
    const manager = DefenseGuessManager.getInstance();
    const info = manager.getGuessInfoVo(questionId);
    // The deadline counts just while the event is fought; in the other states secondsToBet isn't
    // asked.
    const isFought = DefenseManager.getInstance().actState === DefenseStateType.Start;
    // The first reason that applies is the one shown: a settled question on which the player has
    // bet answers with the bet, not with the settlement.
    if (info?.answer) Message.show(word('hasAnswered'));
    else if (info?.isSettled) Message.show(word('isSettled'));
    else if (isFought && manager.secondsToBet <= 0) Message.show(word('isTooLate'));
    else if (manager.myScore <= 0) Message.show(word('noScore'));
    else DefenseGuessBettingAlert.show(answer, questionId);
  }
}
