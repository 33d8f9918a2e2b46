import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { onTestFinished } from 'vitest';
import type { ReplyMessage } from '#core/codec/index';
import type { ControlAction, ControlStatus } from '../control.types';
import { DevServer } from '../DevServer';
import { Clock } from '../game/Clock';
import type { Rules } from '../game/feature';
import { RULES } from '../game/rules/index';
import { SERVERS } from '../game/servers';
import { sign } from '../web/signing';
import { type Credentials, TestClient } from './TestClient';

export const START_TIME = 1_800_000_000;

/** The devserver on a port of its own for one test, with a clock that stands still, and the client's way into it. */
export class TestServer {
  readonly clock = new Clock(() => START_TIME * 1000);
  readonly log: string[] = [];
  readonly devServer: DevServer;
  origin: string;
  platform: Record<string, string>;

  private constructor(rules: readonly Rules[]) {
    this.devServer = new DevServer({ log: (line) => this.log.push(line), clock: this.clock, seed: 1, rules });
  }

  /** A rule given here takes the place of the standing one for the same request. */
  static async start(...moreRules: Rules[]): Promise<TestServer> {
    const taken = new Set(moreRules.flatMap(({ requests = [] }) => requests.map(({ type }) => type)));
    const standing = RULES.map((it) => ({ ...it, requests: it.requests?.filter(({ type }) => !taken.has(type)) }));
    const server = new TestServer([...standing, ...moreRules]);
    const http = createServer((request, response) => server.devServer.handleRequest(request, response));
    http.on('upgrade', (request, socket, head) => server.devServer.handleUpgrade(request, socket, head));
    onTestFinished(() => {
      server.devServer.close();
      http.close().closeAllConnections();
    });
    await once(http.listen(0, '127.0.0.1'), 'listening');
    server.origin = `http://127.0.0.1:${(http.address() as AddressInfo).port}`;
    server.platform = await (await fetch(`${server.origin}/platform.json`)).json();
    return server;
  }

  /** The query string of a signed query. */
  signed(data: string, key = this.platform.token_sing_key): URLSearchParams {
    return new URLSearchParams({ data, time: '1', sign: sign(data, '1', key) });
  }

  async askPlatform(address: string, data: string) {
    return (await fetch(`${address}?${this.signed(data)}`)).json();
  }

  async askWeb(name: 'get_login_info' | 'create_player', fields: Record<string, string>) {
    return (await fetch(`${this.origin}/web/${name}?${new URLSearchParams(fields)}`)).json();
  }

  /** A copy of `rich` may send GM commands from here on. */
  async credentials(accName: string): Promise<Credentials> {
    const account = this.devServer.game.accounts.open(accName);
    account.mayCheat ||= account.sample === 'rich';
    const { data } = await this.askPlatform(this.platform.getTokenUrl, `user_name=${accName}`);
    const { userid } = await this.askWeb('get_login_info', { username: accName, serverid: `${SERVERS[0].id}` });
    return { accName, accId: userid, time: data.time, sign: data.token };
  }

  connect(cookie?: string): TestClient {
    return new TestClient(this.origin, cookie);
  }

  /** A client that is logged in to that account, its role selected. */
  async play(accName: string): Promise<TestClient> {
    const client = this.connect();
    await client.logIn(await this.credentials(accName));
    return client.selectRole();
  }

  /** Lets the time pass in steps, and returns all that the client hears meanwhile. */
  async pass(client: TestClient, seconds: number, step: number): Promise<ReplyMessage[]> {
    const told: ReplyMessage[] = [];
    for (let second = 0; second < seconds; second += step) {
      this.clock.advance(step);
      told.push(...(await client.ask()));
    }
    return told;
  }

  async control(account: string, action: ControlAction): Promise<ControlStatus> {
    const body = JSON.stringify({ account, ...action });
    return (await fetch(`${this.origin}/dev/control`, { method: 'POST', body })).json();
  }
}
