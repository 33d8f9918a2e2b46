/*
 * Draws the pictures for the fight scene: rings for the ground, health bars and the loading view.
 * `ring` and `loadingGround` build markup from the width and height they are given, and
 * `battleScene` pairs them, and the shared painters, with names and sizes.
 */
import { diamond, each, fill, form, glow, line, MAT, type Material, oval, poly, rect, wash } from '../../art';
import { barFill, barTrack, plate, sheet } from '../../art/painters';
import type { FeatureContent, Painter } from '../../types';

/** The ring on the ground under a general. */
const ring =
  (material: Material): Painter =>
  (w, h) => {
    const [x, y] = [w / 2, h / 2];
    // At 124 by 44 the centre is 62, 22 and the radii are 54 and 16. The outline thus ends at x 8
    // and 116, where the two diamonds sit, so both insets of 8 must change together.
    const path = oval(x, y, x - 8, y - 6);
    const { line: dark, light, rim } = MAT[material];
    return (
      glow(x, y, x, light, 0.55, y) +
      line(path, dark, 6) +
      line(path, light, 3.5) +
      line(oval(x, y, x - 17, y - 10), rim, 1.2) +
      each([8, w - 8], (end) => form(diamond(end, y, 6, 4.5), material))
    );
  };

/** Two camps in their colours, parted by a slanting seam of gold. */
const loadingGround: Painter = (w, h) => {
  const [top, bottom] = [w * 0.56, w * 0.44];
  // Both camps end on the same slanted edge, from x 358.4 at the top to 281.6 at the bottom when
  // the width is 640, so no gap opens between them.
  const camp = (edge: number, color: string) =>
    fill(
      poly([
        [edge, 0],
        [top, 0],
        [bottom, h],
        [edge, h],
      ]),
      color,
    );
  const seam = `M${top} 0L${bottom} ${h}`;
  return (
    camp(0, MAT.vermilion.shade) +
    camp(w, MAT.silk.shade) +
    glow(w * 0.22, h * 0.45, h * 0.5, MAT.vermilion.light, 0.5) +
    glow(w * 0.78, h * 0.45, h * 0.5, MAT.silk.light, 0.6) +
    line(seam, MAT.gold.line, 7) +
    line(seam, MAT.gold.body, 2.5) +
    wash(rect(0, 0, w, h), [
      [0, '#0b0605', 0.9],
      [0.3, '#0b0605', 0.25],
      [0.65, '#0b0605', 0.25],
      [1, '#0b0605', 0.95],
    ])
  );
};

/** The marks of the generals on the field, and the loading view. */
export const battleScene: FeatureContent = {
  pictures: sheet('fightScene', [
    ['ring_attacker', 124, 44, ring('gold')],
    ['ring_defender', 124, 44, ring('vermilion')],
    ['hp_track', 88, 12, barTrack],
    ['hp_attacker', 84, 8, barFill('jade')],
    ['hp_defender', 84, 8, barFill('vermilion')],
    ['loading_bg', 640, 360, loadingGround],
    ['loading_name', 340, 60, plate()],
  ]),
};
