import { Image } from '#core/lib/Image';
import { Box, Ease, Shape, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { NoConfigEffect } from '#ui/effect/NoConfigEffect';

const WIDTH = 256;
const HEIGHT = 310;
const GROUND = 'fightLoading_json.vs2_png';

/** The versus emblem of the battle's loading screen, which fills with fire from the bottom up. */
export class VSLoading extends BaseContainer {
  private fire: Box;
  /** Its `y` is the level: `HEIGHT` is empty, 0 full. The surface moves with it. */
  private fillMask: Shape;
  private surface: Box;

  /** The progress, from 0 to 1. */
  setP(progress: number): void {
    const y = Math.floor(HEIGHT * (1 - progress));
    for (const part of [this.fillMask, this.surface]) {
      stopTweens(part);
      this.startTween<Box>(part).to({ y }, 100, Ease.circOut);
    }
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT, touchable: false });
    this.add(new Image(GROUND));
    this.fillMask = this.add(new Shape().rect(0, 0, WIDTH, HEIGHT, { fill: 0x000000 }));
    this.fire = this.add(new Box(), { mask: this.fillMask });
    const outline = this.add(new Image(GROUND));
    this.surface = this.add(new Box(), { mask: outline, blendMode: 'add' }).add(new Box());
    this.add(new Image('fightLoading_json.vs_png'));
  }

  protected override active(): void {
    this.fillMask.y = this.surface.y = HEIGHT;
    this.startEffect(NoConfigEffect.createEffect('fight_vs'), WIDTH / 2, HEIGHT / 2, this.fire);
    this.startEffect(NoConfigEffect.createEffect('fight_vs_line'), WIDTH / 2, 0, this.surface);
  }
}
