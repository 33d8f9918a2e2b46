import { GameManager } from '#core/app/GameManager';
import type { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { ActivityIconManager } from '../../ActivityIconManager';

/** What differs between the kinds of icon, which are all square. */
export interface IconLook {
  size: number;
  dotY: number;
  /** Below the caption of the picture. */
  timeY: number;
  timeSize: number;
  timeColor: string;
}

/** An icon of the main screen with a button, a red dot, and a countdown or other text below. */
export abstract class CountdownIconBase extends BaseContainer {
  protected button: SimpleButton;
  /** In server seconds; 0 while no countdown runs. */
  private endTime: number;
  private time: { background: Image; label: Label } | undefined;

  constructor(
    readonly sortId: number,
    private readonly look: IconLook,
  ) {
    super();
    this.width = this.height = look.size;
  }

  /** The end of the countdown in server seconds. Setting 0 or less leaves a running countdown alone. */
  get lastSeconds(): number {
    return this.endTime;
  }

  set lastSeconds(value: number) {
    if (value <= 0) return;
    this.endTime = value || 0;
    if (this.onStage) Timer.add(1, 0, this, this.tick);
    this.onCountdownStart();
  }

  /** Marked-up text below the icon. A running countdown overwrites it. */
  set oddTimeText(html: string) {
    this.time ??= this.buildTime();
    const { background, label } = this.time;
    background.visible = true;
    if (html === label.htmlText) return;
    label.htmlText = html;
    // Three units of time are wider than the icon.
    label.scaleX = Math.min(1, (this.width - 4) / label.width);
    label.x = (this.width - label.width * label.scaleX) / 2;
  }

  /** Stops the countdown, without a notice, and hides the text. */
  hideOddTime(): void {
    this.endTime = 0;
    Timer.remove(this, this.tick);
    this.hideText();
  }

  showTipIcon(count = 0): void {
    ThingTipManager.showTipIcon(this, this.width - 25, this.look.dotY, count);
  }

  hidTipIcon(): void {
    ThingTipManager.hideTipIcon(this);
  }

  override dispose(): void {
    this.hideOddTime();
    this.hidTipIcon();
    super.dispose();
  }

  protected abstract onTapped(): void;

  /** An end time was set, or the icon has come back to the stage with one. */
  protected abstract onCountdownStart(): void;

  protected override configUI(): void {
    this.endTime = 0;
    this.touchEnabled = false;
    this.button = this.add(new SimpleButton(), { horizontalCenter: 0 });
    this.onTap(this.button, (touch) => {
      touch.stopPropagation();
      this.onTapped();
    });
  }

  protected override active(): void {
    if (this.endTime > 0) this.lastSeconds = this.endTime;
  }

  protected override deActive(): void {
    Timer.remove(this, this.tick);
  }

  /** False, with the text hidden, once the time is up. */
  protected showTimeLeft(): boolean {
    const left = this.endTime - GameManager.getInstance().clientTime;
    if (left > 0) this.oddTimeText = HtmlUtil.color(TimeUtil.getActEndTimeBySeconds(left), this.look.timeColor);
    else this.hideText();
    return left > 0;
  }

  protected tick(): void {
    if (this.showTimeLeft()) return;
    this.hideOddTime();
    ActivityIconManager.getInstance().emit(ActivityIconManager.ODD_TIME_COMPLETE, this.sortId);
  }

  private hideText(): void {
    this.time?.background.set({ visible: false });
    this.time?.label.set({ htmlText: '' });
  }

  private buildTime(): { background: Image; label: Label } {
    const background = stretched('hollow');
    const { timeY, timeSize: size } = this.look;
    this.add(background, { y: timeY, width: this.width, height: 20, touchable: false });
    return {
      background,
      label: this.add(new Label(), { y: timeY + 11 - size / 2, size, textColor: 0xe9e9e9, touchable: false }),
    };
  }
}
