/*
 * Connects one `GameServer` to HTTP requests, WebSocket connections and a steady tick. It opens no
 * port: the owner of the HTTP server passes requests to `handleRequest` and upgrades to
 * `handleUpgrade`. Both paths work on the same game, so a control request acts on the state that
 * connected players see. `close` ends the ticker and the sockets but not the owner's server.
 */
import { randomBytes } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { serveControl, servePayment } from './control';
import { type GameOptions, GameServer } from './game/GameServer';
import { serveResource } from './web/content';
import { labelOf, type Reply, text, urlOf } from './web/http';
import { WebServices } from './web/WebServices';

const TICK_MS = 1000;
/**
 * 1,048,576 bytes; `ws` ends a connection that sends a larger message.
 */
const MAX_FRAME_BYTES = 1 << 20;

/** The stand-in for the operator's services: ties web queries, content and the game to HTTP and a WebSocket. */
export class DevServer {
  readonly game: GameServer;
  private readonly web: WebServices;
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: MAX_FRAME_BYTES });
  private readonly ticker: NodeJS.Timeout;

  constructor(options: GameOptions) {
    this.game = new GameServer(options);
    // An empty variable counts as unset too. The random key is new at each start.
    this.web = new WebServices(this.game, process.env.DEVSERVER_SIGNING_KEY || randomBytes(9).toString('base64url'));
    // `unref` lets the process end although the ticker still runs.
    this.ticker = setInterval(() => this.game.tick(), TICK_MS).unref();
  }

  async handleRequest(request: IncomingMessage, response: ServerResponse): Promise<void> {
    // The reply is complete before anything is written, so a route that fails leaves the response
    // untouched and rejects to the caller.
    const { status, headers, body } = await this.route(request);
    response.writeHead(status, headers).end(body);
  }

  handleUpgrade(request: IncomingMessage, stream: Duplex, head: Buffer): void {
    this.sockets.handleUpgrade(request, stream, head, (socket) => {
      // Node throws an `error` event that has no listener, which would end the whole server for
      // one broken socket.
      socket.on('error', (error) => this.game.log(`socket error: ${error.message}`));
      // The game sees three functions instead of the socket: `close` does the closing handshake,
      // `cut` drops the connection at once.
      const connection = this.game.connect(
        { send: (frame) => socket.send(frame), close: () => socket.close(), cut: () => socket.terminate() },
        labelOf(request),
      );
      socket.on('message', (frame, isBinary) => {
        // Text messages are ignored; the game takes binary frames only.
        if (isBinary && frame instanceof Uint8Array) this.game.receive(connection, frame);
      });
      socket.on('close', () => connection.closed());
    });
  }

  close(): void {
    clearInterval(this.ticker);
    // Cut first, so that shutting down waits for no client's handshake.
    for (const socket of this.sockets.clients) socket.terminate();
    this.sockets.close();
  }

  private async route(request: IncomingMessage): Promise<Reply> {
    const path = urlOf(request).pathname;
    if (path === '/dev/control') return serveControl(this.game, request);
    if (path === '/dev/pay') return servePayment(this.game, request);
    // The control paths are matched before this, and whatever neither service answers becomes a
    // 404.
    const reply = path.startsWith('/resource/') ? await serveResource(request) : await this.web.serve(request);
    return reply ?? text(404, `The devserver has nothing at ${path}`);
  }
}
