import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, install, project, run } from './setUp.mjs';

const entries = 'tools/bench/entries';

/** What the app is measured against: the same project with one file of its own. */
const variants = {
  tabsOnly: { 'src/pages/registry.ts': 'export const pageRegistry = {};\n' },
  plainHome: { 'index.ts': `import './${entries}/plainHome';\n` },
  views: { 'index.ts': `import './${entries}/views';\n` },
};

/** Builds a variant in a copy, so that the product holds nothing that is there only to be measured. */
function buildVariant(name, files) {
  const copy = mkdtempSync(join(tmpdir(), 'bench-'));
  try {
    for (const part of [
      'index.ts',
      'src',
      'assets',
      'public',
      entries,
      'app.json',
      'metro.config.js',
      'package.json',
      'tsconfig.json',
    ])
      cpSync(join(project, part), join(copy, part), { recursive: true });
    symlinkSync(join(project, 'node_modules'), join(copy, 'node_modules'));
    for (const [path, text] of Object.entries(files)) writeFileSync(join(copy, path), text);
    const entry = join(project, entries, `${name}.tsx`);
    const changes = JSON.stringify(files) + (files['index.ts'] ? readFileSync(entry, 'utf8') : '');
    build('web', { from: copy, into: `bench/${name}`, changes });
  } finally {
    rmSync(copy, { recursive: true, force: true });
  }
}

await install();
build('web');
build('android');
for (const [name, files] of Object.entries(variants)) buildVariant(name, files);
run('node', ['tools/bench/main.ts', ...process.argv.slice(2)]).on('exit', (code) => process.exit(code ?? 1));
