// The land under the maps, and what stands on it.
import * as kit from '../../art';
import { at, each, fill, form, line, MAT, type Material, oval, range, rect, seeded, UI, wash } from '../../art';
import * as paint from '../../art/painters';
import type { Painter } from '../../types';

interface Land {
  ground: string;
  patch: string;
  hills: string;
  water: string;
  leaves: Material;
}

const LANDS: Land[] = [
  { ground: '#66533f', patch: '#7a6446', hills: '#4a3a3c', water: '#3a4670', leaves: 'russet' },
  { ground: '#3f4d36', patch: '#4d5c3c', hills: '#2f3a3c', water: '#2b6a6b', leaves: 'leaf' },
  { ground: '#4d4a55', patch: '#5f5b64', hills: '#363450', water: '#46598a', leaves: 'jade' },
];

const hill = (size: number, color: string) =>
  fill(
    `M${-size},0L${-size * 0.2},${-size * 0.9}L${size * 0.15},${-size * 0.5}L${size * 0.45},${-size * 0.7}L${size * 1.1},0Z`,
    color,
  ) +
  fill(
    `M${-size * 0.2},${-size * 0.9}L${size * 0.15},${-size * 0.5}L${size * 0.45},${-size * 0.7}L${size * 1.1},0H0Z`,
    UI.ink,
    'opacity=".25"',
  ) +
  line(`M${-size},0L${-size * 0.2},${-size * 0.9}`, '#c69a56', 1.3, 'opacity=".5"');

/** A country seen from above, kept quiet for the markers: patches, a river, hills and groves under a far range. */
export const country =
  (landIndex: number, seed: number): Painter =>
  (w, h) => {
    const land = LANDS[landIndex % LANDS.length];
    const random = seeded(seed * 7919);
    const somewhere = () => [40 + random() * (w - 80), 130 + random() * (h - 140)] as const;
    const patches = each(range(26), () =>
      fill(oval(...somewhere(), 60 + random() * 120, 14 + random() * 26), land.patch, 'opacity=".55"'),
    );
    const source = w * (0.3 + random() * 0.4);
    const course = `M${source},70C${source - 260},220 ${source + 300},330 ${source + 40},450S${source - 120},600 ${source - 60},${h + 20}`;
    const river =
      line(course, UI.ink, 40, 'opacity=".25"') +
      line(course, land.water, 30) +
      line(course, '#d5d2dc', 2, 'opacity=".25" stroke-dasharray="26 44"');
    const grove = () => kit.tree(11, land.leaves) + at(17, 7, kit.tree(9, land.leaves));
    const places = range(44)
      .map(somewhere)
      .sort((a, b) => a[1] - b[1]);
    const growth = kit.thin(0.6, () =>
      each(places, ([x, y], i) => at(x, y, i % 3 ? grove() : hill(30 + random() * 26, land.hills))),
    );
    const horizon =
      kit.sky(w, 80) +
      kit.ridge(w, 74, 54, seed + 3, '#5a3f52', '#f2a862', 10) +
      kit.ridge(w, 96, 46, seed + 9, land.hills, '#c46d52', 4);
    const dusk = wash(rect(0, 96, w, h - 96), [
      [0, '#f2a862', 0.2],
      [0.3, UI.night, 0.08],
      [0.75, UI.night, 0.2],
      [1, UI.night, 0.75],
    ]);
    return fill(rect(0, 0, w, h), land.ground) + patches + river + horizon + kit.translucent(0.72, growth) + dusk;
  };

/** Leaves a torn edge free, through which the ground behind a map shows. */
export const framed =
  (scene: Painter): Painter =>
  (w, h) => {
    const edge = kit.tray(6, 18, w - 12, h - 22, 14);
    return kit.clip(edge, scene(w, h)) + line(edge, MAT.bronze.line, 6) + line(edge, MAT.bronze.body, 2.4);
  };

/** The ground of a list row: a skyline that darkens towards the name. */
export const skyline =
  (landIndex: number): Painter =>
  (w, h) => {
    const edge = kit.tray(3, 4, w - 6, h - 8, 6);
    const view =
      kit.sky(w, h) +
      kit.ridge(w, h - 14, 46, landIndex + 2, LANDS[landIndex].hills, '#f2a862', 14) +
      kit.tower(300, h - 6, 74);
    const shade = wash(
      rect(0, 0, w, h),
      [
        [0, UI.ink, 0.9],
        [0.55, UI.ink, 0.3],
        [1, UI.ink, 0.7],
      ],
      1,
      0,
    );
    return kit.clip(edge, view + shade) + line(edge, MAT.bronze.shade, 2);
  };

