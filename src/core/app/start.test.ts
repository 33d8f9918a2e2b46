/*
 * Drives the start of the game from the first queries to the last start hook and checks what the
 * player sees and what the server receives. The player's `control` works on the server's side: it
 * arranges failures beforehand and reports the requests and the state afterwards. Inside the game,
 * spies hold back, damage or replace single steps, so they have to be in place before the start
 * reaches those steps. A run then either gets into the world, past a gate that needs both the
 * decoded tables and the player data, or stops at an alert. The last test leaves the server out
 * and steps the start hooks frame by frame.
 */
import { describe, expect, it, vi } from 'vitest';
import { clock, resources } from '#engine';
import { C_ACCOUNT_LOGIN, C_ENTER_WORLD, C_GUEST_LOGIN, M_ACCOUNT_SELECT_PLAYER } from '#protocol';
import { enterWorld, newPlayer, startGame, until, untilInWorld } from '#testing/game';
import { tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { FrameTimer } from '../lib/FrameTimer';
import { LogLines } from '../lib/log';
import { ConnectionWaits } from '../net/ConnectionWaits';
import { SocketProxy } from '../net/SocketProxy';
import { RoleManager } from '../role/RoleManager';
import { ConfigManager } from './ConfigManager';
import { Controller } from './Controller';
import { EventName } from './EventName';
import { FeatureRegistry } from './FeatureRegistry';
import { GameDispatcher } from './GameDispatcher';
import { GameManager } from './GameManager';
import { LayerManager } from './LayerManager';
import { StartController } from './StartController';
import { WebInterfaceUtil } from './WebInterfaceUtil';

const NO_CONNECTION = '無法連接伺服器，請檢查網路';
const alertTexts = () => textsOf(Alert.getInstance());
const untilAlert = () => until(() => Alert.getInstance().onStage);

describe('the way into the world', () => {
  it('takes a player with a role in, once, and keeps the secrets out of the log', async () => {
    // The log, the steps and the events are all recorded from before the entry, since what happens
    // on the way in could not be collected afterwards.
    const lines: string[] = [];
    LogLines.getInstance().addEventListener(LogLines.LINE, ({ data }) => lines.push(data.values.join(' ')));
    const steps: number[] = [];
    vi.stubGlobal('reportStep', (step: number) => steps.push(step));
    const events = recordEvents([EventName.GAME_START, EventName.SOCKET_RECONNECT, EventName.SOCKET_RECONNECT_FAIL]);

    const { control } = await enterWorld('rich');
    await resources.idle();

    const { requests, time } = await control({ do: 'status' });
    // Keeps the commands 11000 to 11999, as 11005 / 1000 rounds down to 11. The comparison covers
    // order and number too, so a repeated login or selection would fail it.
    expect(requests.filter((cmd) => Math.floor(cmd / 1000) === 11)).toEqual([11000, 11003, 11005, 11006]);
    // The list also listens for both reconnect events, so this proves one game start and no
    // reconnect on the way.
    expect(events).toEqual([EventName.GAME_START]);
    expect(RoleManager.getInstance().roleInfo).toMatchObject({ playerName: '中山靖王', isOpenGM: false });
    expect(Math.abs(GameManager.getInstance().clientTime - time)).toBeLessThan(5);
    expect(steps.filter((step) => step > 100)).toEqual([110, 105]);
    expect(Alert.getInstance().onStage).toBe(false);
    expect(lines.filter((line) => line.includes('sign=') || line.includes(ConfigManager.ticket))).toEqual([]);
  });

  it('logs a guest in without an account login', async () => {
    const { requests } = await (await enterWorld('guest')).control({ do: 'status' });
    expect(requests).toContain(C_GUEST_LOGIN.CMD);
    expect(requests).not.toContain(C_ACCOUNT_LOGIN.CMD);
  });

  // Entering needs two things that arrive independently. Each row holds one back until the other
  // is there, so both orders are tested whatever the real timing.
  it.each(['tables', 'player data'])('passes the gate once when the %s come last', async (last) => {
    const player = newPlayer();
    const game = GameManager.getInstance();
    const first = last === 'tables' ? GameManager.GOT_PLAYER_DATA : GameManager.DECODED_CONFIG;
    // The originals are bound before the spies replace them; a spy that called the method through
    // its object would call itself without end.
    const loadGroup = resources.loadGroup.bind(resources);
    const socket = SocketProxy.getInstance();
    const connect = socket.connect.bind(socket);
    if (last === 'tables') {
      vi.spyOn(resources, 'loadGroup').mockImplementation(async (name, onProgress) => {
        // Only the group `must` waits for the player data; other groups load at once.
        if (name === 'must') await new Promise<void>((resolve) => game.when(first, resolve));
        return loadGroup(name, onProgress);
      });
    } else {
      // Without a connection no player data can come, so delaying the connect until the tables are
      // decoded makes the data last.
      vi.spyOn(socket, 'connect').mockImplementation((host, port) => game.when(first, () => connect(host, port)));
    }
    const sent = vi.spyOn(socket, 'sendCmd');
    await enterWorld(player);
    // Both arrivals may try to pass the gate, but the world must be entered with a single request.
    expect(sent.mock.calls.filter(([cmd]) => cmd === C_ENTER_WORLD.CMD)).toHaveLength(1);
  });

  it('offers a reload when the content has another version', async () => {
    await startGame(newPlayer(), { main_ver: 'older' });
    await untilAlert();
    expect(alertTexts()).toContain(LanguageUtil.getLanguage(100099));
  });
});

describe('a start that cannot go on', () => {
  it.each([
    ['token', 'empty', NO_CONNECTION],
    ['token', 'status0', NO_CONNECTION],
    ['token', 'notJson', NO_CONNECTION],
    ['loginInfo', 'notJson', '伺服器正在維護中...'],
  ] as const)('says so when the %s query gives %s, and reloads on OK', async (query, how, text) => {
    const covered = vi.fn();
    vi.stubGlobal('setLoadingCovered', covered);
    const player = newPlayer();
    // With `count` 1 only the next such query fails.
    await player.control({ do: 'failQuery', query, how, count: 1 });
    await startGame(player);
    await untilAlert();
    await resources.idle();
    expect(alertTexts()).toContain(text);
    expect(covered).toHaveBeenLastCalledWith(true);
    // The tap goes to a fixed point of the stage where the OK button lies, so moving the button or
    // resizing the alert breaks this step.
    tap({ x: 640, y: 490 });
    expect(WebInterfaceUtil.refreshWeb).toHaveBeenCalledOnce();
  });

  it("hands a refusal of the game server to the page's alert", async () => {
    const showAlert = vi.fn();
    vi.stubGlobal('showAlert', showAlert);
    await startGame(newPlayer(), { serverID: 1 });
    await until(() => showAlert.mock.calls.length > 0);
    expect(showAlert).toHaveBeenCalledWith('伺服器尚未開放');
  });

  it.each(['loadManifest', 'loadGroup'] as const)('ends in the reload alert when %s fails', async (load) => {
    vi.spyOn(resources, load).mockRejectedValue(new Error('No answer'));
    await startGame(newPlayer());
    // Searches all texts instead of those of `Alert`: when the alert's own sheet is not loaded,
    // the message is shown by `AlertLoad`.
    await until(() => textsOf().includes(NO_CONNECTION));
  });

  it('stays out of the world with a broken pack', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const peek = resources.peek.bind(resources);
    vi.spyOn(resources, 'peek').mockImplementation((name, kind) => {
      const found = peek(name, kind);
      // Cuts the pack to its first half, so 1001 bytes become 500; all other resources pass
      // unchanged.
      return name === 'res_mpt' && found instanceof Uint8Array ? found.subarray(0, found.length / 2) : found;
    });
    const player = newPlayer();
    await startGame(player);
    await untilAlert();
    expect(alertTexts()).toContain(NO_CONNECTION);
    // A pack that fails to decode must leave the flag unset, since the flag is half of what opens
    // the gate to the world.
    expect(GameManager.getInstance().isDecodedConfig).toBe(false);
    expect((await player.control({ do: 'status' })).inWorld).toBe(false);
  });

  it('shows the notice of a barred account in words, although the login outruns the tables', async () => {
    const player = newPlayer();
    await player.control({ do: 'refuseLogins', count: 1, result: 3 });
    await startGame(player);
    await untilAlert();
    expect(alertTexts()).toContain('此帳號已被禁止登入，如有疑問請聯絡客服');
    // The layer is checked as well as the words, because the notice must also appear in its proper
    // place when it comes this early.
    expect(Alert.getInstance().parent).toBe(LayerManager.alertLayer);
  });

  it.each([
    [1, 'with the reload alert'],
    [0, 'by connecting again'],
  ])('answers a selection with result %i that no data follows %s', async (result) => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const player = newPlayer();
    const socket = SocketProxy.getInstance();
    const send = socket.send.bind(socket);
    const spy = vi.spyOn(socket, 'send').mockImplementation((request) => {
      // Only the selection is answered here, and it never reaches the server, so no player data
      // can follow. The spy removes itself first, which lets a second selection after a reconnect
      // go through to the server.
      if (request.CMD !== 11005) return send(request);
      spy.mockRestore();
      socket.receiveMsg(M_ACCOUNT_SELECT_PLAYER.MSG, M_ACCOUNT_SELECT_PLAYER.of({ result }));
      return true;
    });
    await startGame(player);
    // Both flags are awaited so that the missing player data is the one thing left to wait for
    // when the clock moves.
    await until(() => GameManager.getInstance().hasSelectedPlayer && GameManager.getInstance().isDecodedConfig);
    // Skips the whole time allowed for a reply instead of waiting for it.
    clock.advance(ConnectionWaits.getInstance().reply);
    clock.unfreeze();
    // Result 0 has to recover and reach the world, which takes further exchanges with the server;
    // for result 1 the alert must be up already.
    if (result === 0) await untilInWorld(player);
    else expect(alertTexts()).toContain(NO_CONNECTION);
  });
});

