// What the end-to-end tests do with a page: read the stage, click with the real mouse, ask the devserver.
import { randomUUID } from 'node:crypto';
import type { Page } from 'playwright';
import { expect, vi } from 'vitest';
import type { ControlAction, ControlStatus } from '../devserver/control.types';
import type { Site } from '../tools/browser';
import { BESIDE_THE_BULLETIN, placeOf, START_BUTTON, shownOn } from '../tools/stageProbe';

export { shownOn };

/** Enough for a busy machine that renders in software and serves thousands of modules. Nothing waits this long to pass. */
export const PATIENCE = { timeout: 180_000, interval: 200 };

/** The account of a fresh copy of a sample player, known before its page is opened: `?user_name=...`. */
export const freshAccount = (sample = 'rich') => `${sample}~${randomUUID().slice(0, 8)}`;

export async function control(site: Site, account: string, action: ControlAction): Promise<ControlStatus> {
  const body = JSON.stringify({ account, ...action });
  const headers = { 'Content-Type': 'application/json' };
  return (await fetch(`${site.origin}/dev/control`, { method: 'POST', headers, body })).json();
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
    return (await placeOf(page, name)) ?? Promise.reject(new Error(`"${name}" cannot be clicked`));
  }, PATIENCE);
  await page.mouse.click(place.x, place.y);
}

export async function closeBulletin(page: Page): Promise<void> {
  await expectShown(page, '開發服公告');
  await page.mouse.click(BESIDE_THE_BULLETIN.x, BESIDE_THE_BULLETIN.y);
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
