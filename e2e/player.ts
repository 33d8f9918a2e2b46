// What the end-to-end tests do with a page: read the stage, click with the real mouse, ask the devserver.
import { randomUUID } from 'node:crypto';
import type { Page } from 'playwright';
import { expect, vi } from 'vitest';
import type { ControlAction, ControlStatus } from '../devserver/control.types';
import type { Site } from '../tools/browser';

/** Software rendering on a busy machine, and pictures that are drawn when first asked for. */
export const PATIENCE = { timeout: 60_000, interval: 200 };
const START_BUTTON = { x: 640, y: 594 };

/** The account of a fresh copy of a sample player, known before its page is opened: `?user_name=...`. */
export const freshAccount = (sample = 'rich') => `${sample}~${randomUUID().slice(0, 8)}`;

export async function control(site: Site, account: string, action: ControlAction): Promise<ControlStatus> {
  const body = JSON.stringify({ account, ...action });
  const headers = { 'Content-Type': 'application/json' };
  return (await fetch(`${site.origin}/dev/control`, { method: 'POST', headers, body })).json();
}

// As text, or the test runner would take the import for its own.
const PROBE = `(async (wanted) => {
  if (!window.GameLoader) return wanted ? null : [];
  const { stage, TextBox, Picture } = await import(document.querySelector('[type=importmap]') ? 'engine' : '/src/engine/index.ts');
  const nameOf = (box) => (box instanceof TextBox ? box.text : box instanceof Picture ? String(box.source ?? '') : '');
  const named = (box) => (box.visible ? [box, ...box.children.flatMap(named)].filter(nameOf) : []);
  if (!wanted) return named(stage).map(nameOf);

  const find = () => {
    const box = named(stage).findLast((it) => nameOf(it).includes(wanted));
    const point = box?.getStageRect().center;
    // The map's camera takes the touches beside what it shows.
    const isInReach = point && stage.fingers.targetAt(point.x, point.y).parent?.contains(box);
    return isInReach ? { x: point.x, y: point.y } : null;
  };
  const before = find();
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  const now = find();
  return now && before?.x === now.x && before.y === now.y ? now : null;
})`;

/**
 * What the stage shows from the bottom up, a line each: the words of texts and the keys of pictures. Nothing while the
 * page's own loading view lies over it.
 */
export async function shownOn(page: Page): Promise<string> {
  if (await page.isVisible('#splash')) return '';
  return (await page.evaluate<string[]>(`${PROBE}()`)).join('\n');
}

export async function expectShown(page: Page, name: string): Promise<void> {
  await expect.poll(() => shownOn(page), PATIENCE).toContain(name);
}

/**
 * Clicks the topmost text or picture with this in its words or key, once it rests and nothing lies over it. The page
 * must have the stage's size.
 */
export async function clickOn(page: Page, name: string): Promise<void> {
  await expectShown(page, name);
  const place = await vi.waitFor(async () => {
    const found = await page.evaluate<{ x: number; y: number } | null>(`${PROBE}(${JSON.stringify(name)})`);
    return found ?? Promise.reject(new Error(`"${name}" cannot be clicked`));
  }, PATIENCE);
  await page.mouse.click(place.x, place.y);
}

export async function closeBulletin(page: Page): Promise<void> {
  await expectShown(page, '開發服公告');
  await page.mouse.click(60, 400);
}

export const clickStart = (page: Page) => page.mouse.click(START_BUTTON.x, START_BUTTON.y);

/** The server has the account in the world, and the loader has left the screen. */
export async function expectInWorld(site: Site, page: Page, account: string): Promise<void> {
  await expect.poll(async () => (await control(site, account, { do: 'status' })).inWorld, PATIENCE).toBe(true);
  expect(await shownOn(page)).not.toContain('資源加載中');
}

/** Changes the JSON that the devserver answers at a path. */
export function rewriteJson<T>(page: Page, path: string, change: (json: T) => void): Promise<unknown> {
  return page.route(
    ({ pathname }) => pathname.includes(path),
    async (route) => {
      const response = await route.fetch();
      const json = await response.json();
      change(json);
      await route.fulfill({ response, json });
    },
  );
}

/** Gives every server of the list these fields. */
export function rewriteServers(page: Page, fields: object): Promise<unknown> {
  return rewriteJson<{ data: { srv_list: object[] } }>(page, 'getPfSrvList', ({ data }) => {
    for (const server of data.srv_list) Object.assign(server, fields);
  });
}
