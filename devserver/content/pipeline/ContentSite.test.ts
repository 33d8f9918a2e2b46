/*
 * Tests the way from a feature's rows to the bytes that are served. `open` merges one feature,
 * builds a site over the test's own cache folder and returns readers that fetch an address and
 * decode it. The drawings are plain floods of colour, so a few pixels show whether a picture was
 * mixed up, cut wrongly or taken from the cache.
 */
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { inflateSync } from 'node:zlib';
import { PNG } from 'pngjs';
import { afterEach, beforeEach, expect, it } from 'vitest';
import type { FeatureContent, Painter } from '../types';
import { pack } from './atlas';
import { ContentSite } from './ContentSite';
import { mergeFeatures } from './catalog';

let cache: string;
// A new folder for each test, as a drawing stored by one could otherwise answer in another.
beforeEach(() => {
  cache = mkdtempSync(join(tmpdir(), 'content-'));
});
afterEach(() => rmSync(cache, { recursive: true }));

/** Always the same id, and larger than its picture. */
const flood = (color: string, opacity = 1) =>
  `<linearGradient id="a"><stop stop-color="${color}" stop-opacity="${opacity}"/></linearGradient>` +
  '<rect x="-5" y="-5" width="40" height="40" fill="url(#a)"/>';
const red: Painter = () => flood('#f00');
/**
 * An opacity of 0.2 is 51 of 255, the `33` at the end of the expected `0000ff33`.
 */
const faintBlue: Painter = () => flood('#00f', 0.2);

function open(content: FeatureContent) {
  const site = new ContentSite(mergeFeatures({ content }), ['a', '乙'], cache);
  // A missing file becomes an empty buffer, on which `json` then fails while parsing.
  const bytes = async (url: string) => Buffer.from((await site.serve(`/resource/${url}`))?.body ?? []);
  const json = async (url: string) => JSON.parse(`${await bytes(url)}`);
  return { site, bytes, json, png: async (url: string) => PNG.sync.read(await bytes(url)) };
}

/** The different colours in a rectangle and the 2 pixels around it. */
function colorsAround(png: PNG, { x, y, w, h }: Record<string, number>): string[] {
  const colors = new Set<string>();
  // The 2 pixels are the padding that `pack` leaves around a piece. A single colour in the result
  // means that the padding repeats the picture's edge and no neighbour shows in it.
  for (let row = y - 2; row < y + h + 2; row++) {
    for (let column = x - 2; column < x + w + 2; column++) {
      const start = (row * png.width + column) * 4;
      colors.add(png.data.toString('hex', start, start + 4));
    }
  }
  return [...colors];
}

// Both drawings call their gradient `a` and paint beyond their size. In the shared sheet, a
// mixed-up id would give one picture the other's colour, and an uncut edge would spill over its
// surroundings.
it('packs a sheet whose pictures keep their own colours out to their extruded edges', async () => {
  const { json, png } = open({
    pictures: [
      ['skin_json.red_png', 10, 12, red],
      ['skin_json.blue_jpg', 20, 8, faintBlue],
    ],
  });
  const { file, frames } = await json('assets/ui/skin.json');
  const sheet = await png(`assets/ui/${file}`);
  expect(frames).toMatchObject({ red_png: { w: 10, h: 12 }, blue_jpg: { w: 20, h: 8 } });
  expect(colorsAround(sheet, frames.red_png)).toEqual(['ff0000ff']);
  expect(colorsAround(sheet, frames.blue_jpg)).toEqual(['0000ff33']);
});

it('keeps a large sheet within 2048 pixels, its pictures apart', () => {
  const piece = (width: number, height: number) => ({ name: 'piece', width, height, draw: () => '' });
  // Sixty pieces with scattered widths from 50 up to at most 949, and heights from 9 to 422.
  const { width, height, pieces } = pack(
    Array.from({ length: 60 }, (_, i) => piece(50 + ((i * 337) % 900), 9 + i * 7)),
  );
  expect(width).toBeLessThanOrEqual(2048);
  for (const a of pieces) {
    expect(a.x + a.width + 2 <= width && a.y + a.height + 2 <= height).toBe(true);
    // The gap of 4 is the padding of two neighbours. Pieces that are in neither order, sideways or
    // downwards, are too close; a piece is never before itself, so only `a` may remain.
    const before = (p: typeof a, q: typeof a) => p.x + p.width + 4 <= q.x || p.y + p.height + 4 <= q.y;
    expect(pieces.filter((b) => !before(a, b) && !before(b, a))).toEqual([a]);
  }
  // With its padding this piece needs 2049 pixels, one more than allowed.
  expect(() => pack([piece(2045, 1)])).toThrow('too wide');
});

