// Part of Vite's configuration. Fetching the game's thousands of modules one by one would take most of a start.
import { basename, dirname, join } from 'node:path';
import { type BundleError, type InputOptions, type OutputChunk, rolldown } from 'rolldown';
import { normalizePath, type Plugin } from 'vite';

const SHARED = '.bundle.js';
const SOURCES = /^\/src\/(?!testing\/).*(?<!\.test)\.ts$/;
const isOurs = (specifier: string) => /^[.#/]|^\w:/.test(specifier);

function optionsFor(root: string, input: string[]): InputOptions {
  return {
    cwd: root,
    input,
    tsconfig: join(root, 'tsconfig.json'),
    treeshake: false,
    preserveEntrySignatures: 'allow-extension',
    makeAbsoluteExternalsRelative: false,
    logLevel: 'silent',
    plugins: [
      {
        name: 'leave-to-vite',
        resolveId: {
          filter: { id: [/^[^.#/]/, /\?url$/] },
          handler(specifier, importer = root) {
            if (specifier.endsWith('?url')) return { id: join(dirname(importer), specifier), external: true };
            return isOurs(specifier) ? null : { id: specifier, external: true };
          },
        },
      },
    ],
  };
}

/** Modules of `early` come in a file of their own. Without them, only the list of modules counts. */
async function chunksOf(root: string, input: string[], early?: Set<string>): Promise<OutputChunk[]> {
  const build = await rolldown(optionsFor(root, input));
  try {
    const { output } = await build.generate({
      dir: root,
      sourcemap: early && 'hidden',
      keepNames: true,
      chunkFileNames: `[name]${SHARED}`,
      codeSplitting: {
        groups: [
          { name: 'loader', test: (id) => early?.has(id) },
          { name: 'game', test: /./ },
        ],
      },
    });
    return output.filter((file) => file.type === 'chunk');
  } finally {
    await build.close();
  }
}

const modulesOf = async (root: string, program: string) =>
  (await chunksOf(root, [program])).flatMap(({ moduleIds }) => moduleIds);

/**
 * By file: one chunk with what the loader needs too, one with the rest of the main program, and for each of its modules
 * one that only hands on exports.
 */
async function bundleGame(root: string): Promise<Map<string, OutputChunk>> {
  const main = join(root, 'src/main.ts');
  const [modules, early] = await Promise.all([modulesOf(root, main), modulesOf(root, join(root, 'src/loader.ts'))]);
  const input = new Set([main, ...modules.filter((id) => id.endsWith('.ts'))]);
  // The program comes first, so that the modules run in its order.
  const chunks = await chunksOf(root, [...input], new Set(early));
  return new Map(chunks.map((chunk) => [normalizePath(chunk.facadeModuleId ?? join(root, chunk.fileName)), chunk]));
}

/** A fault is thrown as such, not inside the build's own error: Vite then shows its file and line on the page. */
const fault = (error: Partial<BundleError>) => Promise.reject(error.errors?.[0] ?? error);

/** Serves the main program in one piece to the page and the browser tests. They import its modules as ever. */
export function bundledGame(): Plugin {
  let root = '';
  let chunks: Promise<Map<string, OutputChunk>> | undefined;
  const getChunks = () => {
    chunks ??= bundleGame(root).catch(fault);
    return chunks;
  };
  return {
    name: 'bundled-game',
    enforce: 'pre',
    apply: 'serve',
    configResolved(config) {
      root = config.root;
    },
    resolveId: (specifier) => (specifier.endsWith(SHARED) ? `${root}/${basename(specifier)}` : undefined),
    async load(id, options) {
      if (options?.ssr || !(id.endsWith(SHARED) || id.startsWith(`${root}/src/`))) return undefined;
      const chunk = (await getChunks()).get(id.replace(/\?(?!url).*/, ''));
      return chunk && { code: chunk.code, map: id.endsWith(SHARED) ? chunk.map?.toString() : null };
    },
    configureServer(server) {
      // Whoever asks for the program is told what is wrong with it.
      server.httpServer?.on('listening', () => getChunks().catch(() => undefined));
      // Vite would put the map into the code, which each page then loads at four times its size.
      server.middlewares.use(async (request, response, next) => {
        const { pathname } = new URL(request.url ?? '', 'http://localhost');
        if (!pathname.endsWith(SHARED)) return next();
        try {
          const { code = '', etag = '' } = (await server.transformRequest(pathname)) ?? {};
          response.setHeader('Cache-Control', 'no-cache').setHeader('Etag', etag);
          if (request.headers['if-none-match'] === etag) return response.writeHead(304).end();
          response.setHeader('Content-Type', 'text/javascript');
          response.end(`${code}\n//# sourceMappingURL=${basename(pathname)}.map`);
        } catch (error) {
          next(error);
        }
      });
    },
    hotUpdate({ file }) {
      // Vite knows none of the files in the bundle.
      if (!SOURCES.test(file.slice(root.length)) || this.environment.name !== 'client') return undefined;
      chunks = undefined;
      this.environment.moduleGraph.invalidateAll();
      this.environment.hot.send({ type: 'full-reload' });
      return [];
    },
  };
}