/** The road on which the trial's two generals meet; their feet stand at y 350. */
export const trialRoad: Painter = (w, h) => {
  const towers = each([180, 620, 1050, 1500], (x, i) => kit.tower(x, 282, 120 + 30 * (i % 2), 1 + (i % 3)));
  const posts = each(range(7), (i) => at(120 + 240 * i, 300, kit.banner('試', 62, i % 2 ? 'silk' : 'vermilion')));
  const ground = wash(rect(0, 280, w, h - 280), [
    [0, '#8a6a48'],
    [0.2, '#66533f'],
    [0.5, '#2e2422'],
  ]);
  const rocks = each(range(9), (i) => at(60 + 197 * i, 408 + 14 * (i % 3), kit.rock(12 + 4 * (i % 2))));
  const ranges =
    kit.ridge(w, 250, 130, 5, '#6a4258', '#f2a862', 40) + kit.ridge(w, 282, 80, 11, '#3b2b52', '#c46d52', 4);
  return (
    kit.sky(w, 282) + ranges + towers + ground + fill(rect(0, 322, w, 56), '#c69a56', 'opacity=".18"') + posts + rocks
  );
};

export const stronghold =
  (name: kit.BuildingName, scale: number): Painter =>
  (w, h) =>
    at(
      w / 2,
      h * 0.74,
      kit.thin(0.8, () => kit.building(name)),
      scale,
    );

export const hamlet: Painter = (w, h) =>
  at(
    w / 2,
    h * 0.72,
    kit.hall({
      storeys: [
        [50, 36, 40],
        [36, 24, 30],
      ],
      material: 'bronze',
    }),
    0.56,
  );

/** The stand of a head of 80 px whose upper edge lies at `top`. */
export const headStand =
  (top: number, metal: Material): Painter =>
  (w, h) => {
    const flag = () => at(42, top + 66, kit.banner('', 84));
    const flags = metal === 'gold' ? at(w / 2, 0, flag() + kit.mirrored(flag)) : '';
    return (
      fill(oval(w / 2, h - 10, w / 2 - 4, 9), UI.ink, 'opacity=".5"') +
      flags +
      form(kit.diamond(w / 2, top - 7, 18, 11), metal, { shade: 3 }) +
      form(kit.tray(w / 2 - 47, top - 7, 94, 94, 6), metal, { shade: 4 }) +
      fill(rect(w / 2 - 40, top, 80, 80), UI.well)
    );
  };

/** Two swords that meet and part, around the origin. */
export function clash(time: number): string {
  const sword = () =>
    kit.transformed(`rotate(${-16 * kit.bump(time)} -20 20)`, at(-32, -32, kit.emblem('sword'), 0.64));
  return kit.glow(0, 0, 38, UI.lamp, 0.5) + sword() + kit.mirrored(sword);
}

/** The ground of a defense panel: a heading across the middle parts defenders from drops. */
export const defenseGround =
  (headingY: number): Painter =>
  (w) =>
    kit.glow(w / 2, 90, 300, '#ff9a45', 0.22, 88) +
    at(30, headingY - 15, paint.ribbon(120, UI.field)(w - 60, 30)) +
    kit.text(w / 2, headingY, '戰利品', { size: 20, carved: true, align: 'middle', color: UI.gold });

/** Hit points, mana and troops, each 97 x 10 and 13 apart. */
export const threeBars: Painter = (w, h) =>
  paint.barTrack(w, h) +
  each(['vermilion', 'silk', 'jade'] as const, (material, i) => at(4, 4 + 13 * i, paint.barFill(material)(97, 10)));

/** An emblem in the lamp's light, over a name board. */
export const trophy =
  (name: kit.EmblemName, caption: string, board: Material): Painter =>
  (w, h) =>
    kit.glow(w / 2, 60, 60, UI.lamp, 0.7) +
    at(w / 2 - 55, 2, kit.emblem(name), 1.1) +
    at(10, h - 44, paint.plate(board, caption)(w - 20, 44));
