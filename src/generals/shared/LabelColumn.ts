import { Box, type Props } from '#engine';
import { Label } from '#ui/widgets/Label';

/** Lines of marked-up text at even steps, on labels from the pool. */
export class LabelColumn extends Box {
  private readonly labels: Label[] = [];

  constructor(
    private readonly step: number,
    private readonly look: Props<Label> = {},
  ) {
    super();
  }

  /** An empty line keeps its place. */
  show(lines: readonly string[]): void {
    this.clear();
    for (const [row, htmlText] of lines.entries()) {
      if (!htmlText) continue;
      this.labels.push(this.add(Label.getLabel(), { size: 24, ...this.look, y: row * this.step, htmlText }));
    }
  }

  clear(): void {
    for (const label of this.labels.splice(0)) label.dispose();
  }
}
