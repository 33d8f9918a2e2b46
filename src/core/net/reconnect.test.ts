/*
 * Checks how the game gets back into the world after its socket is lost, and when it stops trying.
 * The tests against the devserver order faults through `player.control`, then wait for the
 * player's return or for the outcome on screen. Results are read from three sides: events recorded
 * in the client, requests the devserver has logged, and the overlay or alert texts. The last two
 * tests need no devserver: one replaces `WebSocket` and steps the clock through the retries, the
 * other watches the overlay alone.
 */
import { describe, expect, it, vi } from 'vitest';
import { clock } from '#engine';
import { C_ACCOUNT_LOGIN, C_ENTER_WORLD, C_PLAYER_CHANGE_AVATAR, M_FCM_LOGOUT } from '#protocol';
import { enterWorld, newPlayer, type TestPlayer, until, untilInWorld } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { ConfigManager } from '../app/ConfigManager';
import { EventName } from '../app/EventName';
import { GameDispatcher } from '../app/GameDispatcher';
import { GameManager } from '../app/GameManager';
import { LayerManager } from '../app/LayerManager';
import { RoleManager } from '../role/RoleManager';
import { ConnectionController } from './ConnectionController';
import { ConnectionWaits } from './ConnectionWaits';
import { ReConnectView } from './ReConnectView';
import { SocketProxy } from './SocketProxy';

// Vitest's default of five seconds would be too short for fifty cuts with a login after each.
vi.setConfig({ testTimeout: 120_000 });

const { GAME_START, SOCKET_RECONNECT, SOCKET_RECONNECT_FAIL, RE_CONNECT_SOCKET, RE_LOGIN } = EventName;
const STEPS = ['upgrade', 11000, 11003, 11005, 11006] as const;

const hasOverlay = () => LayerManager.socketCloseLayer.children.some((child) => child instanceof ReConnectView);
/**
 * The returned array goes on growing while events arrive, so a test takes it first and reads its
 * length at the end.
 */
const recordArrivals = () => recordEvents([GameManager.GOT_PLAYER_DATA], GameManager.getInstance());

async function countOf({ control }: TestPlayer, cmd: number): Promise<number> {
  return (await control({ do: 'status' })).requests.filter((it) => it === cmd).length;
}

async function cutAndReturn(player: TestPlayer): Promise<void> {
  await player.control({ do: 'cut' });
  await untilInWorld(player);
}

