/*
 * Draws helmets, hats and hairstyles, one of which goes on a head as its last layer. A piece that
 * leaves hair in sight has to draw that hair itself, because the head adds only the long fall
 * behind a lady's shoulders. Within a piece, plumes, ears and buns mostly come first so that the
 * dome or hair painted next hides their roots. Many pieces rise above y 0, so whoever places the
 * head must leave room at the top.
 */
import { MAT, type Material } from '../colour';
import { form } from '../form';
import { oval, rect } from '../paths';
import { each, fill, line, turn } from '../svg';

/**
 * Its inner edge at y 29 leaves the forehead open. `scholar` and `topknot` share it.
 */
const CAP = 'M24,46C22,22 32,14 50,14C68,14 78,22 76,46C72,34 66,29 50,29C34,29 28,34 24,46Z'; // hair drawn back from the forehead
/**
 * Reaches from x 23 to 77, wider than the widest face at 26 to 74. Its lower edge rises from 44 at
 * the sides to 36 in the middle.
 */
const dome = (material: Material, light = 26) =>
  form('M23,44C20,18 34,8 50,8C66,8 80,18 77,44Q50,28 23,44Z', material, { shade: 8, light });
/**
 * Must follow the dome: in the middle it spans y 33.5 to 41 and so covers the dome's edge at 36.
 */
const brim = (material: Material = 'gold') =>
  form('M22,43Q50,24 78,43L77,50Q50,32 23,50Z', material, { shade: 3, edge: 1.4 });

/**
 * Painted before the dome, which overlaps their tops; the right one is shaded more.
 */
const cheeks = (material: Material) =>
  form('M24,42L34,44L33,72L20,66Z', material, { shade: 4 }) + form('M76,42L66,44L67,72L80,66Z', material, { shade: 6 });

/**
 * The dark stroke is 2.4 wider than the gold one over it, which leaves an outline of 1.2 on each
 * side.
 */
const wire = (d: string, w = 2.2) => line(d, '#2a1604', w + 2.4) + line(d, '#f0c765', w);

/**
 * Each function takes material, hair and skin and may ignore what it doesn't need. `satisfies`
 * checks the signatures yet keeps the exact keys, from which the look derives its choices.
 */
