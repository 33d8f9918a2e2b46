import { spawnSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export const ROOT = fileURLToPath(new URL('..', import.meta.url));

/** Runs a program in the project's folder on this terminal; true when it succeeded. Says why one could not end. */
export function run(program, args, options = {}) {
  const { status, signal, error } = spawnSync(program, args, { cwd: ROOT, stdio: 'inherit', ...options });
  const reason = error?.message ?? (signal && `${[program, ...args].join(' ')} was ended by ${signal}`);
  if (reason && options.stdio !== 'ignore') console.error(reason);
  return status === 0;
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
