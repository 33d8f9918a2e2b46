/*
 * Checks how markup is read into runs, each a text or picture with its style. Besides well-formed
 * nesting, the cases cover broken tags, values out of range and sources that are refused, none of
 * which may throw. The last test bounds the time that very long input takes.
 */
import { expect, test } from 'vitest';
import { parseMarkup, plainText } from './markup';

test('styles nest, in any case and with any quoting', () => {
  // The colour "nonsense" is ignored, so b keeps the green of the outer element.
  const runs = parseMarkup(
    `<FONT Color = "#05DF38" size='24'>a<b><font LETTERSPACING=3 color='nonsense'>b</font></b><font >c</font></FONT>d` +
      `<textformat leading='5'><u><a href="event:ROLE:1|2&amp;3">e</a></u></textformat>`,
  );
  const green = { color: 0x05df38, size: 24 };
  expect(runs).toEqual([
    { text: 'a', style: green },
    { text: 'b', style: { ...green, bold: true, letterSpacing: 3 } },
    { text: 'c', style: green },
    { text: 'd', style: {} },
    { text: 'e', style: { leading: 5, underline: true, link: 'ROLE:1|2&3' } },
  ]);
});

// A paragraph's break is not doubled by a newline beside it, and entities are decoded once, so
// "&amp;lt;" ends as "&lt;". Unknown tags vanish but their content stays, while a "<" that opens
// no complete tag is plain text.
test.each([
  ['a<br>b<BR/>c\r\nd', 'a\nb\nc\nd'],
  ["a<p align='center'>b</p><p>c</p>\nd", 'a\nb\nc\nd'],
  ['&lt;b&gt;x&lt;/b&gt; &amp;lt; &other;', '<b>x</b> &lt; &other;'],
  ['<script>alert(1)</script><constructor>x</constructor>', 'alert(1)x'],
  ['1 < 2 > 0, a<b, <3 <> <font color=', '1 < 2 > 0, a<b, <3 <> <font color='],
  ['</font></b>a<b>b', 'ab'],
])('%j shows as %j', (markup, text) => {
  expect(plainText(markup)).toBe(text);
});

test('an element left open ends with the one around it', () => {
  // `</u>` closes the inner `<b>` too, and the late `</b>` then matches nothing.
  expect(parseMarkup('<u><b>a</u>b</b>c').map((run) => run.style)).toEqual([{ underline: true, bold: true }, {}, {}]);
});

test('only event links and our own pictures count, and sizes are bounded', () => {
  const foreign = ['https://e.com/a.png', '//e.com/a', '/a.png', 'a/../b.png', 'data:x', 'a\\b', 'a/%2e%2e/b', ' //e'];
  // A refused source yields no run at all, not even an empty one.
  expect(foreign.flatMap((src) => parseMarkup(`<img src='${src}'>`))).toEqual([]);
  for (const source of ['faceSkin_json.1_png', 'resource/assets/a-b.png']) {
    const [{ picture }] = parseMarkup(`<img src = '${source}' hspace = '2' width = '65' height = '1e9'>`);
    expect(picture).toEqual({ source, hspace: 2, vspace: 0, width: 65, height: 512 });
  }
  // `toEqual` passes over undefined fields, so this proves that no link is set, not that the key
  // is absent.
  expect(parseMarkup('<a href="javascript:x()"><font size="99999">a')[0].style).toEqual({ size: 200 });
});

test('long hostile input takes no long time', () => {
  // Under a second when parsing is linear, minutes when it is quadratic; the limit leaves room for a busy machine.
  const start = performance.now();
  // Each part is repeated both as loose text and among a tag's attributes; searching to the end
  // again from every "<" would show up here.
  for (const part of ['<', '<a', 'a', '<b>', '<font a="', '&', ' ']) {
    parseMarkup(`<${part.repeat(150_000)}`);
    parseMarkup(`<font ${part.repeat(150_000)}>`);
  }
  expect(performance.now() - start).toBeLessThan(10_000);
});
