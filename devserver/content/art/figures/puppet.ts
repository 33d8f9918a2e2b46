/*
 * Builds a figure's upper body from a hip point, a full pose and an outfit. Positions are chained
 * with joint() from hip to neck, shoulder, elbow and hand, and the weapon is hung on the same
 * computed hand, so arm and weapon cannot drift apart. trunk() returns three layers instead of one
 * string, because callers put legs or a horse between them. The limb, foot and shadow helpers
 * serve the code that draws those lower parts.
 */
import { MAT, type Material, type Ramp } from '../colour';
import { form } from '../form';
import { oval, type Point } from '../paths';
import { fill, line, round1, transformed } from '../svg';
import { HELM, WEAPON } from './arms';
import type { Pose } from './poses';

export interface Outfit {
  coat: Material;
  plate: Material;
  weapon: keyof typeof WEAPON;
  helm: keyof typeof HELM;

  /** Wears a cape and, unless `chin` says otherwise, a beard. */
  general: boolean;
  /**
   * Takes effect for a general alone; without a value the cape is vermilion.
   */
  cape?: Material;
  chin?: 'bare' | 'beard' | 'mask';
}

const RAD = Math.PI / 180;

/** The end of a bone that hangs from a point at an angle. */
export const joint = ([x, y]: Point, deg: number, len: number): Point => [
  x + len * Math.sin(deg * RAD),
  y + len * Math.cos(deg * RAD),
];

/**
 * Outlines a bone as a tapered capsule, with w1 and w2 as the radii at its ends. For a bone
 * straight down from [0, 0] to [0, 16] with radii 6 and 5 the normal is [1, 0], so the outline
 * goes from 6,0 to 5,16, round the lower end to -5,16, up to -6,0 and round the top.
 */
export const limb = (a: Point, b: Point, w1: number, w2: number, material: Material | Ramp) => {
  const d = Math.atan2(b[1] - a[1], b[0] - a[0]);
  const nx = Math.sin(d);
  const ny = -Math.cos(d);
  // The pair is written into the path by its default text form, which joins x and y with a comma.
  const side = (q: Point, w: number) => [round1(q[0] + nx * w), round1(q[1] + ny * w)];
  return form(
    `M${side(a, w1)}L${side(b, w2)}A${w2},${w2} 0 0 1 ${side(b, -w2)}L${side(a, -w1)}A${w1},${w1} 0 0 1 ${side(a, w1)}Z`,
    material,
    { shade: 3, edge: 1.5, rim: 1 },
  );
};

/**
 * Lying flat, the cloth is spread at a fixed height just above the ground, and swing is ignored.
 * Otherwise swing pushes the hem backwards and up: with 26 its far corner lies 30 + 39 = 69 behind
 * the hip and 36 - 13 = 23 below it.
 */
const cloak = (hip: Point, shoulder: Point, swing: number, flat: boolean, cloth: Material) =>
  flat
    ? form(
        `M${round1(shoulder[0] - 12)},-3Q${round1(hip[0] - 30)},-14 ${round1(hip[0] + 12)},-3Q${round1(hip[0] - 20)},5 ${round1(shoulder[0] - 12)},-3Z`,
        cloth,
        { shade: 4, edge: 1.6 },
      )
    : form(
        `M${round1(shoulder[0] - 10)},${round1(shoulder[1] - 3)}Q${round1(shoulder[0] - 24 - swing)},${round1(shoulder[1] + 22)} ${round1(hip[0] - 30 - swing * 1.5)},${round1(hip[1] + 36 - swing * 0.5)}Q${round1(hip[0] - 18 - swing)},${round1(hip[1] + 32 - swing * 0.4)} ${round1(hip[0] - 12 - swing * 0.4)},${round1(hip[1] + 42)}Q${round1(hip[0] - 4)},${round1(hip[1] + 26)} ${round1(shoulder[0] + 4)},${round1(shoulder[1])}Z`,
        cloth,
        { shade: 7, edge: 1.6 },
      );

/**
 * Drawn upright around the hip and turned as a whole. The skirt covers the lower edge of the
 * armour, and the belt then hides the seam between them.
 */
const torso = (transform: string, { coat, plate }: Outfit) =>
  form('M-12,2C-15,-14 -14,-28 -10,-33H10C15,-28 15,-14 12,2Z', plate, { shade: 6, edge: 1.6, transform }) +
  transformed(transform, line('M-12,-8Q0,-4 13,-8M-13,-17Q0,-13 14,-17', MAT[plate].line, 1.6)) +
  form(oval(2, -23, 5), 'steel', { shade: 2, edge: 1.2, transform }) +
  form('M-14,-2H14L19,20L8,17L2,23L-5,18L-17,20Z', coat, { shade: 5, edge: 1.6, transform }) +
  form('M-14,-5H14V2H-14Z', 'gold', { shade: 2, edge: 1.3, transform });

const CHIN = {
  bare: '',
  beard: fill('M-2,0Q6,-2 12,-2L8,12Q0,8 -2,0Z', '#251a1c'),
  mask: fill('M-6,-4H13Q13,6 5,8Q-4,6 -6,-4Z', MAT.steel.light, `stroke="${MAT.steel.line}" stroke-width="1.4"`),
};

