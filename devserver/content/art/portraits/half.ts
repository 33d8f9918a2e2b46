/*
 * Builds a half-length figure around the head that the bust also uses, by joining markup from back
 * to front. One flag, armour or robe, decides trunk, arms, cape and shoulder guards together, so
 * that their edges meet. Inside armour, `held` then swaps the lowered arm for a raised one with a
 * pole. The coordinates are those of the head and run past 0 to 100 on both sides, so whoever
 * places the figure must leave room for it.
 */
import { MAT, type Material } from '../colour';
import { form, thin } from '../form';
import { oval, rect } from '../paths';
import { clip, fill, line } from '../svg';
import { head, type Look, neck, skinOf } from './head';

/**
 * Worn with armour only. It spreads from x -40 to 140 at the foot, wider than the skirt, and so
 * shows on both sides of the body.
 */
const cape = (look: Look) =>
  form('M18,86C-8,96 -26,132 -40,200H140C128,132 108,96 82,86Z', look.cape ?? 'vermilion', { shade: 12 }) +
  line('M2,106C-12,132 -20,164 -24,200M98,106C110,132 118,164 122,200', MAT[look.cape ?? 'vermilion'].line, 1.4);

/**
 * Used both to paint the breastplate and to clip its scales, so the two cannot drift apart.
 */
const CHEST = 'M20,84Q50,98 80,84C94,92 96,116 88,140L84,164H16L12,140C4,116 6,92 20,84Z';
/**
 * Starts at y 160, above the chest's lower edge at 164, so no gap opens between them.
 */
const SKIRT = 'M16,160H84L100,204H0Z';

/** Rows of armour scales. */
function scales(plate: Material, top: number, bottom: number, left: number, right: number): string {
  // Builds one path for the whole field, shifted by dx and dy. It is drawn twice, dark in place
  // and then thin and light at (0.9, -0.6), which gives the scales a raised edge.
  const rows = (dx: number, dy: number) => {
    let path = '';
    // Odd rows start 4 further left, half a scale, so the joints are staggered. From top 166 to
    // bottom 204 there are five rows, at 166, 174, 182, 190 and 198. Rows overrun the given right
    // edge, which is why the callers clip them.
    for (let y = top, row = 0; y < bottom; y += 8, row++)
      for (let x = left - (row % 2) * 4; x < right; x += 8) path += `M${x + dx},${y + dy}v4.4q4,4.4 8,0v-4.4`;
    return path;
  };
  return line(rows(0, 0), MAT[plate].line, 1) + line(rows(0.9, -0.6), MAT[plate].light, 0.5, 'opacity=".7"');
}

/**
 * Scales are clipped to the plates they lie on, and the chest has them only from y 124 down. Band,
 * discs and belt come after them; the belt has to follow both chest and skirt because it hides the
 * chest's lower edge.
 */
const armour = (coat: Material, plate: Material) =>
  form(SKIRT, coat, { shade: 8 }) +
  form('M22,162L46,164L42,206H6Z', plate, { shade: 6 }) +
  form('M78,162L54,164L58,206H94Z', plate, { shade: 9 }) +
  clip('M22,162L46,164L42,206H6ZM78,162L54,164L58,206H94Z', scales(plate, 166, 204, 0, 100)) +
  form(CHEST, plate, { shade: 12, light: 46 }) +
  clip(CHEST, scales(plate, 124, 160, 4, 100)) +
  line('M9,121Q50,134 91,121', MAT[plate].line, 3.4) +
  line('M9,121Q50,134 91,121', MAT.gold.light, 1.8) +
  form(oval(50, 113, 14), 'gold', { shade: 4 }) +
  form(oval(50, 113, 10), 'steel', { shade: 5, edge: 1.2, light: 11 }) +
  form('M10,152Q50,164 90,152L90,164Q50,177 10,164Z', 'lacquer', { shade: 4 }) +
  line('M11,154.4Q50,166.4 89,154.4M11,162.6Q50,175 89,162.6', MAT.gold.body, 1) +
  form('M38,156L44,151H56L62,156V171L56,177H44L38,171Z', 'gold', { shade: 4 }) +
  form(oval(50, 164, 6), 'jade', { shade: 3, edge: 1.4 });

