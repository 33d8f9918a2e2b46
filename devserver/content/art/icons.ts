/*
 * Builds button pictures as SVG strings: `icon` sets an emblem on one of three grounds, and
 * `skill` sets one on a disc that can carry a cooldown dial. Both join fragments in paint order,
 * so a later fragment covers an earlier one. The coordinates are fixed for the stated sizes, so
 * another size means scaling the result.
 */
import { MAT, type Material, UI } from './colour';
import { type EmblemName, emblem } from './emblems/all';
import { form } from './form';
import { digits, text } from './lettering';
import { oval, tray, trayLit } from './paths';
import { at, fill, glow, line } from './svg';

export interface IconOptions {
  /** `mirror` (94 x 91) is for permanent functions, `tag` (78 x 84) for activities, `round` (74 x 74) for small tools. */
  kind?: 'mirror' | 'tag' | 'round';
  material?: Material;

  /** A tag that glows. */
  hot?: boolean;
}

/** An emblem on its ground. */
export function icon(name: EmblemName, caption = '', { kind = 'mirror', material, hot }: IconOptions = {}): string {
  const { bronze } = MAT;
  if (kind === 'tag')
    return (
      (hot ? glow(39, 36, 48, '#ff9a4a', 0.55) : '') +
      line('M39,-8V6', '#8d2a1a', 3) +
      form(tray(7, 4, 64, 60, 9), hot ? 'vermilion' : 'lacquer', { shade: 5, rim: 1 }) +
      line(tray(8.5, 5.5, 61, 57, 8), bronze.body, 1.8) +
      line(trayLit(8, 5, 62, 58, 8), bronze.rim, 1) +
      at(13, 6, emblem(name, material), 0.52) +
      (caption ? text(39, 69, caption, { size: 18, align: 'middle', color: UI.cream, carved: true, outline: 4 }) : '')
    );
  // A caption passed with this kind is not drawn.
  if (kind === 'round')
    return (
      form(oval(37, 37, 35), 'bronze', { shade: 5, rim: 1.6 }) +
      form(oval(37, 37, 29), 'lacquer', { shade: 4, edge: 1.4 }) +
      at(15, 14, emblem(name, material), 0.45)
    );
  return (
    fill(oval(47, 44, 39), '#000', 'opacity=".4"') +
    form(oval(47, 40, 37), 'bronze', { shade: 5, rim: 1.6 }) +
    form(oval(47, 40, 31.5), 'lacquer', { shade: 5, edge: 1.3, rim: 0.8 }) +
    line(oval(47, 40, 27), '#6b4a26', 1.2, 'stroke-dasharray="3 4"') +
    at(17, 6, emblem(name, material), 0.6) +
    (caption ? text(47, 78, caption, { size: 21, align: 'middle', color: '#ffeccb', carved: true, outline: 5 }) : '')
  );
}

export interface SkillOptions {
  /** The share of the waiting time that is left; 0 is ready. */
  cool?: number;
  /**
   * Printed over the dial while `cool` is not 0; left out, it prints as 0.
   */
  seconds?: number;

  /** Not learnt yet. */
  off?: boolean;
  material?: Material;
  ground?: Material;
}

/** A round skill button, 92 x 92. */
export function skill(name: EmblemName, options: SkillOptions = {}): string {
  const { cool = 0, seconds = 0, off, material, ground = 'vermilion' } = options;
  // `off` turns rim and ground to ash whatever `cool` says, but the dial is still drawn if `cool`
  // is not 0.
  const ready = !cool && !off;
  // The dial's hand is measured anticlockwise from the top. A `cool` of 0.25 puts its tip at (13,
  // 46), nine o'clock, so the dark sector covers the upper left quarter and the hand moves
  // clockwise as time runs out. Above 0.5 the arc needs the large-arc flag. At 1 its two ends
  // would coincide and SVG would drop the arc, hence the full oval.
  const a = cool * 2 * Math.PI;
  const x = 46 - 33 * Math.sin(a);
  const y = 46 - 33 * Math.cos(a);
  return (
    (ready ? glow(46, 46, 62, '#ff9a4a', 0.6) : '') +
    fill(oval(46, 50, 43), '#000', 'opacity=".4"') +
    form(oval(46, 46, 42), off ? 'ash' : ready ? 'gold' : 'bronze', { shade: 6, rim: 1.8 }) +
    form(oval(46, 46, 34), off ? 'ash' : ground, { shade: 7, edge: 1.6, rim: 1 }) +
    `<g opacity="${off ? 0.45 : 1}">${at(17, 16, emblem(name, material), 0.58)}</g>` +
    (cool
      ? fill(
          cool < 1 ? `M46,46V13A33,33 0 ${cool > 0.5 ? 1 : 0} 0 ${x.toFixed(1)},${y.toFixed(1)}Z` : oval(46, 46, 33),
          '#0b0605',
          'opacity=".68"',
        ) +
        (cool < 1 ? line(`M46,13V46L${x.toFixed(1)},${y.toFixed(1)}`, '#ffc46a', 1.8) : '') +
        digits(46, 46, seconds, { size: 34, look: 'white', align: 'middle' })
      : '')
  );
}
