import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, existsSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { join, relative, resolve } from 'node:path';
import { comparePermissions } from './androidPermissions.mjs';
import { environment, giveUp, install, project, run } from './setUp.mjs';
import { checkStartSize } from './startSize.mjs';

const parts = ['static', 'unit', 'browser', 'android'];
const [chosen, ...options] = process.argv.slice(2);
const only = chosen && relative(project, resolve(chosen));
const isFile = /^(src|backend|e2e)\/.*\.test\.tsx?$/.test(only) && existsSync(join(project, only));
if (only && !isFile && !parts.includes(only))
  giveUp(`There is no test "${chosen}": name a file, such as backend/server.test.ts, or one of ${parts.join(', ')}.`);

await install();
const browser =
  process.env.CHROMIUM ||
  spawnSync(
    'sh',
    [
      '-c',
      'for name in chromium-headless-shell chromium chromium-browser google-chrome; do command -v $name && break; done',
    ],
    {
      encoding: 'utf8',
    },
  ).stdout.trim();
if (!browser && !/^(src|backend)\//.test(only))
  giveUp(
    'No browser to test in: install Chromium (on Debian: apt-get install chromium-headless-shell fonts-noto-cjk), or name one, as in CHROMIUM=/path/to/chromium npm test',
  );

let passed = 0;
let failed = 0;

/** Counts what a runner reports of its tests; a step without a report is one check. */
function count(output, isOk) {
  const jest = /^Tests:\s+(?:(\d+) failed, )?(?:\d+ skipped, )?(?:(\d+) passed, )?/m.exec(output);
  const node = [/^ℹ pass (\d+)/m.exec(output), /^ℹ fail (\d+)/m.exec(output)];
  const counted = jest ? [jest[2], jest[1]] : node[0] ? [node[0][1], node[1]?.[1]] : [isOk ? 1 : 0, 0];
  passed += Number(counted[0] ?? 0);
  failed += Math.max(Number(counted[1] ?? 0), isOk ? 0 : 1);
}

function step(name, command, args, options = {}) {
  return new Promise((done) => {
    const start = Date.now();
    let output = '';
    const child = spawn(command, args, { cwd: project, env: environment, ...options });
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('close', (code) => {
      count(output, code === 0);
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
      if (code !== 0) console.log(output);
      done(code === 0);
    });
  });
}

/** A check that this process makes itself: it has failed where there is something to say. */
function report(name, faults) {
  if (faults.length === 0) passed += 1;
  else failed += 1;
  console.log([`${faults.length === 0 ? 'ok    ' : 'FAILED'} ${name}`, ...faults].join('\n'));
}

/** Writes the Android project in a copy, so that the work tree stays as it is. */
async function androidProject() {
  const copy = mkdtempSync(join(tmpdir(), 'android-'));
  try {
    for (const name of ['app.json', 'package.json', 'assets', 'index.ts'])
      cpSync(join(project, name), join(copy, name), { recursive: true });
    symlinkSync(join(project, 'node_modules'), join(copy, 'node_modules'));
    const isOk = await step('Android project', 'expo', ['prebuild', '--platform', 'android', '--no-install'], {
      cwd: copy,
    });
    if (!isOk) return;
    const app = join(copy, 'android', 'app');
    const differences = existsSync(join(app, 'build.gradle'))
      ? comparePermissions(join(app, 'src', 'main', 'AndroidManifest.xml'))
      : ['no project was written'];
    report('permissions of the Android project', differences);
  } finally {
    rmSync(copy, { recursive: true, force: true });
  }
}

const wants = (name) => !only || only === name;

/** Times without a zone letter are the backend's, so the app's tests run far away from it. */
const farAway = { env: { ...environment, TZ: 'America/New_York' } };
const withBrowser = { env: { ...environment, CHROMIUM: browser } };

/** A browser, a backend and their test keep two cores busy; more of them than that only makes each one late. */
const sideBySide = Math.max(1, Math.min(4, Math.floor(availableParallelism() / 2)));
const nodeTests = (name, ...files) =>
  // A file whose set-up fails leaves its server listening, and would never end by itself.
  step(
    name,
    'node',
    ['--test', '--test-reporter=spec', '--test-force-exit', `--test-concurrency=${sideBySide}`, ...files],
    withBrowser,
  );
const buildStep = (name, platform, into = platform, settings = {}) =>
  step(name, 'node', ['tools/build.mjs', platform, into], { env: { ...environment, ...settings } });

async function checkCode() {
  await Promise.all([
    step('types of the app', 'tsc', ['--noEmit']),
    step('types of the backend', 'tsc', ['--noEmit', '-p', 'backend']),
    step('lint', 'eslint', ['.', '--max-warnings', '0']),
    step('formatting', 'prettier', ['--check', '--log-level', 'warn', '.']),
  ]);
}

/** One after the other, so that the second finds the first one's work in the cache. */
async function buildForBrowser() {
  if (!(await buildStep('app for the browser', 'web'))) return false;
  report('size of the start', checkStartSize(join(project, 'dist', 'web')));
  return buildStep('app with the widget gallery', 'web', 'gallery', { EXPO_PUBLIC_WIDGET_GALLERY: '1' });
}

async function buildForAndroid() {
  await buildStep('app for Android', 'android');
  await androidProject();
}

if (isFile) {
  if (only.startsWith('e2e/') && !(await buildForBrowser())) process.exit(1);
  const runner = only.startsWith('src/')
    ? run('jest', [only, ...options], farAway)
    : run('node', ['--test', '--test-force-exit', ...options, only], withBrowser);
  const [code] = await once(runner, 'exit');
  process.exit(code ?? 1);
}

// What only computes runs side by side; what has time limits gets the machine for itself.
const [isBuilt] = await Promise.all([
  wants('browser') && buildForBrowser(),
  wants('static') && checkCode(),
  wants('android') && buildForAndroid(),
]);
if (wants('unit')) {
  await Promise.all([
    nodeTests('backend', 'backend/**/*.test.ts'),
    step('app', 'jest', ['--ci', `--maxWorkers=${sideBySide}`, '--workerIdleMemoryLimit=1GB'], farAway),
  ]);
}
if (isBuilt) {
  await nodeTests('journeys in the browser', 'e2e/*.test.ts', 'e2e/acrossFeatures/*.test.ts');
  await nodeTests('every page in every situation', 'e2e/crawl/*.test.ts');
}

console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed > 0 ? 1 : 0);
