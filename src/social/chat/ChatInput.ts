import type { Box, Point } from '#engine';
import { Message } from '#ui/base/Message';
import { EditableText } from '#ui/widgets/EditableText';
import { chatWord } from './chatTexts';
import { FacePanel } from './FacePanel';

/** The field for a line of chat, with the faces to choose from. */
export class ChatInput extends EditableText {
  private faces: FacePanel | undefined;

  constructor(prompt: string) {
    super();
    this.set<ChatInput>({ size: 22, prompt, maxChars: 50 });
    // The ideographic space would pass for a text that says something.
    this.restrict = '^\u3000';
  }

  /** Lays the faces over a view, or takes them away. */
  toggleFaces(view: Box, place: Point): void {
    this.faces ??= this.createFaces();
    if (this.faces.parent) this.faces.removeFromParent();
    else view.add(this.faces, place);
  }

  hideFaces(): void {
    this.faces?.removeFromParent();
  }

  private createFaces(): FacePanel {
    const faces = new FacePanel();
    faces.addEventListener(FacePanel.FACE_SELECT, ({ data }) => this.addFace(data));
    return faces;
  }

  /** Adds the code of a face, if that still fits. */
  private addFace(code: string): void {
    if (this.text.length + code.length > this.maxChars) Message.show(chatWord('noRoomForFace'));
    else this.text += code;
  }
}
