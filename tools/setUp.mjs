/* Runs on whatever Node the machine has, before anything is installed: plain JavaScript and no packages. */
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import {
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { createServer } from 'node:net';
import { cpus } from 'node:os';
import { delimiter, dirname, join, relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

export const project = resolve(dirname(fileURLToPath(import.meta.url)), '..');
const bin = join(project, 'node_modules', '.bin');

export const environment = {
  ...process.env,
  PATH: bin + delimiter + process.env.PATH,
  CI: '1',
  // The app's page list is read by Node, too, which would remark on its kind of module every time.
  NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --disable-warning=MODULE_TYPELESS_PACKAGE_JSON`,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};

/** Ends with one line that says what to do. */
export function giveUp(message) {
  console.error(message);
  process.exit(1);
}

function filesBelow(path) {
  if (!existsSync(path)) return [];
  if (statSync(path).isFile()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesBelow(join(path, name)));
}

/** Tests and their helpers are no part of a build. */
const isForTests = (path) => /\.test\.|[\\/]testing[\\/]/.test(relative(project, path));

function fingerprint(paths, extra = '') {
  const hash = createHash('sha256').update(extra);
  const files = paths.flatMap((path) => filesBelow(join(project, path))).filter((file) => !isForTests(file));
  for (const file of files) hash.update(relative(project, file)).update(readFileSync(file));
  return hash.digest('hex');
}

function isDone(stamp, state) {
  try {
    return readFileSync(stamp, 'utf8') === state;
  } catch {
    return false;
  }
}

/** Does `work` unless the stamp says that it was done for just this state of the files. */
function whenOutOfDate(stamp, state, work) {
  if (isDone(stamp, state)) return;
  work();
  mkdirSync(dirname(stamp), { recursive: true });
  writeFileSync(stamp, state);
}

function isRunning(pid) {
  try {
    return process.kill(pid, 0);
  } catch ({ code }) {
    return code === 'EPERM';
  }
}

/** Deletes what installs have left in dist/, this process's own among them, but not what another is installing into. */
function clearInstalls() {
  const dist = join(project, 'dist');
  for (const name of existsSync(dist) ? readdirSync(dist) : []) {
    const pid = Number(/^install-(\d+)$/.exec(name)?.[1]);
    if (!pid || (pid !== process.pid && isRunning(pid))) continue;
    try {
      rmSync(join(dist, name), { recursive: true, force: true });
    } catch {
      // The npm of a command that was killed may write on for a while: the next command deletes the rest.
    }
  }
}

/** Another command may do the same at this moment: then the later one finds nothing to move, or the place taken. */
function move(from, to) {
  try {
    renameSync(from, to);
  } catch (error) {
    if (!['ENOENT', 'ENOTEMPTY', 'EEXIST'].includes(error.code)) throw error;
  }
}

/** npm works aside, so that neither an interrupted one nor another command's takes packages that are in use. */
export async function install() {
  clearInstalls();
  const packages = join(project, 'node_modules');
  const stamp = '.installed';
  const state = fingerprint(['package-lock.json']);
  // Whoever calls npm by hand may take the packages away and leave the stamp.
  const isInstalled = () => isDone(join(packages, stamp), state) && existsSync(join(bin, 'expo'));
  if (isInstalled()) return;

  console.log('Installing packages ...');
  const aside = join(project, 'dist', `install-${process.pid}`);
  for (const name of ['package.json', 'package-lock.json', '.npmrc'])
    if (existsSync(join(project, name))) cpSync(join(project, name), join(aside, name));
  const npm = spawn('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { cwd: aside, stdio: 'inherit' });
  // Asked kindly, it would work on for a minute to undo what it did.
  const stop = () => npm.kill('SIGKILL');
  const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'];
  for (const signal of signals) process.on(signal, stop);
  const [status] = await once(npm, 'exit');
  for (const signal of signals) process.off(signal, stop);

  if (status === 0 && !isInstalled()) {
    const installed = join(aside, 'node_modules');
    writeFileSync(join(installed, stamp), state);
    move(packages, join(aside, 'old'));
    move(installed, packages);
  }
  clearInstalls();
  if (npm.killed) process.exit(1);
  if (status !== 0) giveUp('The packages could not be installed: see above, check the network, then try again.');
}

const settingsOfBuild = () =>
  JSON.stringify(
    Object.entries(process.env)
      .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
      .sort(),
  );

/**
 * Has the browser fetch the app's code together with the page, not only when the code that asks for it runs. It fetches
 * six files at a time, so the page's own scripts, which run first, are named first, and the largest part last.
 */
function preloadApp(output) {
  const path = join(output, 'index.html');
  const page = readFileSync(path, 'utf8');
  const [, entry] = /src="([^"]*\/index-[^"]*\.js)"/.exec(page);
  const [files = '[]'] = /\["[^\]]*\/LaunchedApp-[^\]]*\]/.exec(readFileSync(join(output, entry), 'utf8')) ?? [];
  const scripts = [...page.matchAll(/<script src="([^"]*)"/g)].map(([, file]) => file);
  const sizeOf = (file) => statSync(join(output, file)).size;
  const parts = JSON.parse(files).sort((one, other) => sizeOf(one) - sizeOf(other));
  const links = [...scripts, ...parts].map((file) => `<link rel="preload" as="script" href="${file}" />`);
  writeFileSync(path, page.replace('</head>', `${links.join('')}</head>`));
}

/** Builds the app for one platform into dist/, unless it is there already; `from` may be a changed copy of the project. */
export function build(platform, { from = project, into = platform, changes = '' } = {}) {
  const output = join(project, 'dist', into);
  const state = fingerprint(
    ['src', 'index.ts', 'public', 'assets', 'app.json', 'metro.config.js', 'package-lock.json'],
    settingsOfBuild() + changes,
  );
  whenOutOfDate(join(output, '.built'), state, () => {
    console.log(`Building the app for ${into === 'web' ? 'the browser' : into} ...`);
    // Most files come from Metro's cache, which all checkouts share: more workers would only cost their start.
    const options = ['-p', platform, '--output-dir', output, '--max-workers', String(Math.min(4, cpus().length))];
    const { status, stdout, stderr } = spawnSync('expo', ['export', ...options], {
      cwd: from,
      env: environment,
      encoding: 'utf8',
    });
    if (status !== 0) giveUp(`${stdout}\n${stderr}\nThe app could not be built: see above.`);
    if (platform === 'web') preloadApp(output);
  });
}

/** Answers whether a server can listen on the port. */
export const isPortFree = (port) =>
  new Promise((answer) => {
    const server = createServer();
    server.once('error', () => answer(false));
    server.listen(port, '127.0.0.1', () => server.close(() => answer(true)));
  });

export async function needPort(port) {
  if (!(port > 0 && port < 65536)) giveUp('PORT is no port: give a number up to 65535, as in PORT=8090 npm start');
  if (await isPortFree(port)) return;
  giveUp(`Port ${port} is in use: stop the program that uses it, or choose another one, as in PORT=8090 npm start`);
}

export const run = (command, args, options = {}) =>
  spawn(command, args, { cwd: project, env: environment, stdio: 'inherit', ...options });