it('runs one start hook a frame, rests during a reconnect, then counts as started', () => {
  const ran: string[] = [];
  // Notes its name when its hook runs, so `ran` shows both the order and how far the start has
  // come.
  class Hooked extends Controller {
    constructor(private readonly name: string) {
      super();
    }
    override gameStartCallBack(): void {
      ran.push(this.name);
    }
  }
  // The plain controller between `a` and `b` does not override the hook. It must not cost a frame:
  // `a` runs with the event and `b` one frame later.
  const controllers = [new Hooked('a'), new Controller(), new Hooked('b'), new Hooked('c')];
  FeatureRegistry.getInstance().add({
    controllers: controllers.map((controller) => ({ getInstance: () => controller })),
  });
  StartController.getInstance().init();
  clock.advance(0);
  GameDispatcher.getInstance().emit(EventName.GAME_START);
  expect(ran).toEqual(['a']);
  clock.advanceFrames(1);
  GameManager.getInstance().isTryReConnect = true;
  // Three frames would be enough for `c`, yet it must not run while the reconnect lasts, and the
  // start must not count as finished.
  clock.advanceFrames(3);
  expect([ran, StartController.getInstance().isStarted]).toEqual([['a', 'b'], false]);
  GameManager.getInstance().isTryReConnect = false;
  clock.advanceFrames(1);
  expect([ran, StartController.getInstance().isStarted]).toEqual([['a', 'b', 'c'], true]);
  // Once the last hook has run, no frame callback may stay registered.
  expect(FrameTimer.getInstance().entries).toEqual([]);
});
