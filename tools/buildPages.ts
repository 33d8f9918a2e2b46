import { copyFileSync, cpSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';

const SCRIPTS = ['waves', 'login', 'h5_index'];

/**
 * Writes the account pages for the phone app, which opens them as files. A module script would not run there, so each
 * script becomes a classic one.
 */
export async function buildPages(source: string, target: string): Promise<void> {
  for (const name of SCRIPTS) {
    const lib = { entry: join(source, `${name}.ts`), formats: ['iife' as const], name, fileName: () => `${name}.js` };
    // Whatever the caller's setting: the stand-in for the phone's shell stays out.
    const define = { 'import.meta.env.DEV': 'false' };
    await build({
      configFile: false,
      logLevel: 'warn',
      root: source,
      define,
      build: { outDir: target, emptyOutDir: false, lib },
    });
  }
  mkdirSync(target, { recursive: true });
  for (const folder of ['images', 'img']) cpSync(join(source, folder), join(target, folder), { recursive: true });
  for (const file of readdirSync(source)) {
    if (file.endsWith('.css')) copyFileSync(join(source, file), join(target, file));
    if (!file.endsWith('.html')) continue;
    const page = readFileSync(join(source, file), 'utf8');
    writeFileSync(join(target, file), page.replace(/<script type="module" src="(\w+)\.ts">/g, '<script src="$1.js">'));
  }
}
