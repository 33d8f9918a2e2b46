/*
 * Draws the pictures and animated clips of the smelting, rebirth and alchemy screens as strings of
 * vector shapes joined with `+`, where later parts lie over earlier ones. Still scenes go through
 * `hall`, which builds the room and then calls a subject painter with the picture's size. Clips
 * are functions of the progress `t` that redraw the whole frame. The lists tie it together: the
 * effect rows find their clips by path.
 */
import {
  at,
  bump,
  clip,
  each,
  fill,
  form,
  glint,
  glow,
  line,
  MAT,
  type Material,
  oval,
  range,
  rect,
  seeded,
  sparks,
  thin,
  translucent,
  UI,
  wash,
} from '../art';
import {
  button,
  caption,
  cellSocket,
  emblem,
  fitted,
  frame,
  icon,
  key,
  layered,
  panelTitle,
  plate,
  sheet,
  sign,
  title,
  veil,
} from '../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../types';

const EMBER = '#ff9a45';

/** A tongue of flame that stands on the origin; `sway` bends its tip. */
const tongue = (w: number, h: number, sway: number) =>
  `M0,0C${-w},0 ${-w * 0.9},${-h * 0.4} ${-w * 0.3},${-h * 0.62}Q${sway * 0.3},${-h * 0.78} ${sway},${-h}` +
  `Q${w * 0.35},${-h * 0.7} ${w * 0.6},${-h * 0.45}C${w},${-h * 0.15} ${w * 0.6},0 0,0Z`;

/** A fire that stands on the origin (a loop). */
export function flames(t: number, width: number, height: number): string {
  // One colour of the fire, made of five tongues around the middle. `share` shrinks their height,
  // width and spacing together.
  const layer = (color: string, share: number) =>
    each(range(5), (index) => {
      // The sine completes one turn as `t` goes from 0 to 1, so the loop closes without a jump.
      // The offset of 0.37 keeps neighbouring tongues from moving in step.
      const flicker = Math.sin(2 * Math.PI * (t + index * 0.37));
      // The middle tongue is the tallest; its neighbours reach 0.78 of it and the outer ones 0.56.
      // Flicker moves the factor between 0.76 and 1, so at full share a fire of height 100 peaks
      // between 76 and 100.
      const tall = height * share * (1 - Math.abs(index - 2) * 0.22) * (0.88 + 0.12 * flicker);
      return at(
        (index - 2) * width * 0.17 * share,
        0,
        fill(tongue(width * 0.2 * share, tall, flicker * width * 0.08), color),
      );
    });
  // From the largest and darkest to the smallest and palest, since each layer covers the one
  // before; reversed, the bright core would vanish.
  return layer(MAT.vermilion.light, 1) + layer(EMBER, 0.76) + layer('#ffe9b0', 0.45);
}

/** A dim hall of brick with a lamp of the given colour, in a sunken frame. */
export const hall =
  (lamp: string, floorShare: number, subject: Painter): Painter =>
  (w, h) => {
    const floor = h * floorShare;
    // The width seeds the brick shades, so they do not depend on a fresh random source at each
    // drawing.
    const random = seeded(w);
    // Rows stack upwards from the floor line, and the topmost may stick out above the picture
    // until the clip cuts it. The extra column is for odd rows, which are shifted 42 to the left:
    // at width 318, four bricks would end at 291, and the fifth closes the gap.
    const bricks = each(range(Math.ceil(floor / 36)), (row) =>
      each(range(Math.ceil(w / 84) + 1), (column) => {
        // Each brick is 3 smaller than its cell of 84 by 36, which leaves the joints.
        const brick = rect(column * 84 - (row % 2) * 42, floor - (row + 1) * 36, 81, 33, 2);
        return translucent(0.25 + random() * 0.4, fill(brick, MAT.lacquer.body));
      }),
    );
    const ground = fill(rect(0, floor, w, h - floor), UI.well) + line(`M0,${floor}H${w}`, MAT.bronze.shade, 2);
    const dusk = wash(rect(0, 0, w, floor), [
      [0, '#0b0605', 0.85],
      [0.7, '#0b0605', 0],
    ]);
    const light = glow(w / 2, floor - 70, Math.min(w, h) * 0.7, lamp, 0.3);
    // The order matters: dusk darkens the bricks, the light falls over wall and ground, and the
    // subject comes last so nothing dims it. The clip stays 4 inside the edge, leaving the frame
    // visible.
    return frame('well')(w, h) + clip(rect(4, 4, w - 8, h - 8), bricks + dusk + ground + light + subject(w, h));
  };

/** A large emblem that stands on (x, y). */
const standing = (name: 'cauldron' | 'flame', material: Material, x: number, y: number, side: number) =>
  fill(oval(x, y - side * 0.07, side * 0.46, side * 0.06), '#0b0605') +
  at(
    x - side / 2,
    y - side,
    thin(0.5, () => emblem(name, material)(side, side)),
  );

/** The ring of a rite on the floor. */
export const altar = (x: number, y: number, radius: number, material: Material) =>
  form(oval(x, y, radius, radius * 0.24), 'lacquer') +
  line(oval(x, y - 2, radius * 0.8, radius * 0.18), MAT[material].light, 2) +
  line(oval(x, y - 2, radius * 0.5, radius * 0.11), MAT[material].body, 2);

