/*
 * Shows one question with a strip of answer cards and, once it is settled, a picture telling
 * whether the player was right. New row data rebuilds the strip, while events from the managers
 * redraw just the result, as each answer card follows the guessing infos by itself.
 */
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { DefenseManager } from '../DefenseManager';
import { DefenseGuessAnswerItem } from './DefenseGuessAnswerItem';
import type { DefenseGuessConfigVo } from './DefenseGuessConfigVo';
import { DefenseGuessManager } from './DefenseGuessManager';

const SIZE = { width: 780, height: 214 };
/**
 * For three answers: cards 160 wide at x 75, 305 and 535 end at 695, so all fit into the row's 780
 * without scrolling.
 */
const CLOSE = { first: 75, step: 230 };
/**
 * For any other number: two cards at 160 and 460 end at 620 and so stand centered, while a fourth
 * would start at 1060 and is reached by scrolling.
 */
const WIDE = { first: 160, step: 300 };
const FEW = 3;

/** A question with its answers, and whether the player was right. */
export class DefenseGuessThemeItem extends BaseItemRenderer<DefenseGuessConfigVo> {
  private question: Label;
  /** Scrolls sideways where the answers need more room than the row has. */
  private strip: Scroller;
  /** All that this row has made; only those of the question are on the strip. */
  private cells: DefenseGuessAnswerItem[];
  private result: Image;

  protected override configUI(): void {
    this.cells = [];
    this.set(SIZE);
    this.add(stretched('card'), { ...SIZE, touchable: false });
    this.question = this.add(new Label(), { y: 16, width: SIZE.width, size: 22, textAlign: 'center' });
    this.strip = this.add(new Scroller(), { y: 52, width: SIZE.width, height: 156, scrollPolicyV: 'off' });
    this.result = this.add(new Image(), { right: 6, y: 6, touchable: false });
  }

  protected override active(): void {
    const guesses = DefenseGuessManager.getInstance();
    this.listen(guesses, DefenseGuessManager.EVENT_INFO_UPDATE, this.drawResult);
    this.listen(DefenseManager.getInstance(), DefenseManager.EVENT_DEFENSE_STATE_UPDATE, this.drawResult);
    this.drawResult();
  }

  /**
   * Reuses the cards made for earlier questions and makes more only when this one has more
   * answers. The strip is emptied first, so surplus cards don't stay on it, and scrolled back, so
   * the new question doesn't open at the old position.
   */
  protected override dataChanged(): void {
    const { id, question, answer: answers } = this.data;
    const { first, step } = answers.length === FEW ? CLOSE : WIDE;
    this.question.htmlText = question;
    this.strip.content.removeChildren();
    this.strip.scrollH = 0;
    for (const [index, answer] of answers.entries()) {
      this.cells[index] ??= new DefenseGuessAnswerItem();
      this.cells[index].data = { questionId: id, answer };
      this.strip.content.add(this.cells[index], { x: first + step * index });
    }
    this.drawResult();
  }

  private drawResult(): void {
    const info = DefenseGuessManager.getInstance().getGuessInfoVo(this.data.id);
    // A question left without a bet has the answer 0, while answers count from 1, so after the
    // settlement it gets the same picture as a wrong guess. Before that the choice doesn't matter,
    // as the picture is hidden.
    const isRight = info?.rightAnsList.includes(info.answer);
    this.result.visible = info?.isSettled ?? false;
    this.result.source = `guessSkin_json.guess_${isRight ? 5 : 6}_png`;
  }
}
