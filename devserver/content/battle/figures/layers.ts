// A figure is one or more layers that play the same frames. Each knows its extent, so that sheets hold no empty air.
import {
  at,
  type FighterOptions,
  fighter,
  form,
  line,
  MAT,
  type Material,
  type Point,
  rider,
  round1,
  saddleOf,
  seated,
  standingHip,
  steed,
  text,
  transformed,
} from '../../art';
import { REACH } from '../../art/figures/arms';
import { armOf, heldWeapon, joint } from '../../art/figures/puppet';
import type { Box, ClipRow } from '../../types';
import type { Moment } from './actions';

type Weapon = keyof typeof REACH;

/** A circle that holds a part of the drawing. */
type Blob = [centre: Point, radius: number];

/**
 * `draw` and `extent` must describe the same moment: the crop of a frame comes from `extent`
 * alone, so a part drawn outside its circles can be cut off.
 */
export interface Layer {
  draw(moment: Moment): string;
  extent(moment: Moment): Blob[];
}

/**
 * A rider's hip follows the saddle through gallop and fall, and a walker's follows his own pose.
 * Drawing and measuring both start here, so they agree.
 */
function postureOf({ pose, gait, fold }: Moment, isMounted: boolean) {
  return isMounted ? { hip: saddleOf(gait, fold), pose: seated(pose) } : { hip: standingHip(pose), pose };
}

export const weaponLayer = (weapon: Weapon, isMounted: boolean): Layer => ({
  draw(moment) {
    const { hip, pose } = postureOf(moment, isMounted);
    return heldWeapon(hip, pose, weapon);
  },
  extent(moment) {
    const { hip, pose } = postureOf(moment, isMounted);
    // The third point of the fore arm is the hand, from which the weapon is measured both ways.
    const hand = armOf(hip, pose, 'fore')[2];
    const [above, below] = REACH[weapon];
    // The upper circle is centred 10 short of the tip with a radius of 22, so it reaches 12 past
    // it.
    return [
      [joint(hand, 180 - pose.weapon, above - 10), 22],
      [joint(hand, -pose.weapon, below), 14],
      [hand, weapon === 'bow' ? 26 : 8],
    ];
  },
});

/** The man alone: without the horse he may sit on, and with whatever weapon the outfit names. */
export const manLayer = (outfit: FighterOptions, isMounted: boolean): Layer => ({
  draw: (moment) => (isMounted ? rider({ ...outfit, ...moment, horse: 'none' }) : fighter({ ...outfit, ...moment })),
  extent(moment) {
    const { hip, pose } = postureOf(moment, isMounted);
    // Goes 32 up the leaning body from the hip, then 22 along the tilt of the head.
    const head = joint(joint(hip, 180 - pose.lean, 32), 180 - pose.head, 22);
    // A falling man needs more room: the foot circles move from 40 to 51.2 on either side.
    const ground = moment.fold > 0 ? 64 : 50;
    const feet: Blob[] = isMounted ? [[joint(hip, 20, 34), 18]] : [-ground, ground].map((x) => [[x * 0.8, -3], 16]);
    const cape: Blob[] = outfit.general ? [[[hip[0] - 26 - pose.cape * 1.5, hip[1] + 32], 16]] : [];
    // An outfit that names no weapon is measured with a spear; only 'none' leaves the weapon out.
    return [
      [head, outfit.general ? 38 : 28],
      [hip, 28],
      ...[...armOf(hip, pose, 'fore'), ...armOf(hip, pose, 'back')].map((point): Blob => [point, 10]),
      ...feet,
      ...cape,
      ...(outfit.weapon === 'none' ? [] : weaponLayer(outfit.weapon ?? 'spear', isMounted).extent(moment)),
    ];
  },
});

