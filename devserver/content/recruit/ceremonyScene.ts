/*
 * Draws a wine jug, its shadow, a bowl, the room with its table, and the tavern's street front,
 * each as a string of vector markup. Pieces are joined with `+`, and that order is the depth: what
 * comes later covers what came before. Jug, dish and candle are drawn around their own origin and
 * then placed and scaled with `at`, while the parts of the room take an x and keep fixed heights.
 * `tavern` clips room and table to the canvas, and `tavernFront` shows the same two again, shrunk,
 * behind its door.
 */
import type { Material } from '../art';
import * as kit from '../art';
import { at, clip, each, fill, form, glow, line, MAT, oval, poly, range, rect, thin, wash } from '../art';
import type { Painter } from '../types';

// The table of the ceremony, 1280 x 720: a room at dusk with a moon window, and what stands on the table.

const TABLE_TOP = 462;
/**
 * Fixed for a canvas 1280 wide, whereas the screens, shelves and pillars to the right are placed
 * from `w`. The wooden ring reaches 20 beyond `r`, so it spans y 34 to 466: the ceiling beam
 * covers its top, and the table, which begins at 462, its foot.
 */
const WINDOW = { x: 640, y: 250, r: 196 };

/** Its foot is the origin; 236 wide and 250 high. */
export const JUG_BODY =
  'M-62,0C-92,-34 -118,-92 -118,-142C-118,-192 -84,-216 -50,-224V-250H50V-224C84,-216 118,-192 118,-142C118,-92 92,-34 62,0Q0,10 -62,0Z';

/**
 * Keeps the origin of `JUG_BODY`, so a caller can stand the jug on any line and scale it about its
 * foot.
 */
function jug(glaze: Material, cloth: Material): string {
  const belt = 'M-112,-176Q0,-150 112,-176';
  const cap = 'M-58,-244C-70,-296 70,-296 58,-244L86,-204L48,-214L26,-190L0,-212L-30,-188L-50,-214L-88,-202Z';
  // The wide dark stroke lies under the narrow light one, which gives the belt a shaded edge on
  // both sides.
  const bands =
    line(belt, MAT.gold.shade, 11) + line(belt, MAT.gold.light, 4) + line('M-84,-30Q0,-8 84,-30', MAT.gold.body, 5);
  // The bands are clipped to the body, so their stroke ends stop at its outline. The cloth cap
  // comes after the body to cover the neck, and the gold collar after the cap to tie it down.
  return (
    form(JUG_BODY, glaze, { shade: 20, rim: 3, edge: 2.6, light: 78 }) +
    clip(JUG_BODY, bands) +
    line('M-98,-138Q-98,-104 -84,-76', MAT[glaze].rim, 6, 'opacity=".55"') +
    form(kit.diamond(0, -96, 62, 62), 'vermilion', { shade: 6 }) +
    line(kit.diamond(0, -96, 52, 52), MAT.gold.light, 2) +
    kit.digits(0, -96, '酒', { size: 54, look: 'gold', align: 'middle' }) +
    form(cap, cloth, { shade: 9, rim: 2.4, light: 30 }) +
    form('M-60,-250Q0,-236 60,-250V-238Q0,-224 -60,-238Z', 'gold', { shade: 3 }) +
    line('M40,-236Q66,-214 62,-178', MAT.gold.body, 4) +
    form('M62,-182L72,-146H52Z', 'gold', { shade: 3 })
  );
}

/**
 * The foot's curve sags 5 below the origin (half of its control point's 10), so the 10 left under
 * it keep the outline on the canvas.
 */
export const wineJug: Painter = (w, h) => at(w / 2, h - 10, jug('jade', 'vermilion'));

/**
 * Three equal veils overlap to make a soft edge without a blur. The outer ring is 24% dark, the
 * next 1 - 0.76² = 42%, and the middle 1 - 0.76³ = 56%.
 */
export const jugShadow: Painter = (w, h) =>
  each([1, 0.82, 0.62], (k) => fill(oval(w / 2, h / 2, (w / 2) * k, (h / 2) * k), '#0b0605', 'opacity=".24"'));

