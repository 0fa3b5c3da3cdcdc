/*
 * Installs, builds, then runs the crawl with this command's arguments and passes on its exit code.
 */
import { build, install, run } from './setUp.mjs';

await install();
build('web');
run('node', ['e2e/crawl/main.ts', ...process.argv.slice(2)]).on('exit', (code) => process.exit(code ?? 1));
