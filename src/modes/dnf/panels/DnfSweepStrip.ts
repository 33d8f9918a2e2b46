/*
 * Follows the manager's sweepState: hidden without a sweep, a countdown while one runs, and a
 * green word when it is done. Opening and UPDATE_SWEEP_INFO both go through updateSweepInfo, which
 * alone starts the timer.
 */
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { DnfManager, DnfSweepState } from '../DnfManager';
import { dnfWord } from '../dnfTexts';

const SIZE = { width: 112, height: 25 };

/** The strip across the sweep button: the time that a sweep still takes, or that it is done. */
export class DnfSweepStrip extends BaseContainer {
  private label: Label;

  protected override configUI(): void {
    this.set({ ...SIZE, touchable: false });
    this.add(new Image('dnfSkin_json.stripBg_png'), SIZE);
    this.label = this.add(new Label(), { width: SIZE.width, verticalCenter: 0, size: 20, textAlign: 'center' });
    this.label.textColor = ColorUtil.RED_NUM;
  }

  protected override active(): void {
    this.listen(DnfManager.getInstance(), DnfManager.UPDATE_SWEEP_INFO, this.updateSweepInfo);
    this.updateSweepInfo();
  }

  private updateSweepInfo(): void {
    const { sweepState } = DnfManager.getInstance();
    // Stopped first in all cases, so that a repeated update does not start a second countdown and
    // a finished sweep keeps none.
    this.stopTimer(this.drawTimeLeft);
    this.visible = sweepState !== DnfSweepState.NONE;
    if (sweepState === DnfSweepState.RUNNING) {
      this.startTimer(Timer.SECOND, this.drawTimeLeft);
      this.drawTimeLeft();
    } else this.label.htmlText = HtmlUtil.green(dnfWord('sweepDone'));
  }

  private drawTimeLeft(): void {
    // sweepTime is the moment of the end, not a duration: 1500 against a clientTime of 1440 leaves
    // 60 seconds.
    const secondsLeft = DnfManager.getInstance().sweepTime - GameManager.getInstance().clientTime;
    this.label.text = TimeUtil.seconds2Common(secondsLeft);
    // Past zero the timer ends itself, but the word for done waits for the next UPDATE_SWEEP_INFO.
    if (secondsLeft < 0) this.stopTimer(this.drawTimeLeft);
  }
}
