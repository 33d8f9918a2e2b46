/*
 * Draws one row of a list, a card with two labels on it. dataChanged only writes into the labels
 * that configUI has made, so configUI has to run first.
 */
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';

/**
 * Shared by the row and its card, so that the card covers the row exactly.
 */
const SIZE = { width: 900, height: 96 };

/** A row of the plot panel: a name, and below it a state. */
export class MeleePlotItem extends BaseItemRenderer<{ name: string; state: string }> {
  private nameLabel: Label;
  private stateLabel: Label;

  protected override configUI(): void {
    this.set(SIZE);
    this.add(stretched('card'), SIZE);
    this.nameLabel = this.add(new Label(), { x: 24, y: 16, size: 24, textColor: 0xffffff });
    this.stateLabel = this.add(new Label(), { x: 24, y: 54, size: 20, textColor: 0x8799b4 });
  }

  protected override dataChanged(): void {
    this.nameLabel.text = this.data.name;
    this.stateLabel.text = this.data.state;
  }
}
