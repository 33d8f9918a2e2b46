// Part of Vitest's configuration. Fetching the game's thousands of modules one by one would be most of a short run.
import { basename, dirname, join } from 'node:path';
import { type InputOptions, type OutputChunk, rolldown } from 'rolldown';
import { normalizePath, type Plugin } from 'vite';

const SHARED = '.bundle.js';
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

async function chunksOf(root: string, input: string[], sourcemap: boolean): Promise<OutputChunk[]> {
  const build = await rolldown(optionsFor(root, input));
  try {
    const { output } = await build.generate({
      dir: root,
      sourcemap: sourcemap && 'hidden',
      keepNames: true,
      chunkFileNames: `[name]${SHARED}`,
      codeSplitting: { groups: [{ name: 'game', test: /./ }] },
    });
    return output.filter((file) => file.type === 'chunk');
  } finally {
    await build.close();
  }
}

/** By file: the one chunk with all of the main program, and for each of its modules one that only hands on exports. */
async function bundleGame(root: string): Promise<Map<string, OutputChunk>> {
  const main = join(root, 'src/main.ts');
  const modules = (await chunksOf(root, [main], false)).flatMap(({ moduleIds }) => moduleIds);
  // The program comes first, so that the modules run in its order.
  const chunks = await chunksOf(root, [...new Set([main, ...modules.filter((id) => id.endsWith('.ts'))])], true);
  return new Map(chunks.map((chunk) => [normalizePath(chunk.facadeModuleId ?? join(root, chunk.fileName)), chunk]));
}

/** Serves the browser tests the main program in one piece. They import its modules as ever. */
export function bundledGame(): Plugin {
  let root = '';
  let chunks: Promise<Map<string, OutputChunk>> | undefined;
  return {
    name: 'bundled-game',
    enforce: 'pre',
    configResolved(config) {
      root = config.root;
    },
    resolveId: (specifier) => (specifier.endsWith(SHARED) ? `${root}/${basename(specifier)}` : undefined),
    async load(id, options) {
      if (options?.ssr || !(id.endsWith(SHARED) || id.startsWith(`${root}/src/`))) return undefined;
      chunks ??= bundleGame(root);
      const chunk = (await chunks).get(id.replace(/\?(?!url).*/, ''));
      return chunk && { code: chunk.code, map: id.endsWith(SHARED) ? chunk.map?.toString() : null };
    },
    watchChange() {
      chunks = undefined;
    },
  };
}
