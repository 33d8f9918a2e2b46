// npx tsx tools/pagePictures.ts: draws the pictures of the account pages into src/pages, which keeps them.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright';
import * as art from '../devserver/content/art/index';
import { ROOT } from './browser';
import { launchOptions } from './chromium.mjs';

/**
 * `art.logo` is not taken out with these, because a `logo` of this file wraps it.
 */
const { fill, form, frame, line, oval, renderPng, text } = art;

/** A login service gets a lettered disc, not its mark. */
const disc = (letters: string, color: string) =>
  fill(oval(88, 88, 84), '#1c0d05') +
  fill(oval(88, 88, 79), color) +
  line(oval(88, 88, 70), '#fff0cf', 2, 'opacity=".5"') +
  text(88, 88, letters, { size: letters.length > 1 ? 72 : 100, align: 'middle', carved: true, color: '#fff0cf' });

/**
 * Shoulders first, then the head above them. The shapes reach from 8 to 71 across and down to 80,
 * which fits the 79 by 85 given in PICTURES.
 */
const guest = () =>
  form('M8,80Q8,48 39,48Q71,48 71,80Z', 'vermilion', { shade: 8, edge: 2 }) +
  form(oval(39, 27, 20), 'bronze', { shade: 6, edge: 2 });

/** The name is dark: the sun of the login scene lies behind it. */
const logo = () =>
  art.wash(oval(256, 188, 182), [
    [0, '#ffe3ad'],
    [1, '#f3a35c'],
  ]) + art.at(256, 176, art.logo(), 0.84);

/**
 * Later shapes are painted over earlier ones, so the dark disc comes first and the arrow last. Its
 * tip at x 36 lies left of its ends at x 58, so it points left.
 */
const backArrow = () =>
  fill(oval(50, 50, 46), '#1c0d05') +
  line(oval(50, 50, 41), '#c99b52', 5) +
  line('M58,28L36,50L58,72', '#fff0cf', 9, 'stroke-linecap="round"');

/** At 100 pixels a rem. */
const PICTURES: Record<string, [width: number, height: number, body: string]> = {
  bg_content: [1400, 832, frame(1400, 832)],
  logo: [512, 384, logo()],
  icon_guest: [79, 85, guest()],
  icon_fb: [176, 176, disc('F', '#3b5a94')],
  icon_google: [176, 176, disc('G', '#a83a2a')],
  icon_gamecenter: [176, 176, disc('GC', '#3d7a5c')],
  icon_dot: [50, 20, [0, 1, 2].map((i) => fill(oval(9 + 16 * i, 10, i === 1 ? 6 : 4), '#c99b52')).join('')],
  btn_long: [820, 97, art.button(820, 97)],
  btn_ok: [255, 86, art.button(255, 86)],
  btn_cancel: [255, 86, art.button(255, 86, '', { kind: 'gold' })],
  icon_back: [100, 100, backArrow()],
};

// The key becomes the file name: `btn_ok` is written to `src/pages/images/btn_ok.png` at 255 by
// 86, replacing the one before.
for (const [name, [width, height, body]] of Object.entries(PICTURES)) {
  writeFileSync(join(ROOT, 'src/pages/images', `${name}.png`), renderPng(width, height, body));
}

/**
 * The login background is wanted as a JPEG while `renderPng` yields a PNG, so a browser shows the
 * one and saves the other.
 */
const browser = await chromium.launch(launchOptions());
/**
 * The viewport has the size of the picture, so the screenshot holds all of it and nothing else.
 */
const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
const picture = renderPng(1280, 720, art.at(-140, -120, art.loginBackdrop())).toString('base64');
// A body has a margin by default, which would push the picture off the corner. `setContent` waits
// for the load event, so the image is there before the screenshot.
await page.setContent(`<body style="margin:0"><img src="data:image/png;base64,${picture}">`);
await page.screenshot({ path: join(ROOT, 'src/pages/img/login_bg.jpg'), type: 'jpeg', quality: 80 });
await browser.close();
