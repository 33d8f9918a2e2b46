/*
 * Supplies jaw outlines, eyes, brows and beards from which a head is put together. Eyes and brows
 * are drawn on the left and mirrored about x 50 for the other side, so 39 lands at 61. The keys of
 * the tables are also the choices that a look offers, so a new entry becomes a new choice. Beards
 * are painted over a finished face, so a thick one has to deal with the mouth it would hide.
 */
import { MAT, type Material } from '../colour';
import { form } from '../form';
import { oval } from '../paths';
import { fill, line, transformed } from '../svg';

// One face plan in 100 x 100 (eyes at y 49, chin near y 84) with exchangeable features.

const INK = '#1a0d0a';

/** The same feature on the other side of the face. */
export const flipped = (body: string) => transformed('translate(100 0) scale(-1 1)', body);

/**
 * Closed outlines, symmetric about x 50. The head both fills the chosen one and clips the shading
 * of the face to it.
 */
export const FACE = {
  oval: 'M29,42C28,60 32,72 41,80Q50,86 59,80C68,72 72,60 71,42C70,20 30,20 29,42Z',
  square: 'M26,42C26,58 27,70 34,79Q41,86 50,86Q59,86 66,79C73,70 74,58 74,42C72,19 28,19 26,42Z',
  long: 'M31,40C30,62 34,77 43,87Q50,92 57,87C66,77 70,62 69,40C68,19 32,19 31,40Z',
  round: 'M26,46C24,66 33,80 45,83Q50,84 55,83C67,80 76,66 74,46C73,20 27,20 26,46Z',
  gaunt: 'M29,40C28,54 33,62 34,69L42,83Q50,89 58,83L66,69C67,62 72,54 71,40C70,19 30,19 29,40Z',
  soft: 'M30,42C29,60 37,74 50,82C63,74 71,60 70,42C70,20 30,20 30,42Z',
  heart: 'M27,44C26,60 37,70 46,80Q50,83 54,80C63,70 74,60 73,44C72,20 28,20 27,44Z',
};

/** Half width, upper lid, lower lid, iris, rise of the outer corner. */
export const EYES = {
  calm: [6.4, 46.4, 52.2, 2.5, 0],
  sharp: [7.2, 47.2, 51.2, 2.2, 1.8],
  big: [6.4, 43.6, 53.6, 3.3, 0.8],
  lady: [6.6, 44.6, 53, 2.6, 1.2],
  old: [6, 48, 52, 2, -1.4],
  closed: [6.4, 0, 0, 0, 0],
};

export function eye(kind: keyof typeof EYES, right: boolean, lady?: boolean) {
  const [w, up, low, r, rise] = EYES[kind];
  const x = 39;
  // The height of the outer corner, while the inner one stays at 50: `sharp` gives 49.4 - 1.8 =
  // 47.6 and slants up, `old` gives 50.8 and droops.
  const o = 49.4 - rise;
  const lid = line(`M${x - w - 1.6},${o - 1 - (lady ? 1 : 0)}Q${x - 2},${up - 1.2} ${x + w},50`, INK, lady ? 2.5 : 2.2);
  // A closed eye is a single arc and ignores the lid heights, so its zeros do no harm. For the
  // others the iris shift changes sign on the right, because that eye is mirrored afterwards: 39.4
  // on the left and 38.6, which becomes 61.4, on the right, so both look the same way.
  const body =
    kind === 'closed'
      ? line(`M${x - 7},49Q${x},54 ${x + 6},49.6`, INK, 2.2)
      : fill(`M${x - w},${o}Q${x},${up} ${x + w},50Q${x},${low} ${x - w},${o}Z`, right ? '#d8b894' : '#f3dcb8') +
        fill(oval(x + (right ? -0.4 : 0.4), 49, r), INK) +
        lid +
        (kind === 'old' ? line(`M${x - 5},55Q${x},57.4 ${x + 5},55`, '#7d4028', 1.2) : '');
  // The spark is added after the mirroring for that reason, and the radius of 0 leaves it out of a
  // closed eye.
  return (right ? flipped(body) : body) + (r ? fill(oval((right ? 61 : 39) - 0.9, 48.1, r * 0.32), '#ffe9c0') : ''); // the spark sits at the left in BOTH eyes
}

/** The left brow; `slant` runs from -1, calm, to 2, fierce. */
export const brow = (slant: number, thickness: number, color: string) =>
  fill(
    `M30.5,${42.4 - slant * 1.4}Q38,${39.4 - thickness * 0.5 - slant * 0.8} 46.8,${41.4 - thickness * 0.3 + slant * 1.4}L46,${43 + thickness * 0.5 + slant * 1.4}Q38,${41 + thickness * 0.2 - slant * 0.4} 30.5,${42.4 - slant * 1.4}Z`,
    color,
  );

/**
 * Painted again over the beards that cover the mouth of the face.
 */
const LIP = fill('M44,69Q50,67 56,69Q50,73 44,69Z', '#8a3c28');

export const BEARD = {
  none: () => '',
  // The second outline has the shape of the lip; with the even-odd rule it cuts a hole through
  // which the face's own mouth shows.
  short: (hair) =>
    fill(
      'M35,66Q38,82 50,87Q62,82 65,66Q58,68 56,65Q50,62 44,65Q42,68 35,66ZM44,69Q50,67 56,69Q50,73 44,69Z',
      MAT[hair].body,
      'fill-rule="evenodd"',
    ),
  long: (hair) =>
    form('M31,60C32,84 42,104 50,108C58,104 68,84 69,60C64,68 58,66 56,64Q50,61 44,64C42,66 36,68 31,60Z', hair, {
      shade: 6,
      edge: 1,
      rim: 1,
    }) + LIP,
  wild: (hair) =>
    form(
      'M27,52L20,62L25,66L18,78L27,80L26,92L37,89L42,100L50,92L58,100L63,89L74,92L73,80L82,78L75,66L80,62L73,52C70,64 62,67 56,63Q50,60 44,63C38,67 30,64 27,52Z',
      hair,
      {
        shade: 6,
        edge: 1.3,
        rim: 1.2,
      },
    ) + LIP,
  moustache: (hair) =>
    line('M49,65Q42,64 36,73M51,65Q58,64 64,73', MAT[hair].body, 3) + fill('M46,80Q50,78 54,80L50,94Z', MAT[hair].body),
  whiskers: (hair) =>
    form(
      'M50,64C42,62 35,66 33,76C31,86 34,94 30,102C38,96 38,84 40,76C42,70 46,68 50,68C54,68 58,70 60,76C62,84 62,96 70,102C66,94 69,86 67,76C65,66 58,62 50,64Z',
      hair,
      {
        shade: 3,
        edge: 1,
        rim: 0.8,
      },
    ),
  goatee: (hair) =>
    form('M43,79Q50,76 57,79C58,90 54,100 50,106C46,100 42,90 43,79Z', hair, { shade: 4, edge: 1, rim: 1 }) +
    line('M48.6,65.4Q43,65 39,69M51.4,65.4Q57,65 61,69', MAT[hair].body, 2.6),
  // Translucent, so skin and mouth show through and no lip is needed.
  stubble: (hair) =>
    fill('M31,62Q34,76 42,81Q50,87 58,81Q66,76 69,62Q60,68 50,63Q40,68 31,62Z', MAT[hair].body, 'opacity=".42"'),
} satisfies Record<string, (hair: Material) => string>;
