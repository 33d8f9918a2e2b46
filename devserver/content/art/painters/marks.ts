import type { Painter } from '../../types';
import * as kit from '..';
import { fill, form, line, MAT, type Material, oval, QUALITY, type Quality } from '..';
import { fitted } from './rows';

/** The red dot. */
export const badge: Painter = fitted(28, 28, () => kit.badge());

/** A plain bead: a status lamp, a bullet, or the ground of a small number. */
export const bead =
  (material: Material): Painter =>
  (w, h) =>
    form(oval(w / 2, h / 2, Math.min(w, h) / 2 - 2), material, { shade: w / 9, edge: 1.6, rim: 1.1 });

/** A small diamond before a heading or an entry. */
export const stud =
  (material: Material = 'gold'): Painter =>
  (w, h) =>
    form(kit.diamond(w / 2, h / 2, w / 2 - 2, h / 2 - 2), material, { shade: w / 7, edge: 1.4 });

/** A star; an unlit one marks what is still to be earned. */
export const star =
  (lit = true): Painter =>
  (w, h) =>
    kit.star(w / 2, h * 0.54, w / 2 - 1, lit);

/** The gold outline around what is chosen; its corners take 12 px. */
export const selection: Painter = (w, h) => kit.at(1.5, 1.5, kit.selection(w - 3, h - 3, 5.5));

/** A disc in the colour of a quality, for a number. */
export const qualityDisc =
  (quality: Quality): Painter =>
  (w, h) => {
    const disc = oval(w / 2, h / 2, w / 2 - 3);
    return (
      line(disc, MAT.lacquer.line, 5) + fill(disc, QUALITY[quality].body) + line(disc, QUALITY[quality].frame, 2.4)
    );
  };

/** A jagged flash behind a number. */
export const flash =
  (material: Material = 'vermilion'): Painter =>
  (w, h) =>
    kit.transformed(
      `translate(${w / 2} ${h / 2}) scale(${w / 100} ${h / 100})`,
      fill(kit.burst(50, 30, 11, 0.1, 7), MAT[material].shade) +
        fill(kit.burst(42, 24, 11, 0.1, 7), MAT[material].body),
    );
