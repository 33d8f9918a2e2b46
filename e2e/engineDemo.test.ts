/*
 * Drives the engine's demo page with real mouse and key events and checks what its stage shows and
 * plays. One site serves the whole run, while beforeEach opens a fresh page, plants PROBES in it
 * and waits for the list. From then on the tests ask the stage for boxes by name, both to read
 * their texts and to turn a point of a box into a place for the mouse. The variables page and
 * visit are replaced before each test, and afterEach fails a test whose page reported an error or
 * a warning.
 */
import type { Page } from 'playwright';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import type { Box, TextBox } from '#engine';
import { openPage, startSite, type Visit } from '../tools/browser';

declare global {
  interface Window {
    /** The boxes on the stage of the demo that have this name. */
    boxesNamed(name: string): Box[];
    textsIn(box: Box): string[];
    /** The lengths of the sounds that the browser has begun to play, in seconds. */
    playedSounds: number[];
  }
}

/**
 * Runs inside the page as text, so the browser resolves the import against the site. An invisible
 * box is dropped with its whole subtree, so a child of a hidden box does not count as shown.
 */
const PROBES = `import('/src/engine/index.ts').then(({ stage, TextBox }) => {
  const all = (box) => (box.visible ? [box, ...box.children.flatMap(all)] : []);
  window.boxesNamed = (name) => all(stage).filter((box) => box.name === name);
  window.textsIn = (box) => all(box).filter((it) => it instanceof TextBox).map((it) => it.text);
})`;
const SLOW = { timeout: 20_000 };
const TIME_OUT_MS = 90_000;

let site: Awaited<ReturnType<typeof startSite>>;
let visit: Visit;
let page: Page;

/**
 * Playwright sends the source of this function into the page, so it can use nothing from the
 * module around it. The original start still runs with the same arguments; a source without a
 * buffer counts as 0 seconds.
 */
function hearSounds(): void {
  const { start } = AudioBufferSourceNode.prototype;
  window.playedSounds = [];
  AudioBufferSourceNode.prototype.start = function (...when) {
    window.playedSounds.push(this.buffer?.duration ?? 0);
    start.apply(this, when);
  };
}

const textsOf = (name: string) => page.evaluate((it) => window.boxesNamed(it).flatMap(window.textsIn), name);
const story = async () => (await textsOf('story')).join();

/** Moves the mouse to a point of a box. The window has the stage's size, so the two count alike. */
async function pointAt(name: string, x: number, y: number): Promise<void> {
  const point = await page.evaluate((it) => window.boxesNamed(it.name)[0].localToStage(it.x, it.y), { name, x, y });
  await page.mouse.move(point.x, point.y, { steps: 4 });
}

async function click(name: string, x = 40, y = 20): Promise<void> {
  await pointAt(name, x, y);
  await page.mouse.down();
  await page.mouse.up();
}

beforeAll(async () => {
  site = await startSite();
}, TIME_OUT_MS);

afterAll(() => site.close());

beforeEach(async () => {
  visit = await openPage(site, '/demo/engine.html', { prepare: (it) => it.addInitScript(hearSounds) });
  page = visit.page;
  await page.evaluate(PROBES);
  // The evaluate above has waited for the promise of PROBES, so boxesNamed exists here even if the
  // list does not yet.
  await page.waitForFunction(() => window.boxesNamed('list').length > 0);
  await visit.quiet();
}, TIME_OUT_MS);

afterEach(async () => {
  // Closed before the check, so that a failing check leaves no page open.
  await page.close();
  expect([...visit.errors, ...visit.warnings]).toEqual([]);
});

test('the list of 1,000 is tapped, dragged, sent to its end and searched', { timeout: TIME_OUT_MS }, async () => {
  await click('list', 400, 220);
  expect(await story()).toContain('第 3 位');

  // Pressing at 480 and letting go at 20 drags the list up by 460, which takes row 3 out of view
  // while the story keeps the earlier choice.
  await pointAt('list', 400, 480);
  await page.mouse.down();
  await pointAt('list', 400, 20);
  await page.mouse.up();
  expect(await textsOf('list')).not.toContain('3');
  expect(await story(), 'a drag chooses nobody').toContain('第 3 位');

  await click('toEnd');
  await expect.poll(() => textsOf('list'), SLOW).toContain('1000');
  const ranks = (await textsOf('list')).filter((text) => /^\d+$/.test(text));
  expect(ranks.length, 'only the rows in view exist').toBeLessThan(10);

  await click('query');
  await page.keyboard.type('777');
  expect(await story()).toContain('第 777 位');
});

test('a button sinks, sounds and starts a tween; a link leads on', { timeout: TIME_OUT_MS }, async () => {
  const faceScale = () => page.evaluate(() => window.boxesNamed('train')[0].children[0].scale);
  await pointAt('train', 40, 20);
  await page.mouse.down();
  expect(await faceScale()).toBeLessThan(1);
  await page.mouse.up();
  expect(await story()).toContain('61 級');
  await expect.poll(faceScale, SLOW).toBe(1);
  // The sound library unlocks the browser's audio with one sample of silence.
  await expect.poll(() => page.evaluate(() => Math.max(...window.playedSounds)), SLOW).toBeGreaterThan(0.2);
  await expect.poll(() => textsOf('cheer'), SLOW).toEqual([]);

  // The link is in the last line of the text: at a height of 300 the click goes to y 290.
  const bottom = await page.evaluate(() => (window.boxesNamed('story')[0] as TextBox).textHeight);
  await click('story', 30, bottom - 10);
  expect(await story()).toContain('第 2 位');
});
