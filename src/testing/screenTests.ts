import { expect, it, vi } from 'vitest';
import type { Screen } from '#core/app/Feature';
import { LayerManager } from '#core/app/LayerManager';
import { allAnswered, openScreen, showScreen } from '#core/app/openScreen';
import { WebSocket } from '#core/net/WebSocket';
import { Box, stage } from '#engine';
import { watchComplaints } from './complaints';
import { shownIn, viewsOnLayers } from './find';
import { enterWorld, type TestPlayer } from './game';
import { settle } from './hud';
import { ROUNDS, watchLeftovers } from './leftovers';
import { loseAnswers } from './property';
import { allScreens, chooseScreens, type NamedScreen } from './screenList';
import { lookOf } from './watch';

/** A worker takes a whole file, so there is one `src/screens*.test.ts` for each. */
const SHARES = 4;
const STEP_MS = 1000;
/** Game time for the way back to the city, and for floating messages and fades to end. */
const LONGEST_LEAVING_MS = 30_000;

/** Slides end, and what was asked for has come. */
export async function passTime(): Promise<void> {
  await settle(STEP_MS);
  await allAnswered();
}

/** Others fight on, or the ground is drawn by lot; the guilds' list gives way to one's own guild. */
const LIVELY = /^(worldBoss|travel$|guildList$)/;

/** What a player would see, and what runs unseen, that was not so before the screen opened. */
export function watchChanges(): { newViews(): Box[]; list(): string[] } {
  const before = viewsOnLayers();
  const leftovers = watchLeftovers();
  const newViews = () => viewsOnLayers().filter((view) => !before.includes(view));
  const list = () => [
    ...newViews().map((view) => `${view.name || view.constructor.name} stays on the stage`),
    ...before
      .filter((view) => !viewsOnLayers().includes(view))
      .map((view) => `${view.constructor.name} has not come back`),
    ...leftovers(),
  ];
  return { newViews, list };
}

/** The views on the layers that can be closed; a map scene is left instead. */
const windowsOf = (views: readonly Box[]) =>
  views.filter((view): view is Box & { close(): void } => {
    return view.parent !== LayerManager.sceneLayer && 'close' in view && typeof view.close === 'function';
  });

/** Whatever has a `close` is closed, also what only comes on the way out: the result of a battle, a question. */
export async function leave(screen: Screen, changes: ReturnType<typeof watchChanges>): Promise<void> {
  if (typeof screen !== 'function') screen.leave();
  for (let waited = 0; waited < LONGEST_LEAVING_MS; waited += STEP_MS) {
    for (const window of windowsOf(changes.newViews()).toReversed()) {
      if (window.onStage) window.close();
    }
    await passTime();
    if (changes.list().length === 0) return;
  }
}

/**
 * Shows a screen, and cuts the connection before it can answer what the screen asks for. False when nothing was cut: the
 * screen asks for nothing, or opens only with the answer.
 */
async function openIntoCut({ screen }: NamedScreen, player: TestPlayer, isOpen: () => boolean): Promise<boolean> {
  const requests = vi.spyOn(WebSocket.getInstance(), 'sendCmd');
  showScreen(screen);
  const isCut = isOpen() && requests.mock.calls.some(([, request]) => request?.asks);
  requests.mockRestore();
  await (isCut ? loseAnswers(player) : allAnswered());
  return isCut;
}

/** Opens and leaves a screen three times, as the player `rich`. A lost answer must leave no trace in it. */
async function expectSoundScreen(entry: NamedScreen): Promise<void> {
  const complaints = watchComplaints('warn', 'error');
  // The log panel is the page's, not the stage's.
  const showDebug = vi.fn();
  vi.stubGlobal('showDebug', showDebug);
  const player = await enterWorld('rich');
  await passTime();
  const changes = watchChanges();
  const looks: string[][] = [];

  for (let round = 1; round <= ROUNDS; round++) {
    const before = new Set(shownIn(stage, Box));
    const isOpen = () => showDebug.mock.calls.length > 0 || shownIn(stage, Box).some((box) => !before.has(box));
    const wasCut = round === 1 && (await openIntoCut(entry, player, isOpen));
    if (round > 1) await openScreen(entry.name);
    const wasOpenAtOnce = isOpen();
    await passTime();
    if (wasCut || looks.length === 1) looks.push(windowsOf(changes.newViews()).flatMap(lookOf));
    expect(wasOpenAtOnce || isOpen(), `something has opened in round ${round}`).toBe(true);
    await leave(entry.screen, changes);
    expect(complaints()).toEqual([]);
    if (looks.length === 2 && !LIVELY.test(entry.name)) {
      expect(looks[0], 'what shows after a lost answer').toEqual(looks.pop());
    }
    expect(changes.list(), `what is left after round ${round} (a scene needs a \`leave\`: see \`Screen\`)`).toEqual([]);
  }
}

/** Declares the tests of one share of the screens, or of those that `npm run screens` names. */
export function testScreens(share: number): void {
  const named: string[] | null = JSON.parse(import.meta.env.SCREENS);
  const screens = named ? chooseScreens(named) : allScreens.filter((_, index) => index % SHARES === share - 1);
  for (const entry of screens) {
    it(`?open=${entry.name} of ${entry.feature} is whole, and leaves nothing behind`, () => expectSoundScreen(entry));
  }
}
