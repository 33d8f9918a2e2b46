import type { IncomingMessage, ServerResponse } from 'node:http';
import { relative } from 'node:path';
import type { Duplex } from 'node:stream';
import {
  createRunnableDevEnvironment,
  type Logger,
  normalizePath,
  type Plugin,
  type PreviewServer,
  type RunnableDevEnvironment,
  resolveConfig,
  type ViteDevServer,
} from 'vite';
import type { DevServer } from './DevServer';

// This file is part of Vite's configuration. It imports none of our code, so no broken rule can keep Vite from starting.

const OWN_PATHS = /^\/(platform\.json|(resource|web|dev|Api|ApiServer|H5User|Pay)\/)/;
const OWN_SOURCES = /^(devserver|src\/protocol|src\/core\/codec)\/.*(?<!\.test)\.ts$/;

interface Running {
  environment: RunnableDevEnvironment;
  devServer: DevServer;
}

/** Loads the devserver's code when it is first needed, and again after `stop`. */
class LazyDevServer {
  private running: Promise<Running> | undefined;

  constructor(
    private readonly root: string,
    private readonly logger: Logger,
  ) {}

  async get(): Promise<DevServer> {
    this.running ??= this.start().catch((error) => {
      this.running = undefined;
      throw error;
    });
    return (await this.running).devServer;
  }

  async stop(): Promise<void> {
    const starting = this.running;
    this.running = undefined;
    const running = await starting?.catch(() => undefined);
    running?.devServer.close();
    await running?.environment.close();
  }

  /** A module runner of its own, because `vite preview` has none and Vitest's is busy with the tests. */
  private async start(): Promise<Running> {
    const options = { consumer: 'server', dev: { moduleRunnerTransform: true }, resolve: { external: true } } as const;
    const config = await resolveConfig(
      { root: this.root, configFile: false, envDir: false, logLevel: 'warn', environments: { devserver: options } },
      'serve',
    );
    const environment = createRunnableDevEnvironment('devserver', config, {
      hot: false,
      runnerOptions: { hmr: false },
    });
    await environment.init();
    try {
      const module = await environment.runner.import<typeof import('./DevServer')>('/devserver/DevServer.ts');
      return {
        environment,
        devServer: new module.DevServer({ log: (line) => this.logger.info(`[devserver] ${line}`) }),
      };
    } catch (error) {
      await environment.close();
      throw error;
    }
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
