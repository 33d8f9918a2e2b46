/*
 * Joins a caption, an input and a counter, and keeps the text within its limit and free of
 * filtered words. Each change passes through `onChange`, which settles the text first and then
 * counts what is left. The owner sets the caption and reads or clears the text.
 */
import { SysParamManager } from '#core/role/SysParamManager';
import { Box } from '#engine';
import { FilterDirtyUtil } from '#ui/util/FilterDirtyUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { type Word, word } from '../playerTexts';

/** The ideographic space is barred too. */
const BARRED = `${EditableText.PLAIN_WORDS}\u3000`;
/** For a table without the parameter. */
const DEFAULT_LIMIT = 200;

/** One input of the feedback panel, with its caption above and its counter below. */
export class FeedBackField extends Box {
  readonly caption = this.add(new Label(), { x: 12, size: 24 });
  private readonly input: EditableText;
  private readonly counter: Label;
  private readonly limit: number;
  /**
   * The last text that fitted the limit, before filtering.
   */
  private accepted = '';

  /** `limitParam` is the system parameter that says how many characters fit. */
  constructor(limitParam: number, prompt: Word, boxHeight: number, multiline: boolean) {
    super();
    this.width = 700;
    // A parameter of 0 counts as a limit; the default serves only when there is no value.
    this.limit = SysParamManager.getInstance().getSysCount(limitParam) ?? DEFAULT_LIMIT;
    this.add(stretched('field'), { y: 35, width: 700, height: boxHeight });
    // A box of height 40 spans y 35 to 75 and its input 43 to 67, which leaves 8 above and below;
    // the counter follows at 81.
    this.input = this.add(new EditableText(), { x: 7, y: 43, width: 685, height: boxHeight - 16, size: 24, multiline });
    this.input.set({ textColor: 0x74859e, maxChars: this.limit, restrict: BARRED });
    this.input.prompt = word(prompt, this.limit);
    this.input.addEventListener(EditableText.CHANGE, this.onChange, this);
    this.counter = this.add(new Label(), { right: 6, y: boxHeight + 41 });
  }

  get text(): string {
    return this.input.text;
  }

  clear(): void {
    this.input.text = '';
    // Called directly so that `accepted` and the counter follow the emptied input.
    this.onChange();
  }

  private onChange(): void {
    // A text that is too long falls back to the last one that fitted: with a limit of 200, a paste
    // that makes 210 is undone as a whole, not cut.
    if (this.text.length <= this.limit) this.accepted = this.text;
    const clean = FilterDirtyUtil.filterDirty(this.accepted);
    if (clean !== this.text) this.input.text = clean;
    const count = HtmlUtil.sizeColor(`${clean.length}/${this.limit}`, '#EFEFF1', 24);
    this.counter.htmlText = HtmlUtil.sizeColor(word('lengthCaption'), '#8799B3', 24) + count;
  }
}
