import { spawn, spawnSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, environment, giveUp, install, project } from './setUp.mjs';

install();
const browser =
  process.env.CHROMIUM ||
  spawnSync('sh', ['-c', 'command -v chromium chromium-browser google-chrome | head -n 1'], {
    encoding: 'utf8',
  }).stdout.trim();
if (!browser)
  giveUp(
    'No browser to test in: install Chromium (on Debian: apt-get install chromium fonts-noto-cjk), or name one, as in CHROMIUM=/path/to/chromium npm test',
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
    if (isOk && !existsSync(join(copy, 'android', 'app', 'build.gradle'))) failed += 1;
  } finally {
    rmSync(copy, { recursive: true, force: true });
  }
}

const only = process.argv[2];
const wants = (name) => !only || only === name;

if (wants('static')) {
  await Promise.all([
    step('types of the app', 'tsc', ['--noEmit']),
    step('types of the backend', 'tsc', ['--noEmit', '-p', 'backend']),
    step('lint', 'eslint', ['.', '--max-warnings', '0']),
    step('formatting', 'prettier', ['--check', '--log-level', 'warn', '.']),
  ]);
}
if (wants('unit')) {
  await step('backend', 'node', ['--test', '--test-reporter=spec', 'backend/**/*.test.ts']);
  // Times without a zone letter are the backend's, so the tests run far away from it.
  await step('app', 'jest', ['--ci'], { env: { ...environment, TZ: 'America/New_York' } });
}
if (wants('browser')) {
  // A process of its own, since `build` waits for its work.
  const gallery = step('app with the widget gallery', 'node', ['tools/buildGallery.mjs'], {
    env: { ...environment, EXPO_PUBLIC_WIDGET_GALLERY: '1' },
  });
  build('web');
  await gallery;
  const inBrowser = (name, files) =>
    step(name, 'node', ['--test', '--test-reporter=spec', files], { env: { ...environment, CHROMIUM: browser } });
  await inBrowser('journeys in the browser', 'e2e/*.test.ts');
  await inBrowser('every page in every situation', 'e2e/crawl/*.test.ts');
}
if (wants('android')) {
  build('android');
  await androidProject();
}

console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed > 0 ? 1 : 0);
