/*
 * Renders the pictures and clips of the catalogue to pixels and checks that none is blank or holds
 * a broken number. The failing keys or paths are collected and compared with an empty list, so one
 * run names all of them. A table of stretchable backgrounds is then tested for a flat middle,
 * because ornament there would smear when a screen scales the picture.
 */
import { describe, expect, it } from 'vitest';
import { catalog } from '..';
import { clipFrame } from '../pipeline/clips';
import type { PictureRow } from '../types';
import { range, renderPixels, text } from '.';

const draw = ([, width, height, paint]: PictureRow) => renderPixels(width, height, paint(width, height));

/** The renderer skips a path with a broken number in it without a word. */
function isSound(width: number, height: number, body: string): boolean {
  // The text is searched before rendering because pixels may not show the fault: a picture can
  // lose one path and still have others.
  if (/\bNaN|undefined|Infinity/.test(body)) return false;
  // Every fourth value is an alpha; one pixel above 16 of 255 is enough, so a faint haze still
  // counts as blank.
  return renderPixels(width, height, body).some((value, i) => i % 4 === 3 && value > 16);
}

describe('the art', () => {
  it('draws every picture, and none blank', { timeout: 300_000 }, () => {
    const pictures = [...catalog.pictures.values()];
    // An empty catalogue would pass the next check, as nothing in it could fail.
    expect(pictures.length).toBeGreaterThan(0);
    expect(pictures.filter(([, w, h, paint]) => !isSound(w, h, paint(w, h))).map(([key]) => key)).toEqual([]);
  });

  it('draws every clip from its first frame to its last', { timeout: 300_000 }, () => {
    // First, middle and last frame stand for the clip: 8 frames give 0, 4 and 7, a single frame
    // gives 0 three times.
    const broken = [...catalog.clips.values()].filter((clip) =>
      [0, Math.floor(clip.frames / 2), clip.frames - 1]
        .map((index) => clipFrame(clip, index))
        .some(({ width, height, draw }) => !isSound(width, height, draw())),
    );
    expect(broken.map(({ path }) => path)).toEqual([]);
  });

  it('refuses a character that the font lacks', () => {
    expect(() => text(0, 0, '🐉')).toThrow('no glyph');
  });

  // After the key come x, y, width and height of the stretched middle. A width or height of 0
  // leaves that direction unchecked.
  it.each([
    ['bgSkin_json.bg_panel_1_png', 15, 17, 1, 1],
    ['bgSkin_json.bg_panel_2_png', 30, 30, 10, 10],
    ['bgSkin_json.bg_title_1_png', 250, 0, 1, 0],
    ['bgSkin_json.bg_tips_png', 30, 30, 1, 1],
    ['bgSkin_json.bg_1_png', 8, 8, 2, 3],
    ['bgSkin_json.bg_2_png', 10, 4, 3, 2],
    ['bgSkin_json.bg_3_png', 7, 5, 1, 1],
    ['bgSkin_json.bg_4_png', 5, 5, 2, 2],
    ['bgSkin_json.bg_6_png', 75, 13, 2, 2],
    ['bgSkin_json.bg_9_png', 84, 0, 2, 0],
    ['bgSkin_json.bg_10_png', 15, 15, 1, 1],
    ['bgSkin_json.bg_12_png', 18, 18, 6, 6],
    ['bgSkin_json.bg_bar_1_png', 120, 0, 16, 0],
    ['btnSkin_json.btn_3_png', 55, 0, 12, 0],
    ['itemSkin_json.item_select_1_png', 13, 12, 16, 18],
    ['gameloader_json.login_barBg_png', 34, 0, 1, 0],
    ['image/awardShow/bg.png', 0, 258, 0, 9],
  ])('keeps ornament out of the stretched middle of %s', (key, x, y, w, h) => {
    const row = catalog.pictures.get(key);
    if (!row) throw new Error(`No picture ${key}`);
    const [, width, height] = row;
    const pixels = draw(row);
    // The largest difference in one channel between two pixels, which are given by index and not
    // by byte.
    const step = (from: number, to: number) =>
      Math.max(...range(4).map((channel) => Math.abs(pixels[from * 4 + channel] - pixels[to * 4 + channel])));
    // The pixel before the middle counts too: a stretched picture blends it in.
    const across = range(w).flatMap((i) => range(height).map((v) => step(v * width + x - 1, v * width + x + i)));
    const down = range(h).flatMap((i) => range(width).map((u) => step((y - 1) * width + u, (y + i) * width + u)));
    expect(x + w).toBeLessThan(width);
    expect(y + h).toBeLessThan(height);
    expect(Math.max(...across, ...down)).toBeLessThanOrEqual(12);
  });
});
