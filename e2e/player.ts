// What the end-to-end tests do with a page: read the stage, click with the real mouse, ask the devserver.
import { randomUUID } from 'node:crypto';
import type { Page } from 'playwright';
import { expect } from 'vitest';
import type { ControlAction, ControlStatus } from '../devserver/control.types';
import type { Site } from '../tools/browser';

/** Software rendering on a busy machine, and pictures that are drawn when first asked for. */
export const PATIENCE = { timeout: 60_000, interval: 200 };
const START_BUTTON = { x: 640, y: 594 };

export interface StageText {
  text: string;
  x: number;
  y: number;
}

/** The account of a fresh copy of a sample player, known before its page is opened: `?user_name=...`. */
export const freshAccount = (sample = 'rich') => `${sample}~${randomUUID().slice(0, 8)}`;

export async function control(site: Site, account: string, action: ControlAction): Promise<ControlStatus> {
  const body = JSON.stringify({ account, ...action });
  const headers = { 'Content-Type': 'application/json' };
  return (await fetch(`${site.origin}/dev/control`, { method: 'POST', headers, body })).json();
}

// As text, or the test runner would take the import for its own.
const READ_STAGE = `(async () => {
  if (!window.GameLoader) return [];
  const { stage, TextBox } = await import(document.querySelector('[type=importmap]') ? 'engine' : '/src/engine/index.ts');
  const texts = (box) => {
    if (!box.visible) return [];
    return box instanceof TextBox ? [{ text: box.text, ...box.getStageRect().center }] : box.children.flatMap(texts);
  };
  return texts(stage);
})()`;

/** The visible texts of the stage, from the bottom up; none while the page's own loading view lies over it. */
export async function stageTexts(page: Page): Promise<StageText[]> {
  return (await page.isVisible('#splash')) ? [] : page.evaluate<StageText[]>(READ_STAGE);
}

export const screenText = async (page: Page) => (await stageTexts(page)).map(({ text }) => text).join('\n');

export async function expectText(page: Page, text: string): Promise<void> {
  await expect.poll(() => screenText(page), PATIENCE).toContain(text);
}

/** Clicks the topmost text that holds these words. The page must have the stage's size. */
export async function clickText(page: Page, words: string): Promise<void> {
  await expectText(page, words);
  const found = (await stageTexts(page)).findLast(({ text }) => text.includes(words));
  if (!found) throw new Error(`"${words}" has gone`);
  await page.mouse.click(found.x, found.y);
}

export async function closeBulletin(page: Page): Promise<void> {
  await expectText(page, '開發服公告');
  await page.mouse.click(60, 400);
}

export const clickStart = (page: Page) => page.mouse.click(START_BUTTON.x, START_BUTTON.y);

/** The server has the account in the world, and the loader has left the screen. */
export async function expectInWorld(site: Site, page: Page, account: string): Promise<void> {
  await expect.poll(async () => (await control(site, account, { do: 'status' })).inWorld, PATIENCE).toBe(true);
  expect(await screenText(page)).not.toContain('資源加載中');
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
