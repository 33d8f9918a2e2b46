import { vi } from 'vitest';
import { ByteStream, encodeFrame } from '#core/codec/index';
import { clock } from '#engine';
import { C_SYS_PING, M_SYS_PING, requestsByCmd } from '#protocol';

/** What becomes of one frame from the server: the delay of each copy that arrives, in game milliseconds. */
export type Fate = (messageNumber: number) => number[];

const numberOf = (frame: Uint8Array | ArrayBuffer) => new ByteStream(frame).readUint16();

/** A real socket whose frames wait in it until game time says that they have arrived. */
class HeldSocket extends WebSocket {
  /** Frames are handed on as they come while there is none. */
  fate: Fate | undefined;
  /** The client has sent something that the server may still be answering. */
  isAsking = false;
  onRequest: ((cmd: number) => void) | undefined;
  /** Their fate is drawn in `deliver`: when they really came depends on the machine. */
  private readonly received: ArrayBuffer[] = [];
  private readonly held: { frame: ArrayBuffer; due: number }[] = [];
  /** For each ping under way, oldest first: whom to tell of its reply, or nobody for the client's own. */
  private readonly pings: ((() => void) | undefined)[] = [];

  constructor(url: string) {
    super(url);
    // Added before the client's own handler, which so hears only what `deliver` gives it.
    this.addEventListener('message', (event) => this.onFrame(event));
  }

  override send(frame: Uint8Array<ArrayBuffer>): void {
    if (numberOf(frame) === C_SYS_PING.CMD) this.pings.push(undefined);
    this.onRequest?.(numberOf(frame));
    this.isAsking = true;
    super.send(frame);
  }

  /** Waits in real time until it is open and all is answered, or it is closed. The server answers in order. */
  async catchUp(): Promise<void> {
    if (this.readyState === WebSocket.CONNECTING)
      await this.unlessClosed((done) => this.addEventListener('open', done));
    const ping = encodeFrame(C_SYS_PING.CMD);
    if (!ping || !this.isAsking || this.readyState !== WebSocket.OPEN) return;
    this.isAsking = false;
    await this.unlessClosed((done) => {
      this.pings.push(done);
      super.send(ping);
    });
  }

  /** A late frame holds up those behind it, as on a real connection. What a closed socket held is lost. */
  deliver(): void {
    for (const frame of this.received.splice(0)) {
      for (const delay of this.fate?.(numberOf(frame)) ?? []) this.held.push({ frame, due: clock.now + delay });
    }
    while (this.held[0]?.due <= clock.now && this.readyState === WebSocket.OPEN) {
      this.onmessage?.(new MessageEvent('message', { data: this.held.shift()?.frame }));
    }
  }

  private onFrame(event: MessageEvent<ArrayBuffer>): void {
    const tell = numberOf(event.data) === M_SYS_PING.MSG ? this.pings.shift() : undefined;
    if (tell || this.fate) event.stopImmediatePropagation();
    if (tell) tell();
    else if (this.fate) this.received.push(event.data);
  }

  private async unlessClosed(wait: (done: () => void) => void): Promise<void> {
    const over = new AbortController();
    await new Promise<void>((resolve) => {
      this.addEventListener('close', () => resolve(), { signal: over.signal });
      wait(() => resolve());
    });
    over.abort();
  }
}

/**
 * The way between client and devserver, until the test ends. Once it is taken over, replies come by game time and not
 * by the machine's speed, so that a seed plays the same run again.
 */
export class Line {
  private socket: HeldSocket | undefined;
  private fate: Fate | undefined;
  private readonly queries: Promise<unknown>[] = [];
  private deeds: string[] = [];

  /** Make it before the game starts. */
  constructor() {
    const line = this;
    const realFetch = fetch;
    vi.stubGlobal(
      'WebSocket',
      class extends HeldSocket {
        constructor(url: string) {
          super(url);
          this.fate = line.fate;
          this.onRequest = (cmd) => {
            const request = requestsByCmd.get(cmd);
            if (request && !request.asks) line.deeds.push(request.name);
          };
          line.socket = this;
        }
      },
    );
    vi.stubGlobal('fetch', (...request: Parameters<typeof fetch>) => {
      const reply = realFetch(...request);
      // The web services are asked with a `Request`; files are the business of `resources.idle`.
      if (request[0] instanceof Request) {
        this.queries.push(reply.then((it) => it.clone().text()).catch(() => ''));
        this.deeds.push(new URL(request[0].url).pathname);
      }
      return reply;
    });
  }

  /** What the client has asked for since the last call, on the socket or by a web query, beside mere questions. */
  takeDeeds(): string[] {
    const { deeds } = this;
    this.deeds = [];
    return deeds;
  }

  takeOver(fate: Fate): void {
    this.fate = fate;
    if (this.socket) this.socket.fate = fate;
  }

  /** Lets the server answer all that was asked, and hands the client what is due. */
  async exchange(): Promise<void> {
    await Promise.all(this.queries.splice(0));
    await this.socket?.catchUp();
    this.socket?.deliver();
  }

  /** For a change made through the control door: the next exchange waits for what it pushes, or for its cut. */
  expectNews(): void {
    if (this.socket) this.socket.isAsking = true;
  }
}
