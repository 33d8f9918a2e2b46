import { clock, Stage, stage, type Timeout } from '#engine';
import { C_SYS_PING, M_SYS_DATE, M_SYS_PING } from '#protocol';
import { Controller } from '../app/Controller';
import { EventName } from '../app/EventName';
import { GameManager } from '../app/GameManager';
import { log } from '../lib/log';
import { singleton } from '../lib/singleton';
import { Timer } from '../lib/Timer';
import { ConnectionWaits } from './ConnectionWaits';
import { WebSocket } from './WebSocket';

/** A ping that sets the clock back over midnight by less than this does not bring yesterday back. */
const CORRECTION_MS = 60_000;

/** Keeps the server's clock by pinging, announces each new day, and closes a connection that has gone silent. */
export class ServerClockController extends Controller {
  private readonly game = GameManager.getInstance();
  private readonly waits = ConnectionWaits.getInstance();
  private pinging: Timeout | undefined;
  /** Counting pings, not time, leaves out the time in which a phone had the page asleep. */
  private unansweredPings = 0;
  /** For each ping on its way, oldest first, whoever waits for its answer. */
  private readonly pingsOut: ((() => void) | undefined)[] = [];
  private hasJustWoken = false;
  /** In server milliseconds. */
  private day: { start: number; end: number } | undefined;

  static getInstance(): ServerClockController {
    return singleton(ServerClockController);
  }

  /** Ends with the answer to a ping of its own, or with the connection. */
  roundTrip(): Promise<void> {
    return new Promise((resolve) => this.sendPing(resolve));
  }

  protected override listNotification(): void {
    this.game.addEventListener(GameManager.GOT_PLAYER_DATA, this.startPings, this);
    this.on(EventName.SOCKET_CLOSE, () => {
      this.pinging?.cancel();
      for (const done of this.pingsOut.splice(0)) done?.();
    });
    this.socket.addEventListener(WebSocket.ON_DATA, this.onData, this);
    stage.addEventListener(Stage.ACTIVATE, this.onWake, this);
    Timer.add(1, 0, this, this.checkDay);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_SYS_DATE, ({ time, openDate }) => {
      this.game.openTime = openDate;
      this.game.setServerTime(time);
    });
    this.onMsg(M_SYS_PING, ({ time }) => {
      this.game.setServerTime(time);
      this.checkDay();
      this.dispatcher.emit(GameManager.GET_PING_SUCCESS);
      this.pingsOut.shift()?.();
    });
  }

  private startPings(): void {
    this.unansweredPings = 0;
    this.pingEvery(this.waits.ping);
    this.ping();
  }

  private onWake(): void {
    if (!this.pinging?.live) return;
    this.startPings();
    this.hasJustWoken = true;
    this.pingEvery(this.waits.pingAfterSleep);
  }

  private onData(): void {
    this.unansweredPings = 0;
    if (this.hasJustWoken && this.pinging?.live) this.pingEvery(this.waits.ping);
    this.hasJustWoken = false;
  }

  private pingEvery(ms: number): void {
    this.pinging?.cancel();
    this.pinging = clock.setInterval(() => this.ping(), ms);
  }

  private ping(): void {
    if (this.unansweredPings++ < this.waits.silentPings) {
      this.sendPing();
      return;
    }
    log.info('The server has gone silent');
    this.socket.close();
  }

  private sendPing(done?: () => void): void {
    if (this.socket.send(C_SYS_PING.of({ time: this.game.clientTime || 0 }))) this.pingsOut.push(done);
    else done?.();
  }

  private checkDay(): void {
    const { day } = this;
    const now = this.game.clientMSTime;
    if (Number.isNaN(now) || (day && now >= day.start - CORRECTION_MS && now < day.end)) return;
    // Features answer a new day with requests, which would be dropped while the connection is down.
    if (day && !this.game.isGotPlayerData) return;
    this.day = { start: new Date(now).setHours(0, 0, 0, 0), end: new Date(now).setHours(24, 0, 0, 0) };
    if (day) this.dispatcher.emit(GameManager.CROSS_NEXT_DAY);
  }
}
