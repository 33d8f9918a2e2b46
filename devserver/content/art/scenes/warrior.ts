/*
 * Draws one standing figure from fixed paths that share a single coordinate system, so a part
 * cannot be moved without its neighbours. `warrior` joins the parts from back to front, and each
 * later one hides the joints of those before. Only the helmet and plume are drawn larger and then
 * scaled into place.
 */
import { form } from '../form';
import { oval, rect } from '../paths';
import { clip, each, fill, line } from '../svg';

/**
 * Spread first in the options, so that a part can add or replace values after it.
 */
const BOLD = { edge: 2.6, rim: 2.6 };

/**
 * Serves both as the painted shape and as the clip for the folds, so the two cannot drift apart.
 */
const CAPE =
  'M92,168C70,230 66,330 30,520Q70,546 110,530Q150,552 196,534Q240,556 316,520C300,470 262,430 246,350C236,290 232,220 214,168Q150,196 92,168Z';

/**
 * The gold ring at y 42 to 56 is painted last of the hard parts and hides where the blade, ending
 * at 46, meets the shaft, starting at 40. The tassel hangs from its lower edge.
 */
const pole = () =>
  form(rect(34, 40, 8, 540, 3), 'wood', { ...BOLD, shade: 3 }) +
  form('M32,44C8,10 18,-52 58,-74C50,-44 70,-22 58,12C54,28 48,38 44,46Z', 'steel', { ...BOLD, shade: 10, light: 0 }) +
  line('M30,-6C34,-26 42,-44 50,-56', '#3c434b', 2.4) +
  form('M26,42H50V56H26Z', 'gold', { ...BOLD, shade: 4 }) +
  form('M28,56H48L58,92L46,84L38,98L30,84L18,92Z', 'vermilion', { ...BOLD, shade: 6 });

/**
 * The folds and the hem are drawn beyond the cape on purpose and cut by the clip: the hem runs
 * from x 24 to 322, the cape only from 30 to 316. The hem is one path stroked twice, 11 wide in
 * dark and 5.5 in gold, which leaves 2.75 of dark on each side.
 */
const folds = () =>
  clip(
    CAPE,
    each(
      [
        ['M128,190C120,300 122,420 96,560L128,560C142,420 140,300 144,190Z', 0.55],
        ['M176,190C190,300 186,420 190,560L232,560C214,420 206,300 196,186Z', 0.6],
        ['M218,190C232,300 250,420 330,540L330,300Z', 0.45],
      ] as const,
      ([d, a]) => fill(d, '#4a0e0a', `opacity="${a}"`),
    ) +
      each(['M104,196C92,300 88,420 62,540', 'M146,192C146,300 146,420 132,546'], (d) =>
        line(d, '#ff9a66', 2.2, 'opacity=".6"'),
      ) +
      line('M24,508Q70,534 110,517Q150,540 196,521Q240,543 322,506', '#2a1604', 11) +
      line('M24,508Q70,534 110,517Q150,540 196,521Q240,543 322,506', '#e0a53c', 5.5),
  );

const gold = (path: string, width: number) => line(path, '#c58a35', width);

/**
 * Its paths are centred on (0, 0), so the translation alone places it on the cape.
 */
const roundel = () =>
  `<g transform="translate(154 330)">${gold(oval(0, 0, 42), 3.4)}${gold(oval(0, 0, 35), 1.6)}${gold('M-22,8C-22,-8 -4,-8 -4,6C-4,14 -14,14 -14,7M22,8C22,-8 4,-8 4,6C4,14 14,14 14,7M0,-26C-10,-14 10,-14 0,-2M-14,22H14', 3.4)}</g>`;

/**
 * Sleeve, bracer and hand overlap in this order. The hand comes after the pole in `warrior`, so
 * the fingers close over the shaft.
 */