function helmedHead(transform: string, outfit: Outfit): string {
  // An explicit `chin` wins, so `bare` gives a general without a beard and `beard` gives a common
  // soldier one.
  const { coat, plate, helm, chin = outfit.general ? 'beard' : 'bare' } = outfit;
  const face =
    form('M-10,-8C-11,-22 11,-24 12,-10C13,-2 8,4 2,4C-5,4 -9,0 -10,-8Z', 'skin', { shade: 5, edge: 1.6, transform }) +
    transformed(transform, fill('M3,-10h7v2.2h-7Z', '#1a0d0a') + fill(oval(7.6, -6, 1.5, 2), '#1a0d0a') + CHIN[chin]);
  // The helm must follow the face, whose upper part it hides, and the brow band lies over the
  // helm's lower edge.
  return (
    face +
    HELM[helm](transform, plate, coat) +
    (helm === 'brim'
      ? ''
      : transformed(
          transform,
          line('M-11,-9Q2,-19 14,-12', '#2a1604', 4) +
            line('M-11,-9Q2,-19 14,-12', helm === 'wrap' ? MAT[coat].light : '#f0c765', 2.2),
        ))
  );
}

/**
 * 180 degrees points straight up, so the lean is subtracted from it. With a lean of 20 the neck
 * lies 10.9 in front of the hip and 30.1 above it.
 */
const neckOf = (hip: Point, pose: Pose) => joint(hip, 180 - pose.lean, 32);

/** Shoulder, elbow and hand of the arm that holds the weapon, or of the other. */
export function armOf(hip: Point, pose: Pose, side: 'fore' | 'back'): [Point, Point, Point] {
  // The last step goes at a right angle to the trunk, 7 forwards for the fore arm; the negative
  // length takes the other shoulder 7 backwards.
  const shoulder = joint(joint(neckOf(hip, pose), pose.lean, 5), 90 - pose.lean, side === 'fore' ? 7 : -7);
  const elbow = joint(shoulder, pose[side][0], 16);
  return [shoulder, elbow, joint(elbow, pose[side][1], 15)];
}

export function heldWeapon(hip: Point, pose: Required<Pose>, weapon: Outfit['weapon']): string {
  const hand = armOf(hip, pose, 'fore')[2].map(round1);
  return WEAPON[weapon](`translate(${hand}) rotate(${round1(pose.weapon)})`, pose.pull);
}

/** The body above the hip. */
export function trunk(hip: Point, pose: Required<Pose>, outfit: Outfit): [behind: string, body: string, front: string] {
  const { coat, plate, weapon, general } = outfit;
  const neck = neckOf(hip, pose);
  const shoulder = joint(neck, pose.lean, 5);
  const atHip = `translate(${round1(hip[0])} ${round1(hip[1])}) rotate(${round1(pose.lean)})`;
  const atNeck = `translate(${round1(neck[0])} ${round1(neck[1])}) rotate(${round1(pose.head)})`;
  const arm = (side: 'fore' | 'back') => {
    const [s, e, h] = armOf(hip, pose, side);
    return (
      limb(s, e, 6, 5, coat) +
      limb(e, h, 5, 3.8, plate) +
      form(oval(round1(h[0]), round1(h[1]), 4.2), 'skin', { shade: 2, edge: 1.3, rim: 1 })
    );
  };
  const [sx, sy] = armOf(hip, pose, 'fore')[0].map(round1);
  // Both directions count. In a fall from `kneel` to `lying` the lean crosses -50 just past
  // halfway, and there the cape switches from hanging to spread out.
  const flat = Math.abs(pose.lean) > 50;
  const cape = general ? cloak(hip, shoulder, pose.cape, flat, outfit.cape ?? 'vermilion') : '';
  // The weapon comes before the fore arm so that the fist closes over the grip, and the shoulder
  // plate comes last to hide the top of the sleeve.
  return [
    cape + arm('back'),
    torso(atHip, outfit) + helmedHead(atNeck, outfit),
    heldWeapon(hip, pose, weapon) +
      arm('fore') +
      form('M-9,-5Q0,-11 9,-4L10,8Q0,3 -9,8Z', plate, {
        shade: 3,
        edge: 1.5,
        transform: `translate(${sx} ${sy}) rotate(${flat ? round1(pose.lean) : 0})`,
      }),
  ];
}

/**
 * Turns the boot with the shin's angle, but weakly while the shin is near upright, so a standing
 * foot stays almost level. A shin at 20 degrees turns it by 20 * 20 / 70 = 5.7; from 70 on it
 * follows fully.
 */
export const foot = ([x, y]: Point, a: number) =>
  form('M-5,-3h8q7,2 8,8h-16Z', 'hair', {
    shade: 2,
    edge: 1.4,
    rim: 1,
    transform: `translate(${round1(x)} ${round1(y)}) rotate(${round1(-a * Math.min(1, Math.abs(a) / 70))})`,
  });

export const figureShadow = (x: number, w: number) => fill(oval(x, 0, w, w * 0.24), '#04050c', 'opacity=".45"');
