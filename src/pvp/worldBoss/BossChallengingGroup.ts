/*
 * Shows that a challenge is under way and uses the filling of its bar as the time limit: when the
 * bar reports that it is complete, `giveUp` is called.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { addBar, COLUMN_LINE } from './bossLooks';
import { word } from './bossTexts';

/**
 * How long the bar takes to fill, and so the longest wait.
 */
const WAIT_MS = 5000;

/** Waits for the result of a challenge, but no longer than its bar takes to fill. */
export class BossChallengingGroup extends BaseContainer {
  private line: Label;
  private bar: UIProgressBar;

  constructor(private readonly giveUp: () => void) {
    super();
  }

  setData(bossName: string): void {
    this.line.text = word('challenging', bossName);
  }

  protected override configUI(): void {
    this.line = this.add(new Label(), COLUMN_LINE);
    this.bar = addBar(this, 'bar_3', { x: 56, y: 70, width: 320 });
  }

  protected override active(): void {
    this.listen(this.bar, UIProgressBar.PROPGRESS_COMPLETE, () => this.giveUp());
    // Back to empty first, so that each new wait runs its full 5 seconds and does not start from a
    // bar already filled.
    this.bar.setValue(0, 1);
    this.bar.setValue(1, 1, true, false, false, false, WAIT_MS);
  }
}
