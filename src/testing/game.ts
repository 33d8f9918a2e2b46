import { vi } from 'vitest';
import { GameManager } from '#core/app/GameManager';
import { worldAtRest } from '#core/app/openScreen';
import { StartController } from '#core/app/StartController';
import { WebInterfaceUtil } from '#core/app/WebInterfaceUtil';
import { FrameTimer } from '#core/lib/FrameTimer';
import { ConnectionWaits } from '#core/net/ConnectionWaits';
import { Clock, clock, resources, stage } from '#engine';
import { payAtDevserver } from '#host/devPayment';
import { makeStartParameters } from '#host/platform';
import { Main } from '#main';
import type { ControlAction, ControlStatus } from '../../devserver/control.types';
import { SERVERS } from '../../devserver/game/servers';
import { fromRoot } from './content';

export { loadSampleContent } from './content';

/** A fresh copy of a sample player on the devserver. */
export interface TestPlayer {
  account: string;
  /** Disturbs the account or asks for its status, also before it has logged in. */
  control(command: ControlAction): Promise<ControlStatus>;
}

/**
 * For a test that orders its faults before it calls `enterWorld` or `startGame`. The server carries out the player's GM
 * commands; the GM button shows only for a sample with the tag, `rich~gm`.
 */
export function newPlayer(sample = 'rich'): TestPlayer {
  const account = `${sample}~cheat~${crypto.randomUUID().slice(0, 8)}`;
  const control = async (command: ControlAction) => {
    const reply = await fetch('/dev/control', { method: 'POST', body: JSON.stringify({ account, ...command }) });
    if (!reply.ok) throw new Error(await reply.text());
    return reply.json();
  };
  return { account, control };
}

/** Waits in real time, so the clock must not be frozen if the condition needs a timer. */
export async function until(condition: () => unknown): Promise<void> {
  const check = async () => {
    if (!(await condition())) throw new Error(`Waited in vain for ${condition}`);
  };
  await vi.waitFor(check, { timeout: 40_000, interval: 5 });
}

/**
 * Starts the main program as the loader would; without a player, on a page that has no start parameters.
 * Reconnects wait milliseconds, not seconds, and `refreshWeb` is a spy.
 */
export async function startGame(player?: TestPlayer, moreParameters: object = {}): Promise<void> {
  if (player) {
    const platform = await (await fetch('/platform.json')).json();
    const parameters = makeStartParameters(platform, new URLSearchParams({ user_name: player.account }));
    const server = { ip: location.hostname, port: location.port, serverID: SERVERS[0].id };
    vi.stubGlobal('parameters', { ...parameters, ...server, ...moreParameters });
    if (!window.recharge) vi.stubGlobal('recharge', payAtDevserver);
  }
  vi.spyOn(WebInterfaceUtil, 'refreshWeb').mockImplementation(() => {});
  // No pong can come while a test turns the clock by hand.
  Object.assign(ConnectionWaits.getInstance(), { retry: [5, 10, 15, 20], silentPings: Infinity });
  stage.removeChildren();
  stage.addChild(new Main());
  const versioned = resources.mapUrl;
  resources.mapUrl = (path) => fromRoot(versioned(path));
}

/** Plays the whole start over the real socket and codec, until the player could tap something. */
export async function enterWorld(who: string | TestPlayer = 'rich'): Promise<TestPlayer> {
  const player = typeof who === 'string' ? newPlayer(who) : who;
  await startGame(player);
  await untilInWorld(player);
  await worldAtRest();
  return player;
}

/** The game runs one start hook a frame. These frames take no time, neither real nor on the clock. */
function hurryStartHooks(): void {
  const isRunningHooks = () => FrameTimer.getInstance().entries.some((it) => it.thisObject instanceof StartController);
  while (isRunningHooks() && !GameManager.getInstance().isTryReConnect) clock.emit(Clock.FRAME);
}

/** Waits until client and server agree that the player is in the world. */
export async function untilInWorld({ control }: TestPlayer): Promise<void> {
  const game = GameManager.getInstance();
  const isClientIn = () => StartController.getInstance().isStarted && game.isGotPlayerData && !game.isTryReConnect;
  await until(async () => {
    hurryStartHooks();
    return isClientIn() && (await control({ do: 'status' })).inWorld && isClientIn();
  });
}
