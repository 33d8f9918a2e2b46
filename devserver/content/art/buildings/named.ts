/*
 * Composes each named building from halls, blocks and props, and gives them out by name. Entries
 * are functions, so a drawing is made only when `building` asks for it, and the type of valid
 * names follows from the keys of the table. Parts are placed in ground coordinates and joined as
 * strings. Nothing sorts them by depth: what comes later paints over what came before, so what
 * stands behind has to be joined first.
 */
import type { Material } from '../colour';
import { emblem } from '../emblems/all';
import { form } from '../form';
import { oval, polyline } from '../paths';
import { at, fill, glow, line } from '../svg';
import { hall } from './hall';
import { block, groundShadow, iso, isoPoly, spot, stairs } from './oblique';
import { banner, lamp, silo } from './props';
import { roof } from './roof';

/** Bright roofs, gold trim and one prop for the function; the origin is the middle of the ground plan. */
export const BUILDINGS = {
  // Two terraces of 9 carry the hall, which is lifted by 16.5 px because a height of 18 comes to
  // 18 * 0.92 = 16.56 on the screen. The fires stand at depth 84 on the lower terrace, between the
  // upper one's edge at 78 and its own at 92, hence their height of 9.
  palace: () =>
    groundShadow(126, 96) +
    block(122, 92, 0, 9, 'stone') +
    block(108, 78, 9, 9, 'stone') +
    stairs(78, 18, 20, 6) +
    at(
      0,
      -16.5,
      hall({
        storeys: [
          [80, 48, 52],
          [56, 30, 36],
        ],
        base: 10,
        rise: 48,
        eave: 18,
        bays: 7,
        ribs: 21,
        steps: 20,
      }),
    ) +
    [
      [-100, 84],
      [100, 84],
    ]
      .map(([x, y]) =>
        spot(
          x,
          y,
          form('M-5,0V-16H5V0Z', 'stone', { shade: 3, edge: 1 }) +
            glow(0, -22, 26, '#ff9c46', 0.8) +
            fill('M-5,-16Q-7,-24 0,-32Q7,-24 5,-16Z', '#ffbf5e'),
          9,
        ),
      )
      .join(''),
  // The lamps hang just in front of the eaves, which reach a depth of 36 + 12 = 48. The lower roof
  // starts at 6 + 42 - 3 = 45, so a change to storey, base or eave means moving the lamps as well.
  tavern: () =>
    hall({
      storeys: [
        [50, 36, 42],
        [39, 27, 34],
      ],
      base: 6,
      material: 'bronze',
      rise: 36,
      eave: 12,
      trim: 'vermilion',
    }) +
    [-46, -18, 18, 46].map((x) => spot(x, 49, lamp(12), 42)).join('') +
    spot(70, 52, banner('酒', 70)),
  // The chimney comes before the hall, whose roof then hides its foot. The hearth and the steel
  // piece come after it and stand to the left and right of the stairs, which take up x from -11 to
  // 11.
  forge: () =>
    spot(
      -36,
      -26,
      form('M-11,0V-110H11V0Z', 'stone', { shade: 8, edge: 1.3 }) +
        fill('M-9,-110H9V-104H-9Z', '#ff9c46') +
        glow(0, -114, 34, '#ff7a2e', 0.75),
    ) +
    hall({ storeys: [[48, 36, 42]], base: 5, material: 'steel', wall: 'wood', rise: 36, trim: 'bronze' }) +
    spot(
      -22,
      66,
      glow(0, -8, 46, '#ff7a2e', 0.6) +
        form('M-15,0L-11,-12H11L15,0Z', 'stone', { shade: 4, edge: 1.2 }) +
        fill('M-9,-12Q-6,-26 0,-22Q5,-30 9,-12Z', '#ff8a3a') +
        fill('M-4,-12Q-1,-20 4,-12Z', '#ffe3a0'),
    ) +
    spot(36, 64, form('M-12,-10H12L7,-5H4V0H-5V-5H-8Z', 'steel', { shade: 2, edge: 1.2 })),
  // The last argument of each `spot` is 6, the height of the platform, so the silos stand on it
  // and not in it.
  granary: () =>
    groundShadow(62, 52) +
    block(62, 52, 0, 6, 'stone') +
    spot(-32, -22, silo(21, 32), 6) +
    spot(32, -22, silo(21, 32), 6) +
    spot(-24, 26, silo(21, 32), 6) +
    spot(38, 28, at(-14, -24, emblem('grain'), 0.34), 6),
  // Each roof but the top one rises 14, half of `rise`. The first storey starts at 9 and its roof
  // at 9 + 36 - 3 = 42, and the second storey starts at 42 + 14 - 3 = 53.
  pagoda: () =>
    hall({
      storeys: [
        [36, 36, 36],
        [30, 30, 30],
        [24, 24, 27],
        [18, 18, 24],
      ],
      base: 9,
      rise: 28,
      eave: 11,
      bays: 5,
      ribs: 10,
      spire: true,
    }),
  // The small hall has its own base on top of the yard's height of 6 and no stairs. The rack is
  // drawn twice along the same path, wide and dark, then narrow and light, which gives it an
  // outline.
  barracks: () =>
    groundShadow(76, 62) +
    block(76, 62, 0, 6, 'wood', '#5d3b25') +
    spot(
      -34,
      -30,
      hall({
        storeys: [[30, 20, 30]],
        base: 3,
        material: 'silk',
        rise: 26,
        eave: 9,
        bays: 3,
        ribs: 9,
        steps: 0,
        trim: 'bronze',
      }),
      6,
    ) +
    spot(42, -26, at(-19, -42, emblem('drum'), 0.42), 6) +
    spot(-52, 36, banner('武', 62, 'silk'), 6) +
    spot(58, 40, banner('練', 62), 6) +
    spot(
      8,
      30,
      line('M-17,0L-13,-28M17,0L13,-28M-17,-20H17', '#170b06', 4) +
        line('M-17,0L-13,-28M17,0L13,-28M-17,-20H17', '#99673b', 2) +
        [-9, -2, 5]
          .map((x) => line(`M${x},0L${x + 3},-40`, '#c9c2b0', 1.8) + fill(`M${x + 1},-39l2,-9l3,9Z`, '#fbf0d4'))
          .join(''),
      6,
    ),
  // The gateway lies flat in the front face of the block, at depth 34. The lighter shape begins at
  // -11 instead of -17, so a dark strip on the left reads as the thickness of the wall. The hall
  // is lifted by 44 px, since the wall's height of 48 comes to 48 * 0.92 = 44.16, and has no base
  // of its own.
  gate: () =>
    groundShadow(96, 34) +
    block(96, 34, 0, 48, 'stone', '#6a5a50') +
    fill(
      isoPoly([
        [-17, 34, 0],
        [17, 34, 0],
        [17, 34, 26],
        [11, 34, 35],
        [0, 34, 38],
        [-11, 34, 35],
        [-17, 34, 26],
      ]),
      '#0c0708',
    ) +
    fill(
      isoPoly([
        [-11, 34, 0],
        [17, 34, 0],
        [17, 34, 25],
        [8, 34, 32],
        [-4, 34, 31],
        [-11, 34, 22],
      ]),
      '#d27a35',
    ) +
    [-88, -66, -44, -22, 0, 22, 44, 66, 88]
      .map((x) => spot(x, 32, fill('M-6,1L5,6V-4L-6,-9Z', '#a88a72') + fill('M5,6L9,4V-6L5,-4Z', '#3d3434'), 48))
      .join('') +
    at(0, -44, hall({ storeys: [[58, 20, 36]], base: 0, rise: 32, eave: 11, bays: 7, ribs: 17 })) +
    spot(-44, 36, lamp(14), 38) +
    spot(44, 36, lamp(14), 38),
  // Each stall is built around its own origin and then moved as a whole, which works because `iso`
  // is linear. The posts reach 32 while the roof starts at 28 and is painted later, so it covers
  // their ends. A `lift` of 0 keeps its corners straight.
  market: () =>
    groundShadow(68, 52) +
    block(68, 52, 0, 4, 'stone') +
    (
      [
        [-30, -22, 'vermilion'],
        [32, -22, 'jade'],
        [-30, 28, 'paper'],
        [32, 28, 'vermilion'],
      ] as const
    )
      .map(([x, y, c]) =>
        spot(
          x,
          y,
          block(19, 13, 0, 10, 'wood', '#c69a56') +
            [-12, -2, 8]
              .map((u, i) => spot(u, 2, fill(oval(0, -2, 4.5, 3.6), ['#dc5b38', '#f0c765', '#5fb597'][i]), 10))
              .join('') +
            line(
              polyline([iso(-19, 13, 0), iso(-19, 13, 32)]) + polyline([iso(19, 13, 0), iso(19, 13, 32)]),
              '#170b06',
              2.4,
            ) +
            roof([17, 0], [25, 19], 28, 12, { material: c, ribs: 7, lift: 0 }),
          4,
        ),
      )
      .join(''),
};

export type BuildingName = keyof typeof BUILDINGS;

export const building = (name: BuildingName) => BUILDINGS[name]();

/** An ordinary house, quiet so that the named buildings stand out. */
export const house = (halfWidth = 24, halfDepth = 18, material: Material = 'slate', lit = true) =>
  hall({
    storeys: [[halfWidth, halfDepth, 22]],
    base: 0,
    material,
    wall: 'wood',
    rise: 20,
    eave: 7,
    bays: 3,
    ribs: 7,
    trim: 'wood',
    lit,
  });
