/*
 * Draws the arena's artwork as SVG strings and lists it in rows of name, width, height and
 * painter. A painter works from the size it is given, so the scenes are laid out largely in
 * fractions of it. Hub cards and the board scene share one recipe: a panel, then the drill ground
 * with a subject on it, clipped together to a rounded rectangle inside the frame. Later strings
 * cover earlier ones, so the order of a sum is its depth.
 */
import * as kit from '../art';
import { at, each, emblem, fill, glow, rect, UI, wash } from '../art';
import * as paint from '../art/painters';
import type { ClipRow, Painter, PictureRow } from '../types';

/** A drill ground at dusk, which darkens downwards. */
const drillGround = (w: number, h: number, seed: number) =>
  fill(rect(0, 0, w, h), UI.well) +
  kit.sky(w, h * 0.62) +
  kit.ridge(w, h * 0.5, h * 0.2, seed, '#6b3f4e', '#c46d52', h * 0.3) +
  kit.tower(w * 0.84, h * 0.6, h * 0.26, 3) +
  kit.ridge(w, h * 0.64, h * 0.1, seed + 5, '#3a2620', '#8a5a3a', h) +
  wash(rect(0, h * 0.56, w, h * 0.44), [
    [0, UI.well, 0],
    [1, UI.well, 0.9],
  ]);

/**
 * Both fighters stand on the line `foot`, 52 units either side of the middle; the distance grows
 * with the scale, so at 1.7 each is 88.4 px away and their spacing stays in proportion.
 */
const duel = (w: number, foot: number, scale: number) =>
  at(w / 2 - 52 * scale, foot, kit.fighter({ pose: 'strike' }), scale) +
  at(
    w / 2 + 52 * scale,
    foot,
    kit.mirrored(() => kit.fighter({ pose: 'raise', coat: 'silk' })),
    scale,
  );

/** The card of one entry of the hub. */
const hubCard =
  (words: string, seed: number, subject: (w: number, h: number) => string): Painter =>
  (w, h) =>
    paint.frame('panel')(w, h) +
    at(7, 7, kit.clip(rect(0, 0, w - 14, h - 14, 6), drillGround(w - 14, h - 14, seed) + subject(w - 14, h - 14))) +
    at(w / 2 - 130, h - 66, kit.plate(260, 46, words, { material: 'vermilion', size: 27 }));

/**
 * The emblems start 190 and 60 px left of the middle and 70 px right of it. The second is raised
 * by 22 px and drawn larger, so that it leads the group.
 */
const trophies = (w: number, h: number) =>
  glow(w / 2, h * 0.46, 130, UI.lamp, 0.6) +
  each(['cleave', 'drum', 'flag'] as const, (name, index) =>
    at(w / 2 - 190 + 130 * index, h * 0.28 - (index === 1 ? 22 : 0), emblem(name), index === 1 ? 1.35 : 1.2),
  );

/**
 * The clip is 12 px smaller than the picture because it starts 6 px in; ground and duel must get
 * the same reduced size, or their middle would drift from the frame's.
 */
const boardScene: Painter = (w, h) =>
  paint.frame('panel')(w, h) +
  at(6, 6, kit.clip(rect(0, 0, w - 12, h - 12, 6), drillGround(w - 12, h - 12, 3) + duel(w - 12, h * 0.56, 0.76)));

export const arenaPictures: PictureRow[] = [
  paint.panelTitle('arena', '演武場'),
  paint.panelTitle('arena_rank', '演武排行'),
  paint.panelTitle('arena_report', '戰報'),
  ['image/pve/bg_1.png', 520, 319, hubCard('諸侯演武', 3, (w, h) => duel(w, h * 0.74, 1.7))],
  ['image/pve/bg_2.png', 520, 319, hubCard('群英比武', 8, trophies)],
  ['image/awardShow/arena_best.png', 260, 64, paint.title('名次新高')],
  ...paint.sheet('arenaSkin', [
    ['arena_scene', 430, 260, boardScene],
    ['arena_banner', 300, 44, paint.plate('vermilion')],
    ['arena_rank', 84, 36, paint.title('排名')],
    ['arena_strip', 430, 32, paint.ribbon(90, UI.field, 0.9)],
    ['arena_report', 76, 94, paint.tool('scroll', '戰報')],
    ['arena_ranking', 76, 94, paint.tool('notice', '排行')],
    ['arena_awards', 76, 94, paint.tool('chest', '獎勵')],
    ['arena_shop', 154, 67, paint.button('primary', '榮譽商店')],
    ['arena_defence', 154, 67, paint.button('plain', '防守布陣')],
  ]),
  ...paint.sheet('arenaResult', [
    ['historyRank', 180, 40, paint.title('歷史最高')],
    ['rankUp', 180, 40, paint.title('名次上升')],
    ['getAward', 180, 40, paint.title('獲得獎勵')],
  ]),
  ...paint.sheet('fightResultSkin', [
    ['fightResult_4', 360, 40, paint.title('恭喜，演武排名上升至')],
    ['fightResult_5', 44, 40, paint.title('名')],
    ['fightResult_7', 240, 40, paint.title('演武排名不變')],
    ['fightResult_10', 440, 44, paint.caption('技不如人，名次未變', { size: 32, carved: true, color: UI.cream })],
  ]),
];

/**
 * Each path is `effect/` plus the `src` of its row in the arena's effect table, so the two have to
 * change together.
 */
export const arenaClips: ClipRow[] = [
  { path: 'effect/pvp/10047', width: 380, height: 380, frames: 16, draw: (time) => at(190, 190, kit.rays(time, 186)) },
  {
    path: 'effect/pvp/10048',
    width: 640,
    height: 240,
    frames: 16,
    // The origin moves to the middle of the 640 x 240 frame.
    draw: (time) => at(320, 120, kit.twinkle(time, 640, 240, 20)),
  },
];
