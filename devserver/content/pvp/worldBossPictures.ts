/*
 * Draws the world boss's screens as SVG strings: the camp, the portrait's frame and one clip of
 * rays. Camp and frame both begin with the shared panel and set their contents a few pixels inside
 * it, so the border stays visible.
 */
import * as kit from '../art';
import { at, glow, line, MAT, rect, UI } from '../art';
import * as paint from '../art/painters';
import { verdict } from '../battle/hud/hudPictures';
import type { ClipRow, Painter, PictureRow } from '../types';

/** Where the player gets ready: dusk over a ridge, a lamp, and dark ground for the words. */
const camp: Painter = (w, h) =>
  paint.frame('panel')(w, h) +
  at(
    6,
    6,
    kit.clip(
      rect(0, 0, w - 12, h - 12, 6),
      kit.sky(w, 190) +
        kit.ridge(w, 150, 60, 12, '#6b3f4e', '#c46d52', 190) +
        kit.ridge(w, 186, 40, 5, '#2e1f1c', '#8a5a3a', h) +
        glow(90, 60, 200, UI.lamp, 0.3) +
        paint.flat(UI.well, 0.62)(w, h) +
        kit.translucent(0.16, at(w / 2 - 170, h - 330, kit.emblem('cleave'), 3.3)),
    ),
  );

/** Around the portrait, 308 x 480. */
const portraitFrame: Painter = (w, h) =>
  paint.frame('panel')(w, h) +
  at(4, 4, paint.flat(UI.well)(w - 8, h - 8)) +
  kit.translucent(0.25, at(w / 2 - 90, h / 2 - 110, kit.emblem('helmet', 'slate'), 1.8)) +
  line(rect(3, 3, w - 6, h - 6), MAT.gold.body, 2);

/**
 * The `frame` row is 8 px larger each way than the 308 x 480 portrait, for `portraitFrame` insets
 * its ground by 4 px on every side. The first plain row puts its picture under the name of another
 * sheet.
 */
export const worldBossPictures: PictureRow[] = [
  paint.panelTitle('worldBoss', '世界首領'),
  paint.panelTitle('bossAward', '獎勵一覽'),
  ['fightResultSkin_json.fightEnd_png', 410, 130, verdict('戰鬥結束', true)],
  ...paint.sheet('worldBossSkin', [
    ['ground', 456, 488, camp],
    ['frame', 316, 488, portraitFrame],
    ['timeGround', 396, 42, paint.ribbon(90, UI.field, 0.9)],
    ['namePlate', 300, 46, paint.plate('vermilion')],
    ['felled', 170, 116, paint.stamp('已伏誅')],
    ['awards', 76, 94, paint.tool('chest', '獎勵')],
  ]),
];

export const worldBossClips: ClipRow[] = [
  {
    path: 'effect/pvp/10058',
    width: 380,
    height: 380,
    frames: 12,
    // 190 is half the frame, and 186 stays just short of its edge.
    draw: (time) => at(190, 190, kit.rays(time, 186)),
  },
];