describe('against the devserver', () => {
  it.each(STEPS)('starts the game although the socket is cut at %s', async (at) => {
    const player = newPlayer();
    // Ordered before the player enters, so that it strikes the very first login.
    await player.control({ do: 'cutAt', at });
    const starts = recordEvents([GAME_START]);
    const arrivals = recordArrivals();
    await enterWorld(player);
    // A cut that is still pending never struck, and the test would then have passed without
    // testing anything.
    expect((await player.control({ do: 'status' })).pendingCuts).toEqual([]);
    expect([starts.length, hasOverlay()]).toEqual([1, false]);
    expect(await countOf(player, C_ENTER_WORLD.CMD)).toBe(arrivals.length);
  });

  it('comes back from fifty cuts, enters once for each arrival of its data and sends no request twice', async () => {
    // A fixed seed repeats the same sequence of faults in each run, so a failing round can be
    // reproduced. The product stays below 2^53, about 1.04e14 at most, so the remainder is exact.
    let seed = 20_240_229;
    const below = (limit: number) => {
      seed = (seed * 48_271) % 2_147_483_647;
      return seed % limit;
    };
    const arrivals = recordArrivals();
    const entries = recordEvents([GAME_START, SOCKET_RECONNECT, SOCKET_RECONNECT_FAIL]);
    const player = await enterWorld();
    const role = RoleManager.getInstance().roleInfo;
    for (let round = 0; round < 50; round++) {
      const before = entries.length;
      const endsSession = below(4) === 0;
      if (endsSession) await player.control({ do: 'endSession' });
      // Draws 0 to 9 for five steps: 5 to 9 lie past the end and give undefined, so about half the
      // rounds have no second cut.
      const secondCut = STEPS.at(below(2 * STEPS.length));
      if (secondCut) await player.control({ do: 'cutAt', at: secondCut });
      await cutAndReturn(player);
      // `before` is the index of the first event after this round's cut. A second cut may add more
      // events behind it, which is why the last entry would not do.
      expect(entries[before], `round ${round}`).toBe(endsSession ? SOCKET_RECONNECT_FAIL : SOCKET_RECONNECT);
      expect(hasOverlay()).toBe(false);

      // Alternates between 1002 and 1003. With a constant head the wait below would already be
      // satisfied by the round before.
      const head = 1002 + (round % 2);
      GameDispatcher.getInstance().emit(EventName.REQ_CHANGE_HEAD, { head });
      // The record changes only when the server's reply arrives, so this proves that the new
      // connection carries requests and answers.
      await until(() => role.playerAvatarId === head);
    }
    // One arrival from the first login and at least one for each of the 50 returns make 51 or
    // more.
    expect(arrivals.length).toBeGreaterThan(50);
    expect([await countOf(player, C_ENTER_WORLD.CMD), entries.length]).toEqual([arrivals.length, arrivals.length]);
    // The start of the game is the first entry and must not come again: later arrivals count as
    // reconnects, successful or failed.
    expect(entries.lastIndexOf(GAME_START)).toBe(0);
    expect(await countOf(player, C_PLAYER_CHANGE_AVATAR.CMD)).toBe(50);
  });

  it('fetches a new token when the old one has expired', async () => {
    const player = await enterWorld();
    const { ticket } = ConfigManager;
    await player.control({ do: 'expireToken' });
    await cutAndReturn(player);
    expect(ConfigManager.ticket).not.toBe(ticket);
    // The first login, the one that still carries the expired token, and the one with the new
    // token.
    expect(await countOf(player, C_ACCOUNT_LOGIN.CMD)).toBe(3);
  });

  it('asks for the server list again when it is refused', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const player = await enterWorld();
    await player.control({ do: 'failQuery', query: 'serverList', how: 'status0', count: 1 });
    // Getting back in is the whole check: the query fails once, so the return depends on a second
    // request.
    await cutAndReturn(player);
  });

  it.each([
    ['the network is gone', /./],
    ['the game server restarts', /get_login_info/],
  ])('waits out twenty seconds in which %s', async (_outage, deadAddresses) => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const player = await enterWorld();
    // The pauses below are those of a new `ConnectionWaits`, so the shared instance is given the
    // same waits.
    ConnectionWaits.getInstance().retry = new ConnectionWaits().retry;
    // Taken before the stubs replace them: the stubs build on the real ones, and the end of the
    // outage puts them back.
    const [realFetch, RealSocket] = [fetch, WebSocket];
    vi.stubGlobal('fetch', (request: Request | string, init?: RequestInit) => {
      // `/./` matches any address, while the other pattern kills one query and lets the rest
      // through.
      const isDead = request instanceof Request && deadAddresses.test(request.url);
      return isDead ? Promise.reject(new TypeError('Failed to fetch')) : realFetch(request, init);
    });
    vi.stubGlobal(
      'WebSocket',
      class extends RealSocket {
        constructor(url: string) {
          super(url);
          // Closing a socket that is still connecting makes the attempt fail, so it ends in a
          // close event without ever opening.
          this.close();
        }
      },
    );
    const failures = recordEvents([EventName.SOCKET_CLOSE, EventName.RECONNECT_QUERY_FAIL]);
    const game = GameManager.getInstance();
    clock.freeze();
    await player.control({ do: 'cut' });
    // The pauses add up to twenty seconds. The first three are whole waits of 1, 3 and 10 seconds;
    // the last is the first 6 seconds of a 30-second wait.
    for (const [failed, pause] of [1000, 3000, 10_000, 6000].entries()) {
      await until(() => failures.length > failed || game.hasEnded);
      expect([failures.length, game.hasEnded, hasOverlay()]).toEqual([failed + 1, false, true]);
      clock.advance(pause);
    }
    vi.stubGlobal('fetch', realFetch).stubGlobal('WebSocket', RealSocket);
    // The remaining 24 of those 30 seconds, so the next try meets a working network and the count
    // of failures stays at 4.
    clock.advance(24_000);
    await untilInWorld(player);
    expect([failures.length, hasOverlay(), Alert.getInstance().onStage]).toEqual([4, false, false]);
  });

  it.each([
    ['token', 'empty', '與伺服器連接丟失，將重新與伺服器建立連接'],
    ['token', 'status0', '無法連接伺服器，請檢查網路'],
  ] as const)('ends the run when the %s query stays %s', async (query, how, text) => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const player = await enterWorld();
    await player.control({ do: 'expireToken' });
    // A count of 99 outlasts the retries, so the query never recovers within the test.
    await player.control({ do: 'failQuery', query, how, count: 99 });
    await player.control({ do: 'cut' });
    await until(() => GameManager.getInstance().hasEnded);
    expect(textsOf(LayerManager.socketCloseLayer)).toContain(text);
  });

  it('shows the alert of a kick when the question before it is closed, and keeps it', async () => {
    const player = await enterWorld();
    Alert.show('A question');
    await player.control({ do: 'kick' });
    await until(() => GameManager.getInstance().hasEnded);
    // The first close removes the question and lets the kick's alert appear; the second is aimed
    // at that alert, which must stay.
    for (let closes = 0; closes < 2; closes++) {
      Alert.close();
      expect(textsOf(LayerManager.socketCloseLayer)).toContain('您的帳號在其他地方登入，請保護帳號安全');
    }
  });

  it('says that the server is in maintenance when it has closed meanwhile', async () => {
    const player = await enterWorld();
    ConfigManager.serverID = 100110007;
    await player.control({ do: 'cut' });
    await until(() => textsOf(LayerManager.alertLayer).includes('伺服器正在維護中...'));
    expect(hasOverlay()).toBe(false);
  });

  it('gives up after five failures, and uncovers the question behind which its alert waits', async () => {
    const player = await enterWorld();
    Alert.show('A question');
    await player.control({ do: 'refuseLogins', count: 99 });
    await player.control({ do: 'cut' });
    await until(() => GameManager.getInstance().hasEnded);
    // The first login succeeded and four retries were refused. Together with the cut itself that
    // makes the five failures.
    expect([hasOverlay(), await countOf(player, C_ACCOUNT_LOGIN.CMD)]).toEqual([false, 1 + 4]);
    tap({ x: 640, y: 490 });
    expect(textsOf(LayerManager.socketCloseLayer)).toContain('與伺服器連接丟失，將重新與伺服器建立連接');
  });

  it.each([
    ['kick', '您的帳號在其他地方登入，請保護帳號安全'],
    ['cut', '您的遊戲時間已達上限，請下線休息'],
  ] as const)('stays out after the %s that ends the session', async (end, text) => {
    const player = await enterWorld();
    const socket = SocketProxy.getInstance();
    const tries = recordEvents([RE_CONNECT_SOCKET, RE_LOGIN]);
    // Delivered straight to the client, so `RoleController` has marked the play time as over
    // before the socket is cut.
    if (end === 'cut') socket.receiveMsg(M_FCM_LOGOUT.MSG, M_FCM_LOGOUT.of({ step: 2 }));
    await player.control({ do: end });
    // `RoleLoginController` clears this flag on the close event, so from here on the loss has been
    // noticed.
    await until(() => !GameManager.getInstance().isGotPlayerData);
    clock.advance(1000);
    expect([tries, hasOverlay()]).toEqual([[], false]);
    expect(textsOf(Alert.getInstance())).toContain(text);
  });
});

