/*
 * Builds the common card for the interior's tips and fills in its title and description. A
 * subclass calls this configUI first, then adds its own lines to facts, and later passes its texts
 * through setTexts before opening.
 */
import { Image } from '#core/lib/Image';
import { Column } from '#engine';
import { BaseTips } from '#ui/base/BaseTips';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { InteriorConst } from '../InteriorConst';
import { MUTED_LINE } from './interiorMarkup';

const TEXT_WIDTH = 380;

/** The card of the interior's two tips: a title, some facts, and a description under a line. */
export class InteriorTipsBase<T> extends BaseTips<T> {
  /** Subclasses add their facts to it. */
  protected facts: Column;
  private titleLabel: Label;
  private descriptionLabel: Label;

  protected override configUI(): void {
    const ground = stretched('panel');
    // Outside the layout and sized in percent, so the background follows the size that the column
    // gives the card without adding to it.
    this.add(ground, { percentWidth: 100, percentHeight: 100, inLayout: false });
    const column = this.add(new Column({ gap: 16, padding: 30 }));
    this.titleLabel = column.add(new Label(), { size: 28, textColor: ColorUtil.ORANGE_NUM });
    this.facts = column.add(new Column({ gap: 12 }));
    // As wide as the description; with the padding of 30 on both sides the card comes to 440.
    column.add(new Image('interior_json.line_png'), { width: TEXT_WIDTH, height: 4 });
    this.descriptionLabel = column.add(new Label(), {
      ...MUTED_LINE,
      width: TEXT_WIDTH,
      wordWrap: true,
      lineSpacing: 8,
    });
  }

  protected setTexts(type: number, lv: number, description: string): void {
    this.titleLabel.text = `${InteriorConst.getBuildingTypeName(type)}Lv.${lv}`;
    // Read as markup, so the coloured text from the subclasses works here, whereas the title is
    // plain text.
    this.descriptionLabel.htmlText = description;
  }
}
