/*
 * Builds SVG markup for writing tools, badges of office and similar objects. Each drawing joins
 * its parts from back to front. Repeated parts come from small lists of positions, some with a
 * second list read by the same index, so the two must stay equally long. Characters are set by
 * hand on the centre of the shape that carries them.
 */
import { form } from '../form';
import { text } from '../lettering';
import { oval, rect, tray } from '../paths';
import { each, fill, line, turn } from '../svg';
import type { Emblem } from './Emblem';

/** Things of state and study. */
export const STUDY = {
  // The last line of writing stops at 50 to leave room for the stamp from 58 on. The rollers
  // overlap the sheet's ends, and the knobs overlap the rollers by 2.
  scroll: (material) =>
    form('M22,22H78V76H22Z', 'paper', { shade: 5 }) +
    each([34, 43, 52, 61], (y, i) => line(`M32,${y}H${[68, 60, 66, 50][i]}`, '#8f6d44', 2.4)) +
    form(rect(14, 12, 72, 13, 5), material ?? 'vermilion', { shade: 4 }) +
    form(rect(14, 74, 72, 13, 5), material ?? 'vermilion', { shade: 4 }) +
    each(
      [
        [8, 14],
        [84, 14],
        [8, 76],
        [84, 76],
      ],
      ([x, y]) => form(rect(x, y, 8, 9, 2), 'gold', { shade: 2, edge: 1.5 }),
    ) +
    fill(rect(58, 58, 12, 12, 1.5), '#b5301d'),
  // Slips are 11 wide and start 12 apart, which leaves a gap of 1; odd ones hang 3 lower. The
  // cords run over the slips, and the brush comes last, on top.
  slips: (material) =>
    each([0, 1, 2, 3, 4, 5], (i) =>
      form(rect(14 + i * 12, 16 + (i % 2) * 3, 11, 66, 2), material ?? 'paper', { shade: 3, edge: 1.6, rim: 1 }),
    ) +
    each([32, 66], (y) => line(`M12,${y}H88`, '#5a160d', 5) + line(`M12,${y}H88`, '#dc5b38', 2.6)) +
    form('M72,6L86,12L56,76L48,86L48,72Z', 'lacquer', { shade: 3 }) +
    form('M50,70L57,74L47,90Z', 'hair', { shade: 1, edge: 1 }),
  // The pages are the cover's size but sit 6 to the right and 4 higher, so they show at two sides.
  // The title is one dashed line: 30 long with dashes of 7 and gaps of 4, it gives three marks.
  // Butt ends matter, as round ones would add 2 on each side and close the gaps.
  book: (material) =>
    form('M24,10H82V84H24Z', 'paper', { shade: 4 }) +
    form('M18,14H76V90H18Z', material ?? 'silk', { shade: 6 }) +
    line('M27,14V90M18,28H27M18,46H27M18,62H27M18,78H27', '#efdcb2', 2) +
    form(rect(50, 22, 17, 42, 1), 'paper', { shade: 2, edge: 1.4 }) +
    line('M58.5,28V58', '#74190f', 4, 'stroke-dasharray="7 4" stroke-linecap="butt"'),
  // The hole in the knob is a dark spot painted on, not an opening, so the background does not
  // show through.
  seal: (material) =>
    form('M40,42C24,30 34,8 50,8C66,8 76,30 60,42Z', material ?? 'jade', { shade: 6 }) +
    fill(oval(50, 25, 6), '#05191a') +
    form('M22,42H78L82,72H18Z', material ?? 'jade', { shade: 8, light: 28 }) +
    form('M18,72H82V88H18Z', 'vermilion', { shade: 4 }) +
    line('M28,80H40V84M48,77V84M56,80H72', '#ffca9c', 2.4),
  // The stripes follow the back, which rises to the right: those left of 50 start at 38, the
  // others at 35, and each ends 15 lower.
  tally: (material) =>
    form(
      'M8,62C10,44 20,38 34,38C44,32 54,36 62,30C64,20 76,16 82,22L92,30C94,38 86,44 80,44C82,54 84,62 88,70H72L66,58C56,62 46,62 40,58L40,72H24L26,60C20,62 18,68 18,76C10,76 7,70 8,62Z',
      material ?? 'gold',
      { shade: 6, light: 0 },
    ) +
    each([34, 44, 54, 64], (x) => line(`M${x},${x < 50 ? 38 : 35}q5,8 1,15`, '#5a3210', 3)) +
    fill(oval(80, 29, 2.6), '#2a1604') +
    form('M12,76H88V84H12Z', 'jade', { shade: 3 }),
  // The inner line is the outer shape inset by 7 on each side: 24 + 7 = 31 and 52 - 14 = 38. Both
  // are centred on 50, 51, where the character stands.
  token: (material) =>
    line('M50,18C40,4 60,4 50,18', '#dc5b38', 4) +
    form(tray(24, 16, 52, 70, 10), material ?? 'wood', { shade: 6 }) +
    line(tray(31, 23, 38, 56, 8), '#f0c765', 2) +
    text(50, 51, '令', {
      size: 34,
      carved: true,
      align: 'middle',
      color: '#ffe7a8',
      outlineColor: '#2a1206',
      outline: 3,
    }),
  // The pole, 7 wide from 24, and the spearhead share the axis 27.5, so move them together.
  flag: (material) =>
    form('M32,14C48,6 62,22 90,12L80,36L92,58C66,68 50,50 32,58Z', material ?? 'vermilion', { shade: 7 }) +
    line('M38,20C52,14 64,26 82,20M38,52C52,46 64,58 82,52', '#f0c765', 2.4) +
    form(oval(57, 36, 9), 'gold', { shade: 3, edge: 1.2 }) +
    form(rect(24, 10, 7, 84, 2), 'wood', { shade: 3 }) +
    form('M27.5,-2L35,10H20Z', 'gold', { shade: 3 }),
  // A given material colours all the blades; otherwise silk and paper alternate. The brackets are
  // needed, since without them the material would become the condition and its own colour would be
  // lost. Each blade turns about 50, 80 and then drops by 2, so they spread from 50, 82.
  fan: (material) =>
    each([-52, -34, -16, 2, 20, 38], (a, i) =>
      form('M50,78C38,50 40,20 50,8C60,20 62,50 50,78Z', material ?? (i % 2 ? 'paper' : 'silk'), {
        transform: `translate(0 2) ${turn(a, 50, 80)}`,
        shade: 4,
        edge: 1.6,
      }),
    ) +
    form('M42,64Q50,58 58,64L54,82H46Z', 'jade', { shade: 3 }) +
    form(rect(46.5, 78, 7, 18, 2), 'wood', { shade: 2 }),
  // The stick turns about its own middle, 50, 24, but the ball at its tip is placed in final
  // coordinates. Another angle therefore needs another place for the ball.
  drum: (material) =>
    form('M14,30C8,46 8,62 14,78C30,92 70,92 86,78C92,62 92,46 86,30Z', material ?? 'vermilion', {
      shade: 10,
      light: 34,
    }) +
    form(oval(50, 29, 36, 15), 'paper', { shade: 5 }) +
    line('M14,34A36,15 0 0 0 86,34', '#f0c765', 3, 'stroke-dasharray="1 7.5"') +
    line('M18,78A36,13 0 0 0 82,78', '#f0c765', 3, 'stroke-dasharray="1 7.5"') +
    form(rect(47, 4, 6, 40, 3), 'wood', { transform: turn(58, 50, 24), shade: 2 }) +
    form(oval(71, 12, 6), 'vermilion', { shade: 2 }),
} satisfies Record<string, Emblem>;