const arm = () =>
  form('M86,176C62,190 50,220 44,250L66,262C76,238 92,226 108,214Z', 'silk', { ...BOLD, shade: 9 }) +
  form('M52,232L34,262L30,290L50,296L66,262Z', 'bronze', { ...BOLD, shade: 6 }) +
  form('M24,286Q38,276 54,288L52,312Q38,320 26,310Z', 'skin', { ...BOLD, shade: 7 }) +
  line('M27,296H51M27,304H51', '#6e3a24', 2);

/**
 * Each step of i moves a plate down and outwards, and the lower one overlaps the upper. The right
 * side mirrors the left about x 153: every x becomes 306 minus it, as 96 becomes 210, and its i
 * term changes sign. Change both together; only the shade is deeper on the right, away from the
 * lamp.
 */
const plates = () =>
  each([0, 1, 2], (i) =>
    form(
      `M${96 - i * 9},${150 + i * 21}Q${74 - i * 7},${158 + i * 22} ${64 - i * 7},${190 + i * 20}L${92 - i * 3},${200 + i * 18}Q${100 - i * 3},${184 + i * 18} ${116 - i * 7},${174 + i * 18}Z`,
      'bronze',
      { ...BOLD, shade: 7 },
    ),
  ) +
  each([0, 1, 2], (i) =>
    form(
      `M${210 + i * 9},${150 + i * 21}Q${232 + i * 7},${158 + i * 22} ${242 + i * 7},${190 + i * 20}L${214 + i * 3},${200 + i * 18}Q${206 + i * 3},${184 + i * 18} ${190 + i * 7},${174 + i * 18}Z`,
      'bronze',
      { ...BOLD, shade: 12 },
    ),
  );

const collar = () =>
  form('M104,146Q152,118 202,146L212,178Q152,204 94,178Z', 'vermilion', { ...BOLD, shade: 9 }) +
  form('M94,172Q152,200 212,172L212,182Q152,212 94,182Z', 'gold', { ...BOLD, shade: 4 });

/**
 * The root reaches under the knob of the helmet, which is painted after it.
 */
const plume = () =>
  form('M154,18C150,-30 204,-58 270,-30C306,-14 316,22 300,52C292,20 262,4 232,10C204,14 182,28 166,34Z', 'vermilion', {
    ...BOLD,
    shade: 14,
  }) + line('M172,14C190,-18 232,-26 270,-8', '#ff9a66', 2.2, 'opacity=".7"');

/**
 * The grooves widen with the flare of the neck guard: at y 112 they start at x 105.1, at y 144 at
 * 97.4. The bowl then covers the guard's upper edge, and the gold band covers the bowl's.
 */
const helm = () =>
  form('M108,96L198,96L212,158Q152,182 92,158Z', 'bronze', { ...BOLD, shade: 14 }) +
  each([112, 128, 144], (y) =>
    line(`M${108 - (y - 100) * 0.24},${y}Q152,${y + 18} ${198 + (y - 100) * 0.24},${y}`, '#1a1007', 3),
  ) +
  form('M100,102C94,46 124,22 154,22C184,22 212,46 206,102Q152,124 100,102Z', 'bronze', {
    ...BOLD,
    shade: 20,
    light: 46,
  }) +
  line('M154,24V108', '#3a2410', 3) +
  form('M98,92Q152,114 208,92L208,106Q152,130 98,106Z', 'gold', { ...BOLD, shade: 5 }) +
  form(oval(154, 20, 9, 11), 'gold', { ...BOLD, shade: 4 });

/** A general seen from behind, 300 x 560, with lamp light on his left edge. */
export function warrior(): string {
  // The helmet's middle, x 154, lands at 154 * 0.815 + 28 = 153.5, above the roundel's centre at
  // 154.
  return (
    form('M112,520H144V574H104Z', 'lacquer', BOLD) +
    form('M170,520H204L212,574H172Z', 'lacquer', BOLD) +
    pole() +
    form(CAPE, 'vermilion', { ...BOLD, shade: 16 }) +
    folds() +
    roundel() +
    arm() +
    plates() +
    collar() +
    `<g transform="translate(28 34) scale(.815)">${plume()}${helm()}</g>`
  );
}