/**
 * The coordinates are made for a card of 520 by 319: the emblem spans 40 to 280 and the title box
 * 300 to 490.
 */
const hubCard = (words: string, lamp: string, name: 'cauldron' | 'flame', material: Material): Painter =>
  layered(
    hall(lamp, 0.78, () => standing(name, material, 160, 290, 240)),
    () => at(300, 110, title(words)(190, 80)),
  );

const alchemyHall = hall('#7fe0b8', 0.52, (w) => {
  const sides = each([w / 2 - 400, w / 2 + 400], (x) =>
    at(x - 60, 222, emblem('gourd', x < w / 2 ? 'wood' : 'jade')(120, 120)),
  );
  // The cauldron's foot at 345 lies below the floor's edge, which is at about 323 for a height of
  // 621, so it stands on the ground and not on the line. The socket is 112 wide, hence the shift
  // by 56 to centre it.
  return sides + standing('cauldron', 'bronze', w / 2, 345, 180) + at(w / 2 - 56, 79, cellSocket(() => '')(112, 112));
});

const spark: Painter = fitted(100, 100, () => glow(50, 50, 50, EMBER, 0.9) + glint(50, 50, 30));

export const furnacePictures: PictureRow[] = [
  panelTitle('smelt', '熔煉'),
  panelTitle('smelt_check', '選擇設定'),
  panelTitle('smelt_count', '熔煉數量'),
  panelTitle('rebirth', '武將重生'),
  panelTitle('alchemy', '煉丹'),
  panelTitle('alchemy_select', '選擇丹方'),
  ...sheet('smeltSkin', [
    ['selectBtn', 157, 67, button('second', '一鍵選擇')],
    ['checkBtn', 157, 67, button('plain', '選擇設定')],
    ['smeltBtn', 134, 67, button('primary', '熔煉')],
    ['mallBtn', 90, 90, icon('pouch', '商店')],
    ['smeltPre', 200, 36, title('熔煉可得')],
    ['smeltNo', 320, 32, caption('沒有可熔煉的對象', { size: 24 })],
    ['select', 56, 56, sign('tick', 'jade')],
    ['light', 100, 100, spark],
    ['plate', 96, 32, plate()], // 20, 0, 56, 32
    ['countBar', 788, 38, veil(200, 0.6)],
  ]),
  ...sheet('alchemySkin', [
    ['makeBtn', 150, 64, button('primary', '煉製')],
    ['minBtn', 76, 45, key({ word: '最小' })],
    ['maxBtn', 76, 45, key({ word: '最大' })],
  ]),
  ['master_2_json.awakenMaterial_png', 90, 90, emblem('helmet', 'plum')],
  ['image/smelt/preBg.png', 318, 590, hall(EMBER, 0.76, () => standing('cauldron', 'bronze', 159, 490, 250))],
  ['image/rebirth/choiceBg.png', 318, 590, hall('#c58cff', 0.7, () => altar(159, 455, 135, 'plum'))],
  ['image/rebirth/1.png', 520, 319, hubCard('熔煉', EMBER, 'cauldron', 'bronze')],
  ['image/rebirth/2.png', 520, 319, hubCard('重生', '#c58cff', 'flame', 'plum')],
  ['image/rebirth/3.png', 520, 319, hubCard('煉丹', '#7fe0b8', 'cauldron', 'jade')],
  ['image/alchemy/bg.png', 1140, 621, alchemyHall],
];

/** Flares up and dies down once. */
const blaze = (width: number, height: number) => (t: number) => {
  // Reads the curve only from 0.08 to 0.96, leaving out its very ends.
  const strength = bump(0.08 + t * 0.88);
  // Doubling `t` lets the tongues flicker twice while the blaze rises and falls. Strength scales
  // the height but not the width.
  const fire = flames(t * 2, width * 0.8, height * 0.9 * strength);
  return glow(width / 2, height * 0.62, width * 0.48, EMBER, 0.6 * strength) + at(width / 2, height * 0.92, fire);
};

const embers = (t: number) => at(70, 200, sparks(t, { w: 110, h: 180, count: 18 }));

export const furnaceClips: FeatureContent['clips'] = [
  { path: 'effect/smelt/10027', width: 120, height: 120, frames: 8, draw: blaze(120, 120) },
  { path: 'effect/smelt/24001', width: 260, height: 220, frames: 16, draw: embers },
  { path: 'effect/smelt/24002', width: 260, height: 280, frames: 12, draw: blaze(260, 280) },
];

/**
 * A `src` is the clip's path without its leading `effect/`, so a renamed clip needs the same
 * change here. Only the embers loop; the two blazes run once.
 */
export const furnaceEffects = {
  10027: { src: 'smelt/10027', delay: 68, loop: false },
  /** The furnace at rest, and its big fire. */
  24001: { src: 'smelt/24001', delay: 100, loop: true, blend: 'add' },
  24002: { src: 'smelt/24002', delay: 80, loop: false },
};
