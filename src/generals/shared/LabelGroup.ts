import { Box } from '#engine';
import { Label } from '#ui/widgets/Label';

/** Lines of marked-up text whose labels are borrowed from the pool. */
export class LabelGroup extends Box {
  private readonly labels: Label[] = [];

  constructor() {
    super();
    this.addEventListener(Box.REMOVED_FROM_STAGE, this.clear, this);
  }

  put(htmlText: string, x: number, y: number): void {
    this.labels.push(this.add(Label.getLabel(), { htmlText, x, y, size: 22 }));
  }

  clear(): void {
    for (const label of this.labels.splice(0)) label.dispose();
  }
}
