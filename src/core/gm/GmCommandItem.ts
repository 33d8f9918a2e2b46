/*
 * Shows one command as a card with a caption, an input field and two buttons. New data fills the
 * card from its draft, and typing writes back into that same draft. The buttons carry nothing out:
 * they raise bubbling events, one with the whole draft, the other with its text alone.
 */
import { Box, eventType } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import type { GmCommandVo } from './GmCommandVo';
import { CAPTION_COLOR, fillWithField, ROW_WIDTH, smallButton } from './gmParts';

/** A command with the text typed for it, which outlives the cell that shows it. */
export interface GmCommandDraft {
  readonly command: GmCommandVo;
  text: string;
}

/** One command of the GM console: its example can be edited in place, then run or added to the script. */
export class GmCommandItem extends BaseItemRenderer<GmCommandDraft> {
  /** Both bubble. */
  static readonly RUN = eventType<GmCommandDraft>('RUN_COMMAND');
  static readonly ADD_TO_SCRIPT = eventType<string>('ADD_TO_SCRIPT');

  private desc: Label;
  private field: Box;
  private input: EditableText;
  private addButton: SimpleButton;

  protected override configUI(): void {
    this.add(stretched('card'), { width: ROW_WIDTH, height: 60 });
    this.desc = this.add(new Label(), { x: 14, verticalCenter: 0, width: 200, size: 20, textColor: CAPTION_COLOR });
    this.field = this.add(new Box(), { x: 220, y: 11, width: 282, height: 38 });
    this.input = fillWithField(this.field);
    this.addButton = this.add(smallButton('加入', 72, 42), { x: 510, y: 9 });
    const runButton = this.add(smallButton('執行', 72, 42), { x: 588, y: 9, source: 'btnSkin_json.btn_12_png' });

    this.input.addEventListener(EditableText.CHANGE, this.onTyped, this);
    // The data is read when the tap comes, so a cell that was given another draft adds that one's
    // text.
    this.onFastTap(this.addButton, () => this.dispatchEventWith(GmCommandItem.ADD_TO_SCRIPT, true, this.data.text));
    this.onFastTap(runButton, () => this.dispatchEventWith(GmCommandItem.RUN, true, this.data));
  }

  protected override dataChanged(): void {
    const { command, text } = this.data;
    this.desc.text = command.desc || command.cmd;
    this.input.set({ text, prompt: command.cmd });
    // A client command without an example takes no text, so its field is hidden.
    this.field.visible = !command.isClientCommand || command.example !== '';
    // Script lines go to the server, which is no place for a command that the client carries out.
    this.addButton.visible = !command.isClientCommand;
  }

  private onTyped(): void {
    this.data.text = this.input.text;
  }
}