export const horseLayer = (hide: Material, saddle: Material): Layer => ({
  draw: ({ gait, fold }) => steed(hide, saddle, gait, fold),
  // Two circles at opposite corners are enough, as only the box around them counts. With no fold
  // it spans x -72 to 86 and y -112 to 16; a full fold lowers the top to -78.
  extent: ({ fold }) => [
    [[-62, 6], 10],
    [[76, -102 + fold * 34], 10],
  ],
});

const POLE = 104;

/** A banner on the back, which streams behind. Its word would read backwards on a defender, who is mirrored. */
export function bannerLayer(word: string, cloth: Material, isMounted: boolean, isMirrored: boolean): Layer {
  const footOf = (moment: Moment) => {
    const { hip, pose } = postureOf(moment, isMounted);
    // A forward lean moves the pole by 0.4 of its angle and a backward one in full, and 8 degrees
    // more tip it back: a lean of 10 gives -4, one of -10 gives -18.
    return { foot: joint(hip, -90, 12), lean: pose.lean * (pose.lean < 0 ? 1 : 0.4) - 8, wave: round1(pose.cape / 4) };
  };
  const sign = text(0, 0, word, { size: 21, carved: true, align: 'middle', color: '#ffe7b0', outline: 0 });
  return {
    draw(moment) {
      const { foot, lean, wave } = footOf(moment);
      // Only the control points of the curves take the wave, so the corners on the pole stay fixed
      // at y -96 and -64.
      const flag = `M0,${8 - POLE}Q-20,${4 - POLE + wave} -44,${8 - POLE}l6,16l-6,16Q-20,${36 - POLE + wave} 0,${40 - POLE}Z`;
      return transformed(
        `translate(${foot.map(round1)}) rotate(${round1(lean)})`,
        form(flag, cloth, { shade: 4, edge: 1.5 }) +
          at(-19, 23 - POLE + wave / 2, isMirrored ? transformed('scale(-1 1)', sign) : sign) +
          line(`M0,0V${-POLE}`, MAT.wood.line, 5) +
          line(`M0,0V${-POLE}`, MAT.gold.light, 2.2),
      );
    },
    extent(moment) {
      const { foot, lean } = footOf(moment);
      // The large circle lies 82 up the pole and 20 behind it, turned by the same lean as the
      // drawing. The pole's tip is about 30 from that centre, inside the radius of 36.
      return [
        [foot, 6],
        [joint(joint(foot, 180 - lean, POLE - 22), -90 - lean, 20), 36],
      ];
    },
  };
}

export const stacked = (...layers: Layer[]): Layer => ({
  draw: (moment) => layers.map((layer) => layer.draw(moment)).join(''),
  extent: (moment) => layers.flatMap((layer) => layer.extent(moment)),
});

/**
 * Rounds outward to whole pixels after scaling: the unfolded horse at 0.9 gives x -65, y -101,
 * width 143 and height 116. The list must not be empty, or the edges become infinite.
 */
function boxAround(blobs: Blob[], scale: number): Box {
  const edges = (axis: 0 | 1) => blobs.flatMap(([centre, radius]) => [centre[axis] - radius, centre[axis] + radius]);
  const [x, y] = ([0, 1] as const).map((axis) => Math.floor(Math.min(...edges(axis)) * scale));
  const [right, bottom] = ([0, 1] as const).map((axis) => Math.ceil(Math.max(...edges(axis)) * scale));
  return { x, y, width: right - x, height: bottom - y };
}

/** The clip of a layer; the ground under the figure lies on the clip's position. */
export function figureClip(path: string, layer: Layer, moments: readonly Moment[], scale: number): ClipRow {
  // Rounding absorbs the error of a divided time: 7 / 32 gives index 7. A time of 1 would run past
  // the last moment.
  const momentAt = (time: number) => moments[Math.round(time * moments.length)];
  return {
    path: `model/${path}`,
    width: 0,
    height: 0,
    frames: moments.length,
    draw: (time) => at(0, 0, layer.draw(momentAt(time)), scale),
    crop: (time) => boxAround(layer.extent(momentAt(time)), scale),
  };
}
