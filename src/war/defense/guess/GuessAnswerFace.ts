/*
 * Draws an answer either as a picture of its own or as words on a blank card, for both the
 * question rows and the betting dialog.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { Label } from '#ui/widgets/Label';
import type { GuessAnswer } from './DefenseGuessConfigVo';

const PICTURE_ANSWER = 1;
/** Lies behind an answer in words. */
const BLANK = 4;

/** An answer of the guessing game as a card, 160 x 110. */
export class GuessAnswerFace extends Box {
  static readonly WIDTH = 160;
  static readonly HEIGHT = 110;

  private readonly card = this.add(new Image());
  private readonly words = this.add(new Label(), { x: 10, width: 140, verticalCenter: 0, size: 22 });

  constructor() {
    super();
    // Touches land on the card as a whole, so its users can listen on the face alone.
    this.set({ width: GuessAnswerFace.WIDTH, height: GuessAnswerFace.HEIGHT, touchChildren: false });
    this.words.set({ textAlign: 'center', wordWrap: true });
  }

  show({ index, answer_type, answer_content }: GuessAnswer): void {
    const isPicture = answer_type === PICTURE_ANSWER;
    // A picture is found by the answer's index, not by its content: index 2 gives
    // guess_answer_2_png, while words lie on number 4 whatever their index.
    this.card.source = `guessSkin_json.guess_answer_${isPicture ? index : BLANK}_png`;
    this.words.text = isPicture ? '' : answer_content;
  }
}
