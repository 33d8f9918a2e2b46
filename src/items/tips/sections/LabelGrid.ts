import { Label } from '#ui/widgets/Label';
import { LineList } from './LineList';
import { NAME_COLOR } from './SectionStyle';

/** Short marked-up texts, row by row: in two columns, or in one when `columnStep` is 0. */
export class LabelGrid extends LineList<Label> {
  constructor(
    size: number,
    private readonly columnStep: number,
    private readonly rowStep: number,
  ) {
    super(() => new Label().set({ size, textColor: NAME_COLOR }));
  }

  showTexts(texts: readonly string[]): void {
    const columns = this.columnStep ? 2 : 1;
    this.show(texts, (label, htmlText, index) =>
      label.set({ htmlText, x: (index % columns) * this.columnStep, y: Math.floor(index / columns) * this.rowStep }),
    );
  }
}
