/*
 * Checks text boxes from measuring and wrapping to the pixels on the stage. The layout tests read
 * sizes and lines without drawing, and rest on a Chinese character being as wide as the size and a
 * digit or Latin letter half of that. The drawing tests render the stage and compare single pixels
 * or its whole corner, with glyphs from the one shared `glyphAtlas`.
 */
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { Box, clock, GlowFilter, type Props, resources, stage, TextBox, warmGlyphs } from '#engine';
import { pixelAt, tap, testBitmap } from '#testing/screen';
import { getRenderer } from '../render/renderer';
import { glyphAtlas } from './GlyphAtlas';

const RED = [255, 0, 0];
const textBox = (props: Props<TextBox>) => stage.add(new TextBox(), { size: 20, ...props });
const linesOf = (box: TextBox) => box.lines.map((line) => line.text);

/** All pixels of the stage's upper left corner. */
function corner(): string {
  stage.draw();
  const canvas = Object.assign(document.createElement('canvas'), { width: 200, height: 60 });
  canvas.getContext('2d')?.drawImage(stage.canvas, 0, 0);
  return canvas.toDataURL();
}

describe('measures', () => {
  // Spacing counts only between things: three lines with 6 between them are 3 * 20 + 2 * 6 = 72
  // high, the last being the empty one after the final line feed, and three characters with 3
  // between them are 66 wide. `leading` in the markup beats `lineSpacing`, so 2 * 20 + 5 = 45.
  // `hspace` counts on both sides: 20 + 30 + 2 * 2 = 54.
  test.each<[Props<TextBox>, number, number]>([
    [{ text: '' }, 0, 0],
    [{ text: '將軍，12', bold: true, stroke: 2 }, 80, 20],
    [{ text: 'Level' }, 50, 20],
    [{ text: '將軍\n令\n', lineSpacing: 6 }, 40, 72],
    [{ text: '將軍令', letterSpacing: 3 }, 66, 20],
    [{ text: '將軍令', maxWidth: 50 }, 40, 40],
    [{ htmlText: "將<font size='30'>軍</font><br>令" }, 50, 50],
    [{ htmlText: "<textformat leading='5'>將\n軍</textformat>", lineSpacing: 9 }, 20, 45],
    [{ htmlText: "將<img src='a_json.b_png' width='30' height='40' hspace='2'>" }, 54, 40],
  ])('%j is %d x %d at once', (props, width, height) => {
    const box = new TextBox().set({ size: 20, ...props });
    expect([box.width, box.height, box.textWidth, box.textHeight]).toEqual([width, height, width, height]);
  });

  test('a width given by the parent wraps, and the parent follows the height', () => {
    const parent = stage.add(new Box(), { width: 60 });
    // The margins leave 60 - 20 = 40, two characters a line, hence three lines. Without a set
    // width the parent grows to 100 + 20.
    const box = parent.add(new TextBox('一二三四五'), { size: 20, left: 10, right: 10 });
    expect([box.numLines, parent.height]).toEqual([3, 60]);
    parent.width = Number.NaN;
    expect([box.numLines, parent.width, parent.height]).toEqual([1, 120, 20]);
  });

  test('plain text is never read as markup', () => {
    const box = textBox({ htmlText: '<b>a</b>' });
    expect(box.text).toBe('a');
    box.text = '<b>a</b>';
    expect([linesOf(box), box.htmlText]).toEqual([['<b>a</b>'], '&lt;b&gt;a&lt;/b&gt;']);
  });
});

// A comma may not begin a line and an opening bracket may not end one, so each takes a neighbour
// along or moves down itself. A number keeps its percent sign, and blanks at a break vanish. A
// word wider than the box is split, and a box narrower than one character still gets one on each
// line, with emoji sequences kept whole.
test.each<[string, Props<TextBox>, string[]]>([
  ['一二三四五', { width: 60 }, ['一二三', '四五']],
  ['一二三，四', { width: 60 }, ['一二', '三，四']],
  ['一二（三）', { width: 60 }, ['一二', '（三）']],
  ['攻擊150%', { width: 70 }, ['攻擊', '150%']],
  ['one two  three', { width: 76 }, ['one two', 'three']],
  ['12345678', { width: 50 }, ['12345', '678']],
  ['世界。', { width: 5 }, ['世', '界', '。']],
  ['👍🏽𠮷', { width: 5 }, ['👍🏽', '𠮷']],
  ['一二\n三', { width: 20, wordWrap: false }, ['一二', '三']],
  ['一二\n三', { width: 20, multiline: false }, ['一二 三']],
])('%j in %j wraps as %j', (text, props, lines) => {
  expect(linesOf(textBox({ text, ...props }))).toEqual(lines);
});

