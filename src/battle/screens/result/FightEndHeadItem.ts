import { EventName } from '#core/app/EventName';
import { FrameTimer } from '#core/lib/FrameTimer';
import { TweenLiteUtils } from '#core/lib/TweenLiteUtils';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { word } from '../screenTexts';

const LEVEL_UP_EFFECT = 10029;
/** The count takes at most about this many frames. */
const COUNT_FRAMES = 30;
const NAME_Y = -20;

/** A general on a win panel: the experience gained counts up, and his bar fills level by level. */
export class FightEndHeadItem extends BaseContainer {
  static readonly WIDTH = 111;

  private head: MasterHeadGrid;
  private bar: UIProgressBar;
  private gainLabel: Label;
  private before: Pick<MasterVo, 'id' | 'exp' | 'maxExp' | 'level'>;
  private gain: number;
  private counted: number;
  /** The level that the bar has reached; none unless it is running through levels. */
  private barLevel: number | undefined;
  private isStarted: boolean;
  private isExpUpdated: boolean;

  /** To be called before the general's new experience arrives. */
  setData({ id, exp, maxExp, level }: MasterVo, gain: number): void {
    this.before = { id, exp, maxExp, level };
    this.gain = gain;
    this.isStarted = this.isExpUpdated = false;
    this.gainLabel.text = '';
    this.drawHead();
    this.bar.setValue(exp, maxExp);
  }

  /** Starts the count, and the bar as soon as the new experience is there. */
  startResultTween(): void {
    this.isStarted = true;
    this.counted = 0;
    const frames = Math.floor(this.gain / this.countStep);
    if (frames > 0) FrameTimer.add(1, frames, this, this.countOn, this.showGain);
    else this.showGain();
    this.runBar();
  }

  protected override configUI(): void {
    const { WIDTH } = FightEndHeadItem;
    this.head = this.add(new MasterHeadGrid());
    const track = stretched('barTrack').set({ width: 130, height: 24 });
    const fill = stretched('barFill').set({ x: 3, y: 3, height: 18 });
    this.bar = this.add(new UIProgressBar(fill, track), { x: 7, y: 111, scale: 0.75 });
    this.gainLabel = this.add(new Label(), { x: -15, y: 135, width: WIDTH + 30, size: 20, textAlign: 'center' });
    this.gainLabel.textColor = ColorUtil.GREEN_NUM;
  }

  protected override active(): void {
    this.listen(this.bar, UIProgressBar.PROPGRESS_COMPLETE, this.onBarEnd);
    this.listenBus(EventName.CHANGE_MASTER_EXP, ({ data }) => {
      if (data.masterId !== this.before.id) return;
      this.isExpUpdated = true;
      this.runBar();
    });
  }

  protected override deActive(): void {
    FrameTimer.remove(this, this.countOn);
    TweenLiteUtils.removeBrightTween(this.gainLabel);
    this.barLevel = undefined;
  }

  private get countStep(): number {
    return Math.floor(this.gain / COUNT_FRAMES) + 1;
  }

  private drawHead(): void {
    this.head.show(this.before.id, HeadMode.OWN_LEVEL, true, true);
    this.head.showName(NAME_Y);
  }

  private countOn(): void {
    this.counted += this.countStep;
    this.gainLabel.text = word('expGained') + this.counted;
  }

  private showGain(): void {
    this.gainLabel.text = word('expGained') + this.gain;
    TweenLiteUtils.lighting(this.gainLabel);
  }

  private runBar(): void {
    if (!this.isStarted || !this.isExpUpdated) return;
    const { exp, maxExp, level } = this.before;
    this.drawHead();
    this.barLevel = exp + this.gain >= maxExp ? level : undefined;
    this.bar.setValue(exp + this.gain, maxExp, true, true);
  }

  private onBarEnd(): void {
    const general = MasterManager.getInstance().getMasterVoById(this.before.id);
    if (this.barLevel === undefined || !general) return;
    // At the level cap the bar runs full without a level gained, so the count may pass the general's level.
    const isLast = ++this.barLevel >= general.level;
    if (isLast) this.barLevel = undefined;
    this.bar.setValue(0, general.maxExp);
    this.bar.setValue(isLast ? general.exp : general.maxExp, general.maxExp, true);
    if (isLast && general.level > this.before.level)
      this.startEffect(Effect.createEffect(LEVEL_UP_EFFECT).set({ needPlay: true, scale: 0.6 }), 60, 70);
  }
}
