// The door to every npm script. It runs on a bare clone, so it and what it imports use nothing but Node.
import { monkey, screens } from './play.mjs';
import { fail, ROOT, runTool } from './process.mjs';
import { ensureChromium, ensureNode, ensurePackages } from './setup.mjs';
import { test } from './test.mjs';

/**
 * `job` gets the remaining arguments and gives back, directly or as a promise, whether it
 * succeeded.
 */
const COMMANDS = {
  start: { job: start },
  test: { job: test, needsBrowser: true },
  build: { job: (args) => runTool('tools/build.ts', args) },
  bench: { job: (args) => runTool('tools/bench.ts', args), needsBrowser: true },
  shot: { job: (args) => runTool('tools/shot.ts', args), needsBrowser: true },
  screens: { job: screens, needsBrowser: true },
  monkey: { job: monkey, needsBrowser: true },
};

async function start() {
  // Imported only here, since Vite may not be installed until `ensurePackages` has run.
  const { createServer } = await import('vite');
  const port = process.env.PORT ? Number(process.env.PORT) : undefined;
  const server = await createServer({ root: ROOT, clearScreen: false, server: { port } });
  await server.listen();
  console.log(`\nPlay at ${server.resolvedUrls.local[0]}\n`);
  // Sets exit code 0, but the listening server keeps the process alive.
  return true;
}

const [name, ...args] = process.argv.slice(2);
// A missing name is refused here too, and so is an inherited one such as `toString`.
if (!Object.hasOwn(COMMANDS, name)) fail(`Usage: node tools/run.mjs ${Object.keys(COMMANDS).join('|')}`);
// The order matters: installing needs a fitting Node, and `fail` ends the process before later
// steps.
ensureNode();
ensurePackages();
if (COMMANDS[name].needsBrowser) ensureChromium();
process.exitCode = (await COMMANDS[name].job(args)) ? 0 : 1;