it('counts a socket that never opens as lost, and waits longer after each failure', () => {
  class NeverOpens {
    /**
     * Stands for a socket that raises no event at all, so only the client's own time limit can
     * count it as lost.
     */
    static readonly OPEN = 1;
    close(): void {}
  }
  vi.stubGlobal('WebSocket', NeverOpens);
  ConnectionController.getInstance().init();
  const bus = GameDispatcher.getInstance();
  const tries: [string, number][] = [];
  clock.advance(0);
  const start = clock.now;
  for (const type of [RE_CONNECT_SOCKET, RE_LOGIN]) {
    bus.addEventListener(type, () => {
      tries.push([type, Math.round((clock.now - start) / 1000)]);
      // Only `ConnectionController` is initialised here, so the test itself has to answer each try
      // by asking for another socket.
      bus.emit(EventName.CONNECT_SOCKET);
    });
  }
  bus.emit(EventName.CONNECT_SOCKET);
  // Each try is given 15 seconds and is followed by a wait of 1, 3, 10 or 30: the tries start at
  // 16, 34, 59 and 104 seconds. The last one is lost at 119, so at 118 the overlay still stands
  // and at 120 it is gone.
  clock.advance(118_000);
  expect(tries).toEqual([
    [RE_CONNECT_SOCKET, 15 + 1],
    [RE_LOGIN, 31 + 3],
    [RE_LOGIN, 49 + 10],
    [RE_LOGIN, 74 + 30],
  ]);
  expect(hasOverlay()).toBe(true);
  clock.advance(2000);
  expect(hasOverlay()).toBe(false);
  expect(textsOf()).toContain('無法連接伺服器，請檢查網路');
});

it('cycles the dots of the overlay and leaves nothing running', async () => {
  const view = LayerManager.socketCloseLayer.add(new ReConnectView());
  // The readings fall at 0, 600, 1100, 1600 and 2100 ms. After three dots the cycle goes back to
  // one dot, not to none.
  const dots = [0, 600, 500, 500, 500].map((ms) => {
    clock.advance(ms);
    return textsOf(view)[0].replace('正在重新連接伺服器', '');
  });
  expect(dots).toEqual(['', '.', '..', '...', '.']);
  view.removeFromParent();
  await expectNoLeftovers(() => LayerManager.socketCloseLayer.add(view));
});
