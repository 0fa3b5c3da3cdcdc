/*
 * Builds for the web, then lives as long as the backend it starts.
 */
import { build, install, needPort, run } from './setUp.mjs';

await needPort(Number(process.env.PORT || 8080));
await install();
build('web');
const server = run('node', ['backend/main.ts']);
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
// Death by a signal gives null, hence 0.
server.on('exit', (code) => process.exit(code ?? 0));
