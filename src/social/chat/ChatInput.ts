import { Message } from '#ui/base/Message';
import { EditableText } from '#ui/widgets/EditableText';
import { chatWord } from './chatTexts';

/** The field for a line of chat. */
export class ChatInput extends EditableText {
  constructor(prompt: string) {
    super();
    this.set<ChatInput>({ size: 22, prompt, maxChars: 50 });
    // The ideographic space would pass for a text that says something.
    this.restrict = '^\u3000';
  }

  /** Adds the code of a face, if that still fits. */
  addFace(code: string): void {
    if (this.text.length + code.length > this.maxChars) Message.show(chatWord('noRoomForFace'));
    else this.text += code;
  }
}
