/*
 * Makes the machine ready for a command: a new enough Node, the packages of the lock file, and a
 * Chromium. Each check passes quietly when its need is met, and otherwise installs what it can or
 * ends the command through `fail`.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium } from './chromium.mjs';
import { fail, ROOT, run } from './process.mjs';

const readJson = (...path) => JSON.parse(readFileSync(join(ROOT, ...path), 'utf8'));

export function ensureNode() {
  const wanted = readJson('package.json').engines.node.replace('>=', '');
  // Compares digits as numbers, so 9.11.0 counts as older than 22.0.0; plain text order would say
  // the opposite.
  if (process.versions.node.localeCompare(wanted, 'en', { numeric: true }) < 0) {
    fail(`Node ${wanted} or newer is needed; this is ${process.versions.node}.`);
  }
}

/** Installs the lock file's packages unless all are there. Optional ones belong to other platforms. */
export function ensurePackages() {
  // The entry with an empty key is the project itself. Comparing versions also catches a package
  // left from an older lock file.
  const isInstalled = ([folder, { version, optional }]) =>
    folder === '' ||
    optional ||
    (existsSync(join(ROOT, folder, 'package.json')) && readJson(folder, 'package.json').version === version);
  if (Object.entries(readJson('package-lock.json').packages).every(isInstalled)) return;
  console.log('Installing packages ...');
  // On Windows npm is a script, which needs a shell to start.
  if (!run('npm', ['ci', '--include=dev'], { shell: process.platform === 'win32' })) fail('`npm ci` failed.');
}

/** Finds Chromium, or installs Debian's package where that takes no password. */
export function ensureChromium() {
  if (!findChromium() && existsSync('/etc/debian_version')) installChromium();
  // Looks again, because the install may have been skipped or have failed.
  const chromium = findChromium();
  if (!chromium) fail('Install Chromium (Debian: `sudo apt-get install chromium`) or set CHROMIUM_PATH to Chrome.');
  if (!existsSync(chromium)) fail(`CHROMIUM_PATH names ${chromium}, which does not exist.`);
}

function installChromium() {
  const isRoot = process.getuid?.() === 0;
  // With `-n` sudo fails instead of asking for a password, so this only tests whether it may be
  // used.
  if (!isRoot && !run('sudo', ['-n', 'true'], { stdio: 'ignore' })) return;
  const aptGet = (...args) => {
    const command = ['env', 'DEBIAN_FRONTEND=noninteractive', 'apt-get', '-qq', ...args];
    const [program, ...rest] = isRoot ? command : ['sudo', '-n', ...command];
    run(program, rest, { stdio: ['ignore', 'ignore', 'inherit'] });
  };
  console.log('Installing Chromium ...');
  aptGet('update');
  aptGet('install', '-y', '--no-install-recommends', 'chromium');
}
