import { describe, expect, it, vi } from 'vitest';
import { C_PLAYER_RENAME, M_GM_COMMAND, M_SYS_PING } from '#protocol';
import { Controller } from '../app/Controller';
import { GameManager } from '../app/GameManager';
import { SocketProxy } from './SocketProxy';
import { WebSocket } from './WebSocket';

function wiredProxy() {
  const sent: number[] = [];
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
  for (const owner of [battle, tutorial]) {
    proxy.addCmdListener(C_PLAYER_RENAME, handler);
    proxy.connectSimulateServer(owner);
  }
  for (const owner of [battle, {}]) proxy.closeSimulateServer(owner);
  proxy.send(request);
  expect([names, sent, request.name]).toEqual([['local'], [], null]);

  GameManager.getInstance().isGotPlayerData = true;
  proxy.closeSimulateServer(tutorial);
  proxy.send(C_PLAYER_RENAME.of({ name: 'remote' }));
  expect([names, sent]).toEqual([['local'], [C_PLAYER_RENAME.CMD]]);
});

describe('delivery', () => {
  it('keeps its order for every handler when one of them injects a message', () => {
    const proxy = SocketProxy.getInstance();
    const seen: number[] = [];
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
    GameManager.getInstance().isDecodedConfig = true;
    receive(M_SYS_PING.of({ time: 3 }));
    expect(seen).toEqual([1, 'two', 3]);
  });
});
