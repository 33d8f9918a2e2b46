/** Angles in degrees from straight down; positive is forwards. */
export type Limb = readonly [upper: number, lower: number];

/**
 * Lean, head and limb angles are all measured against the picture, not against the part they hang
 * from. The stand's fore arm [14, 66] therefore bends 52 degrees at the elbow, and a change of
 * lean moves the shoulder without turning the arm.
 */
export interface Pose {
  /** Of the trunk. */
  lean: number;

  /** Half the lean when left out. */
  head?: number;
  fore: Limb;
  back: Limb;
  legF: Limb;
  legB: Limb;

  /** Degrees from upright. */
  weapon: number;
  /**
   * A distance rather than an angle: larger values throw the hem further back and lift it.
   */
  cape: number;

  /** How far the hip is lowered. */
  drop?: number;

  /** How far the bow string is drawn. */
  pull?: number;
}

/**
 * A negative lean tips backwards. `lying` is the one pose whose lean passes 50 degrees either way,
 * the limit at which the cape and shoulder plate are laid flat.
 */
export const POSES = {
  stand: { lean: 2, fore: [14, 66], back: [-12, 30], legF: [12, -2], legB: [-14, -18], weapon: 4, cape: 0 },
  strike: { lean: 20, fore: [84, 98], back: [48, 96], legF: [52, 4], legB: [-38, -52], weapon: 84, cape: 26 },
  raise: { lean: -6, fore: [128, 158], back: [-30, 20], legF: [30, -6], legB: [-24, -40], weapon: -36, cape: 12 },
  aim: { lean: -3, fore: [88, 92], back: [-62, 84], legF: [26, 4], legB: [-24, -30], weapon: 0, cape: 4, pull: 24 },
  loose: { lean: 3, fore: [88, 90], back: [-84, 10], legF: [26, 4], legB: [-24, -30], weapon: 4, cape: 8 },
  cheer: {
    lean: -5,
    fore: [132, 164],
    back: [-34, 34],
    legF: [20, 0],
    legB: [-20, -22],
    weapon: 16,
    cape: 14,
    head: -10,
  },
  recoil: {
    lean: -24,
    fore: [58, 120],
    back: [-58, -8],
    legF: [34, 12],
    legB: [-20, -50],
    weapon: -28,
    cape: -8,
    head: 14,
  },
  kneel: {
    lean: -12,
    fore: [30, 60],
    back: [-30, 10],
    legF: [72, -50],
    legB: [-4, -84],
    weapon: 34,
    cape: -4,
    head: 30,
    drop: 12,
  },
  lying: {
    lean: -86,
    fore: [-30, 40],
    back: [-128, -100],
    legF: [98, 66],
    legB: [84, 92],
    weapon: 82,
    cape: -10,
    head: -80,
    drop: 20,
  },
} satisfies Record<string, Pose>;

export type PoseName = keyof typeof POSES;

/**
 * The given pose is spread last, so its own values win over the defaults: `strike` with lean 20
 * gets head 10, while `cheer` keeps its -10. An optional field should be left out rather than set
 * to undefined, which would overwrite the default.
 */
export function fullPose(pose: Pose | PoseName): Required<Pose> {
  const given: Pose = typeof pose === 'string' ? POSES[pose] : pose;
  return { drop: 0, pull: 0, head: given.lean * 0.5, ...given };
}

function blend(from: Required<Pose>, to: Required<Pose>, share: number): Pose {
  const mix = (a: number, b: number) => a + (b - a) * share;
  // A shallow copy is enough, because the loops below replace the limb pairs and never write into
  // them; the shared POSES stay as they are.
  const pose = { ...from };
  // The two key lists together must name each field of Pose. One that is missing would keep the
  // value of `from` through the whole blend.
  for (const key of ['lean', 'head', 'weapon', 'cape', 'drop', 'pull'] as const) pose[key] = mix(from[key], to[key]);
  for (const key of ['fore', 'back', 'legF', 'legB'] as const)
    pose[key] = [mix(from[key][0], to[key][0]), mix(from[key][1], to[key][1])];
  return pose;
}

