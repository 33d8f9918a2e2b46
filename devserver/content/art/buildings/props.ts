/*
 * Draws small things to set beside buildings, flat in screen pixels and not in ground coordinates,
 * so a caller puts them in place as finished strings. Up is negative y. The banner, tree and silo
 * stand on the origin, while the lamp hangs down from it.
 */
import type { Material } from '../colour';
import { form } from '../form';
import { text } from '../lettering';
import { oval } from '../paths';
import { fill, glow, line, round1 } from '../svg';

/**
 * The origin is the top of the cord. At 14 the body is centred at 10.6 and reaches from about 4.7
 * to 16.5, so it overlaps the end of the cord at 5.
 */
export const lamp = (h = 14) =>
  line(`M0,0V5`, '#1a1007', 1.4) +
  glow(0, h * 0.8, h * 1.9, '#ff9c46', 0.7) +
  fill(oval(0, 5 + h * 0.4, h * 0.36, h * 0.42), '#c93d1e') +
  fill(oval(-h * 0.08, 5 + h * 0.4, h * 0.2, h * 0.33), '#ffc871');

/**
 * The cloth is 30 long whatever the height of the pole, so a pole shorter than 33 lets it hang
 * below the ground. The word is centred at 10.5, midway between the cloth's edges at 1 and 20.
 */
export const banner = (word: string, h = 58, material: Material = 'vermilion') =>
  line(`M0,0V${-h}`, '#170b06', 4) +
  line(`M0,0V${-h}`, '#99673b', 2) +
  form(`M1,${-h + 3}H20V${-h + 33}L10.5,${-h + 28}L1,${-h + 33}Z`, material, { shade: 3, edge: 1.3, rim: 1 }) +
  text(10.5, -h + 15, word, { size: 14, carved: true, align: 'middle', color: '#ffe7b0', outline: 0 });

/** A leaning trunk and three flat clouds of leaves. */
export const tree = (r = 20, material: Material = 'leaf') =>
  fill(oval(4, 1, r, r * 0.34), '#05080b', 'opacity=".4"') +
  line(`M0,0Q${r * 0.28},${-r * 0.5} ${-r * 0.1},${-r * 0.9}T${r * 0.12},${-r * 1.7}`, '#1a0d08', r * 0.17) +
  [
    [-r * 0.42, -r * 1.0, 0.82],
    [r * 0.46, -r * 1.28, 0.74],
    [0, -r * 1.86, 0.78],
  ]
    .map(([x, y, q]) => {
      // Half the width of this cloud: for a radius of 20 they are 16.4, 14.8 and 15.6.
      const w = r * q;
      return form(
        `M${round1(x - w)},${round1(y + w * 0.16)}Q${round1(x - w * 1.02)},${round1(y - w * 0.26)} ${round1(x - w * 0.56)},${round1(y - w * 0.24)}Q${round1(x - w * 0.34)},${round1(y - w * 0.66)} ${round1(x + w * 0.06)},${round1(y - w * 0.48)}Q${round1(x + w * 0.48)},${round1(y - w * 0.62)} ${round1(x + w * 0.62)},${round1(y - w * 0.2)}Q${round1(x + w * 1.06)},${round1(y - w * 0.18)} ${round1(x + w)},${round1(y + w * 0.16)}Q${round1(x)},${round1(y + w * 0.42)} ${round1(x - w)},${round1(y + w * 0.16)}Z`,
        material,
        { shade: r * 0.16, light: r * 0.42, edge: 1.2, rim: 1 },
      );
    })
    .join('');

/**
 * The red band repeats the arc of the wall's foot, which makes it seem to run round the silo. The
 * roof comes later, reaches 1.35 times the radius and hides the wall's flat top.
 */
export const silo = (r = 20, h = 30) =>
  fill(oval(4, 1, r * 1.2, r * 0.55), '#05080b', 'opacity=".4"') +
  form(`M${-r},${-h}V0A${r},${r * 0.5} 0 0 0 ${r},0V${-h}Z`, 'paper', { shade: r * 0.55, edge: 1.3 }) +
  line(`M${-r},${-h * 0.35}A${r},${r * 0.5} 0 0 0 ${r},${-h * 0.35}`, '#74190f', 3) +
  form(
    `M0,${-h - r * 1.15}C${r * 0.4},${-h - r * 0.5} ${r},${-h - r * 0.1} ${r * 1.35},${-h + 3}A${r * 1.35},${r * 0.6} 0 0 1 ${-r * 1.35},${-h + 3}C${-r},${-h - r * 0.1} ${-r * 0.4},${-h - r * 0.5} 0,${-h - r * 1.15}Z`,
    'wood',
    { shade: r * 0.5, light: r * 1.2, edge: 1.4 },
  ) +
  fill(oval(0, -h - r * 1.1, 3), '#f0c765');