export const HEADGEAR = {
  helmet: (material) =>
    form('M52,10C50,-2 66,-10 92,4C92,14 84,18 74,18C70,10 60,8 56,14Z', 'vermilion', { shade: 4 }) +
    cheeks(material) +
    dome(material) +
    brim() +
    form('M50,24L57,33L50,42L43,33Z', 'jade', { shade: 3, edge: 1.3 }),
  // The round eyes at y 33 belong to the tiger; the wearer's are at 49. The paper strip replaces
  // the brim, and its two fangs hang to y 56.
  tiger: (material) =>
    each(
      [
        [27, 12],
        [73, 12],
      ],
      ([x, y]) =>
        form(`M${x - 8},${y + 6}C${x - 9},${y - 8} ${x + 9},${y - 8} ${x + 8},${y + 6}Z`, material, { shade: 3 }) +
        fill(oval(x, y + 1, 3.6), '#74190f'),
    ) +
    cheeks(material) +
    dome(material, 30) +
    line('M50,9V21M41,11L44,22M59,11L56,22M30,22L39,27M70,22L61,27', '#2a1206', 3.2) +
    each([39, 61], (x) => fill(oval(x, 33, 4, 2.6), '#2a1206') + fill(oval(x, 32.6, 1.6), '#ffe9a0')) +
    form('M22,43Q50,27 78,43L76,49L71,47L67,56L62,44Q50,39 38,44L33,56L29,47L24,49Z', 'paper', { shade: 3, edge: 1.5 }),
  // Three feathers a side, turned by -8, 9 and 26 degrees about (28, 38). The right side has a
  // mirrored outline, mirrored pivot and opposite angles, so both must change together.
  winged: (material) =>
    each([0, 1, 2], (i) =>
      form('M24,40C8,36 2,20 4,2C12,14 20,18 30,24Z', 'gold', {
        shade: 4,
        edge: 1.6,
        transform: turn(i * 17 - 8, 28, 38),
      }),
    ) +
    each([0, 1, 2], (i) =>
      form('M76,40C92,36 98,20 96,2C88,14 80,18 70,24Z', 'gold', {
        shade: 6,
        edge: 1.6,
        transform: turn(8 - i * 17, 72, 38),
      }),
    ) +
    cheeks(material) +
    dome(material) +
    brim() +
    form(oval(50, 31, 6), 'vermilion', { shade: 3, edge: 1.4 }),
  // The crown is gold whatever the material. It goes over the bun, and the wire passes through as
  // its pin.
  crown: (_material, hair) =>
    form('M27,46C22,18 38,12 50,12C62,12 78,18 73,46C70,32 62,28 50,28C38,28 30,32 27,46Z', hair, {
      shade: 6,
      light: 20,
    }) +
    form(oval(50, 7, 8, 8), hair, { shade: 4 }) +
    form('M38,14L36,2L44,6L50,-3L56,6L64,2L62,14Q50,18 38,14Z', 'gold', { shade: 4 }) +
    wire('M30,9H70') +
    form(oval(50, 10, 3), 'vermilion', { shade: 1, edge: 1 }),
  // The hat is narrower than the hair and ends higher in the middle, at y 25 against 29, so a
  // strip of hair shows beneath it.
  scholar: (material, hair) =>
    form(CAP, hair, { shade: 5 }) +
    form('M28,30L32,2Q50,-6 68,2L72,30Q50,20 28,30Z', material, { shade: 7, light: 24 }) +
    line('M30,24Q50,14 70,24', '#f0c765', 2.6) +
    form(rect(46, 9, 8, 10, 2), 'jade', { shade: 2, edge: 1.2 }),
  // The ragged hair comes first, then the cloth over it, and last its loose ends at the right.
  band: (material, hair) =>
    form('M22,52C16,20 32,8 50,8C68,8 84,20 78,52L72,38L64,30L52,34L44,28L34,34L28,42Z', hair, {
      shade: 6,
      light: 24,
    }) +
    form('M60,12C70,-2 90,0 92,12C84,10 74,14 70,20Z', hair, { shade: 4 }) +
    form('M25,37Q50,22 75,37L75,43Q50,29 25,43Z', material, { shade: 2, edge: 1.4 }) +
    form('M74,38L90,44L86,50L96,60L76,46Z', material, { shade: 3, edge: 1.4 }),
  // The tie is painted after the bun, whose lower edge at y 14 it covers. The pin runs from x 30
  // to 70, past the bun on both sides.
  topknot: (material, hair) =>
    form(CAP, hair, { shade: 5, light: 20 }) +
    form(oval(50, 5, 10, 9), hair, { shade: 4 }) +
    form('M41,9H59L57,17H43Z', material, { shade: 3, edge: 1.4 }) +
    wire('M30,6L70,10', 2),
  // Adds the top of the skull, since the face outlines end near y 25. The form has no edge of its
  // own; the separate line follows only the outside, so no seam crosses the forehead.
  bald: (_material, _hair, skin) =>
    form('M25,50C20,18 34,6 50,6C66,6 80,18 75,50C72,36 66,34 50,34C34,34 28,36 25,50Z', skin, {
      shade: 7,
      light: 26,
      edge: 0,
      rim: 0,
    }) +
    line('M25,48C20,18 34,6 50,6C66,6 80,18 75,48', MAT[skin].line, 2.2) +
    each([43, 50, 57], (x) => fill(oval(x, 17, 1.7), MAT[skin].shade) + fill(oval(x, 24, 1.7), MAT[skin].shade)),
  // The cords come first and vanish under the hat. The ribs grow longer outwards to follow the
  // drooping brim: the middle one ends at y 27, the outer ones at about 30.
  straw: (material) =>
    line('M26,30Q28,66 46,84M74,30Q72,66 54,84', '#74190f', 2) +
    form('M-4,36Q24,12 50,-8Q76,12 104,36Q50,20 -4,36Z', material, { shade: 9, light: 30 }) +
    each([-34, -18, 0, 18, 34], (x) => line(`M50,-4L${50 + x},${27 + Math.abs(x) * 0.09}`, MAT[material].shade, 1.3)) +
    line('M22,21Q50,7 78,21', MAT[material].shade, 1.6),
  // The shaggy border is russet whatever the material and comes last, framing the face down to y
  // 78.
  fur: (material) =>
    form('M24,36C24,8 38,-2 50,-4C62,-2 76,8 76,36Z', material, { shade: 7, light: 24 }) +
    form(oval(50, -3, 5), 'gold', { shade: 2 }) +
    form(
      'M16,44L12,36L18,34L16,26L24,28L28,20L34,25L40,18L46,24L52,17L57,24L64,18L68,25L76,21L77,29L85,28L82,35L88,38L84,45L88,54L83,60L87,70L79,78L74,62L74,46Q50,32 26,46L26,62L21,78L13,70L17,60L12,54Z',
      'russet',
      { shade: 5, edge: 1.6 },
    ),
  // One outline that runs up the outside and back along the opening, so the face stays free while
  // the ears are covered.
  hood: (material) =>
    form('M14,96C10,40 24,4 52,4C80,4 90,40 86,96L72,78C78,52 72,26 50,24C28,26 22,52 28,78Z', material, {
      shade: 9,
      light: 28,
    }),
  // women
  lady: (material, hair) =>
    form('M25,62C14,22 34,8 50,8C66,8 86,22 75,62C74,42 68,32 52,27C40,30 28,38 25,62Z', hair, {
      shade: 6,
      light: 22,
    }) +
    form(oval(37, 4, 12, 9), hair, { shade: 4, transform: turn(-22, 37, 4) }) +
    form(oval(62, 4, 13, 9), hair, { shade: 4, transform: turn(18, 62, 4) }) +
    wire('M28,12L84,0M84,0V12') +
    form(oval(84, 14, 3.4), 'jade', { shade: 1.4, edge: 1 }) +
    form('M50,14C44,10 42,4 46,2C48,-2 54,-2 55,2C59,4 56,11 50,14Z', material, { shade: 2, edge: 1.2 }),
  // Five feathers fan out from -62 to 62 degrees about (50, 24); band and disc follow to hide
  // where they meet. The wires end at y 58, where the beads at 61 take over.
  phoenix: (material, hair) =>
    form('M25,60C16,22 34,10 50,10C66,10 84,22 75,60C73,42 66,32 50,32C34,32 27,42 25,60Z', hair, {
      shade: 6,
      light: 22,
    }) +
    each([-62, -31, 0, 31, 62], (a) =>
      form('M50,18C42,6 44,-8 50,-13C56,-8 58,6 50,18Z', 'gold', { shade: 3, edge: 1.4, transform: turn(a, 50, 24) }),
    ) +
    form('M26,30Q50,8 74,30L72,36Q50,18 28,36Z', 'gold', { shade: 3, edge: 1.5 }) +
    form(oval(50, 22, 5), material, { shade: 2, edge: 1.3 }) +
    wire('M22,36V58M78,36V58', 1.8) +
    each([22, 78], (x) => form(oval(x, 61, 3.2, 4), material, { shade: 1.4, edge: 1.2 })),
  // The tail precedes the hair of the head, which covers its root, and the clasp goes over both.
  tail: (material, hair) =>
    form('M54,8C62,-12 92,-8 98,18C102,40 92,56 84,74C86,52 88,34 78,22C72,14 62,14 56,16Z', hair, {
      shade: 6,
      light: 20,
    }) +
    form('M24,52C17,20 32,8 50,8C68,8 83,20 76,52C74,38 68,32 58,30L40,36L30,40Z', hair, { shade: 6, light: 22 }) +
    form(rect(52, 1, 13, 11, 3), material, { shade: 3, edge: 1.4, transform: turn(24, 58, 6) }) +
    form('M25,36Q50,22 75,36L74,42Q62,34 56,34L50,42L44,34Q38,34 26,42Z', 'gold', { shade: 3, edge: 1.4 }),
  // The ribbon is a dark stroke under a lighter, thinner one. The hair comes last and overlaps the
  // buns, with a fringe cut into points.
  buns: (material, hair) =>
    each(
      [23, 77],
      (x) =>
        form(oval(x, 13, 13, 12), hair, { shade: 5, light: 14 }) +
        line(`M${x - 9},21Q${x},27 ${x + 9},21`, '#240706', 5) +
        line(`M${x - 9},21Q${x},27 ${x + 9},21`, MAT[material].light, 2.8),
    ) +
    form('M24,58C16,22 34,10 50,10C66,10 84,22 76,58L72,42Q62,42 58,34Q50,42 42,34Q38,42 28,42Z', hair, {
      shade: 6,
      light: 22,
    }),
  // The band covers the foot of the high bun. The middle bead sits at y 9 and its neighbours at
  // 11, to follow the band's arch.
  matron: (material, hair) =>
    form('M25,56C16,22 34,12 50,12C66,12 84,22 75,56C73,40 64,30 50,30C36,30 27,40 25,56Z', hair, {
      shade: 6,
      light: 22,
    }) +
    form('M32,14C28,-4 42,-12 50,-12C58,-12 72,-4 68,14Q50,4 32,14Z', hair, { shade: 5, light: 18 }) +
    form('M34,12Q50,2 66,12L65,19Q50,9 35,19Z', material, { shade: 3, edge: 1.4 }) +
    each([40, 50, 60], (x) => form(oval(x, 11 - (x === 50 ? 2 : 0), 2.2), 'gold', { shade: 1, edge: 1 })),
} satisfies Record<string, (material: Material, hair: Material, skin: Material) => string>;
