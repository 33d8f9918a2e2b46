/*
 * Shows one attribute record as a picture, a number and a bar, and can animate the step from the
 * record shown before. A call of show ends what still runs, writes the value, then sets the bar at
 * once or tweens it. Both ways go through filled.share, which drawBar turns into the width of the
 * fill and the place of its tip. The former record stays in last until the end of show, because
 * the change text and the bar's path are worked out against it.
 */
import { Image } from '#core/lib/Image';
import { Box, type Timeout, type Tween } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import type { XiuLianPointVo } from '../../data/growth/XiuLianPointVo';
import { word } from '../growthTexts';
import { changeText, isAtTop, type Progress, pictureOf, shareOf } from './trainingRules';

const FULL_WIDTH = 320;
const BORDER = 2;
const TICKS = 9;
const RUN_MS = 200;
const CHANGE_MS = 500;
const EFFECTS = { barTip: 10018, valueFlash: 10024, barFlash: 10032 };

/** The value of the attribute in training, and the bar of its way through the level. */
export class TrainingProgress extends BaseContainer {
  private picture: Image;
  private valueLabel: Label;
  private changeLabel: Label;
  private bar: Box;
  private fill: Image;
  private filled: { share: number };
  private last: Progress;
  private run: Tween | undefined;
  private changeEnd: Timeout | undefined;
  private tip: Effect | undefined;

  /** With `animate` it tells what has changed since the last showing. */
  show(record: XiuLianPointVo, value: number, animate: boolean): void {
    // A tween left running would go on writing filled.share, and an old timeout would hide the new
    // change text too early.
    this.stop();
    this.picture.source = pictureOf(record.attrType);
    this.showValue(value);
    if (animate) {
      this.showChange(record);
      this.runTo(record);
    } else {
      this.filled.share = shareOf(record);
      this.drawBar();
    }
    this.last = record;
  }

  showValue(value: number): void {
    this.valueLabel.text = String(value);
    this.changeLabel.x = this.valueLabel.x + this.valueLabel.width + 10;
  }

  protected override configUI(): void {
    this.filled = { share: 0 };
    this.last = { attrlvl: 0, attrValue: 0 };
    this.picture = this.add(new Image(), { x: 160 });
    this.valueLabel = this.add(new Label(), { x: 262, y: 6, size: 28 });
    this.changeLabel = this.add(new Label(), { y: 8, size: 24, visible: false });
    this.add(new Label(word('progress')), { x: 20, y: 61, size: 22, textColor: 0x85a7d1 });
    this.bar = this.add(new Box(), { x: 114, y: 60, width: FULL_WIDTH + 2 * BORDER, height: 24 });
    this.bar.add(stretched('barTrack'), { percentWidth: 100 });
    this.fill = this.bar.add(stretched('barFill'), { x: BORDER, y: BORDER });
    // Nine ticks cut the 320 into tenths of 32: the first stands at 2 + 32 = 34, the last at 290.
    for (let tick = 1; tick <= TICKS; tick++) {
      this.bar.add(new Image('master_json.xiulian_tick_png'), { x: BORDER + (tick * FULL_WIDTH) / (TICKS + 1), y: 4 });
    }
    this.add(new Label('100%'), { x: 450, y: 62, size: 20, textColor: 0xa58d70 });
  }

  /**
   * With tip unset, the next drawBar starts a new effect instead of moving the old one.
   */
  protected override deActive(): void {
    this.tip = undefined;
    this.stop();
  }

  private stop(): void {
    this.run?.cancel();
    this.changeEnd?.cancel();
    this.changeLabel.visible = false;
  }

  private showChange(record: XiuLianPointVo): void {
    this.changeLabel.set({ htmlText: changeText(this.last, record), visible: true });
    this.changeEnd = this.startTimeout(CHANGE_MS, () => this.changeLabel.set({ visible: false }));
    this.play(EFFECTS.valueFlash, this.valueLabel.x + this.valueLabel.width / 2, 20, this).scale = 0.5;
  }

  /**
   * With a new level the bar first fills up, flashes and then falls back to its new share: from
   * 0.8 to 0.1 it goes 0.8, 1, 0.1 in 2 x 200 ms. At the top the second leg leads from 1 to 1.
   */
  private runTo(record: XiuLianPointVo): void {
    this.run = this.startTween(this.filled, { onChange: () => this.drawBar() });
    if (isAtTop(record) || record.attrlvl > this.last.attrlvl) {
      this.run.to({ share: 1 }, RUN_MS).call(() => this.play(EFFECTS.barFlash, FULL_WIDTH / 2, 13, this.bar));
    }
    this.run.to({ share: shareOf(record) }, RUN_MS);
  }

  /**
   * A share of 0.25 gives a fill 80 wide and the tip at 82. An empty fill is hidden, while the tip
   * stays at the left edge.
   */
  private drawBar(): void {
    const width = FULL_WIDTH * this.filled.share;
    this.fill.set({ width, visible: width > 0 });
    this.tip ??= this.play(EFFECTS.barTip, 0, 12, this.bar);
    this.tip.x = BORDER + width;
  }

  private play(effectId: number, x: number, y: number, parent: Box): Effect {
    return this.startEffect(Effect.createEffect(effectId).set({ blendMode: 'add', needPlay: true }), x, y, parent);
  }
}