/**
 * The second collar band crosses over the first and ends at y 156, under the sash painted after
 * it. One collar colour dyes both bands and sash; without it they fall back to paper and lacquer.
 */
const gown = (look: Look, coat: Material) =>
  form('M18,86Q50,100 82,86C98,96 100,130 96,204H4C0,130 2,96 18,86Z', coat, { shade: 12 }) +
  form('M36,80L56,116L48,124L26,84Z', look.collar ?? 'paper', { shade: 3 }) +
  form('M64,80L50,120L30,156H14L40,116L74,84Z', look.collar ?? 'paper', { shade: 3 }) +
  form('M5,150Q50,164 97,150L97,164Q50,178 4,164Z', look.collar ?? 'lacquer', { shade: 5 }) +
  form('M46,160H58L60,204H46Z', 'vermilion', { shade: 4 }) +
  form(oval(52, 165, 7), 'jade', { shade: 3 }) +
  fill(oval(52, 165, 2.4), '#05191a');

// Shoulder guards: three plates, the upper one on top.
const nearGuard = (plate: Material) =>
  [2, 1, 0]
    .map(
      (i) =>
        form(
          `M${22 - i * 5},${82 + i * 12}C${2 - i * 5},${82 + i * 12} ${-14 - i * 3},${94 + i * 12} ${-18 - i * 3},${110 + i * 13}Q${0 - i * 3},${104 + i * 12} ${16 - i * 4},${108 + i * 11}Z`,
          plate,
          { shade: 5 },
        ) +
        line(
          `M${-17 - i * 3},${107.6 + i * 13}Q${0 - i * 3},${101.6 + i * 12} ${15 - i * 4},${105.6 + i * 11}`,
          MAT.gold.light,
          1.5,
        ),
    )
    .join('');

/**
 * The mirror image of the near guard about x 50 (22 becomes 78, -18 becomes 118), but with a
 * stronger shade and a duller gold. A change to one outline has to be made in the other too.
 */
const farGuard = (plate: Material) =>
  [2, 1, 0]
    .map(
      (i) =>
        form(
          `M${78 + i * 5},${82 + i * 12}C${98 + i * 5},${82 + i * 12} ${114 + i * 3},${94 + i * 12} ${118 + i * 3},${110 + i * 13}Q${100 + i * 3},${104 + i * 12} ${84 + i * 4},${108 + i * 11}Z`,
          plate,
          { shade: 9 },
        ) +
        line(
          `M${117 + i * 3},${107.6 + i * 13}Q${100 + i * 3},${101.6 + i * 12} ${85 + i * 4},${105.6 + i * 11}`,
          MAT.gold.body,
          1.5,
        ),
    )
    .join('');

/**
 * The lowered arm. In armour its cuff ends at x 22, and the hand set at (30, 156) begins at x 23,
 * so the two must be moved together.
 */
const sleeve = (coat: Material, plate: Material, robe: boolean) =>
  robe
    ? form('M14,90C-8,98 -22,130 -30,176Q-12,192 10,186L40,164L36,144L16,150C18,130 24,108 14,90Z', coat, {
        shade: 8,
      }) + line('M-29,173Q-12,189 9,183L39,162', MAT[coat].rim, 1.4, 'opacity=".8"')
    : form('M4,112C-12,120 -22,140 -22,158L-4,166C2,150 12,136 16,124Z', coat, { shade: 6 }) +
      form('M-22,154C-24,164 -20,170 -10,172L22,164L20,148L-4,152Z', plate, { shade: 5 }) +
      line('M-1,152L1,168M9,150L11,166', MAT.gold.light, 1.6);

