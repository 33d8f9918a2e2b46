import { spawnSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export const ROOT = fileURLToPath(new URL('..', import.meta.url));

/** Runs a program in the project's folder on this terminal; true when it succeeded. */
export function run(program, args, options = {}) {
  return spawnSync(program, args, { cwd: ROOT, stdio: 'inherit', ...options }).status === 0;
}

/** Runs a package's script by its path: two packages here bring a `tsc`, so `.bin` cannot be trusted. */
export function runPackage(script, args, options) {
  return run(process.execPath, [`node_modules/${script}`, ...args], options);
}

/** Runs one of our own TypeScript tools, with a stack deep enough for the compiler to follow every chain of imports. */
export function runTool(file, args = []) {
  return run(process.execPath, ['--stack-size=4000', '--import', 'tsx', file, ...args]);
}

/** Ends the command with one line that says what to do. */
export function fail(message) {
  console.error(message);
  process.exit(1);
}
