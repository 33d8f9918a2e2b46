/*
 * Draws one shared progress bar on the stage. `show` passes a fraction to `setTarget`, which
 * tweens `value`; that setter lets only higher numbers through to `draw`, which writes the bar,
 * the label and `shown` together. `deActive` puts both numbers back to zero for the next showing.
 */
import { Box, stage, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { Image } from '../lib/Image';
import { singleton } from '../lib/singleton';
import { DESIGN_AREA, FULL_STAGE, LoginBg } from './LoginBg';
import { loaderPicture } from './LoginConst';

const WHOLE_BAR_MS = 20_000;

/** The bar from the tap on start until the world is entered. It creeps towards its target and never goes back. */
export class LoadingView extends BaseContainer {
  private target: number;
  private shown: number;
  private label: Label;
  private bar: Image;

  static get view(): LoadingView {
    return singleton(LoadingView);
  }

  static show(fraction: number): void {
    const { view } = LoadingView;
    if (!view.onStage) stage.addChild(view);
    view.setTarget(fraction);
  }

  static hide(): void {
    LoadingView.view.removeFromParent();
  }

  /** The fraction that the bar shows now. */
  get value(): number {
    return this.shown;
  }

  set value(fraction: number) {
    if (fraction > this.shown) this.draw(fraction);
  }

  protected override configUI(): void {
    this.set(FULL_STAGE);
    this.add(new LoginBg());
    const area = this.add(new Box(), DESIGN_AREA);
    this.label = area.add(new Label(), { x: 490, y: 604, width: 300, size: 20, textAlign: 'center', stroke: 2 });
    area.add(new Image(loaderPicture('login_barBg'), [34, 0, 1, 0]), { x: 155, y: 630, width: 967 });
    this.bar = area.add(new Image(loaderPicture('login_bar')), { x: 177, y: 638 });
    // The fields have no initial values, so the reset doubles as setup. It comes last because
    // `draw` needs the label and the bar.
    this.deActive();
  }

  protected override deActive(): void {
    this.target = 0;
    // Calls `draw` directly because the `value` setter ignores lower numbers.
    this.draw(0);
  }

  private setTarget(fraction: number): void {
    // The negated form turns away NaN along with lower fractions.
    if (!(fraction >= this.target)) return;
    // The bar first jumps to the old target, then creeps on. With 0.1 shown and a target of 0.2,
    // `show(0.5)` jumps to 0.2 and takes 0.3 * 20,000 = 6,000 ms to reach 0.5.
    this.value = this.target;
    this.target = Math.min(fraction, 1);
    stopTweens(this);
    this.startTween<LoadingView>(this).to({ value: this.target }, WHOLE_BAR_MS * (this.target - this.shown));
  }

  private draw(fraction: number): void {
    this.shown = fraction;
    this.bar.scaleX = fraction;
    // 0.57 * 100 is a hair below 57.
    this.label.text = `資源加載中，請稍後…${Math.floor(fraction * 100 + 1e-9)}%`;
  }
}