it('takes an unchanged drawing from the cache and draws a changed one anew', async () => {
  const picture = (paint: Painter) => open({ pictures: [['image/a.jpg', 10, 10, paint]] });
  await picture(red).bytes('assets/image/a.jpg');
  // The single stored file is overwritten with a marker. Each call of `picture` opens a new site,
  // so the marker can only come back from the folder, not from a file kept in memory.
  writeFileSync(join(cache, readdirSync(cache)[0]), 'stored');
  expect(`${await picture(red).bytes('assets/image/a.jpg?v=0.5')}`).toBe('stored');
  // Another colour makes another drawing, so the marker must not answer here.
  expect((await picture(faintBlue).png('assets/image/a.jpg')).data.toString('hex', 0, 4)).toBe('0000ff33');
});

it('serves a clip with its origin at 190, 190 and, when asked, as a group', async () => {
  const draw = (time: number) => flood(time < 0.5 ? '#f00' : '#00f');
  const { json, png } = open({
    clips: [
      { path: 'effect/fight/vs', width: 20, height: 10, frames: 2, origin: [4, 10], group: true, draw },
      { path: 'effect/ui/1', width: 20, height: 10, frames: 1, draw },
    ],
  });
  const { groups, resources } = await json('default.res.json');
  expect(groups).toEqual({ vs: ['vs_json', 'vs_png'] });
  const { mc, res } = await json(resources.vs_json.url);
  const sheet = await png(resources.vs_png.url);
  const frames: { res: string; x: number; y: number }[] = mc.vs.frames;
  // The origin 4, 10 is taken from 190, 190. The two frames are drawn at the times 0 and 0.5,
  // hence red and then blue.
  expect(frames.map(({ res: name, x, y }) => [x, y, ...colorsAround(sheet, res[name])])).toEqual([
    [186, 180, 'ff0000ff'],
    [186, 180, '0000ffff'],
  ]);
  // Without an origin the middle of the 20 x 10 picture counts: 190 - 10 and 190 - 5.
  expect((await json('assets/effect/ui/1.json')).mc[1].frames).toMatchObject([{ x: 180, y: 185 }]);
});

it('serves a text file as it is written', async () => {
  const { site } = open({ files: { 'map/a/map_1.xml': () => '<map name="甲"/>' } });
  const file = await site.serve('/resource/assets/map/a/map_1.xml?v=1');
  expect([file?.type, `${file?.body}`]).toEqual(['application/xml', '<map name="甲"/>']);
});

it('answers a placeholder for a missing picture only', async () => {
  const { site, bytes, png } = open({});
  // A long name full of markup characters must still give a valid drawing.
  expect((await png(`assets/icon/${'<&'.repeat(200)}.png`)).width).toBe(100);
  expect(await bytes('assets/icon/1.png')).not.toEqual(await bytes('assets/icon/2.png'));
  // Neither other kinds of file nor pictures in the clip folders get a placeholder.
  const missing = ['ui/a.json', 'sound/a.mp3', 'effect/ui/1.png', 'model/horse/1/m.png', '../../package.json'];
  for (const url of missing) expect(await site.serve(`/resource/assets/${url}`), url).toBeUndefined();
});

it('writes the configuration pack with lengths in bytes, and the word list', async () => {
  const { bytes } = open({ tables: { language: [{ 1: '確定' }, { 2: 'b' }] } });
  const data = inflateSync(await bytes('assets/config/res_mpt'));
  const tables: Record<string, unknown> = {};
  // Each entry is a 2-byte length, the name, a 4-byte length and the JSON. Were lengths counted in
  // characters, `確定` would count 2 instead of 6 bytes and the next entry would be read from the
  // wrong place.
  for (let at = 4; at < data.length; ) {
    const nameEnd = at + 2 + data.readUInt16LE(at);
    const textEnd = nameEnd + 4 + data.readInt32LE(nameEnd);
    tables[data.toString('utf8', at + 2, nameEnd)] = JSON.parse(data.toString('utf8', nameEnd + 4, textEnd));
    at = textEnd;
  }
  expect(Object.keys(tables)).toHaveLength(data.readInt32LE(0));
  // `effect.json` is there although no feature fills it, since the shared tables exist from the
  // start.
  expect(tables).toMatchObject({ 'language.json': { 1: '確定', 2: 'b' }, 'effect.json': {} });
  expect(`${inflateSync(await bytes('assets/config/simple_data_filter_xmlbak'))}`).toBe('a|乙');
});

it('reports a key or id with two meanings, but not one said twice', () => {
  const { conflicts } = mergeFeatures({
    a: { pictures: [['s_json.p_png', 1, 1, red]], tables: { language: { 1: 'x' }, sys_param: { 1: { num: 1 } } } },
    b: { pictures: [['s_json.p_png', 2, 1, red]], tables: { language: [{ 1: 'y' }], sys_param: { 1: { num: 1 } } } },
  });
  // The picture differs in width and the word in its text, while the equal `sys_param` rows pass.
  expect(conflicts).toEqual(['picture s_json.p_png, again in b', 'language 1, again in b']);
  const { site } = open({
    pictures: [
      ['cloud_png', 1, 1, red],
      ['image/cloud.png', 1, 1, red],
    ],
  });
  // The key `cloud_png` leads to the same address that the second row spells out.
  expect(site.conflicts).toEqual(['file assets/image/cloud.png']);
});
