import { TextInput } from '#engine';
import { ColorUtil } from '../util/ColorUtil';

/** The game's input field, in the colour of its labels. */
export class EditableText extends TextInput {
  constructor(text = '') {
    super(text);
    this.textColor = ColorUtil.WHITE_NUM;
  }
}
