import { TextInput } from '#engine';
import { ColorUtil } from '../util/ColorUtil';

/** The game's input field, in the colour of its labels. */
export class EditableText extends TextInput {
  /** The `restrict` for words that go as they are into signed queries and marked-up text. */
  static readonly PLAIN_WORDS = '^&=<>';

  constructor(text = '') {
    super(text);
    this.textColor = ColorUtil.WHITE_NUM;
  }
}
