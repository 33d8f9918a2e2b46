/*
 * Checks the size, place and announcement of glyph rows. The first two tests use the sample
 * content's real sheets; the last replaces the loader, to control when glyphs arrive and which one
 * fails.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Box, resources, stage } from '#engine';
import { loadSampleContent } from '#testing/game';
import { testBitmap } from '#testing/screen';
import { ImageFront, ImageFrontHorizontalAlign, ImageFrontVerticalAlign } from './ImageFront';

beforeEach(loadSampleContent);

test('glyphs overlap by the gap, and only the last text is announced', async () => {
  const front = ImageFront.getImageFront();
  const widths: number[] = [];
  front.addEventListener(ImageFront.RES_READY, () => widths.push(front.width));
  // An empty text is announced a little later, and by then the next call has raised the request
  // count, so it stays silent.
  front.setText('', 'front_vip', -40);
  front.setText('12345', 'front_vip', -40);
  front.setValue(12);
  await resources.idle();
  // `setValue` kept the sheet and the gap of -40, so two glyphs of 59 make 78.
  expect(widths).toEqual([59 + 59 - 40]);
  front.set({ horizontalAlign: ImageFrontHorizontalAlign.CENTER, verticalAlign: ImageFrontVerticalAlign.BOTTOM });
  expect(front.getBounds()).toMatchObject({ x: -39, y: -30, width: 78, height: 30 });
});

test('every sign has its glyph in the sheets', () => {
  // Eight characters, so eight keys must find a bitmap.
  const keys = new ImageFront().getNumTextClassList('+-%./x:0', 'front_black');
  expect(keys.filter((key) => resources.peekBitmap(key))).toHaveLength(8);
});

test('a row kept at the right edge moves when its glyphs come late, also if one fails', async () => {
  const glyph = testBitmap(20, 30, 'red');
  vi.spyOn(resources, 'loadBitmap').mockImplementation(async (key) => {
    if (key.includes('9')) throw new Error('gone');
    return glyph;
  });
  const front = stage.add(new Box(), { width: 148, height: 30 }).add(new ImageFront('129', 'late'), { right: 0 });
  expect(front.x).toBe(148);
  // A failed glyph also counts as done; otherwise this promise would never resolve.
  await new Promise((resolve) => front.once(ImageFront.RES_READY, resolve));
  // The failed 9 takes no width: two glyphs of 20 leave 148 - 40 = 108.
  expect(front.x).toBe(108);
});