/**
 * Finds the two keys around t and blends their poses with an ease in and out. Key times must
 * ascend without repeats, since their difference is a divisor, and t must lie within them. For a
 * sword attack at t = 0.09 the share is 0.25 of the way to 0.36, eased to 0.156, so the lean goes
 * from 2 towards -6 and reaches 0.75.
 */
function play(keys: readonly (readonly [time: number, pose: PoseName])[], t: number): Pose {
  // At t = 0 the first key itself matches with index 0; the floor of 1 keeps a key before it to
  // start from.
  const next = Math.max(
    1,
    keys.findIndex(([time]) => t <= time),
  );
  const [[start, from], [end, to]] = keys.slice(next - 1);
  const share = Math.min(1, (t - start) / (end - start));
  return blend(fullPose(from), fullPose(to), share * share * (3 - 2 * share));
}

/**
 * The shin trails the thigh by 12 degrees plus up to 46 more while the leg swings forwards, so the
 * foot clears the ground. Phase 0 gives [4, -54], phase 0.25 gives [34, 22] and phase 0.5 gives
 * [4, -8].
 */
const step = (t: number, ph: number): Limb => {
  const a = Math.sin((t + ph) * 2 * Math.PI);
  const lift = Math.max(0, Math.cos((t + ph) * 2 * Math.PI));
  return [a * 30 + 4, a * 30 + 2 - 10 - lift * 46];
};

/** Poses by a time from 0 to 1: `breathe`, `walk` and `victory` loop, `attack` and `hit` return to the stand, `fall` stays down. */
export const MOTION = {
  breathe: (t) => {
    const breath = Math.sin(t * 2 * Math.PI);
    return { ...POSES.stand, lean: 2 + 2 * breath, weapon: 4 + 2 * breath, cape: 2 * breath, drop: 1 + breath };
  },
  // The share swings between 0.6 and 1, so the arms pump near the full cheer and never sink back
  // to the stand.
  victory: (t) => blend(fullPose('stand'), fullPose('cheer'), 0.8 + 0.2 * Math.cos(t * 2 * Math.PI)),
  // The legs run half a cycle apart. Cape and drop use twice the frequency, once for each step,
  // and still close the loop at t = 1.
  walk: (t) => ({
    ...POSES.stand,
    lean: 6,
    head: 2,
    legF: step(t, 0),
    legB: step(t, 0.5),
    fore: [16 + 10 * Math.sin(t * 2 * Math.PI), 70],
    back: [-8 - 26 * Math.sin(t * 2 * Math.PI), 24],
    weapon: 10,
    cape: 8 + 4 * Math.cos(t * 4 * Math.PI),
    drop: 1.4 * Math.cos(t * 4 * Math.PI),
  }),
  // Two keys in a row with the same pose hold it. The bow is drawn by 0.3, held to 0.6 and let go
  // within 0.06, during which the pull falls from 24 to 0.
  attack: (t, bow) =>
    play(
      bow
        ? [
            [0, 'stand'],
            [0.3, 'aim'],
            [0.6, 'aim'],
            [0.66, 'loose'],
            [0.8, 'loose'],
            [1, 'stand'],
          ]
        : [
            [0, 'stand'],
            [0.36, 'raise'],
            [0.54, 'strike'],
            [0.74, 'strike'],
            [1, 'stand'],
          ],
      t,
    ),
  hit: (t) =>
    play(
      [
        [0, 'stand'],
        [0.24, 'recoil'],
        [0.5, 'recoil'],
        [1, 'stand'],
      ],
      t,
    ),
  fall: (t) =>
    play(
      [
        [0, 'stand'],
        [0.22, 'recoil'],
        [0.5, 'kneel'],
        [0.86, 'lying'],
        [1, 'lying'],
      ],
      t,
    ),
} satisfies Record<string, (t: number, bow?: boolean) => Pose>;