/**
 * Painted before the trunk, which covers the shoulder end. In armour the arm brings its own hand,
 * while the robe's sleeve hides it.
 */
const farArm = (look: Look, coat: Material, plate: Material, robe: boolean) =>
  robe
    ? form('M86,90C108,98 122,130 130,176Q112,192 90,186L62,166L66,146L84,150C82,130 76,108 86,90Z', coat, {
        shade: 16,
      })
    : form('M96,112C112,120 120,142 116,160L98,186L86,176L96,154C94,140 88,130 84,124Z', coat, { shade: 10 }) +
      form('M116,158L96,190L80,178L94,156Z', plate, { shade: 9 }) +
      form('M96,188L80,178Q70,180 72,188Q82,198 96,188Z', look.skin ?? 'skin', { shade: 4 });

const hand = (look: Look, x: number, y: number) =>
  form(
    `M${x - 7},${y - 6}Q${x},${y - 10} ${x + 8},${y - 6}L${x + 9},${y + 7}Q${x},${y + 11} ${x - 7},${y + 7}Z`,
    skinOf(look),
    { shade: 4 },
  ) + line(`M${x - 6},${y - 1.6}H${x + 7}M${x - 6},${y + 3}H${x + 7}`, MAT.skin.shade, 1);

/**
 * The shaft runs to y 214, below the figure's edge at 196, so its end stays out of the picture.
 */
const pole = () =>
  form(rect(-39, 34, 5, 180, 2), 'lacquer', { shade: 2 }) +
  form('M-41,40C-56,24 -56,0 -34,-14C-36,0 -26,10 -30,26C-31,33 -32,37 -33,40Z', 'steel', { shade: 6 }) +
  form(rect(-42, 37, 11, 8, 2), 'gold', { shade: 3 }) +
  form('M-41,45H-32L-28,66L-34,61L-38,70L-42,61L-47,65Z', 'vermilion', { shade: 4 });

/**
 * The forearm ends around (-38, 130), where the hand closes over the shaft at x -39 to -34.
 */
const raisedArm = (coat: Material, plate: Material) =>
  form('M4,112C-10,118 -20,130 -23,148L-6,160C0,146 10,134 16,124Z', coat, { shade: 6 }) +
  form('M-24,164L-45,136L-31,125L-4,146Q-8,164 -24,164Z', plate, { shade: 6 }) +
  line('M-37,142L-25,132M-30,151L-17,140', MAT.gold.light, 1.6);

/** The same head on a half-length figure (x -46 to 146, y -14 to 196), to be drawn 2.5 to 3.5 times as large. */
export const half = (look: Look) =>
  thin(0.5, () => {
    const { coat = 'vermilion', plate = 'bronze', over = 'armour', held } = look;
    const [behind, front] = head(look);
    // Fur and beads count as robes here and get the same gown.
    const robe = over !== 'armour';
    // A robed figure keeps the lowered sleeve even if `held` is set. The hand comes last in both
    // cases, to lie over shaft or sleeve.
    const arm =
      held && !robe
        ? pole() + raisedArm(coat, plate) + hand(look, -37, 128)
        : sleeve(coat, plate, robe) + hand(look, 30, 156);
    const trunk =
      farArm(look, coat, plate, robe) +
      (robe ? gown(look, coat) : armour(coat, plate)) +
      form('M14,92C24,80 34,78 40,76H60C66,78 76,80 86,92Q50,106 14,92Z', coat, { shade: 6 }) +
      neck(look) +
      form('M36,76L50,97L64,76L70,80L55,110H45L30,80Z', look.collar ?? 'paper', { shade: 3 });
    if (robe) return behind + trunk + arm + front;
    // A raised arm goes under the near guard, which covers its upper end; a lowered one goes over
    // it. The cape lies behind even the long hair.
    return (
      cape(look) + behind + trunk + farGuard(plate) + (held ? arm + nearGuard(plate) : nearGuard(plate) + arm) + front
    );
  });
