/*
 * Holds a script as plain text and hands it out unsplit by an event when the run button is tapped.
 * Typing reaches `showCount` through the field's change event and text set by code reaches it
 * through `setScript`, so the count follows both.
 */
import { Box, eventType } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { GmManager } from './GmManager';
import { CAPTION_COLOR, fillWithField, HINT_COLOR, smallButton } from './gmParts';

const WIDTH = 300;

/** The GM console's script: many command lines, typed, pasted or collected from the catalogue, to run in one go. */
export class GmScriptEditor extends BaseContainer {
  static readonly RUN = eventType<string>('RUN_SCRIPT');

  private input: EditableText;
  private count: Label;

  /** Adds a line at the end. */
  append(line: string): void {
    // The end is trimmed first so that just one break parts the old text from the new line:
    // "a\n\n" and "b" give "a\nb\n". The final `trimStart` drops the break that an empty field
    // would leave in front.
    this.setScript(`${this.input.text.trimEnd()}\n${line}\n`.trimStart());
  }

  protected override configUI(): void {
    this.add(new Label('命令腳本'), { x: 4, y: 4, size: 22, textColor: CAPTION_COLOR });
    this.count = this.add(new Label(), { right: 4, y: 7, size: 18 });
    this.input = fillWithField(this.add(new Box(), { y: 36, width: WIDTH, height: 394 }), {
      multiline: true,
      size: 18,
      lineSpacing: 7,
      prompt: '每行一條命令',
    });
    const preset = this.add(smallButton('預設腳本', 146, 46), { y: 438 });
    const clear = this.add(smallButton('清空', 146, 46), { x: 154, y: 438 });
    const run = this.add(smallButton('全部執行', WIDTH, 58), {
      y: 492,
      source: 'btnSkin_json.btn_3_png',
      scale9Grid: [55, 12, 12, 37],
      labelSize: 26,
    });

    this.input.addEventListener(EditableText.CHANGE, this.showCount, this);
    // The preset replaces the script, unlike `append`, which keeps it.
    this.onTap(preset, () => this.setScript(GmManager.getInstance().setGFSCode()));
    this.onTap(clear, () => this.setScript(''));
    this.onFastTap(run, () => this.emit(GmScriptEditor.RUN, this.input.text));
    this.showCount();
  }

  private setScript(text: string): void {
    this.input.text = text;
    this.showCount();
  }

  /**
   * The limit only colours the count here; a script above it turns red and is still handed over by
   * the run button.
   */
  private showCount(): void {
    const { length } = GmManager.commandLines(this.input.text);
    this.count.text = `${length} / ${GmManager.MAX_WAITING} 條`;
    this.count.textColor = length > GmManager.MAX_WAITING ? ColorUtil.RED_NUM : HINT_COLOR;
  }
}
