/*
 * Lets the player choose a stake on one answer and sends the bet. show() fills the shared panel
 * and opens it, each change of the stepper redraws the possible gain, and confirm() emits the bet
 * and closes without waiting for a reply. DefenseGuessController carries the bet to the server and
 * tells the player if it is refused.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { GuessAnswer } from './DefenseGuessConfigVo';
import { DefenseGuessManager } from './DefenseGuessManager';
import { GuessAnswerFace } from './GuessAnswerFace';
import { ownWord, word } from './guessTexts';

const RIGHT = 262;
const HUNDREDTHS = 100;

/** Asks how much of his score the player stakes on an answer. */
export class DefenseGuessBettingAlert extends PopPanel {
  private face: GuessAnswerFace;
  private scoreLabel: Label;
  private stepper: NumberStepper;
  private gainLabel: Label;
  private bet: { id: number; answer: number };

  constructor() {
    super('', true, 2, 1);
    this.setSize(680, 380);
    this.setTitle(ownWord('betTitle'), true);
    this.setInnerBg(634, 200);
  }

  /**
   * setData writes into the labels and the stepper, so configUI must have run by the time
   * singleton() returns the panel.
   */
  static show(answer: GuessAnswer, questionId: number): void {
    const panel = singleton(DefenseGuessBettingAlert);
    panel.setData(answer, questionId);
    panel.open();
  }

  protected override configUI(): void {
    this.face = this.add(new GuessAnswerFace(), { x: 56, y: 122 });
    this.scoreLabel = this.add(new Label(), { x: RIGHT, y: 102, size: 22 });
    this.stepper = this.add(new NumberStepper(300), { x: RIGHT, y: 150, minimum: 1 });
    this.stepper.showTenBtn();
    this.stepper.addEventListener(NumberStepper.CHANGE, this.drawGain, this);
    this.gainLabel = this.add(new Label(), { x: RIGHT, y: 226, size: 22 });
    const button = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('confirm')), { horizontalCenter: 0 });
    button.y = 292;
    this.onTap(button, this.confirm);
  }

  private setData(answer: GuessAnswer, questionId: number): void {
    const { myScore } = DefenseGuessManager.getInstance();
    this.bet = { id: questionId, answer: answer.index };
    this.face.show(answer);
    this.scoreLabel.text = word('score') + myScore;
    // With the minimum of 1 this gives the range 1 to myScore. It isn't empty, because
    // DefenseGuessAnswerItem opens the dialog only for a score above 0.
    this.stepper.maximum = myScore;
    // Each opening starts again at a stake of 1. drawGain is then called directly, so the gain
    // doesn't depend on this setter emitting CHANGE.
    this.stepper.onlySetText = 1;
    this.drawGain();
  }

  /**
   * Multiplies before dividing, to keep the fractions short: odds of 110 and a stake of 3 give 330
   * / 100 = 3.3, where 1.1 * 3 would give 3.3000000000000003. Without known odds the gain equals
   * the stake.
   */
  private drawGain(): void {
    const { id, answer } = this.bet;
    const odds = DefenseGuessManager.getInstance().getGuessInfoVo(id)?.gamingOddsData.get(answer) ?? HUNDREDTHS;
    this.gainLabel.text = ownWord('gain', (odds * this.stepper.value) / HUNDREDTHS);
  }

  private confirm(): void {
    const bet = { ...this.bet, score: this.stepper.value };
    GameDispatcher.getInstance().emit(EventName.SEND_DEFENSE_GUESS_BETTING, bet);
    this.close();
  }
}