export const bowl: Painter = (w, h) => {
  const body = 'M-86,-78C-82,-40 -58,-16 -34,-10H34C58,-16 82,-40 86,-78Z';
  const border = 'M-84,-60Q0,-26 84,-60';
  // The shadow reaches 7 below the origin, which the margin of 8 just holds. For the hollow, a
  // dark oval fills the opening and a lighter one, shifted right and down and clipped to it,
  // leaves a dark crescent at the back and left.
  return at(
    w / 2,
    h - 8,
    fill(oval(8, -2, 66, 9), '#0b0605', 'opacity=".4"') +
      form('M-32,-14H32L38,-1Q0,7 -38,-1Z', 'gold', { shade: 3 }) +
      form(body, 'jade', { shade: 11, rim: 2, light: 40 }) +
      clip(body, line(border, MAT.gold.shade, 9) + line(border, MAT.gold.light, 5, 'stroke-dasharray="9 9"')) +
      form(oval(0, -78, 88, 22), 'gold', { shade: 2 }) +
      fill(oval(0, -78, 80, 17), MAT.jade.shade) +
      clip(oval(0, -78, 80, 17), fill(oval(14, -70, 76, 16), MAT.jade.body)),
  );
};

function moonWindow(): string {
  const { x, y, r } = WINDOW;
  // Painted from far to near: the moon must precede the clouds, and the towers must follow the
  // ridges they stand on. Nothing here needs to respect the round edge, since the whole view is
  // clipped afterwards.
  const view =
    kit.sky(1280, 440) +
    glow(x - 60, 190, 170, '#ffdb9b', 0.7) +
    fill(oval(x - 60, 190, 58), '#ffe9bd') +
    kit.cloud(x - 170, 206, 150, '#a9586a', '#7a4258') +
    kit.cloud(x + 40, 130, 130, '#6a3f5e') +
    kit.ridge(1000, 380, 110, 11, '#8a4c58', '#f2a862', 100) +
    kit.ridge(1000, 420, 70, 23, '#4b3152', undefined, 60) +
    kit.tower(x + 112, 420, 130, 3) +
    kit.tower(x - 126, 430, 110, 2);
  // The glow precedes the view, so it shows as a halo around the frame. With `evenodd` the two
  // ovals make a ring; filled in the usual way, the inner one could close over the view.
  return (
    glow(x, y, r + 150, '#c46d52', 0.4) +
    clip(oval(x, y, r), view) +
    form(oval(x, y, r + 20) + oval(x, y, r), 'wood', { rule: 'evenodd', shade: 6, rim: 2 }) +
    line(oval(x, y, r + 9), MAT.bronze.body, 3) +
    each(range(12), (i) => {
      // Twelve studs, 30 degrees apart, on the middle of the 20 wide ring. As y grows downwards,
      // `i` = 0 is at the right (846, 250) and `i` = 3 at the foot (640, 456).
      const angle = (i * Math.PI) / 6;
      const stud = kit.diamond(x + (r + 10) * Math.cos(angle), y + (r + 10) * Math.sin(angle), 6);
      return form(stud, 'gold', { shade: 2, edge: 1 });
    })
  );
}

/** A paper screen, lit from behind. */
function lattice(x: number): string {
  const [top, w, h] = [112, 120, 280];
  // The bars part the sheet into 4 columns of 30 and 7 rows of 40. The diamonds below sit on
  // crossings of the middle bar: 192 is `top` + 80 and 312 is `top` + 200.
  const bars =
    each(range(3), (i) => `M${x + 30 * (i + 1)},${top}v${h}`) +
    each(range(6), (i) => `M${x},${top + 40 * (i + 1)}h${w}`);
  return (
    wash(rect(x, top, w, h), [
      [0, '#c8803f'],
      [1, '#5d2f1b'],
    ]) +
    line(bars, MAT.wood.line, 4) +
    each([192, 312], (y) => line(kit.diamond(x + w / 2, y, 30, 40), MAT.wood.line, 4)) +
    form(rect(x - 8, top - 8, w + 16, h + 16) + rect(x, top, w, h), 'wood', { rule: 'evenodd', shade: 3 })
  );
}

/** Two boards of the cellar's stock. */
const shelves = (x: number, glazes: readonly Material[]) =>
  each([262, 410], (y, row) => {
    // Needs four glazes, two for each board: the second board's first jar takes `glazes[2]`. The
    // larger jar is the first on the upper board and the second on the lower one.
    const jars = each([44, 132], (dx, i) => at(x + dx, y, jug(glazes[row * 2 + i], 'russet'), i === row ? 0.34 : 0.29));
    // The board follows its jars, so its front edge hides the curve of their feet.
    return jars + form(rect(x - 4, y, 186, 14), 'wood', { shade: 4 });
  });

/**
 * `TABLE_TOP` is the height here, not the lower end: the shaft runs from 30 to 492 and so ends
 * behind the table. In `tavernFront`, moved down by 78, it ends at 570, behind the upper step.
 */
