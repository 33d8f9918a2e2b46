/*
 * Carries a cloud and its shadow from left to right over the city, with a new random height at
 * both ends of each pass. Two tweens share the object: one loops the breathing, the other moves it
 * and starts the next pass when it ends.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MAIN_CITY_SIZE } from '../MainCityConst';

const WIDTH = 500;
const PASS_MS = 70_000;
const BREATH_MS = 5000;
const BREATH_DEPTH = 0.02;

const anyHeight = () => 80 + Math.random() * 1040;

/** A cloud with its shadow that crosses the city again and again while it is on the stage. */
export class DriftingCloud extends BaseContainer {
  protected override configUI(): void {
    this.set({ width: WIDTH, height: 430, inLayout: false });
    this.add(new Image('mainCity_json.cloud_png'), { width: WIDTH, height: 200 });
    this.add(new Image('mainCity_json.cloud_shadow_png'), { x: 150, y: 350, width: 200, height: 80 });
  }

  protected override active(): void {
    this.startTween(this, { loop: true }).run((share) => this.breathe(2 * Math.PI * share), BREATH_MS);
    this.startPass();
  }

  private startPass(): void {
    this.startTween(this)
      .set({ x: -WIDTH, y: anyHeight() })
      .to({ x: MAIN_CITY_SIZE.width, y: anyHeight() }, PASS_MS)
      .call(this.startPass, this);
  }

  private breathe(phase: number): void {
    this.scaleX = 1 + BREATH_DEPTH * Math.sin(phase);
    // A quarter turn behind the width: at phase 0 the scales are 1 and 0.98, a quarter later 1.02
    // and 1.
    this.scaleY = 1 + BREATH_DEPTH * Math.sin(phase - Math.PI / 2);
    this.alpha = 0.9 + 0.1 * Math.sin(phase);
  }
}
