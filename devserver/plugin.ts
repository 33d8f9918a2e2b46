import type { IncomingMessage, ServerResponse } from 'node:http';
import { createRequire } from 'node:module';
import { join, relative } from 'node:path';
import type { Duplex } from 'node:stream';
import { pathToFileURL } from 'node:url';
import { rolldown } from 'rolldown';
import { type Logger, normalizePath, type Plugin, type PreviewServer, type ViteDevServer } from 'vite';
import type { DevServer } from './DevServer';

// This file is part of Vite's configuration. It imports none of our code, so no broken rule can keep Vite from starting.

const OWN_PATHS = /^\/(platform\.json|(resource|web|dev|Api|ApiServer|H5User|Pay)\/)/;
const OWN_SOURCES = /^(devserver|src\/protocol|src\/core\/codec)\/.*(?<!\.test)\.ts$/;

/** Runs the devserver's code afresh, in one piece: its hundreds of modules take much longer one by one. */
async function loadCode(root: string): Promise<typeof import('./DevServer')> {
  const entry = join(root, 'devserver/DevServer.ts');
  const build = await rolldown({
    cwd: root,
    input: entry,
    platform: 'node',
    treeshake: false,
    logLevel: 'silent',
    external: /^(?![.#/]|\w:)/,
    plugins: [
      {
        name: 'own-addresses',
        transform: {
          filter: { code: 'import.meta.url' },
          handler: (code, id) => code.replaceAll('import.meta.url', JSON.stringify(pathToFileURL(id).href)),
        },
      },
    ],
  });
  try {
    const { output } = await build.generate({ dir: root, format: 'cjs', sourcemap: 'inline', keepNames: true });
    const exports = {} as typeof import('./DevServer');
    // So that errors name our files and lines.
    process.setSourceMapsEnabled(true);
    const code = `(require, exports) => {${output[0].code}\n}\n//# sourceURL=${join(root, 'devserver.js')}`;
    // biome-ignore lint/security/noGlobalEval: an imported module would stay in memory after each restart
    globalThis.eval(code)(createRequire(entry), exports);
    return exports;
  } finally {
    await build.close();
  }
}

/** Loads the devserver's code when it is first needed, and again after `stop`. */
class LazyDevServer {
  private running: Promise<DevServer> | undefined;

  constructor(
    private readonly root: string,
    private readonly logger: Logger,
  ) {}

  get(): Promise<DevServer> {
    this.running ??= this.start().catch((error) => {
      this.running = undefined;
      throw error;
    });
    return this.running;
  }

  async stop(): Promise<void> {
    const starting = this.running;
    this.running = undefined;
    (await starting?.catch(() => undefined))?.close();
  }

  private async start(): Promise<DevServer> {
    const { DevServer } = await loadCode(this.root);
    return new DevServer({ log: (line) => this.logger.info(`[devserver] ${line}`) });
  }
}

/** The game's socket has no path and no subprotocol; every other upgrade belongs to Vite or Vitest. */
function isGameSocket(request: IncomingMessage): boolean {
  return request.url === '/' && !request.headers['sec-websocket-protocol'];
}

function attach(server: ViteDevServer | PreviewServer): LazyDevServer {
  const { root, logger } = server.config;
  const lazy = new LazyDevServer(root, logger);
  const report = (error: unknown) => logger.error(`[devserver] ${error instanceof Error ? error.stack : error}`);

  server.middlewares.use(async (request: IncomingMessage, response: ServerResponse, next: () => void) => {
    if (!OWN_PATHS.test(request.url ?? '')) return next();
    try {
      await (await lazy.get()).handleRequest(request, response);
    } catch (error) {
      report(error);
      if (!response.headersSent) response.writeHead(500, { 'Content-Type': 'text/plain; charset=utf-8' });
      response.end(`The devserver failed: ${error}`);
    }
  });
  server.httpServer?.on('upgrade', async (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    if (!isGameSocket(request)) return;
    // A client that gives up while the code loads must not end the process.
    socket.on('error', () => socket.destroy());
    try {
      (await lazy.get()).handleUpgrade(request, socket, head);
    } catch (error) {
      report(error);
      socket.destroy();
    }
  });
  server.httpServer?.on('listening', () => lazy.get().catch(report));
  server.httpServer?.on('close', () => lazy.stop());
  return lazy;
}

/** Puts the web queries, the content and the game socket on the port of Vite's own server. */
export function devserver(): Plugin {
  return {
    name: 'devserver',
    configureServer(server) {
      const lazy = attach(server);
      server.watcher.on('all', async (_event, file) => {
        if (!OWN_SOURCES.test(normalizePath(relative(server.config.root, file)))) return;
        server.ws.send({ type: 'full-reload' });
        await lazy.stop();
      });
    },
    configurePreviewServer(server) {
      attach(server);
    },
  };
}
