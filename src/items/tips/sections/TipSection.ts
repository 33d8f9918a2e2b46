import { Image } from '#core/lib/Image';
import { Column } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { type Word, word } from '../cardTexts';
import type { SectionStyle } from './SectionStyle';

/** One block of a card or of the bag's pane: a separator, a heading and a body. It is built once and filled anew. */
export abstract class TipSection<T> extends Column {
  readonly rule: Image;
  protected readonly body: Column;
  protected readonly heading: Label;
  protected readonly textWidth: number;

  /** Without `title` there is no heading. */
  constructor(
    protected readonly style: SectionStyle,
    private readonly title?: Word,
  ) {
    super({ gap: 9 });
    this.textWidth = style.width - style.inset;
    this.rule = this.add(new Image('lineSkin_json.line_1_png', [65, 0, 1, 0]), { width: style.width, height: 8 });
    this.body = this.add(new Column({ gap: 11, padding: { left: style.inset } }));
    this.heading = this.body.add(new Label(), { size: style.titleSize, textColor: ColorUtil.ORANGE_NUM });
    this.heading.inLayout = title !== undefined;
  }

  /** A section with nothing to say takes no room. */
  show(record: T): void {
    if (this.title) this.heading.text = word(this.title);
    this.visible = this.inLayout = this.fill(record);
  }

  /** False when the section does not apply to the record. */
  protected abstract fill(record: T): boolean;
}
