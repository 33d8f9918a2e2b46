/*
 * Shows one exclusive bonus in a fixed layout: the owner's name with an active or inactive mark at
 * the right edge, and below them a caption beside the bonus texts. The layout is drawn for
 * LINE_SIZE. `fit` adapts it to a section by scaling, and takes over the grey that `show` later
 * uses, so it has to come before `show`.
 */
import { Box } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { word } from '../cardTexts';
import { CARD_STYLE, LINE_SIZE, NAME_COLOR, type SectionStyle, VALUE_COLOR } from './SectionStyle';

const BONUS_X = 74;

/** Whom an item is made for, whether he wears it, and what it gives him. It is as high as its texts. */
export class ExclusiveLine extends Box {
  protected readonly caption = this.add(new Label(), { y: 33, size: LINE_SIZE, textColor: NAME_COLOR });
  protected inactiveColor = CARD_STYLE.inactiveColor;
  private readonly owner = this.add(new Label(), { size: LINE_SIZE, textColor: NAME_COLOR });
  private readonly state = this.add(new Label(), { right: 0, size: LINE_SIZE });
  private readonly bonus = this.add(new Label(), { x: BONUS_X, y: 33, size: LINE_SIZE, lineSpacing: 8 });

  constructor() {
    super();
    this.setWidth(416);
  }

  setWidth(width: number): void {
    this.width = width;
    this.bonus.width = width - BONUS_X;
  }

  /** Takes the width and the text size of a section. */
  fit({ width, inset, textSize, inactiveColor }: SectionStyle): this {
    // The whole line is scaled, so the width is divided by the scale to fill the section exactly.
    // In the pane the scale is 22 / 24, and 258 becomes about 281 before scaling.
    this.scaleX = this.scaleY = textSize / LINE_SIZE;
    this.inactiveColor = inactiveColor;
    this.setWidth((width - inset) / this.scaleX);
    return this;
  }

  show(ownerName: string, bonuses: readonly string[], isActive: boolean): void {
    this.owner.htmlText = word('exclusiveCaption') + ownerName;
    this.state.text = word(isActive ? 'active' : 'inactive');
    this.state.textColor = isActive ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    this.caption.text = word('effectCaption');
    // One colour covers the joined bonuses, so they turn grey together.
    this.bonus.htmlText = HtmlUtil.color(bonuses.join('\n'), isActive ? VALUE_COLOR : this.inactiveColor);
  }

  reset(): void {
    this.owner.text = this.state.text = this.bonus.text = '';
  }
}
