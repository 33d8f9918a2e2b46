/*
 * Shows a caption over a dimmed backdrop and adds a dot to it at each timer tick; the label is
 * built once, then rewritten from a stored dot count.
 */
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer } from '#ui/base/BaseContainer';
import { startWord } from '#ui/util/startWord';
import { Label } from '#ui/widgets/Label';

const MAX_DOTS = 3;

/** Covers the stage, and keeps all touches from the game, while a lost connection is being restored. */
export class ReConnectView extends BaseContainer {
  private label: Label;
  private dots: number;

  protected override configUI(): void {
    this.percentWidth = this.percentHeight = 100;
    this.add(new Backdrop(0.7));
    this.label = this.add(new Label(), { size: 30, horizontalCenter: 0, verticalCenter: 0 });
  }

  protected override active(): void {
    this.showDots(0);
    this.startTimer(1, this.onTick);
  }

  private onTick(): void {
    // Counts run 0, 1, 2, 3, 1, 2, 3: after three dots, 3 % 3 + 1 gives 1, so none is shown only
    // on activation.
    this.showDots((this.dots % MAX_DOTS) + 1);
  }

  private showDots(count: number): void {
    this.dots = count;
    this.label.text = startWord('reconnecting') + '.'.repeat(count);
  }
}
