// npm run shot: opens an address of the game, plays a few steps and writes a screenshot.
import { resolve } from 'node:path';
import { parseArgs } from 'node:util';
import type { Page } from 'playwright';
import { openPage, ROOT, startSite } from './browser';

const USAGE =
  'Usage: npm run shot -- "?player=rich&open=widgets" [out.png] [--size 1560x720] ' +
  '[--tap x,y] [--drag x1,y1,x2,y2] [--type text] [--wait ms]\nSteps may repeat and run in the order given.';

type Step = (page: Page) => Promise<void>;

/**
 * Splits at commas and `x`: `1560x720` with a count of 2 gives 1560 and 720, while `10,20,30`
 * throws. `parseFloat` reads the leading number, so `200ms` counts as 200.
 */
function numbers(text: string, count: number): number[] {
  const values = text.split(/[,x]/).map(Number.parseFloat);
  if (values.length !== count || values.some(Number.isNaN)) throw new Error(`"${text}" is not ${count} number(s).`);
  return values;
}

/**
 * The outer call reads the value at once, so a bad number ends the command before the site starts.
 * The step it returns runs later, on the open page.
 */
const STEPS: Record<string, (value: string) => Step> = {
  tap(value) {
    const [x, y] = numbers(value, 2);
    return (page) => page.mouse.click(x, y, { delay: 50 });
  },
  drag(value) {
    const [fromX, fromY, toX, toY] = numbers(value, 4);
    return async (page) => {
      await page.mouse.move(fromX, fromY);
      await page.mouse.down();
      await page.mouse.move(toX, toY, { steps: 12 });
      // Resting before the release keeps a list from being thrown, so that the same command gives the same picture.
      await page.waitForTimeout(200);
      await page.mouse.up();
    };
  },
  type: (text) => (page) => page.keyboard.type(text),
  wait(value) {
    const [ms] = numbers(value, 1);
    return (page) => page.waitForTimeout(ms);
  },
};

/** The mark is the game's own; the pause lets slides and clouds end. */
async function untilScreenIsOpen(page: Page): Promise<void> {
  // Kept as text because it is evaluated inside the page, every 200 ms for up to two minutes.
  const isOpen = 'performance.getEntriesByName("start:SCREEN").length > 0';
  await page.waitForFunction(isOpen, null, { polling: 200, timeout: 120_000 });
  await page.waitForTimeout(1500);
}

function readArguments() {
  const text = { type: 'string' } as const;
  try {
    // `values` keeps only the last of a repeated option; `tokens` keeps each one in the order
    // typed, which the steps need.
    const { values, positionals, tokens } = parseArgs({
      options: { size: text, tap: text, drag: text, type: text, wait: text },
      allowPositionals: true,
      tokens: true,
    });
    const [address = '', out] = positionals;
    const [width, height] = numbers(values.size ?? '1280x720', 2);
    // `--size` is an option too, but has no entry in STEPS and so drops out.
    const steps = tokens.flatMap((token) =>
      token.kind === 'option' && token.name in STEPS ? [STEPS[token.name](token.value ?? '')] : [],
    );
    // `?player=rich&open=widgets` becomes `player-rich-open-widgets`, and an empty address becomes
    // `start`.
    const name = address.replace(/\W+/g, ' ').trim().replaceAll(' ', '-') || 'start';
    // npm runs scripts in the project's folder and puts the caller's folder in INIT_CWD, so a
    // relative name lands where the command was typed.
    const file = out ? resolve(process.env.INIT_CWD ?? '', out) : resolve(ROOT, '.cache/shots', `${name}.png`);
    return { address, file, width, height, steps };
  } catch (error) {
    console.error(`${error instanceof Error ? error.message : error}\n${USAGE}`);
    return process.exit(1);
  }
}

const { address, file, width, height, steps } = readArguments();
const site = await startSite();
try {
  const { page, errors, warnings, quiet } = await openPage(site, address, { width, height });
  // A page that never finishes loading is the one most worth a look.
  const warn = (error: Error) => warnings.push(error.message);
  // Running out of time here becomes a warning, so the steps and the screenshot still follow.
  const settle = () => quiet(30_000).catch(warn);
  // Without `open` in the address no screen is awaited, and the mark might never come.
  if (new URL(page.url()).searchParams.has('open')) await untilScreenIsOpen(page).catch(warn);
  await settle();
  for (const step of steps) {
    await step(page);
    await settle();
  }
  await page.screenshot({ path: file });
  // The set prints a repeated message once.
  for (const warning of new Set(warnings)) console.log(`warning: ${warning}`);
  for (const error of new Set(errors)) console.log(`error: ${error}`);
  console.log(file);
} finally {
  // Runs when a step throws as well, so the site does not stay open.
  await site.close();
}
