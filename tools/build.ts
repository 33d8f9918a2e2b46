// npm run build [folder]: writes what goes onto a content server to <folder>/site, its source maps to <folder>/maps, and
// the account pages, which the phone app carries, to <folder>/pages.
import { mkdirSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type BuildOptions, build, type Plugin } from 'vite';
import { buildPages } from './buildPages';

const ROOT = fileURLToPath(new URL('..', import.meta.url));
/** The bare name under which the programs import the engine. */
const ENGINE = 'engine';
/** What the host page asks for by name, as paths below `src`. */
const PROGRAMS = ['loader', 'main', 'sdk/DA_PU_SDK', 'sdk/SOLVEN_SDK'];

const folder = resolve(process.env.INIT_CWD ?? '', process.argv[2] ?? join(ROOT, 'dist'));
const [site, maps, pages] = ['site', 'maps', 'pages'].map((part) => join(folder, part));

function run(rolldownOptions: BuildOptions['rolldownOptions'], plugins: Plugin[]) {
  // Relative addresses: the same files serve from any folder of any content server.
  return build({ root: ROOT, base: './', plugins, build: { outDir: site, emptyOutDir: false, rolldownOptions } });
}

/** The engine as one file that exports its whole index under the real names, so that any main program can use it. */
async function buildEngine(): Promise<string> {
  let file = '';
  const noteFile: Plugin = {
    name: 'note-engine-file',
    writeBundle(_options, bundle) {
      file = Object.values(bundle).find((output) => output.type === 'chunk' && output.isEntry)?.fileName ?? '';
    },
  };
  const input = { [ENGINE]: join(ROOT, 'src/engine/index.ts') };
  await run({ input, preserveEntrySignatures: 'strict', output: { codeSplitting: false } }, [noteFile]);
  return file;
}

/** Leaves the engine to the page's import map: a main program from another address then shares the loader's. */
function sharedEngine(file: string): Plugin {
  return {
    name: 'shared-engine',
    enforce: 'pre',
    resolveId: (id) => (id === '#engine' ? { id: ENGINE, external: true } : undefined),
    transformIndexHtml: () => [
      { tag: 'script', attrs: { type: 'importmap' }, children: JSON.stringify({ imports: { [ENGINE]: `./${file}` } }) },
      { tag: 'link', attrs: { rel: 'modulepreload', href: `./${file}` }, injectTo: 'head' },
    ],
  };
}

const entryName = (program: string) => program.replace('/', '-');

/** Gives each program its fixed name: one line that imports the hashed code, which may then be cached for good. */
const fixedNames: Plugin = {
  name: 'fixed-names',
  generateBundle(_options, bundle) {
    const chunks = Object.values(bundle).filter((output) => output.type === 'chunk');
    for (const program of PROGRAMS) {
      const entry = chunks.find((chunk) => chunk.isEntry && chunk.name === entryName(program));
      if (!entry) throw new Error(`The build has no ${program}`);
      const up = program.includes('/') ? '../' : './';
      // Naming all its imports at once saves a round trip.
      const lines = [...entry.imports.filter((file) => file in bundle), entry.fileName].map(
        (file) => `import"${up}${file}";`,
      );
      this.emitFile({ type: 'asset', fileName: `${program}.js`, source: `${lines.join('')}\n` });
    }
  },
};

/** A gallery is used behind `import.meta.env.DEV` only; this lets its classes go although loading them runs code. */
const withoutGalleries: Plugin = {
  name: 'without-galleries',
  transform: { filter: { id: /\/src\/.*\/gallery\// }, handler: () => ({ moduleSideEffects: false }) },
};

function moveSourceMaps(): void {
  for (const file of readdirSync(site, { recursive: true, encoding: 'utf8' })) {
    if (!file.endsWith('.map')) continue;
    mkdirSync(dirname(join(maps, file)), { recursive: true });
    renameSync(join(site, file), join(maps, file));
  }
}

// Whatever the caller's setting, a test run's for one: it decides whether the development doors are left in.
process.env.NODE_ENV = 'production';
for (const part of [site, maps, pages]) rmSync(part, { recursive: true, force: true });
const engineFile = await buildEngine();
const programs = PROGRAMS.map((program) => [entryName(program), join(ROOT, `src/${program}.ts`)]);
const input = { page: join(ROOT, 'index.html'), ...Object.fromEntries(programs) };
await run({ input }, [sharedEngine(engineFile), fixedNames, withoutGalleries]);
moveSourceMaps();
await buildPages(join(ROOT, 'src/pages'), pages);
console.log(`\nDeploy ${site}; keep ${maps}. The phone app carries ${pages}.`);