const pillar = (x: number) =>
  form(rect(x - 24, 30, 48, TABLE_TOP), 'vermilion', { shade: 14, rim: 3, light: 32 }) +
  each([96, 420], (y) => form(rect(x - 27, y, 54, 14), 'bronze', { shade: 4 })) +
  form(
    `M${x - 96},48H${x + 96}Q${x + 84},72 ${x + 52},70Q${x + 46},92 ${x},92T${x - 52},70Q${x - 84},72 ${x - 96},48Z`,
    'wood',
  );

function room(w: number): string {
  // The wall goes 20 below the table's edge, so no gap can show between them. The dark veil comes
  // after the furniture and before the lanterns, which therefore keep their full brightness.
  return (
    wash(rect(0, 0, w, TABLE_TOP + 20), [
      [0, '#170b08'],
      [0.5, '#3a2016'],
      [1, '#22120d'],
    ]) +
    line(
      each(range(20), (i) => `M${32 + i * 64},0V${TABLE_TOP}`),
      '#120806',
      2,
      'opacity=".5"',
    ) +
    moonWindow() +
    lattice(272) +
    lattice(w - 392) +
    shelves(6, ['russet', 'slate', 'umber', 'wood']) +
    shelves(w - 184, ['slate', 'wood', 'russet', 'umber']) +
    pillar(216) +
    pillar(w - 216) +
    form(rect(-10, -10, w + 20, 58), 'wood', { shade: 12 }) +
    line(`M0,20H${w}`, MAT.bronze.body, 5, 'stroke-dasharray="34 14" stroke-linecap="butt"') +
    fill(rect(0, 0, w, TABLE_TOP + 20), '#120a14', 'opacity=".2"') +
    kit.hanging(332, 62, 1.05) +
    kit.hanging(w - 332, 62, 1.05)
  );
}

/**
 * `food` is markup drawn around the dish's centre; it is added last to lie on top.
 */
const dish = (food: string) =>
  fill(oval(10, 8, 80, 17), '#0b0605', 'opacity=".35"') +
  form(oval(0, 0, 78, 20), 'paper', { shade: 4 }) +
  line(oval(0, -1, 64, 14), MAT.silk.light, 2) +
  food;

const peach = (x: number, y: number) =>
  at(
    x,
    y,
    form('M0,0C-34,0 -32,-38 2,-50C32,-38 34,0 0,0Z', 'fair', { light: 16 }) +
      line('M2,-46Q12,-30 6,-14', MAT.vermilion.light, 4),
  );

const candle = () =>
  glow(0, -132, 190, '#ff9a45', 0.55) +
  form('M-38,0Q-8,-8 -7,-50H-26V-60H26V-50H7Q8,-8 38,0Q0,10 -38,0Z', 'bronze') +
  form(rect(-11, -116, 22, 56, 3), 'vermilion') +
  fill('M0,-116C-16,-126 -8,-144 1,-158C8,-142 16,-126 0,-116Z', '#ffb35c') +
  fill('M0,-118C-8,-124 -4,-134 0,-141C4,-133 8,-124 0,-118Z', '#fff3d0');

function table(w: number, h: number): string {
  const front = 668;
  // Perspective of the table: `share` runs from -1 to 1 across it, and half its width grows by
  // 0.75 for each unit down. With `w` = 1280 the far edge spans 80 to 1200, and the near one, at
  // 668, about -75 to 1355, beyond the canvas.
  const across = (share: number, y: number) => w / 2 + share * (560 + (y - TABLE_TOP) * 0.75);
  // A lengthwise band of the table, up to `half` on both sides of the middle. It widens as far as
  // `front` and then drops straight down, which bends it over the table's edge.
  const strip = (half: number) =>
    poly([
      [across(-half, TABLE_TOP), TABLE_TOP],
      [across(half, TABLE_TOP), TABLE_TOP],
      [across(half, front), front],
      [across(half, front), h],
      [across(-half, front), h],
      [across(-half, front), front],
    ]);
  // The seams between boards stop at shares of 0.4, which leaves the middle to the runner at 0.26.
  // Several shapes run past the canvas, so both callers clip the result. The two sticks at the end
  // lie 12 apart at the near end and 8.4 at the far one, to follow the perspective.
  return (
    fill(rect(0, TABLE_TOP + 16, w, h), '#100807') +
    form(strip(1), 'wood', { shade: 0, rim: 3 }) +
    line(
      each(
        [-0.8, -0.6, -0.4, 0.4, 0.6, 0.8],
        (s) => `M${across(s, TABLE_TOP)},${TABLE_TOP + 3}L${across(s, front)},${front}`,
      ),
      MAT.wood.shade,
      2,
    ) +
    form(strip(0.26), 'vermilion', { shade: 0, rim: 2 }) +
    line(strip(0.23), MAT.gold.body, 3) +
    line(oval(w / 2, 600, 84, 30) + kit.diamond(w / 2, 600, 56, 20) + oval(w / 2, 600, 18, 7), MAT.gold.body, 3) +
    glow(w / 2 - 80, 530, 520, '#ffc871', 0.34, 110) +
    fill(rect(0, front, w, h - front), '#0b0605', 'opacity=".55"') +
    line(`M0,${front}H${w}`, MAT.wood.rim, 2, 'opacity=".6"') +
    at(150, 560, candle()) +
    at(w - 150, 590, dish(peach(0, -22) + peach(-27, 6) + peach(27, 6))) +
    each([0, 12], (dy) =>
      form(`M200,${636 + dy}L420,${618 + dy * 0.7}v4L200,${643 + dy}Z`, 'lacquer', { shade: 1, edge: 1 }),
    )
  );
}

