/*
 * Scatters two kinds of glowing effects over the board while it is shown. Each activation picks a
 * random part of two fixed point lists, shifts every pick a little and starts an effect there. The
 * started effects are kept in one list, which is emptied when the view is left or filled anew.
 */
import type { Point } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';

const toPoints = (...list: [x: number, y: number][]): Point[] => list.map(([x, y]) => ({ x, y }));

const STARS = {
  id: 10006,
  points: toPoints([20, 470], [60, 220], [240, 140], [600, 150], [800, 140], [1100, 200], [1250, 250]),
  scale: () => 0.2 + 0.3 * Math.random(),
};
const DESERT = {
  id: 10070,
  points: toPoints(
    [280, 300],
    [450, 350],
    [650, 300],
    [800, 280],
    [1000, 300],
    [260, 400],
    [280, 560],
    [500, 530],
    [700, 600],
    [700, 400],
    [900, 450],
    [1060, 380],
  ),
  scale: () => 1,
};
const LEAST_SHARE = 0.6;

/** The sparkles over the board, elsewhere at each showing. */
export class DiceEffectView extends BaseContainer {
  private effects: Effect[];

  creatEffect(): void {
    // Without this a second call would add its effects to those still running.
    this.removeEffect();
    for (const { id, points, scale } of [STARS, DESERT]) {
      for (const { x, y } of pickSome(points)) {
        const size = scale();
        const effect = Effect.createEffect(id).set({ blendMode: 'add', scaleX: size, scaleY: size });
        this.effects.push(this.startEffect(effect, x + drift(), y + drift()));
      }
    }
  }

  removeEffect(): void {
    for (const effect of this.effects.splice(0)) effect.reset();
  }

  protected override configUI(): void {
    this.touchable = false;
    this.effects = [];
  }

  protected override active(): void {
    this.creatEffect();
  }

  protected override deActive(): void {
    this.removeEffect();
  }
}

/** Some of the points, never all, each as likely as the others. */
function pickSome(points: readonly Point[]): Point[] {
  // Of 7 points at least floor(4.2) = 4 are taken and at most 6; of 12 points, 7 to 11.
  const least = Math.floor(LEAST_SHARE * points.length);
  const count = least + Math.floor(Math.random() * (points.length - least));
  const left = [...points];
  // Splicing a drawn point out of the copy keeps it from being drawn twice.
  return Array.from({ length: count }, () => left.splice(Math.floor(Math.random() * left.length), 1)[0]);
}

function drift(): number {
  // The room is 30 to 70 wide and centred on 0, so the shift stays between -35 and 34.
  const room = 30 + 40 * Math.random();
  return Math.floor(Math.random() * room - room / 2);
}
