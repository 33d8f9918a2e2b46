/*
 * Checks how the proxy routes requests and delivers replies. Only the socket's sendCmd is
 * replaced, so the gate before login, the simulated server, the remembered questions and the
 * message queue run as they are. The recorded numbers are therefore the requests that got past
 * both the simulation and the gate.
 */
import { describe, expect, it, vi } from 'vitest';
import {
  C_CHAT_PLAYER,
  C_PLAYER_RENAME,
  C_RANK_LIST,
  C_TAX_PANEL,
  C_WORLD_LEVEL,
  M_CHAT_PLAYER,
  M_GM_COMMAND,
  M_SYS_PING,
} from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { Controller } from '../app/Controller';
import { EventName } from '../app/EventName';
import { GameDispatcher } from '../app/GameDispatcher';
import { GameManager } from '../app/GameManager';
import { hearReconnect } from '../app/hearReconnect';
import type { RequestMessage } from '../codec/index';
import { SocketProxy } from './SocketProxy';
import { WebSocket } from './WebSocket';

function wiredProxy() {
  const sent: number[] = [];
  // The push returns the new length, so the comparison reports each request as sent.
  vi.spyOn(WebSocket.getInstance(), 'sendCmd').mockImplementation((cmd) => sent.push(cmd) > 0);
  return { proxy: SocketProxy.getInstance(), sent };
}

const receive = (message: M_GM_COMMAND | M_SYS_PING) => SocketProxy.getInstance().receiveMsg(message.MSG, message);

it('lets only the login through until the player data is complete', () => {
  const { proxy, sent } = wiredProxy();
  expect([10000, 11006, 11007, 12010].map((cmd) => proxy.sendCmd(cmd))).toEqual([true, true, false, false]);
  GameManager.getInstance().isGotPlayerData = true;
  proxy.sendCmd(12010);
  expect(sent).toEqual([10000, 11006, 12010]);
});

it('answers requests itself while any owner keeps the simulated server on', () => {
  const { proxy, sent } = wiredProxy();
  const [battle, tutorial] = [{}, {}];
  const names: string[] = [];
  const handler = ({ name }: C_PLAYER_RENAME) => names.push(name);
  const request = C_PLAYER_RENAME.of({ name: 'local' });
  // The second round adds the same function with the same owner, which the handler table ignores;
  // hence one 'local' below, not two.
  for (const owner of [battle, tutorial]) {
    proxy.addCmdListener(C_PLAYER_RENAME, handler);
    proxy.connectSimulateServer(owner);
  }
  // Closing for an object that never connected changes nothing, and the tutorial still holds the
  // simulation on.
  for (const owner of [battle, {}]) proxy.closeSimulateServer(owner);
  proxy.send(request);
  // The name is null because the request is reset once its handlers have run.
  expect([names, sent, request.name]).toEqual([['local'], [], null]);

  GameManager.getInstance().isGotPlayerData = true;
  proxy.closeSimulateServer(tutorial);
  proxy.send(C_PLAYER_RENAME.of({ name: 'remote' }));
  expect([names, sent]).toEqual([['local'], [C_PLAYER_RENAME.CMD]]);
});

it('asks again after a lost connection what the open windows have asked', async () => {
  const { proxy, sent } = wiredProxy();
  const [lower, upper, gone] = [new PopPanel(''), new PopPanel('', true), new PopPanel('', true)];
  const ask = async (...requests: RequestMessage[]) => {
    for (const request of requests) proxy.send(request);
    // Questions are assigned to the top window in a deferred step; without this wait the next
    // window to open would claim them.
    await Promise.resolve();
  };
  const comeBack = async () => {
    sent.splice(0);
    // Repeating is deferred as well, so the list is read only after the wait that follows.
    GameDispatcher.getInstance().emit(EventName.SOCKET_RECONNECT);
    await Promise.resolve();
    return sent;
  };
  await ask(C_WORLD_LEVEL.of({}));
  // Many windows open only after their question has gone out, and one may ask while there is no connection.
  proxy.send(C_RANK_LIST.of({ type: 1 }));
  // Opened before the deferred step runs, so this window owns the rank question of type 1,
  // although the request itself was dropped for lack of player data.
  lower.open();
  await ask(C_PLAYER_RENAME.of({ name: 'once' }));
  GameManager.getInstance().isGotPlayerData = true;
  upper.open();
  await ask(C_RANK_LIST.of({ type: 2 }), C_RANK_LIST.of({ type: 1 }), C_CHAT_PLAYER.of({ playerId: 7 }));
  gone.open();
  await ask(C_TAX_PANEL.of({}));
  gone.close();
  // Both windows hold the type 1 question, but equal number and content make one key: type 1, type
  // 2 and the chat question go out, and the closed window's question does not.
  expect(await comeBack()).toEqual([C_RANK_LIST.CMD, C_RANK_LIST.CMD, C_CHAT_PLAYER.CMD]);
  // An answer clears its question from every window, matched by message number alone.
  proxy.receiveMsg(M_CHAT_PLAYER.MSG, M_CHAT_PLAYER.of({ id: 7 }));
  expect(await comeBack()).toEqual([C_RANK_LIST.CMD, C_RANK_LIST.CMD]);
  upper.close();
  // The type 1 question survives because the lower window asked it too.
  expect(await comeBack()).toEqual([C_RANK_LIST.CMD]);
  // What others ask for by themselves is not asked twice, then or at the next return.
  hearReconnect(() => proxy.send(C_TAX_PANEL.of({})), lower);
  // On the second return the tax question is also stored for the lower window, yet it goes out
  // once, since the listener has already renewed it.
  for (let times = 0; times < 2; times++) expect(await comeBack()).toEqual([C_TAX_PANEL.CMD, C_RANK_LIST.CMD]);
});

describe('delivery', () => {
  it('keeps its order for every handler when one of them injects a message', () => {
    const proxy = SocketProxy.getInstance();
    const seen: number[] = [];
    // The injected message waits in the inbox until the second handler has seen 1; delivered at
    // once, the order would be 2, 1.
    proxy.addMsgListener(M_SYS_PING, ({ time }) => time === 1 && receive(M_SYS_PING.of({ time: 2 })));
    proxy.addMsgListener(M_SYS_PING, ({ time }) => seen.push(time));
    receive(M_SYS_PING.of({ time: 1 }));
    expect(seen).toEqual([1, 2]);
  });

  it('waits for the tables where a controller asks for that, in order across messages', () => {
    const seen: unknown[] = [];
    class Waiting extends Controller {
      protected override registerMsgHandler(): void {
        this.onMsgAfterConfig(M_SYS_PING, ({ time }) => seen.push(time));
        this.onMsgAfterConfig(M_GM_COMMAND, ({ result }) => seen.push(result));
      }
    }
    new Waiting().init();
    for (const message of [M_SYS_PING.of({ time: 1 }), M_GM_COMMAND.of({ result: 'two' })]) receive(message);
    expect(seen).toEqual([]);
    // Replays the two held messages in order of arrival before the assignment returns, so the
    // third finds nothing waiting and is handled directly.
    GameManager.getInstance().isDecodedConfig = true;
    receive(M_SYS_PING.of({ time: 3 }));
    expect(seen).toEqual([1, 'two', 3]);
  });
});