/**
 * The last wash goes sideways: it darkens the left and right ends and is fully clear between 22%
 * and 78% of the width.
 */
export const tavern: Painter = (w, h) =>
  clip(
    rect(0, 0, w, h),
    thin(0.9, () => room(w) + table(w, h)),
  ) +
  wash(
    rect(0, 0, w, h),
    [
      [0, '#0b0605', 0.55],
      [0.22, '#0b0605', 0],
      [0.78, '#0b0605', 0],
      [1, '#0b0605', 0.65],
    ],
    1,
    0,
  );

/** The open door, through which the table is seen. The ceremony dives into it. */
function doorway(middle: number): string {
  const opening = rect(middle - 200, 200, 400, 370);
  // Only the right half, drawn from x = 0 outwards; its mirror image makes the left one, so both
  // meet at `middle`.
  const curtain = () =>
    form('M0,200H200V570H168C176,470 150,330 0,226Z', 'vermilion', { shade: 12, light: 40 }) +
    line('M160,432Q184,446 202,430', MAT.gold.body, 7);
  // At 0.52 the 1280 x 720 scene is 666 x 374. Shifted left by 333 it is centred, and from 196 it
  // reaches 570, the foot of the opening. A new scale needs both offsets worked out again.
  return (
    clip(opening, at(middle - 333, 196, room(1280) + table(1280, 720), 0.52)) +
    at(middle, 0, curtain() + kit.mirrored(curtain)) +
    form(rect(middle - 216, 184, 432, 386) + opening, 'wood', { rule: 'evenodd' })
  );
}

/** The tavern from the street. It is kept dim, since it is also the ground of the pubs' pages. */
export const tavernFront: Painter = (w, h) => {
  const middle = w / 2;
  // 33 tiles at steps of 40 have their middles at 0 to 1280, so both ends are covered by half a
  // tile. The gaps of 8 show the dark strip that `front` paints beneath.
  const tiles = each(range(33), (i) => form(`M${i * 40 - 16},-10h32V62a16,16 0 0 1 -32,0Z`, 'jade', { shade: 9 }));
  const front = () =>
    fill(rect(0, 0, w, h), '#2a1710') +
    doorway(middle) +
    at(0, 110, each([70, 230, w - 350, w - 190], lattice)) +
    each([398, w - 398], (x) => at(0, 78, pillar(x))) +
    form(rect(-10, 76, w + 20, 50), 'wood', { shade: 12 }) +
    fill(rect(0, 0, w, 66), MAT.jade.line) +
    tiles +
    at(middle - 130, 100, kit.plate(260, 72)) +
    kit.digits(middle, 136, '酒館', { size: 46, look: 'gold', align: 'middle', spacing: 14 }) +
    each([566, 610], (y) => form(rect(-10, y, w + 20, 60), 'stone', { shade: 22 })) +
    each([110, 226, w - 150], (x, i) =>
      at(x, 596 + i * 4, jug(i % 2 ? 'slate' : 'russet', 'vermilion'), 0.6 - i * 0.08),
    );
  // The veil dims the whole front; the lanterns and the door's glow come after it and stay bright.
  return clip(
    rect(0, 0, w, h),
    thin(0.9, front) +
      fill(rect(0, 0, w, h), '#120a14', 'opacity=".55"') +
      each([middle - 330, middle + 330], (x) => at(0, 126, kit.hanging(x, 16, 0.8))) +
      glow(middle, 420, 300, '#ff9a45', 0.3),
  );
};
