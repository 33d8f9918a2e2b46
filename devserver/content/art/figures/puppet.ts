import { MAT, type Material, type Ramp } from '../colour';
import { form } from '../form';
import { oval, type Point } from '../paths';
import { fill, line, round1, transformed } from '../svg';
import { HELM, WEAPON } from './arms';
import type { Limb, Pose } from './poses';

export interface Outfit {
  coat: Material;
  plate: Material;
  weapon: keyof typeof WEAPON;
  helm: keyof typeof HELM;

  /** Wears a cape and a beard. */
  general: boolean;
}

const RAD = Math.PI / 180;

/** The end of a bone that hangs from a point at an angle. */
export const joint = ([x, y]: Point, deg: number, len: number): Point => [
  x + len * Math.sin(deg * RAD),
  y + len * Math.cos(deg * RAD),
];

export const limb = (a: Point, b: Point, w1: number, w2: number, material: Material | Ramp) => {
  const d = Math.atan2(b[1] - a[1], b[0] - a[0]);
  const nx = Math.sin(d);
  const ny = -Math.cos(d);
  const side = (q: Point, w: number) => [round1(q[0] + nx * w), round1(q[1] + ny * w)];
  return form(
    `M${side(a, w1)}L${side(b, w2)}A${w2},${w2} 0 0 1 ${side(b, -w2)}L${side(a, -w1)}A${w1},${w1} 0 0 1 ${side(a, w1)}Z`,
    material,
    { shade: 3, edge: 1.5, rim: 1 },
  );
};

const cloak = (hip: Point, shoulder: Point, swing: number, flat: boolean) =>
  flat
    ? form(
        `M${round1(shoulder[0] - 12)},-3Q${round1(hip[0] - 30)},-14 ${round1(hip[0] + 12)},-3Q${round1(hip[0] - 20)},5 ${round1(shoulder[0] - 12)},-3Z`,
        'vermilion',
        { shade: 4, edge: 1.6 },
      )
    : form(
        `M${round1(shoulder[0] - 10)},${round1(shoulder[1] - 3)}Q${round1(shoulder[0] - 24 - swing)},${round1(shoulder[1] + 22)} ${round1(hip[0] - 30 - swing * 1.5)},${round1(hip[1] + 36 - swing * 0.5)}Q${round1(hip[0] - 18 - swing)},${round1(hip[1] + 32 - swing * 0.4)} ${round1(hip[0] - 12 - swing * 0.4)},${round1(hip[1] + 42)}Q${round1(hip[0] - 4)},${round1(hip[1] + 26)} ${round1(shoulder[0] + 4)},${round1(shoulder[1])}Z`,
        'vermilion',
        { shade: 7, edge: 1.6 },
      );

const torso = (transform: string, { coat, plate }: Outfit) =>
  form('M-12,2C-15,-14 -14,-28 -10,-33H10C15,-28 15,-14 12,2Z', plate, { shade: 6, edge: 1.6, transform }) +
  transformed(transform, line('M-12,-8Q0,-4 13,-8M-13,-17Q0,-13 14,-17', MAT[plate].line, 1.6)) +
  form(oval(2, -23, 5), 'steel', { shade: 2, edge: 1.2, transform }) +
  form('M-14,-2H14L19,20L8,17L2,23L-5,18L-17,20Z', coat, { shade: 5, edge: 1.6, transform }) +
  form('M-14,-5H14V2H-14Z', 'gold', { shade: 2, edge: 1.3, transform });

function helmedHead(transform: string, { coat, plate, helm, general }: Outfit): string {
  const face =
    form('M-10,-8C-11,-22 11,-24 12,-10C13,-2 8,4 2,4C-5,4 -9,0 -10,-8Z', 'skin', { shade: 5, edge: 1.6, transform }) +
    transformed(
      transform,
      fill('M3,-10h7v2.2h-7Z', '#1a0d0a') +
        fill(oval(7.6, -6, 1.5, 2), '#1a0d0a') +
        (general ? fill('M-2,0Q6,-2 12,-2L8,12Q0,8 -2,0Z', '#251a1c') : ''),
    );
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

/** The body above the hip. */
export function trunk(hip: Point, pose: Required<Pose>, outfit: Outfit): [behind: string, body: string, front: string] {
  const { coat, plate, weapon, general } = outfit;
  const neck = joint(hip, 180 - pose.lean, 32);
  const shoulder = joint(neck, pose.lean, 5);
  const atHip = `translate(${round1(hip[0])} ${round1(hip[1])}) rotate(${round1(pose.lean)})`;
  const atNeck = `translate(${round1(neck[0])} ${round1(neck[1])}) rotate(${round1(pose.head)})`;
  const arm = (a: Limb, x: number): [drawing: string, hand: number[], shoulder: number[]] => {
    const s = joint(shoulder, 90 - pose.lean, x);
    const e = joint(s, a[0], 16);
    const h = joint(e, a[1], 15);
    return [
      limb(s, e, 6, 5, coat) +
        limb(e, h, 5, 3.8, plate) +
        form(oval(round1(h[0]), round1(h[1]), 4.2), 'skin', { shade: 2, edge: 1.3, rim: 1 }),
      h.map(round1),
      s.map(round1),
    ];
  };
  const [back] = arm(pose.back, -7);
  const [fore, hand, [sx, sy]] = arm(pose.fore, 7);
  const flat = Math.abs(pose.lean) > 50;
  const cape = general ? cloak(hip, shoulder, pose.cape, flat) : '';
  return [
    cape + back,
    torso(atHip, outfit) + helmedHead(atNeck, outfit),
    WEAPON[weapon](`translate(${hand}) rotate(${round1(pose.weapon)})`, pose.pull) +
      fore +
      form('M-9,-5Q0,-11 9,-4L10,8Q0,3 -9,8Z', plate, {
        shade: 3,
        edge: 1.5,
        transform: `translate(${sx} ${sy}) rotate(${flat ? round1(pose.lean) : 0})`,
      }),
  ];
}

export const foot = ([x, y]: Point, a: number) =>
  form('M-5,-3h8q7,2 8,8h-16Z', 'hair', {
    shade: 2,
    edge: 1.4,
    rim: 1,
    transform: `translate(${round1(x)} ${round1(y)}) rotate(${round1(-a * Math.min(1, Math.abs(a) / 70))})`,
  });

export const figureShadow = (x: number, w: number) => fill(oval(x, 0, w, w * 0.24), '#04050c', 'opacity=".45"');