test('a tap raises the link under it, on every line of the link and wherever the text is aligned', () => {
  const htmlText = '一<a href="event:ROLE:7">二三四</a>';
  textBox({ htmlText, x: 100, width: 70, height: 100, textAlign: 'right', verticalAlign: 'bottom' });
  const heard: unknown[] = [];
  const listener = stage.addEventListener(TextBox.LINK, (event) => heard.push([event.data, event.stageX]));
  // Three characters fit into 70, so the lines are 一二三 at x 110 to 170, y 60 to 80, and 四 at x 150
  // to 170, y 80 to 100. The link is hit at (140, 70), (160, 70) and (160, 90); x 120 meets only
  // 一, which is outside it.
  for (const x of [105, 120, 140, 160]) for (const y of [10, 70, 90]) tap({ x, y });
  listener.cancel();
  expect(heard).toEqual([140, 160, 160].map((x) => ['ROLE:7', x]));
});

describe('drawing', () => {
  test('colour, stroke and glow lie around each other', () => {
    const filters = [new GlowFilter({ color: 0x0000ff, alpha: 1, blur: 6, strength: 100 })];
    textBox({ text: '█', x: 20, y: 20, size: 40, textColor: 0xff0000, stroke: 4, strokeColor: 0x00ff00, filters });
    // The block ends at x 60 and its stroke at 64, so the three points lie in the fill, the stroke
    // and the glow.
    expect([40, 62, 64].map((x) => pixelAt(x, 40))).toEqual([RED, [0, 255, 0], [0, 0, 255]]);
  });

  test('text between pixels is as sharp as on them', () => {
    const box = textBox({ text: '國戰 Lv.8', x: 11, y: 10 });
    const sharp = corner();
    box.move(10.7, 10.3);
    expect(corner()).toBe(sharp);
  });

  test('glyphs are drawn anew at another resolution', () => {
    // A glyph's place in the atlas can change a pixel by one shade, so both drawings start with an empty one.
    glyphAtlas.clear();
    const box = textBox({ text: '國戰', size: 40 });
    const large = corner();
    box.size = 20;
    // Fills the atlas with glyphs for size 20 first. If they were kept and stretched at the new
    // resolution, the corner would differ from the one drawn at size 40.
    stage.draw();
    stage.fit(2560, 1440);
    expect(corner()).toBe(large);
  });

  test('an inline picture appears when it has loaded', async () => {
    const load = vi.spyOn(resources, 'loadBitmap').mockResolvedValue(testBitmap(4, 4, 'red'));
    onTestFinished(() => load.mockRestore());
    textBox({ htmlText: "一<img src='a_json.b_png'>" });
    await expect.poll(() => pixelAt(30, 10)).toEqual(RED);
  });

  test('a full atlas starts afresh, and texts on and off the stage come through it', () => {
    const [shown, away] = [textBox({ text: '將軍' }), textBox({ text: '出征', y: 30 })];
    const before = corner();
    away.removeFromParent();
    // The sizes run from 250 down to 247.51, each a key of its own, so every call draws another
    // large glyph and the pages pass their limit.
    for (let i = 0; i < 250; i++) glyphAtlas.glyph(String.fromCodePoint(0x570b), 250 - i / 100, false, 0);
    expect(glyphAtlas.isHalfFull).toBe(true);
    // The atlas is emptied only here, before the drawing. Had it also been full within the last 5
    // seconds, it would grow instead and stay more than half full.
    stage.draw();
    expect([glyphAtlas.isHalfFull, shown.onStage]).toEqual([false, true]);
    stage.addChild(away);
    expect(corner()).toBe(before);
  });

  test('text survives a lost GL context', async () => {
    textBox({ text: '將軍' });
    const before = corner();
    const switcher = getRenderer().gl.getExtension('WEBGL_lose_context');
    const next = (type: string) => new Promise((done) => stage.canvas.addEventListener(type, () => setTimeout(done)));
    switcher?.loseContext();
    await next('webglcontextlost');
    switcher?.restoreContext();
    await next('webglcontextrestored');
    expect(corner()).toBe(before);
    // A glyph first needed after the restore, so new drawings must reach the graphics card too,
    // not just the old ones.
    textBox({ text: '█', y: 100, size: 33, textColor: 0xff0000 });
    expect(pixelAt(15, 115)).toEqual(RED);
  });

  test('warming takes the frequent characters first, a few on each frame', () => {
    const glyph = vi.spyOn(glyphAtlas, 'glyph');
    onTestFinished(() => glyph.mockRestore());
    // 十 occurs twice and so comes first, but is drawn once per size: ten different characters in
    // two sizes make 20 calls.
    warmGlyphs('一二三四五六七八九十十', [20, 24]);
    clock.advanceFrames(1);
    expect(glyph.mock.calls[0][0]).toBe('十');
    expect(glyph.mock.calls.length).toBeLessThan(20);
    clock.advanceFrames(5);
    expect(glyph).toHaveBeenCalledTimes(20);
  });
});
